/*
 * Asks the phone through Expo which sensors it has and whether one is enrolled, and shows the
 * prompt. Enrolment and prompt both demand the strong class, so the two answers fit together.
 */
import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import type { BiometricAuth, BiometricSensor } from './types';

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
    // A weaker biometric, or a passcode alone, counts as not enrolled.
    return (await getEnrolledLevelAsync()) === SecurityLevel.BIOMETRIC_STRONG;
  },
  async authenticate(prompt) {
    // With the device fallback disabled the system doesn't offer the passcode instead. A cancelled
    // prompt resolves with `success` false.
    const { success } = await authenticateAsync({
      promptMessage: prompt,
      disableDeviceFallback: true,
      biometricsSecurityLevel: 'strong',
    });
    return success;
  },
};
