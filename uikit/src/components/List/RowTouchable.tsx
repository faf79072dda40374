import type { ReactElement } from 'react';
import { TouchableHighlight } from 'react-native';
import { gestureTouchables } from '@/platform/views/gesture-touchables';
import { isAndroid } from '@/utils/appearance/scaling';
import { useTheme } from '../../theme/ThemeProvider';
import { Pressable } from '../Pressable/Pressable';

export interface RowMeaning {
  /** For a row that stands for a choice, which a screen reader then reads with its state. */
  role?: 'radio' | 'checkbox';
  checked?: boolean;
}

interface RowTouchableProps extends RowMeaning {
  disabled?: boolean;
  /** False leaves the screen reader to the row's contents. */
  accessible?: boolean;
  gestureHandler?: boolean;
  underlayColor?: string;
  onPress: () => void;
  onPressIn: () => void;
  onPressOut: () => void;
  children: ReactElement;
}

/** What lights up under the finger: each system has its own way. */
export function RowTouchable({ gestureHandler, role, checked, underlayColor, ...props }: RowTouchableProps) {
  const { backgroundContentTint } = useTheme();
  const Touchable = isAndroid
    ? Pressable
    : gestureHandler
      ? gestureTouchables.TouchableHighlight
      : TouchableHighlight;
  return (
    <Touchable
      {...props}
      accessibilityRole={props.accessible === false ? 'none' : (role ?? 'button')}
      tabIndex={props.accessible === false ? -1 : undefined}
      // The highlighting touchables of a phone know only the first of the two, a browser only the second.
      accessibilityState={{ checked }}
      aria-checked={checked}
      underlayColor={underlayColor ?? backgroundContentTint}
    />
  );
}
