/*
 * Takes up room with the margins of an otherwise empty view, scaled once when the module loads.
 */
import { memo } from 'react';
import { View, type ViewProps } from 'react-native';
import { ns } from '@/utils/appearance/scaling';

const steps = [2, 4, 6, 8, 10, 12, 14, 16, 20, 24, 32, 48] as const;

export type SpacerSizes = (typeof steps)[number];

/**
 * The key type admits `undefined`, so a missing `x` or `y` finds nothing and sets no margin.
 */
const margins = new Map<number | undefined, number>(steps.map((step) => [step, ns(step)]));

export interface SpacerProps extends ViewProps {
  x?: SpacerSizes;
  y?: SpacerSizes;
}

export const Spacer = memo(function Spacer({ x, y, style, ...props }: SpacerProps) {
  return <View {...props} style={[{ marginLeft: margins.get(x), marginBottom: margins.get(y) }, style]} />;
});
