import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import type { Biometry, BiometryType } from './types';

const typeNames: Record<AuthenticationType, BiometryType> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'iris',
};

export const biometry: Biometry = {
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
