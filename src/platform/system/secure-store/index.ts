import { authenticateAsync } from 'expo-local-authentication';
import {
  deleteItemAsync,
  getItemAsync,
  type SecureStoreOptions,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store';
import { Platform } from 'react-native';
import { SecureStoreError } from './SecureStoreError';
import type { SecureItemOptions, SecureStore } from './types';

function translateOptions({
  service,
  requireAuthentication,
  prompt,
}: SecureItemOptions = {}): SecureStoreOptions {
  return {
    ...(service && { keychainService: service }),
    ...(requireAuthentication && {
      requireAuthentication,
      keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY,
      authenticationPrompt: prompt || 'Verdane',
    }),
  };
}

/** The package tells a failed prompt from others only by its text. */
function translateError(error: unknown): unknown {
  const message = error instanceof Error ? error.message : '';
  if (message.includes('User canceled')) {
    return new SecureStoreError('cancelled', { cause: error });
  }
  if (/Could not Authenticate the user|Authentication failed/.test(message)) {
    return new SecureStoreError('failed', { cause: error });
  }
  return error;
}

async function translatingErrors<T>(work: () => Promise<T>): Promise<T> {
  try {
    return await work();
  } catch (error) {
    throw translateError(error);
  }
}

/** iOS asks for a finger or face only at reads; whoever fails there should learn it before relying on the item. */
async function askUserOnIos(prompt: string | undefined): Promise<void> {
  if (Platform.OS !== 'ios') {
    return;
  }
  const result = await authenticateAsync({ promptMessage: prompt || 'Verdane', disableDeviceFallback: true });
  if (!result.success) {
    throw new SecureStoreError(result.error.endsWith('cancel') ? 'cancelled' : 'failed');
  }
}

/**
 * On Android the package drops the answer of the disk. Removing a name makes the system write again what isn't on
 * the disk yet, and that failure is told.
 */
async function checkWritten(): Promise<void> {
  if (Platform.OS === 'android') {
    await deleteItemAsync('never-written');
  }
}

export const secureStore: SecureStore = {
  getItem: (key, options) => translatingErrors(() => getItemAsync(key, translateOptions(options))),
  setItem: (key, value, options) =>
    translatingErrors(async () => {
      if (options?.requireAuthentication) {
        await askUserOnIos(options.prompt);
        // An item that belongs to fingers or faces no longer enrolled can't be written over.
        await deleteItemAsync(key, translateOptions(options));
      }
      await setItemAsync(key, value, translateOptions(options));
      await checkWritten();
    }),
  removeItem: (key, options) => deleteItemAsync(key, translateOptions(options)),
};
