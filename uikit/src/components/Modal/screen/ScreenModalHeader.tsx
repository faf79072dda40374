/*
 * Draws the header of a modal shown as a page: a title, and a button that goes back through the
 * router. The button is placed absolutely and takes no width from the title, so a text title keeps
 * clear of it by margins. While mounted on iOS, the header also overrides the status bar style.
 */
import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { systemBars } from '@/platform/system/system-bars';
import { isIOS } from '@/utils/appearance/scaling';
import { useRouter } from '../../../ports/router';
import { Steezy } from '../../../steezy/steezy';
import { HeaderBackButton } from '../../Screen/headers/HeaderBackButton';
import { Text } from '../../Text/Text';
import { View } from '../../View/View';
import type { ModalHeaderProps } from '../types';

/**
 * The button stands at the left of a centred title and at the right of a left one. A title that
 * isn't a string gets no `besideClose` margin.
 */
export function ScreenModalHeader({ title, titlePosition = 'center' }: ModalHeaderProps) {
  const router = useRouter();
  const { top } = useSafeAreaInsets();

  // A page of iOS leaves a strip of black at the top.
  useEffect(() => (isIOS ? systemBars.override({ statusBar: 'light' }) : undefined), []);

  return (
    <View style={[styles.container, { marginTop: isIOS ? 0 : top }]}>
      <View style={[styles.close, titlePosition === 'center' ? styles.left : styles.right]}>
        <HeaderBackButton icon="down" onPress={router.goBack} />
      </View>
      <View style={styles.title}>
        {typeof title === 'string' ? (
          <Text role="heading" type="h3" textAlign={titlePosition} style={besideClose[titlePosition]}>
            {title}
          </Text>
        ) : (
          title
        )}
      </View>
    </View>
  );
}

/** A long title wraps before the close button. */
const besideClose = { center: { marginHorizontal: 32 }, left: { marginRight: 32 } };

/**
 * The title's 24 and the 32 of `besideClose` leave 56 points on the button's side.
 */
const styles = Steezy.create({
  container: { height: 64, justifyContent: 'center' },
  close: { position: 'absolute', top: 0, zIndex: 2 },
  left: { left: 0 },
  right: { right: 0 },
  title: { flex: 1, justifyContent: 'center', marginHorizontal: 24 },
});
