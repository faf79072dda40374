/*
 * Draws the start screen's picture: a glow, three rings and the logo tile in one SVG, with round
 * badges laid over it as native views. Both layers are centred in the same container and scaled by
 * `ns`, which keeps the badges on their ring at any scale. The whole is decoration and hidden from
 * screen readers.
 */
import { Icon, type IconNames, Steezy, type ThemeColor, useTheme, View } from '@verdane/uikit';
import Svg, { Circle, Defs, G, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { ns } from '@/utils/appearance/scaling';

// Lengths are design points from the cover's centre.
const SIZE = 390;
const TILE = 112;

/**
 * Fainter towards the outside. The largest radius, 184, stays within half of `SIZE`, which is 195,
 * so no ring is cut off.
 */
const orbits = [
  { radius: 96, opacity: 0.36 },
  { radius: 140, opacity: 0.22 },
  { radius: 184, opacity: 0.1 },
];

interface Satellite {
  icon: IconNames;
  color: ThemeColor;
  /**
   * Distance from the centre. It has to equal a ring's radius for the badge to sit on a line.
   */
  orbit: number;
  /** Degrees, clockwise from the top. */
  angle: number;
  size: number;
}

/**
 * Each icon may appear once, as it is also the React key.
 */
const satellites: Satellite[] = [
  { icon: 'ic-ton-28', color: 'accentBlue', orbit: 140, angle: 312, size: 60 },
  { icon: 'ic-flash-32', color: 'accentOrange', orbit: 140, angle: 38, size: 44 },
  { icon: 'ic-dollar-circle-32', color: 'accentGreen', orbit: 140, angle: 112, size: 56 },
  { icon: 'ic-sparkles-32', color: 'accentPurple', orbit: 140, angle: 238, size: 48 },
  { icon: 'ic-key-32', color: 'iconSecondary', orbit: 140, angle: 172, size: 40 },
];

/** The logo among what a wallet holds, in the colours of the theme. */
export function StartCover() {
  const { accentBlue, backgroundContent } = useTheme();
  // The view box runs from -195 to 195, so the origin is the centre. The logo's path is first
  // moved by about half its size, then enlarged: its width of 17 becomes 64.6, inside the tile's
  // 112.
  return (
    <View aria-hidden style={styles.cover}>
      <Svg width={ns(SIZE)} height={ns(SIZE)} viewBox={`${-SIZE / 2} ${-SIZE / 2} ${SIZE} ${SIZE}`}>
        <Defs>
          <RadialGradient id="start-glow">
            <Stop offset={0} stopColor={accentBlue} stopOpacity={0.44} />
            <Stop offset={0.5} stopColor={accentBlue} stopOpacity={0.12} />
            <Stop offset={1} stopColor={accentBlue} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle r={SIZE / 2} fill="url(#start-glow)" />
        {orbits.map(({ radius, opacity }) => (
          <Circle key={radius} r={radius} fill="none" stroke={accentBlue} strokeOpacity={opacity} />
        ))}
        <Rect x={-TILE / 2} y={-TILE / 2} width={TILE} height={TILE} rx={32} fill={backgroundContent} />
        <G fill={accentBlue} transform="scale(3.8) translate(-12 -11.6)">
          <Path d="M3.5 4.5h5.2L12 12.2v8.3z" />
          <Path d="M20.5 4.5h-5.2L12 12.2v8.3z" opacity={0.55} />
        </G>
      </Svg>
      {satellites.map((satellite) => (
        <SatelliteBadge key={satellite.icon} {...satellite} />
      ))}
    </View>
  );
}

/**
 * The badge starts in the centre and is moved out by its angle. Sine gives the way right and
 * cosine the way up, negated because y grows downwards. At 38 degrees on orbit 140 that is about
 * 86 right and 110 up, before scaling.
 */
function SatelliteBadge({ icon, color, orbit, angle, size }: Satellite) {
  const radians = (angle * Math.PI) / 180;
  const transform = [
    { translateX: ns(orbit) * Math.sin(radians) },
    { translateY: -ns(orbit) * Math.cos(radians) },
  ];
  return (
    <View style={[styles.badge, { width: ns(size), height: ns(size), transform }]}>
      <Icon name={icon} color={color} size={size * 0.56} />
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: colors.backgroundContent,
  },
}));
