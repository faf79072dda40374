/*
 * Maps each kind of feedback to its Expo call and fires it without making the caller wait.
 */
import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import type { HapticKind, Haptics } from './types';

/**
 * The entries are functions because a call made here would already vibrate on loading. The
 * `Record` type makes a new `HapticKind` fail to compile until it has an entry.
 */
const feedback: Record<HapticKind, () => Promise<void>> = {
  selection: selectionAsync,
  impactLight: () => impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  impactHeavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
  notificationError: () => notificationAsync(NotificationFeedbackType.Error),
};

export const haptics: Haptics = {
  trigger(kind) {
    // A phone without a vibration motor refuses; nobody waits for the feedback.
    feedback[kind]().catch(() => {});
  },
};
