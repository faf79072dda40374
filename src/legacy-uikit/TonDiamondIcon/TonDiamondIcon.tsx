/*
 * Places a diamond on a clipped tile, over a glow tinted in the accent's colour. The tile and the
 * glow render at once, while the diamond waits in a `Suspense` without a fallback until its lazily
 * loaded module arrives. A failed import resolves to an empty view, so it doesn't throw into the
 * screen around it.
 */
import type { StyleProp } from '@verdane/uikit';
import { lazy, memo, Suspense } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { ns } from '@/utils/appearance/scaling';
import { AnimatedView } from '../primitives';
import { AccentKey, AppearanceAccents, getDiamondSizeRatio } from '../theme/accents';
import { useTheme } from '../theme/ThemeProvider';

/** Most wallets never show a diamond, so the artwork loads with the first one. Offline, the tile stays empty. */
const DiamondPicture = lazy(() =>
  import('./DiamondPicture').then(
    (module) => ({ default: module.DiamondPicture }),
    () => ({ default: () => <View /> }),
  ),
);

export interface TonDiamondIconProps {
  id: AccentKey;
  /** The NFT's own drawing, and its "Size" attribute. */
  nftIcon?: { uri?: string | null; size?: unknown };
  /** The side of the tile. */
  size: number;
  disabled?: boolean;
  /**
   * Applied after the disabled opacity, so an animated opacity replaces it.
   */
  iconAnimatedStyle?: StyleProp;
  rounded?: boolean;
}

/** An accent's diamond on a glowing tile. */
export const TonDiamondIcon = memo(function TonDiamondIcon(props: TonDiamondIconProps) {
  const { id, nftIcon, size, disabled, iconAnimatedStyle, rounded = true } = props;
  const { backgroundTertiary } = useTheme().colors;
  const isDefault = id === AccentKey.default;
  // Shared by the tile and the glow, which must cover each other exactly.
  const square = { width: ns(size), height: ns(size) };
  // A `size` of 44 gets a radius of `ns(22)`, which makes a circle. The default accent has no
  // glow, and its ground is let through at 0.56.
  const tile = {
    borderRadius: rounded ? ns(size / 2) : 0,
    backgroundColor: isDefault ? convertHexToRGBA(backgroundTertiary, 0.56) : backgroundTertiary,
  };

  // With `nftIcon` the diamond scales with the tile, by a ratio taken from the NFT's size. Without
  // it the diamond is `ns(100)` whatever the tile's size, and the tile clips what sticks out.
  return (
    <View style={[styles.tile, square, tile]}>
      {!isDefault && (
        <Image
          source={require('./blur.png')}
          resizeMode="contain"
          tintColor={AppearanceAccents[id].colors.accentPrimary}
          style={[styles.glow, square]}
        />
      )}
      <AnimatedView style={[disabled && styles.disabled, iconAnimatedStyle]}>
        <Suspense>
          <DiamondPicture
            id={id}
            uri={nftIcon?.uri}
            size={ns(nftIcon ? getDiamondSizeRatio(nftIcon.size) * size : 100)}
          />
        </Suspense>
      </AnimatedView>
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  glow: { position: 'absolute', top: 0, left: 0 },
  disabled: { opacity: 0.44 },
});
