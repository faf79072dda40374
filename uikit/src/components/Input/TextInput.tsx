import { type ComponentPropsWithRef, type ComponentType, memo } from 'react';
import { TextInput as PlatformTextInput } from 'react-native';
import { TextInput as GestureSystemTextInput } from 'react-native-gesture-handler';
import { textField } from '@/platform/views/text-field';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { useTheme } from '../../theme/ThemeProvider';

type PlatformProps = ComponentPropsWithRef<typeof PlatformTextInput>;

export type TextInputRef = PlatformTextInput;

export interface TextInputProps extends Omit<PlatformProps, 'style'> {
  /** Takes part in the gesture system. */
  gesture?: boolean;
  /** Draws the field in place of the platform's, such as the one that sheets need. */
  component?: ComponentType<PlatformProps>;
  style?: StyleProp;
}

// The package types what a ref gets as a component; it is the platform's text field.
const GestureTextInput = GestureSystemTextInput as ComponentType<PlatformProps>;

export const TextInput = memo(function TextInput(props: TextInputProps) {
  const { gesture, component: Component = PlatformTextInput, style, ...field } = props;
  const { isDark } = useTheme();
  const Field = gesture ? GestureTextInput : Component;
  return (
    <Field
      {...field}
      style={[textField.getStyle(field), Steezy.useStyle(style)]}
      keyboardAppearance={isDark ? 'dark' : 'light'}
    />
  );
});
