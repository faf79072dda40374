import type { KeyPair } from '@ton/crypto';

/** A wallet's keys, for as long as the operation takes that asked for them. */
export interface UnlockedKeys {
  mnemonic: string;
  getKeyPair(): Promise<KeyPair>;
}

/** What the engine needs of the layers above it. Toasts it shows through the kit's `Toast`. */
export interface EnginePorts {
  /** Has the user confirm by biometry or passcode; rejects when that fails or is called off. */
  unlock(walletIdentifier: string): Promise<UnlockedKeys>;
  /** Hands an action to the application store. */
  dispatch(action: { type: string; payload?: unknown }): void;
  /** Opens the sheet that the app has registered under the path. */
  openSheet(path: string, params?: object): void;
  navigation: {
    navigate(name: string, params?: object): void;
    goBack(): void;
    getCurrentRouteName(): string | null;
  };
}

const ports: Partial<EnginePorts> = {};

/** Called by `src/app` at start-up, before the first screen. */
export function provideEnginePorts(answers: Partial<EnginePorts>) {
  Object.assign(ports, answers);
}

/** Read it when it is needed, not while modules load: by then nobody has answered yet. */
export function getEnginePort<Name extends keyof EnginePorts>(name: Name): EnginePorts[Name] {
  const port = ports[name];
  if (!port) {
    throw new Error(`Nothing answers the engine's port "${name}".`);
  }
  return port;
}
