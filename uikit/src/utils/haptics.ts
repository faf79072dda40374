/*
 * Offers the kit's haptic signals as functions without arguments, each passing its fixed name to
 * the platform's `haptics.trigger`.
 */
import { haptics } from '@/platform/haptics';

export const Haptics = {
  notificationSuccess: () => haptics.trigger('notificationSuccess'),
  notificationError: () => haptics.trigger('notificationError'),
  impactLight: () => haptics.trigger('impactLight'),
  impactMedium: () => haptics.trigger('impactMedium'),
  selection: () => haptics.trigger('selection'),
};
