import { vd } from '../vd';
import type { Wallet } from '../Wallet';
import type { TonWallet } from './TonWallet';
import { Vault } from './Vault';

/** What the application store keeps of the current wallet, for the flows that go through its workflows. */
export class LegacyWallet {
  /** Private to the runtime too, so that whoever inspects the store doesn't walk the engine. */
  readonly #wallet: Wallet;

  constructor(
    /** The wallet's identifier. */
    readonly name: string,
    readonly vault: Vault,
    wallet: Wallet,
  ) {
    this.#wallet = wallet;
  }

  /** Loaded on use: the first screen needs none of it. */
  get ton(): Promise<TonWallet> {
    return import('./TonWallet').then(({ TonWallet }) => new TonWallet(this.vault, this.#wallet));
  }

  clean(): Promise<boolean> {
    return vd.removeWallet(this.name);
  }
}

export function createLegacyWallet(wallet: Wallet): LegacyWallet {
  const { identifier, pubkey, version, workchain, configPubKey, allowedDestinations } = wallet.config;
  const vault = Vault.fromJSON({
    name: identifier,
    tonPubkey: pubkey,
    version,
    workchain,
    configPubKey,
    allowedDestinations,
  });
  return new LegacyWallet(identifier, vault, wallet);
}
