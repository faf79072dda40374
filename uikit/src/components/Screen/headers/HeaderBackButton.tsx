/*
 * Wraps a header button that leaves the screen, choosing its glyph and its spoken label together
 * from one table.
 */
import Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { HeaderButton, type HeaderButtonProps } from './HeaderButton';
import { useFade } from './useFade';

const icons = {
  back: { name: 'ic-chevron-left-16', label: 'accessibility.back' },
  down: { name: 'ic-chevron-down-16', label: 'accessibility.close' },
  close: { name: 'ic-close-16', label: 'accessibility.close' },
} as const;

export type BackButtonIcon = keyof typeof icons;

interface HeaderBackButtonProps extends Pick<HeaderButtonProps, 'color' | 'activeOpacity' | 'onPress'> {
  icon: BackButtonIcon;
  hidden?: boolean;
}

export function HeaderBackButton({ icon, hidden = false, ...button }: HeaderBackButtonProps) {
  const { name, label } = icons[icon];
  // A hidden button fades but stays mounted and keeps its place. It must also be disabled and
  // taken from the accessibility tree, or it could still be pressed while invisible.
  return (
    <Animated.View style={useFade(!hidden)} aria-hidden={hidden}>
      <HeaderButton {...button} icon={name} accessibilityLabel={t(label)} disabled={hidden} />
    </Animated.View>
  );
}
