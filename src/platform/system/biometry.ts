import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

export type BiometricSensor = 'fingerprint' | 'face' | 'iris';

export interface BiometricAuth {
  /** What the phone is able to do, enrolled or not. */
  getSupportedTypes(): Promise<BiometricSensor[]>;
  /** Whether a finger or face of the system's strong class is enrolled. */
  isEnrolled(): Promise<boolean>;
  /** Resolves with whether the user was recognised; a cancelled prompt is not. */
  authenticate(prompt: string): Promise<boolean>;
}

const typeNames: Record<AuthenticationType, BiometricSensor> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'iris',
};

export const biometry: BiometricAuth = {
  async getSupportedTypes() {
    return (await supportedAuthenticationTypesAsync()).map((type) => typeNames[type]);
  },
  async isEnrolled() {
    return (await getEnrolledLevelAsync()) === SecurityLevel.BIOMETRIC_STRONG;
  },
  async authenticate(prompt) {
    const { success } = await authenticateAsync({
      promptMessage: prompt,
      disableDeviceFallback: true,
      biometricsSecurityLevel: 'strong',
    });
    return success;
  },
};
