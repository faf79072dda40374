/*
 * Draws the TON token as a disc with either the chosen accent's diamond or the plain icon in it,
 * and a lock badge if asked. The diamond comes from a port and counts only with `showDiamond`;
 * whether there is one then decides the default ground, and the ground decides the icon's colour.
 */
import { memo } from 'react';
import { useTonDiamond } from '../../ports/ton-diamond';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { Icon } from '../Icon/Icon';
import { View } from '../View/View';
import { diameters, roundBox, type TokenIconSize } from './sizes';

/** The same in every theme. */
export const TonIconBackgroundColor = '#0098EA';

export interface TonIconProps {
  size?: TokenIconSize;
  /** On by itself while a diamond is shown. */
  transparent?: boolean;
  /** Shows the diamond of the chosen accent, if there is one. */
  showDiamond?: boolean;
  locked?: boolean;
  style?: StyleProp;
}

export const TonIcon = memo(function TonIcon(props: TonIconProps) {
  const { size = 'small', showDiamond, locked, style } = props;
  const chosenDiamond = useTonDiamond();
  const drawDiamond = showDiamond ? chosenDiamond : null;
  // Read apart from the other props because its default depends on `drawDiamond`. The default
  // replaces only `undefined`: an explicit `false` keeps the blue ground under a diamond.
  const { transparent = drawDiamond !== null } = props;
  // Left unscaled, since `roundBox` scales the disc by itself and the content takes design units.
  const diameter = diameters[size];

  return (
    <View style={[styles.box, transparent && styles.transparent, roundBox(size), style]}>
      {drawDiamond?.(diameter) ?? (
        <Icon name="ic-ton-96" color={transparent ? 'iconPrimary' : 'constantWhite'} size={diameter} />
      )}
      {locked && (
        <View style={styles.badge}>
          <Icon name="ic-lock-12" color="iconSecondary" />
        </View>
      )}
    </View>
  );
});

const styles = Steezy.create(({ colors }) => ({
  box: { backgroundColor: TonIconBackgroundColor, alignItems: 'center', justifyContent: 'center' },
  transparent: { backgroundColor: colors.backgroundContentTint },
  badge: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.backgroundContentTint,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
