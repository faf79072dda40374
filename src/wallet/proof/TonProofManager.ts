import type { KeyPair } from '@ton/crypto';
import { secureStore } from '@/platform/system/secure-store';
import { WalletVersion } from '../contracts/versions';
import { getStateInit, getWalletContract } from '../contracts/wallet-contract';
import type { Skyvane } from '../indexer/Skyvane';
import type { WalletNetwork } from '../model/WalletNetwork';
import {
  createUnsignedSignProofForHardware,
  signProofForVerdane,
  type TonProof,
  type UnsignedTonProof,
} from './ton-proof';

const keyOf = (identifier: string) => `proof-${identifier}`;

export const eraseProofToken = (identifier: string) => secureStore.removeItem(keyOf(identifier));

/** Obtains and keeps the token by which our services know a wallet. Failures give null: a wallet works without it. */
export class TonProofManager {
  tonProofToken: string | null = null;
  private isDestroyed = false;

  constructor(
    private readonly identifier: string,
    private readonly network: WalletNetwork,
    private readonly skyvane: Pick<Skyvane, 'liteserver' | 'tonconnect' | 'wallet'>,
  ) {}

  /** Rejects only for a malformed public key. */
  async obtainProof({ publicKey, secretKey }: KeyPair): Promise<null | undefined> {
    const { address, stateInit } = this.getProofAccount(publicKey);
    try {
      const { payload } = await this.skyvane.tonconnect.getTonConnectPayload();
      const proof = await signProofForVerdane(this.skyvane, address, secretKey, payload, stateInit);
      return await this.acceptSignedProof(proof);
    } catch {
      return null;
    }
  }

  async createUnsignedProof(publicKey: Buffer): Promise<UnsignedTonProof | null> {
    try {
      const { address, stateInit } = this.getProofAccount(publicKey);
      const { payload } = await this.skyvane.tonconnect.getTonConnectPayload();
      return await createUnsignedSignProofForHardware(this.skyvane, address, payload, stateInit);
    } catch {
      return null;
    }
  }

  async acceptSignedProof(proof: TonProof): Promise<null | undefined> {
    try {
      const { token } = await this.skyvane.wallet.tonConnectProof(proof);
      // Nothing would delete the token of a wallet that was removed meanwhile.
      if (this.isDestroyed) return null;
      this.tonProofToken = token;
      await secureStore.setItem(keyOf(this.identifier), token);
      return undefined;
    } catch {
      return null;
    }
  }

  async rehydrate(): Promise<void> {
    try {
      this.tonProofToken = (await secureStore.getItem(keyOf(this.identifier))) ?? this.tonProofToken;
    } catch {}
  }

  /** The token stays in memory for the requests that sign the wallet out of our services. */
  destroy(): void {
    this.isDestroyed = true;
    eraseProofToken(this.identifier).catch(() => {});
  }

  /** Always the key's v4R2 address, so that all versions of a wallet share one battery. */
  private getProofAccount(publicKey: Buffer) {
    const contract = getWalletContract(WalletVersion.v4R2, publicKey, 0, this.network);
    return { address: contract.address.toRawString(), stateInit: getStateInit(contract) };
  }
}
