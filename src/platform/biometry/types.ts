export type BiometryType = 'fingerprint' | 'face' | 'iris';

export interface Biometry {
  getSupportedTypes(): Promise<BiometryType[]>;
  isEnrolled(): Promise<boolean>;
  /** Resolves with whether the user was recognised; a cancelled prompt is not. */
  authenticate(prompt: string): Promise<boolean>;
}
