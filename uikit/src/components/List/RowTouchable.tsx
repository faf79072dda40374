import type { ReactElement } from 'react';
import { TouchableHighlight } from 'react-native';
import { gestureTouchables } from '@/platform/gesture-touchables';
import { isAndroid } from '@/utils/scaling';
import { useTheme } from '../../theme/ThemeProvider';
import { Pressable } from '../Pressable/Pressable';

interface RowTouchableProps {
  disabled?: boolean;
  gestureHandler?: boolean;
  onPress: () => void;
  onPressIn: () => void;
  onPressOut: () => void;
  children: ReactElement;
}

/** What lights up under the finger: each system has its own way. */
export function RowTouchable({ gestureHandler, ...props }: RowTouchableProps) {
  const { backgroundContentTint } = useTheme();
  const Touchable = isAndroid
    ? Pressable
    : gestureHandler
      ? gestureTouchables.TouchableHighlight
      : TouchableHighlight;
  return <Touchable {...props} accessibilityRole="button" underlayColor={backgroundContentTint} />;
}
