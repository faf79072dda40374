/*
 * Plays two key stores on the keychain of the host's disk. Their item names have different forms,
 * and each call passes through whileOpen, which turns a locked iPhone into a rejected promise.
 */
import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later, noop } from '../runtime';
import { isLocked } from './system';

const { keychain } = host.disk;

interface Options {
  keychainService?: string;
}

/**
 * Service vault and key pin give vault/pin, so one key can exist under several services.
 */
const itemOf = (key: string, { keychainService = '' }: Options) => `${keychainService}/${key}`;

/** A locked iPhone keeps it closed. */
const whileOpen = <Answer>(answer: () => Answer) =>
  later(() => {
    // The lock is read at each call through the live import, so unlock in system.ts opens the
    // keychain at once.
    if (isLocked && host.platform === 'ios') throw new Error('User interaction is not allowed.');
    return answer();
  });

const olderItemOf = (name: string) => `older-key-store/${name}`;

playExpoModules({
  ExpoSecureStore: {
    getValueWithKeyAsync: (key: string, options: Options) =>
      whileOpen(() => keychain.get(itemOf(key, options)) ?? null),
    setValueWithKeyAsync: (value: string, key: string, options: Options) =>
      whileOpen(() => void keychain.set(itemOf(key, options), value)),
    deleteValueWithKeyAsync: (key: string, options: Options) =>
      // The package doesn't tell that nothing was deleted.
      whileOpen(() => void keychain.delete(itemOf(key, options))).catch(noop),
  },
  OlderKeyStore: {
    getItem: (name: string) => whileOpen(() => keychain.get(olderItemOf(name)) ?? null),
    removeItem: (name: string) => whileOpen(() => void keychain.delete(olderItemOf(name))),
  },
});
