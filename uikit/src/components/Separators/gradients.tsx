import { Defs, LinearGradient, Stop } from 'react-native-svg';
import { useTheme } from '../../theme/ThemeProvider';

/** From where a line is strongest to where it is faintest. */
const endPoints = {
  gradientHorizontal: { x1: 1, y1: 0, x2: 0, y2: 0 },
  gradientHorizontalReversed: { x1: 0, x2: 1 },
  gradientVertical: { y1: 1, y2: 0 },
  gradientVerticalReversed: { y1: 0, y2: 1 },
};

export type GradientId = keyof typeof endPoints;

const ids = Object.keys(endPoints) as GradientId[];

export function getLinearGradientProps(id: string): { x1?: number; y1?: number; x2?: number; y2?: number } {
  return ids.includes(id as GradientId) ? endPoints[id as GradientId] : {};
}

const FAINTEST_OPACITY = 0.0625;

/** A browser finds gradients by their name in the whole page, also in pictures that are hidden at the time. */
export const scopeId = (scope: string, id: GradientId) => `${scope}${id}`;

export function Gradients({ scope = '' }: { scope?: string }) {
  const { separatorActionButtons } = useTheme();
  return (
    <Defs>
      {ids.map((id) => (
        <LinearGradient key={id} id={scopeId(scope, id)} {...getLinearGradientProps(id)}>
          <Stop offset={0} stopColor={separatorActionButtons} stopOpacity={1} />
          <Stop offset={1} stopColor={separatorActionButtons} stopOpacity={FAINTEST_OPACITY} />
        </LinearGradient>
      ))}
    </Defs>
  );
}
