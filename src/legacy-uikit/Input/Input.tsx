/*
 * Draws a text field whose text lives with the owner, while the component itself keeps only the
 * focus and the measured width of one button slot. The value is first flattened to plain text;
 * whether that text is empty, together with the focus, decides the label's place and which buttons
 * show. Typing, pasting and clearing all leave through `onChangeText`, and the field changes when
 * the owner hands the new value back.
 */
import {
  ClearButton,
  Steezy,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextInputRef,
  TouchableOpacity,
  useMergeRefs,
  useTimedValue,
  View,
} from '@verdane/uikit';
import {
  Children,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useRef,
  useState,
} from 'react';
import { Pressable } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { clipboard } from '@/platform/system/clipboard';
import { textField } from '@/platform/views/text-field';
import { isAndroid, nfs, ns } from '@/utils/appearance/scaling';
import { AnimatedView } from '../primitives';
import { SText, Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';
import { FONT, RADIUS } from '../theme/themes';
import { FloatingLabel } from './FloatingLabel';
import { Outline } from './Outline';

const FADE_MS = 100;
/**
 * The failed `Outline` fills the box with this. It comes before the text in the box, so the text
 * is painted over the tint.
 */
const ERROR_TINT = 'rgba(255, 71, 102, 0.08)';

/**
 * Three inherited props are redefined: `value` may also be an element, `onContentSizeChange` gets
 * a plain size instead of an event, and the ref comes in as `innerRef`.
 */
export interface InputProps
  extends Omit<TextInputProps, 'value' | 'onContentSizeChange' | 'ref' | 'gesture'> {
  /** A text element styles parts of the text, where the platform can. */
  value?: string | ReactElement;
  /** Stands inside the field, in place of the placeholder. */
  label?: string;
  isFailed?: boolean;
  isSuccessful?: boolean;
  withPasteButton?: boolean;
  withClearButton?: boolean;
  /** Shown while the field is empty. */
  rightContent?: ReactNode;
  /**
   * Goes to the text input, beneath `style`, which wins where both set the same thing;
   * `wrapperStyle` goes to the box around it.
   */
  inputStyle?: StyleProp;
  wrapperStyle?: StyleProp;
  /**
   * On Android the size is the layout of a hidden copy of the text; elsewhere it is the content
   * size that the input reports.
   */
  onContentSizeChange?: (size: { width: number; height: number }) => void;
  innerRef?: Ref<TextInputRef>;
}

/**
 * Collects the text of nested elements depth first: an element holding "ab" and an inner element
 * with "cd" gives "abcd". `Children.toArray` drops null, undefined and booleans, so a missing
 * value gives an empty string. Only `children` are followed, so text that a component makes up
 * while rendering isn't found.
 */
function readText(node: ReactNode): string {
  const parts = Children.toArray(node).map((child) =>
    isValidElement<{ children?: ReactNode }>(child) ? readText(child.props.children) : String(child),
  );
  return parts.join('');
}

/** A text field whose owner holds the text and says whether it is right. */
export function Input({
  value,
  label,
  placeholder,
  isFailed = false,
  isSuccessful = false,
  withPasteButton,
  withClearButton = true,
  rightContent,
  inputStyle,
  wrapperStyle,
  onContentSizeChange,
  innerRef,
  ...props
}: InputProps) {
  const { colors } = useTheme();
  const field = useRef<TextInputRef>(null);
  // The component needs a ref of its own to focus the input when the box is pressed, and the owner
  // may want one too, so both are filled from the same input.
  const ref = useMergeRefs(field, innerRef);
  const [isFocused, setFocused] = useState(false);
  // Reported by the slot with the paste button and `rightContent`, and handed to the label. It
  // stays 0 until that slot has been laid out.
  const [buttonsWidth, setButtonsWidth] = useState(0);

  const text = readText(value);
  const hasValue = text !== '';
  // Only an explicit `false` locks the field; a missing prop leaves it editable.
  const isEditable = props.editable !== false;
  const isClearable = isFocused && hasValue;

  // A styled element is passed as children where the platform takes it, and as its flattened text
  // elsewhere. An absent value stays undefined instead of turning into an empty string.
  const content =
    isValidElement(value) && textField.takesStyledText
      ? { children: value }
      : { value: value === undefined ? undefined : text };

  // A failed read becomes null and leaves the text alone. The pasted text replaces the whole value
  // instead of being inserted, which loses nothing because the button is disabled as soon as the
  // field has text.
  const paste = async () => {
    const pasted = await clipboard.getText().catch(() => null);
    if (pasted !== null) props.onChangeText?.(pasted);
  };

  const textInput = (
    <TextInput
      accessibilityLabel={label || placeholder}
      blurOnSubmit={false}
      {...props}
      {...content}
      ref={ref}
      gesture={!props.component}
      aria-invalid={isFailed}
      placeholder={label ? '' : placeholder}
      placeholderTextColor={colors.foregroundSecondary}
      selectionColor={isFailed ? colors.accentNegative : colors.accentPrimary}
      allowFontScaling={false}
      scrollEnabled={false}
      disableFullscreenUI
      onFocus={(event) => {
        // These handlers stand after the spread props and so replace the owner's, which is why
        // each calls the owner's handler itself.
        setFocused(true);
        props.onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        props.onBlur?.(event);
      }}
      onContentSizeChange={
        isAndroid ? undefined : (event) => onContentSizeChange?.(event.nativeEvent.contentSize)
      }
      style={[
        styles.text,
        label ? styles.withLabel : styles.withoutLabel,
        { color: colors.foregroundPrimary },
        inputStyle,
        props.style,
      ]}
    />
  );

  // A press on the padding around the text focuses the input too. The wrapper is kept out of the
  // accessibility tree and the tab order so that the input remains the one element to reach. The
  // outlines overlap, and the later one is painted on top: a focused field that has failed shows
  // the negative colour over the primary one.
  return (
    <Pressable
      {...textField.keepsFocus}
      accessible={false}
      tabIndex={-1}
      onPress={() => field.current?.focus()}
    >
      <View
        style={[styles.box, isFailed && styles.failed, withClearButton && styles.clearable, wrapperStyle]}
      >
        <Outline isOn={isFocused} color={colors.accentPrimary} />
        <Outline isOn={isFailed} color={colors.accentNegative} fill={ERROR_TINT} />
        <Outline isOn={isFocused && isSuccessful} color={colors.accentPositive} />
        {label ? (
          <FloatingLabel
            label={label}
            isRaised={hasValue}
            isSuccessful={isSuccessful}
            buttonsWidth={buttonsWidth}
          >
            {textInput}
          </FloatingLabel>
        ) : (
          textInput
        )}
        {/* Android reports the size of the field, not that of its text: a hidden copy is measured. */}
        {isAndroid && onContentSizeChange && (
          <View aria-hidden style={styles.ghost}>
            <SText style={styles.text} onLayout={(event) => onContentSizeChange(event.nativeEvent.layout)}>
              {text}
            </SText>
          </View>
        )}
        {(withPasteButton || rightContent) && (
          <RightSlot isActive={!hasValue} onChangeWidth={setButtonsWidth}>
            {withPasteButton && (
              <TouchableOpacity disabled={hasValue || !isEditable} onPress={paste} style={styles.button}>
                <Text variant="label1" color="accentPrimary">
                  {t('paste')}
                </Text>
              </TouchableOpacity>
            )}
            {rightContent}
          </RightSlot>
        )}
        {withClearButton && (
          <RightSlot isActive={isClearable}>
            <ClearButton
              disabled={!isClearable || !isEditable}
              onPress={() => props.onChangeText?.('')}
              style={styles.button}
            />
          </RightSlot>
        )}
      </View>
    </Pressable>
  );
}

interface RightSlotProps {
  isActive: boolean;
  onChangeWidth?(width: number): void;
  children: ReactNode;
}

/**
 * Fades its content instead of removing it, so the slot keeps its layout and its reported width
 * while hidden. A hidden slot must also let presses through and be skipped by screen readers,
 * because opacity alone does neither.
 */
function RightSlot({ isActive, onChangeWidth, children }: RightSlotProps) {
  const opacity = useTimedValue(isActive ? 1 : 0, FADE_MS);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <AnimatedView
      aria-hidden={!isActive}
      pointerEvents={isActive ? 'auto' : 'none'}
      onLayout={onChangeWidth && (({ nativeEvent }) => onChangeWidth(nativeEvent.layout.width))}
      style={[styles.slot, fade]}
    >
      {children}
    </AnimatedView>
  );
}

