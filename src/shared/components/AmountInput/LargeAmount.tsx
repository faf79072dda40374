import { Font, nfs, ns, Steezy, TextInput, type TextInputRef, View } from '@verdane/uikit';
import { type ReactNode, type Ref, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { Text } from '@/legacy-uikit/Text';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import type { Edit, Selection } from '@/utils/amounts/edit';

/** The real field reaches this far to both sides of the number's end, so that it never scrolls its text. */
export const SHADOW_INPUT_PADDING = 500;

interface LargeAmountProps {
  text: string;
  label: ReactNode;
  inputRef: Ref<TextInputRef>;
  onEdit: (edit: Edit) => void;
  onFocus?: () => void;
  onSubmit?: () => void;
}

/** The number is drawn as text, which sizes the row; a transparent field over it gives it a caret. */
export function LargeAmount({ text, label, inputRef, onEdit, onFocus, onSubmit }: LargeAmountProps) {
  const { colors } = useTheme();
  const room = useWindowDimensions().width - ns(64);
  const [rowWidth, setRowWidth] = useState(0);
  const [selection, setSelection] = useState<Selection>();
  const reported = useRef<string>(undefined);

  const handleChange = (next: string) => {
    onEdit({ previous: text, next, selection, reported: reported.current });
    reported.current = next;
  };

  const isLabelText = typeof label === 'string';
  const length = text.length + (isLabelText ? label.length : 0);
  // Wide letters and long symbols need more than their count says.
  const scale = Math.min(interpolate(length, [9, 21, 30, 40], [1, 0.6, 0.5, 0.4], 'clamp'), room / rowWidth);
  const shrink = useAnimatedStyle(() => ({ transform: [{ scale: withSpring(scale) }] }));

  return (
    <View style={styles.track}>
      <Animated.View
        style={[animated.row, shrink]}
        onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
      >
        <View>
          <Text aria-hidden numberOfLines={1} style={styles.number.static}>
            {text}
          </Text>
          <TextInput
            ref={inputRef}
            value={text}
            // A digit put before the lone zero would be ten times itself.
            selection={text === '0' ? { start: 1, end: 1 } : undefined}
            onSelectionChange={({ nativeEvent }) => setSelection(nativeEvent.selection)}
            onChangeText={handleChange}
            onFocus={onFocus}
            onSubmitEditing={onSubmit}
            blurOnSubmit={false}
            accessibilityLabel={`${t('accessibility.amount')}${isLabelText ? `, ${label}` : ''}`}
            inputMode="decimal"
            returnKeyType="next"
            autoCorrect={false}
            autoComplete="off"
            allowFontScaling={false}
            selectionColor={colors.accentPrimary}
            style={styles.input}
          />
        </View>
        <View style={styles.label} pointerEvents="none">
          {isLabelText ? (
            <Text
              color="foregroundSecondary"
              numberOfLines={1}
              fontWeight={600}
              fontSize={28}
              lineHeight={34}
            >
              {label}
            </Text>
          ) : (
            label
          )}
        </View>
      </Animated.View>
    </View>
  );
}

const numberFont = { fontFamily: Font.Medium, fontSize: nfs(40) };

const styles = Steezy.create({
  // Wide enough that the row is laid out whole before it is scaled.
  track: { minWidth: 4000, alignItems: 'center' },
  number: { ...numberFont, lineHeight: nfs(49), minHeight: nfs(49) },
  input: {
    ...numberFont,
    position: 'absolute',
    top: 0,
    right: -SHADOW_INPUT_PADDING,
    left: -SHADOW_INPUT_PADDING,
    height: '100%',
    padding: 0,
    paddingEnd: SHADOW_INPUT_PADDING,
    textAlign: 'right',
    color: 'transparent',
  },
  label: { marginLeft: 8, marginTop: 8 },
});

const animated = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
