/*
 * Turns six kinds of feedback into the system's own: Android gets a constant from one table, any
 * other system a call from the second. Both ways give a promise, so `trigger` handles their
 * failures in one place.
 */
import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  performAndroidHapticsAsync,
  selectionAsync,
} from 'expo-haptics';
import { Platform } from 'react-native';

export type HapticKind =
  'selection' | 'impactLight' | 'impactMedium' | 'impactHeavy' | 'notificationSuccess' | 'notificationError';

export interface HapticEngine {
  /**
   * Returns at once and reports no failure, so callers can't learn whether the phone responded.
   */
  trigger(kind: HapticKind): void;
}

// Unlike plain vibration, these stay silent when the user has switched touch feedback off.
const androidKinds: Record<HapticKind, AndroidHaptics> = {
  selection: AndroidHaptics.Clock_Tick,
  impactLight: AndroidHaptics.Keyboard_Tap,
  impactMedium: AndroidHaptics.Context_Click,
  impactHeavy: AndroidHaptics.Long_Press,
  notificationSuccess: AndroidHaptics.Confirm,
  notificationError: AndroidHaptics.Reject,
};

/**
 * These are functions because calling one starts the feedback: with the calls themselves as
 * values, loading the module would set off the impacts and notifications.
 */
const iosKinds: Record<HapticKind, () => Promise<void>> = {
  selection: selectionAsync,
  impactLight: () => impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  impactHeavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
  notificationError: () => notificationAsync(NotificationFeedbackType.Error),
};

export const haptics: HapticEngine = {
  trigger(kind) {
    const feedback =
      Platform.OS === 'android' ? performAndroidHapticsAsync(androidKinds[kind]) : iosKinds[kind]();
    // Nobody waits for the feedback, and a phone without a motor is no fault.
    feedback.catch(() => {});
  },
};
