/*
 * Draws a diamond as flat polygons in a 100 by 100 view box, scaled to `size`. The default accent
 * has a fixed three-sided gem, and the others are built from their entry in `gems`.
 */
import { useId } from 'react';
import Svg, { Defs, LinearGradient, Polygon, Stop } from 'react-native-svg';
import { AccentKey } from '../theme/accents';
import { cutFacets, type Gem, gems } from './gems';

/** The accent's own diamond. */
export function AccentPicture({ id, size }: { id: AccentKey; size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      {id === AccentKey.default ? <PlainGem /> : <CutGem gem={gems[id]} />}
    </Svg>
  );
}

function PlainGem() {
  return (
    <>
      <Polygon points="50,20 84,35 50,50 16,35" fill="#45AEF5" />
      <Polygon points="16,35 50,50 50,86" fill="#3590CF" />
      <Polygon points="84,35 50,50 50,86" fill="#246A9C" />
    </>
  );
}

/**
 * Paints in layers, so the order counts: the outline in the gem's colour, the facets over it, then
 * the sheen over both. The sign of `light` picks white or dark and its size the strength: 0.5
 * gives white at 0.275, -0.4 gives dark at 0.22.
 */
function CutGem({ gem }: { gem: Gem }) {
  const gradientId = useId();
  const outline = gem.outline.join(' ');
  // A start colour with its opacity, then an end colour with its opacity.
  const { sheen } = gem;
  return (
    <>
      <Polygon points={outline} fill={gem.color} />
      {cutFacets(gem).map(({ points, light }) => (
        <Polygon
          key={points}
          points={points}
          fill={light > 0 ? '#FFFFFF' : '#2A0F78'}
          opacity={Math.abs(light) * 0.55}
        />
      ))}
      {sheen && (
        <>
          <Defs>
            <LinearGradient id={gradientId} x1="0" y1="0" x2="1" y2="1">
              <Stop offset="0" stopColor={sheen[0]} stopOpacity={sheen[1]} />
              <Stop offset="1" stopColor={sheen[2]} stopOpacity={sheen[3]} />
            </LinearGradient>
          </Defs>
          <Polygon points={outline} fill={`url(#${gradientId})`} />
        </>
      )}
    </>
  );
}
