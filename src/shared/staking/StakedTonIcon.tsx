import { ns, Steezy, TonIcon, useTheme, View } from '@verdane/uikit';
import { memo } from 'react';
import { Image } from 'react-native';
import { getImplementationIcon } from './pool-logos';

/** `ground` is the surface on which an icon of that size stands; the badge's border takes its colour. */
const badges = {
  xsmall: { box: 15, border: 1.5, offset: -5.5, logo: 12, ground: 'backgroundContentTint' },
  small: { box: 22, border: 2, offset: -6, logo: 18, ground: 'backgroundContent' },
  xmedium: { box: 30, border: 3, offset: -7, logo: 24, ground: 'backgroundPage' },
  medium: { box: 30, border: 3, offset: -7, logo: 24, ground: 'backgroundPage' },
  large: { box: 48, border: 4, offset: -10, logo: 40, ground: 'backgroundPage' },
} as const;

interface StakedTonIconProps {
  pool: { implementation: string };
  size?: keyof typeof badges;
}

/** The Toncoin icon with the logo of the pool's implementation in its corner. */
export const StakedTonIcon = memo(function StakedTonIcon({ pool, size = 'small' }: StakedTonIconProps) {
  const theme = useTheme();
  const source = getImplementationIcon(pool.implementation);
  const { box, border, offset, logo, ground } = badges[size];
  const badge = { width: ns(box), height: ns(box), right: offset, bottom: offset, borderWidth: border };

  return (
    <View style={styles.frame}>
      <View>
        <TonIcon size={size} showDiamond />
        {source && (
          <View style={[styles.badge, badge, { borderColor: theme[ground] }]} aria-hidden>
            <Image source={source} style={{ width: ns(logo), height: ns(logo) }} />
          </View>
        )}
      </View>
    </View>
  );
});

const styles = Steezy.create(({ colors }) => ({
  // Keeps the badge at the icon in a parent that stretches its children.
  frame: { alignItems: 'flex-start' },
  badge: {
    position: 'absolute',
    borderRadius: 40,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundContentTint,
  },
}));
