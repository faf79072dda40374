import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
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
  isEnrolled: () => isEnrolledAsync(),
  async authenticate(prompt) {
    return (await authenticateAsync({ promptMessage: prompt, disableDeviceFallback: true })).success;
  },
};
