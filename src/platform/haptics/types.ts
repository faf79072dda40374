export type HapticKind =
  'selection' | 'impactLight' | 'impactMedium' | 'impactHeavy' | 'notificationSuccess' | 'notificationError';

export interface Haptics {
  trigger(kind: HapticKind): void;
}
