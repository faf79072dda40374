import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later } from '../runtime';

const { keychain } = host.disk;

interface Options {
  keychainService?: string;
}

const itemOf = (key: string, { keychainService = '' }: Options) => `${keychainService}/${key}`;

const olderItemOf = (name: string) => `older-key-store/${name}`;

playExpoModules({
  ExpoSecureStore: {
    getValueWithKeyAsync: (key: string, options: Options) =>
      later(() => keychain.get(itemOf(key, options)) ?? null),
    setValueWithKeyAsync: (value: string, key: string, options: Options) =>
      later(() => void keychain.set(itemOf(key, options), value)),
    deleteValueWithKeyAsync: (key: string, options: Options) =>
      later(() => void keychain.delete(itemOf(key, options))),
  },
  OlderKeyStore: {
    getItem: (name: string) => later(() => keychain.get(olderItemOf(name)) ?? null),
    removeItem: (name: string) => later(() => void keychain.delete(olderItemOf(name))),
  },
});
