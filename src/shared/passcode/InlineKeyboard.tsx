/*
 * Draws a keypad that leaves the text to the screen: a key proposes a whole new text through
 * `onChange`, and the screen's answer comes back as `value`. Keys on the glass and on a hardware
 * keyboard meet in `propose`, which remembers the last proposal until the next render. `Key` tells
 * touches from other presses, so that one contact counts once.
 */
import { Steezy, useFocusEffect, useTimedValue, View } from '@verdane/uikit';
import { type ReactNode, useCallback, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import { getBiometryName } from '@/i18n/getBiometryName';
import { t } from '@/i18n/translator';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { AnimatedView } from '@/legacy-uikit/primitives';
import { Text } from '@/legacy-uikit/Text';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';
import { subscribeToKeys } from '@/platform/views/hardware-keys';
import { ns } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { BiometryType } from '@/utils/phone/biometry';
import { triggerSelection } from '@/utils/phone/haptics';
import { vd } from '@/wallet/vd';

interface InlineKeyboardProps {
  value: string;
  /** Gets the text that a key proposes; the screen cuts it to length. */
  onChange: (value: string) => void;
  disabled?: boolean;
  /**
   * When this is off, an empty box takes the key's place and keeps the zero in the middle.
   */
  biometryEnabled?: boolean;
  onBiometryPress?: () => void;
}

/** The passcode's keypad. */
export function InlineKeyboard({
  value,
  onChange,
  disabled,
  biometryEnabled,
  onBiometryPress,
}: InlineKeyboardProps) {
  // Two keys can come before the next render, so each builds on the last proposal. The render that follows puts
  // the screen's answer in its place, also where the screen kept its text.
  const latest = useRef(value);
  // The count itself is never read. A screen that refuses a digit sets the same text again, which
  // may cause no render, so the keypad asks for its own.
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  // It has no dependency list on purpose: with `[value]` a refused digit would be skipped, and
  // `latest` would stay at `12345` while the screen shows `1234`.
  useLayoutEffect(() => {
    latest.current = value;
  });

  // `latest` is written before the screen is told, so two keys in one batch turn an empty text
  // into `1` and then `12`.
  const propose = (text: string) => {
    latest.current = text;
    triggerSelection();
    onChange(text);
    rerender();
  };

  // Hardware keys don't pass through `Key`, so `disabled` is checked here again. The pattern takes
  // exactly one digit, which leaves out names such as `F1`. Backspace on an empty text proposes an
  // empty text.
  const handleKey = useEffectEvent((key: string) => {
    if (disabled) return;
    if (/^\d$/.test(key)) propose(latest.current + key);
    if (key === 'Backspace') propose(latest.current.slice(0, -1));
  });
  // Listens only while the screen has focus. The callback must stay the same between renders, or
  // each render would subscribe anew; `handleKey` is what brings in the current props.
  useFocusEffect(useCallback(() => subscribeToKeys((key) => handleKey(key)), []));

  const drawDigit = (digit: string) => (
    <Key key={digit} label={digit} disabled={disabled} onPress={() => propose(latest.current + digit)}>
      <Text variant="h1">{digit}</Text>
    </Key>
  );

  return (
    <View style={styles.wrap}>
      {['123', '456', '789'].map((digits) => (
        <View key={digits} style={styles.line}>
          {[...digits].map(drawDigit)}
        </View>
      ))}
      <View style={styles.line}>
        {biometryEnabled ? (
          <BiometryKey disabled={disabled} onPress={() => onBiometryPress?.()} />
        ) : (
          <View style={styles.key} />
        )}
        {drawDigit('0')}
        <Key
          label={t('accessibility.delete')}
          disabled={disabled}
          onPress={() => propose(latest.current.slice(0, -1))}
        >
          <Icon name="ic-delete-36" color="foregroundPrimary" />
        </Key>
      </View>
    </View>
  );
}

interface KeyProps {
  label: string;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * Any type other than face recognition gets the fingerprint icon.
 */
function BiometryKey(props: Pick<KeyProps, 'disabled' | 'onPress'>) {
  const { type } = vd.biometry;
  return (
    <Key {...props} label={getBiometryName(type, { capitalized: true })}>
      <Icon
        name={type === BiometryType.FaceRecognition ? 'ic-faceid-36' : 'ic-fingerprint-36'}
        color="foregroundPrimary"
      />
    </Key>
  );
}

/**
 * Only one pressable at a time gets a press, so a second thumb would be lost. A finger therefore counts as it comes
 * down; `onPress` is left to the mouse, the keyboard and the screen reader.
 */
function Key({ label, disabled, onPress, children }: KeyProps) {
  const { colors } = useTheme();
  const [isPressed, setPressed] = useState(false);
  // Runs from 0 to 1 in 50 ms, while the circle behind the label fades in and grows from 0.75 to
  // its full size; halfway the scale is 0.875.
  const progress = useTimedValue(isPressed ? 1 : 0, 50);
  const circle = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scale: 0.75 + 0.25 * progress.value }],
  }));

  // `disabled` on the pressable holds back presses but not raw touch events, so this check is
  // needed.
  const handleTouchStart = () => {
    if (disabled) return;
    setPressed(true);
    onPress();
  };
  // Also serves a cancelled touch. The digit was entered when the finger came down and stays; only
  // the highlight goes.
  const handleTouchEnd = (event: GestureResponderEvent) => {
    // A browser would follow the touch with a click.
    if (event.cancelable) event.preventDefault();
    setPressed(false);
  };
  // A finger's release arrives here too, with its changed touch, and would enter the digit a
  // second time. A mouse click has none, and a screen reader may send no event at all.
  const handlePress = (event?: GestureResponderEvent) => {
    if (!event?.nativeEvent?.changedTouches?.length) onPress();
  };

  // The press-in and press-out handlers light the circle for input that sends no touch events,
  // such as the mouse.
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onTouchStart={handleTouchStart}
      onTouchEnd={handleTouchEnd}
      onTouchCancel={handleTouchEnd}
      onPress={handlePress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      <View style={styles.key}>
        <AnimatedView
          style={[styles.key, styles.circle, { backgroundColor: colors.backgroundSecondary }, circle]}
        />
        {children}
      </View>
    </Pressable>
  );
}

/**
 * The circle is taken out of the layout, so it lies behind the label without moving it. Text
 * selection is off because quick clicks in a browser would mark the digits.
 */
const styles = Steezy.create({
  wrap: { padding: ns(8.5), userSelect: 'none' },
  line: { flexDirection: 'row', justifyContent: 'space-around' },
  key: { width: 72, height: 72, alignItems: 'center', justifyContent: 'center' },
  circle: { position: 'absolute', borderRadius: ns(36) },
});
