export type BiometricSensor = 'fingerprint' | 'face' | 'iris';

export interface BiometricAuth {
  /** What the phone is able to do, enrolled or not. */
  getSupportedTypes(): Promise<BiometricSensor[]>;
  /** Whether a finger or face of the system's strong class is enrolled. */
  isEnrolled(): Promise<boolean>;
  /** Resolves with whether the user was recognised; a cancelled prompt is not. */
  authenticate(prompt: string): Promise<boolean>;
}
