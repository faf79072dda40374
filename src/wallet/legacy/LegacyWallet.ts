import type { WalletConfig } from '../model/wallet-config';
import { Vault } from './Vault';

/** What the application store keeps of the current wallet, for the flows that go through its workflows. */
export class LegacyWallet {
  constructor(
    /** The wallet's identifier. */
    readonly name: string,
    readonly vault: Vault,
  ) {}
}

export function createLegacyWallet({ config }: { config: WalletConfig }): LegacyWallet {
  const { identifier, pubkey, version, workchain, configPubKey, allowedDestinations } = config;
  const vault = Vault.fromJSON({
    name: identifier,
    tonPubkey: pubkey,
    version,
    workchain,
    configPubKey,
    allowedDestinations,
  });
  return new LegacyWallet(identifier, vault);
}
