/*
 * Lays out a page and gives everything inside it one shared scroll state. The direct children are
 * searched for a header, its type goes to the scroll hook, and the hook's result is handed down by
 * context, which is how headers and scrolling containers work together without props between them.
 */
import { Children, isValidElement, memo, type ReactNode, useMemo } from 'react';
import { Steezy } from '../../steezy/steezy';
import { View } from '../View/View';
import { ScreenHeader } from './headers/ScreenHeader';
import { ScreenLargeHeader } from './headers/ScreenLargeHeader';
import { KeyboardAvoidingContainer } from './KeyboardAvoidingContainer';
import { type HeaderType, ScreenScrollContext } from './scroll/screen-scroll';
import { useScreenScrollHandler } from './scroll/useScreenScrollHandler';

/** The last header among a screen's direct children decides. */
function findHeaderType(children: ReactNode) {
  let type: HeaderType = 'none';
  for (const child of Children.toArray(children)) {
    if (!isValidElement(child)) continue;
    // Types are compared by identity, so a header inside a fragment or a wrapper component isn't
    // found and leaves the type as it was.
    if (child.type === ScreenLargeHeader) type = 'large';
    if (child.type === ScreenHeader) type = 'normal';
  }
  return type;
}

export interface ScreenProps {
  children?: ReactNode;
  /** The screen ends where the on-screen keyboard begins. */
  keyboardAvoiding?: boolean;
  alternateBackground?: boolean;
}

export const ScreenFrame = memo(function ScreenFrame(props: ScreenProps) {
  const { children, keyboardAvoiding, alternateBackground } = props;
  const headerType = useMemo(() => findHeaderType(children), [children]);
  const scroll = useScreenScrollHandler(headerType);
  const page = <View style={[styles.page, alternateBackground && styles.alternate]}>{children}</View>;
  // Switching `keyboardAvoiding` changes the tree above the page and so remounts its content,
  // while the scroll state lives on.
  return (
    <ScreenScrollContext value={scroll}>
      {keyboardAvoiding ? <KeyboardAvoidingContainer>{page}</KeyboardAvoidingContainer> : page}
    </ScreenScrollContext>
  );
});

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1 },
  alternate: { backgroundColor: colors.backgroundPageAlternate },
}));
