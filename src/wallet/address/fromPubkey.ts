/*
 * Turns a public key into the address of each wallet contract it can open, in friendly, raw and
 * short form. The contract for a version is built from the key, workchain and network, and its
 * address is then printed, with no request to the chain.
 */
import { contractVersionsMap } from '../contracts/versions';
import { getWalletContract } from '../contracts/wallet-contract';
import { WalletContractVersion } from '../model/contract-version';
import { WalletNetwork } from '../model/WalletNetwork';
import type { WalletConfig } from '../model/wallet-config';
import { type AddressForms, shorten } from './forms';

const { LockupV1, v3R1, v3R2, v4R1, v4R2, v5Beta, v5R1 } = WalletContractVersion;

type LockupConfig = Pick<WalletConfig, 'configPubKey' | 'allowedDestinations'> &
  Partial<Pick<WalletConfig, 'workchain'>>;

type OrdinaryVersion = Exclude<WalletContractVersion, WalletContractVersion.LockupV1>;
/**
 * The lockup entry is optional, so callers have to allow for its absence; the other six are there
 * for any key.
 */
export type WalletAddresses = Record<OrdinaryVersion, AddressForms> &
  Partial<Record<WalletContractVersion.LockupV1, AddressForms>>;

/** The addresses of all the wallets that a key can open; a lockup wallet's only with its configuration. */
export function deriveAddresses(pubkey: string, testOnly: boolean, lockup?: LockupConfig): WalletAddresses {
  const network = testOnly ? WalletNetwork.testnet : WalletNetwork.mainnet;
  const publicKey = Buffer.from(pubkey, 'hex');

  const derive = (version: WalletContractVersion): AddressForms => {
    const isLockup = version === LockupV1;
    // A workchain in the lockup configuration applies to that wallet alone: with -1, v4R2 still
    // gets 0.
    const workchain = (isLockup && lockup?.workchain) || 0;
    const { address } = getWalletContract(contractVersionsMap[version], publicKey, workchain, network, {
      lockupPubKey: lockup?.configPubKey,
      allowedDestinations: lockup?.allowedDestinations,
    });
    // Not bounceable, so that money sent to a wallet before it is deployed stays there.
    const friendly = address.toString({ bounceable: false, testOnly });
    return { friendly, raw: address.toRawString(), short: shorten(friendly) };
  };

  return {
    ...(lockup && { [LockupV1]: derive(LockupV1) }),
    [v3R1]: derive(v3R1),
    [v3R2]: derive(v3R2),
    [v4R1]: derive(v4R1),
    [v4R2]: derive(v4R2),
    [v5Beta]: derive(v5Beta),
    [v5R1]: derive(v5R1),
  };
}

/**
 * Being async, it turns an error thrown for a bad key into a rejected promise.
 */
export const fromPubkey = async (...args: Parameters<typeof deriveAddresses>) => deriveAddresses(...args);
