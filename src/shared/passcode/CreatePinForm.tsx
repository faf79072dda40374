/*
 * Lays the prompts of all steps side by side in one strip, above a single keypad that they share.
 * `useCreatePin` holds the step and what was typed in each; `useSlide` follows the step, moves the
 * strip and blocks the keypad until the new prompt has arrived.
 */
import { Steezy, View } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { AnimatedView } from '@/legacy-uikit/primitives';
import { unscrollable } from '@/platform/views/clipping';
import { deviceWidth } from '@/utils/appearance/scaling';
import { InlineKeyboard } from './InlineKeyboard';
import { PasscodePrompt } from './PasscodePrompt';
import { type CreatePinFormProps, type PinStep, pinSteps, useCreatePin } from './useCreatePin';

/**
 * The finished entry stays in view for this long before the strip moves.
 */
const SLIDE_DELAY_MS = 500;
const SLIDE_MS = 300;

const getTitle = (step: PinStep) => t(`create_pin_${step}_title`);

/** Asks for a new passcode twice, and before that for the current one if told to. Fills a screen below its bar. */
export function CreatePinForm(props: CreatePinFormProps) {
  const { step, values, dots, enter } = useCreatePin(props);
  const { slideStyle, isSliding } = useSlide(step);

  // Each prompt stays mounted, so the old one can be seen sliding out. Those off the current step
  // are hidden from screen readers.
  return (
    <View style={styles.form}>
      <View style={[styles.window, unscrollable]}>
        <AnimatedView style={[styles.strip, slideStyle]}>
          {pinSteps.map((name) => (
            <View key={name} style={{ width: deviceWidth }} aria-hidden={name !== step}>
              <PasscodePrompt ref={dots[name]} title={getTitle(name)} value={values[name]} />
            </View>
          ))}
        </AnimatedView>
      </View>
      <InlineKeyboard value={values[step]} onChange={enter} disabled={isSliding} />
    </View>
  );
}

/**
 * `shownStep` starts undefined, so the keypad is also blocked after mounting, until the first
 * title has been announced.
 */
function useSlide(step: PinStep) {
  // Starts at the current step, so nothing slides on mounting: index 1 puts the strip one screen
  // width to the left.
  const position = useSharedValue(pinSteps.indexOf(step));
  const [shownStep, setShownStep] = useState<PinStep>();
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -position.value * deviceWidth }] }));

  useEffect(() => {
    const start = setTimeout(() => {
      position.set(
        withTiming(pinSteps.indexOf(step), { duration: SLIDE_MS, easing: Easing.inOut(Easing.ease) }),
      );
    }, SLIDE_DELAY_MS);
    // Fires after 500 + 300 = 800 ms, when the slide is due to be over.
    const end = setTimeout(() => {
      setShownStep(step);
      AccessibilityInfo.announceForAccessibility(getTitle(step));
    }, SLIDE_DELAY_MS + SLIDE_MS);
    // A step that changes within that time stops both timers, so the step left behind is neither
    // announced nor unlocked.
    return () => {
      clearTimeout(start);
      clearTimeout(end);
    };
  }, [step, position]);

  // Compared during the render, so the keypad is blocked in the very render that brings a new
  // step, before the effect runs.
  return { slideStyle, isSliding: shownStep !== step };
}

const styles = Steezy.create(({ safeArea }) => ({
  form: { flex: 1, paddingBottom: safeArea.bottom },
  window: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row', alignSelf: 'flex-start' },
}));
