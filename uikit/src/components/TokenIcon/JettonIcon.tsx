/*
 * Draws a token's picture on a round ground. One box from `roundBox` sizes both the ground and the
 * picture, so the two shrink together, and the caller's `style` reaches the ground alone.
 */
import { memo } from 'react';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { Picture } from '../Picture/Picture';
import { View } from '../View/View';
import { roundBox, type TokenIconSize } from './sizes';

export interface JettonIconProps {
  /** Address of the token's image. */
  uri?: string;
  size?: TokenIconSize;
  /** For a ground that already has the content colour. */
  transparent?: boolean;
  style?: StyleProp;
}

export const JettonIcon = memo(function JettonIcon(props: JettonIconProps) {
  const { uri, size = 'small', transparent, style } = props;
  // Comes after the fixed styles and before `style` in the array below, so a caller can still
  // override the measures of the ground.
  const box = roundBox(size);
  return (
    <View style={[styles.box, transparent && styles.transparent, box, style]}>
      <Picture uri={uri} style={box} />
    </View>
  );
});

const styles = Steezy.create(({ colors }) => ({
  box: { backgroundColor: colors.backgroundContent, alignItems: 'center', justifyContent: 'center' },
  transparent: { backgroundColor: colors.backgroundContentTint },
}));
