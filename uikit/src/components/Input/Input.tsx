/*
 * Puts together a text field from parts that each do one job. `useInputState` holds the text,
 * focus and validity and gives the actions for pasting and clearing; `useInputMotion` turns those
 * states into animated styles; `InputButtons` gets the actions and the styles that show or hide
 * its buttons. `Input` itself only wires them up and lays them out.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { textField } from '@/platform/views/text-field';
import { Steezy } from '../../steezy/steezy';
import { useTheme } from '../../theme/ThemeProvider';
import { Text } from '../Text/Text';
import { View } from '../View/View';
import { fieldStyles } from './field-styles';
import { InputButtons } from './InputButtons';
import { TextInput } from './TextInput';
import { InputBorderWidth, type InputProps, InputState } from './types';
import { labelOrigin, useInputMotion } from './useInputMotion';
import { useInputState } from './useInputState';

/** A text field with a floating label, a coloured border and buttons that fill and empty it. */
export const Input = memo(function Input(props: InputProps) {
  const { label, placeholder, multiline, withFocusBorder = true, withClearButton } = props;
  // What remains in `input` is `fieldProps`, `paste` and `clear`.
  const { field, text, isFocused, state, ...input } = useInputState(props);
  const theme = useTheme();
  const hasText = text !== '';
  const motion = useInputMotion({ state, isFocused, hasLabel: !!label, hasText });
  const boxStyle = Steezy.useStyle([styles.box, props.indentBottom && styles.indentBottom]);

  // A tap anywhere in the box focuses the field, while the box itself stays out of the tab order
  // and the accessibility tree. The label is hidden from screen readers because the field already
  // carries it as its name. The order of the field's props matters: those of `useInputState` come
  // after the caller's and win over them. A placeholder is shown only without a label, as the
  // resting label takes its place.
  return (
    <Pressable
      {...textField.keepsFocus}
      accessible={false}
      tabIndex={-1}
      onPress={() => field.current?.focus()}
    >
      <Animated.View onLayout={props.onLayout} style={[boxStyle, withFocusBorder && motion.border]}>
        <Animated.View style={[errorTint, motion.errorTint]} />
        {props.leftContent && <View style={styles.leftContent}>{props.leftContent}</View>}
        {!!label && (
          <View style={styles.labelLayer} aria-hidden>
            <Text animated color="textSecondary" numberOfLines={1} style={[labelOrigin, motion.label]}>
              {label}
            </Text>
          </View>
        )}
        <View style={styles.column}>
          <Animated.View style={motion.topSpacer} />
          <TextInput
            accessibilityLabel={label || placeholder}
            {...pickFieldProps(props)}
            {...input.fieldProps}
            ref={field}
            value={text}
            aria-invalid={state === InputState.Invalid}
            selectionColor={state === InputState.Invalid ? theme.accentRed : theme.accentBlue}
            placeholder={label ? undefined : placeholder}
            placeholderTextColor={theme.textSecondary}
            allowFontScaling={false}
            scrollEnabled={false}
            disableFullscreenUI
            style={[
              fieldStyles.base,
              label ? fieldStyles.withLabel : fieldStyles.withoutLabel,
              multiline && fieldStyles.multiline,
              withClearButton && fieldStyles.withClearButton,
              props.style,
            ]}
          />
          <Animated.View style={motion.bottomSpacer} />
        </View>
        <InputButtons
          {...props}
          hasText={hasText}
          isFocused={isFocused}
          whileEmpty={motion.whileEmpty}
          whileClearable={motion.whileClearable}
          onPastePress={input.paste}
          onClearPress={input.clear}
        />
      </Animated.View>
    </Pressable>
  );
});

/** Leaves out what `Input` itself makes use of. */
function pickFieldProps({
  ref,
  label,
  defaultValue,
  onLayout,
  autoFocus,
  autoFocusDelay,
  disableAutoMarkValid,
  withFocusBorder,
  leftContent,
  indentBottom,
  withDonemark,
  withPasteButton,
  withNewPasteButton,
  pasteButtonTitle,
  onPaste,
  withScanButton,
  onScanPress,
  withClearButton,
  onClear,
  ...fieldProps
}: InputProps) {
  // Everything not named above goes on to the native field, so a new prop meant for `Input` alone
  // has to be added to that list.
  return fieldProps;
}

/**
 * The radius is smaller by the width of the border, so the corners of the tint follow the border's
 * inner edge.
 */
const errorTint = {
  ...StyleSheet.absoluteFill,
  backgroundColor: 'rgb(255, 71, 102)',
  borderRadius: 16 - InputBorderWidth,
};

/**
 * The transparent border keeps its room at all times, so colouring it does not shift the content.
 * `labelLayer` has a fixed height, which keeps the label in place when a multiline field grows.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  box: {
    flexDirection: 'row',
    borderWidth: InputBorderWidth,
    borderColor: 'transparent',
    borderRadius: corners.medium,
    backgroundColor: colors.fieldBackground,
  },
  indentBottom: { marginBottom: 16 },
  leftContent: { position: 'absolute', top: 0, left: 0, bottom: 0 },
  labelLayer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 61.5,
    paddingHorizontal: 14.5,
    justifyContent: 'center',
  },
  column: { flex: 1 },
}));
