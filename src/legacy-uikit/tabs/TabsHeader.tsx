/*
 * Draws the header over the pages and ties it to the container in both directions: it writes its
 * measured height and reads the shown page's offset to move by it. The pages keep a spacer of the
 * same height on top, so header and content scroll as one. The optional back button can get a
 * background and a fade, which cover a tab bar sliding beneath it.
 */
import {
  isAndroid,
  Steezy,
  type StyleProp,
  TouchableOpacity,
  useRouter,
  useTheme,
  View,
} from '@verdane/uikit';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { useAnimatedStyle } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { ns } from '@/utils/appearance/scaling';
import { Icon } from '../icons/Icon';
import { AnimatedView } from '../primitives';
import { useTabCtx } from './TabsContainer';

interface TabsHeaderProps {
  withBackButton?: boolean;
  /** A scrolling bar disappears behind the back button. */
  leftContentGradient?: boolean;
  style?: StyleProp;
  children?: ReactNode;
}

/** Lies over the pages and moves with the active one. */
export function TabsHeader({ withBackButton, leftContentGradient, style, children }: TabsHeaderProps) {
  const { scrollY, headerHeight } = useTabCtx();
  // There is no limit here: the tab bar makes up for what goes beyond the header's height. A
  // negative offset, as in a pull past the top, moves the header down.
  const shift = useAnimatedStyle(() => ({ transform: [{ translateY: -scrollY.get() }] }));
  // `box-none` lets touches between the children reach the pages below. Each new layout renews the
  // shared height, on which the pages' spacers and the pinned bar depend.
  return (
    <AnimatedView
      pointerEvents="box-none"
      style={[styles.header, shift, style]}
      onLayout={({ nativeEvent }) => headerHeight.set(nativeEvent.layout.height)}
    >
      {withBackButton && <BackButton isBacked={leftContentGradient} />}
      {children}
    </AnimatedView>
  );
}

function BackButton({ isBacked }: { isBacked?: boolean }) {
  const router = useRouter();
  // The gradient ends in the page's own colour with zero alpha; plain `transparent` is a
  // transparent black and can tint the fade grey.
  const { backgroundPage } = useTheme();
  return (
    <View style={[styles.back, isBacked && styles.backed]}>
      {isBacked && (
        <LinearGradient
          colors={[backgroundPage, convertHexToRGBA(backgroundPage, 0)]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          pointerEvents="none"
          style={styles.fade.static}
        />
      )}
      <TouchableOpacity
        accessibilityLabel={t('accessibility.back')}
        hitSlop={8}
        onPress={() => router.goBack()}
        style={styles.button}
      >
        <Icon name="ic-chevron-left-16" color="foregroundPrimary" />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The fade hangs out of the back button's box on the right. Where `ns` yields 22, its width of 24
 * overlaps the box by 2, so no gap shows between them.
 */
const styles = Steezy.create(({ colors, safeArea }) => ({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: isAndroid ? 1 : 4,
    backgroundColor: colors.backgroundPage,
  },
  back: { position: 'absolute', top: ns(16), left: 0, zIndex: 2, paddingLeft: 16, paddingTop: safeArea.top },
  backed: { backgroundColor: colors.backgroundPage },
  fade: { position: 'absolute', bottom: 0, right: -ns(22), width: 24, height: 64 },
  button: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.buttonSecondaryBackground,
  },
}));
