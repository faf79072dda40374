import { memo } from 'react';
import { Text, type TextProps } from '@/legacy-uikit/Text';
import { useAreAmountsHidden } from './AlwaysShowAmounts';
import { STARS } from './useHideableFormatter';

export enum AnimationDirection {
  Left = -1,
  None = 0,
  Right = 1,
}

interface HideableAmountProps extends TextProps {
  /** Shown instead of the usual three stars. */
  stars?: string;
  /** Has no effect: amount and stars change places at once. */
  animationDirection?: AnimationDirection;
}

export const HideableAmount = memo(function HideableAmount(props: HideableAmountProps) {
  const { children, stars = STARS, animationDirection: _, ...text } = props;
  const isHidden = useAreAmountsHidden();
  return <Text {...text}>{isHidden ? stars : children}</Text>;
});