/**
 * `clearable` keeps long text from running under the clear button. Both label variants are 8 lower
 * in total on Android: 18 + 18.5 = 36.5 against 22.5 + 22 = 44.5 with a label, and 28.5 against
 * 36.5 without. `ghost` reuses `text`, so its letters have the size of the real ones.
 */
const styles = Steezy.create(({ colors }) => ({
  box: {
    overflow: 'hidden',
    borderRadius: ns(RADIUS.normal),
    paddingHorizontal: 16,
    backgroundColor: colors.fieldBackground,
  },
  failed: { backgroundColor: colors.fieldErrorBackground },
  clearable: { paddingRight: 52 },
  text: { paddingHorizontal: 0, fontSize: nfs(16), fontFamily: FONT.regular },
  // Android leaves room of its own around the letters.
  withLabel: isAndroid ? { paddingTop: 18, paddingBottom: 18.5 } : { paddingTop: 22.5, paddingBottom: 22 },
  withoutLabel: isAndroid ? { paddingTop: 14, paddingBottom: 14.5 } : { paddingTop: 18.5, paddingBottom: 18 },
  ghost: {
    position: 'absolute',
    top: 0,
    left: 16,
    right: 16,
    alignItems: 'flex-start',
    opacity: 0,
    pointerEvents: 'none',
  },
  slot: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  button: { justifyContent: 'center', paddingHorizontal: 20 },
}));
