/*
 * Gives each kind of feedback its own function without arguments and gathers the same functions in
 * one object, so callers can use either form. Each call passes a fixed name straight on to the
 * platform module.
 */
import { haptics } from '@/platform/system/haptics';

export const triggerSelection = () => haptics.trigger('selection');
export const triggerImpactLight = () => haptics.trigger('impactLight');
export const triggerImpactMedium = () => haptics.trigger('impactMedium');
export const triggerImpactHeavy = () => haptics.trigger('impactHeavy');
export const triggerNotificationSuccess = () => haptics.trigger('notificationSuccess');
export const triggerNotificationError = () => haptics.trigger('notificationError');

export const Haptics = {
  selection: triggerSelection,
  impactLight: triggerImpactLight,
  impactMedium: triggerImpactMedium,
  impactHeavy: triggerImpactHeavy,
  notificationSuccess: triggerNotificationSuccess,
  notificationError: triggerNotificationError,
};
