/**
 * Names the kinds of haptic feedback and the method that triggers one.
 */
export type HapticKind =
  'selection' | 'impactLight' | 'impactMedium' | 'impactHeavy' | 'notificationSuccess' | 'notificationError';

export interface HapticEngine {
  trigger(kind: HapticKind): void;
}
