import type { NanoAmount, PlainAmount } from '@/utils/amounts/amount';
import type { LockupConfig } from '@/utils/chain/lockup-config';
import type { UnlockedVault } from '@/wallet/legacy/Vault';
import type { WalletContractVersion } from '@/wallet/model/contract-version';
import type { TokenType } from '@/wallet/model/TokenType';

// Payloads of the wallet slice's actions. Workflows report back through their callbacks.

export interface Outcome {
  onDone(): void;
  onFail(): void;
}

export interface RestoreWalletRequest extends Outcome {
  mnemonic: string;
  versions: WalletContractVersion[];
  config?: LockupConfig | null;
}

export interface CreateWalletRequest {
  pin: string;
  /** Without it, the generated vault. */
  vault?: UnlockedVault | null;
  isTestnet?: boolean;
  isBiometryEnabled?: boolean;
  onDone(identifiers: string[]): void;
  onFail?(): void;
}

/** Of the wallet that the user was shown: another one may have become current since. */
export type RemovalRequest =
  | { cleanAll: true }
  | {
      cleanAll?: false;
      walletIdentifier: string;
      /** The user is told of the deletion, so its phrase must go at once. */
      isDeletion?: boolean;
    };

export interface UnlockRequest {
  /** Without it, the engine's `walletForUnlock`. */
  walletIdentifier?: string;
  onDone?(vault: UnlockedVault): void;
  onFail?(error: Error): void;
}

interface Transfer {
  /** Who pays. Without it, the current wallet: another may have become that since the user saw the transfer. */
  walletIdentifier?: string;
  /** The recipient as typed. */
  address: string;
  /** "ton", or an inscription's ticker. */
  currency: string;
  amount: PlainAmount;
  comment?: string;
  isCommentEncrypted?: boolean;
  tokenType?: TokenType;
  isSendAll?: boolean;
  jettonWalletAddress?: string;
  decimals?: number;
  currencyAdditionalParams?: { type: string };
}

export interface ConfirmSendCoinsRequest extends Transfer {
  onEnd?(): void;
  onNext?(estimate: { fee: PlainAmount; isInactive: boolean; isBattery: boolean }): void;
  onInsufficientFunds?(shortage: { totalAmount: NanoAmount; balance: NanoAmount }): void;
  /** The reason has been told in a toast. */
  onFail?(): void;
}

export interface SendCoinsRequest extends Transfer {
  fee: PlainAmount;
  sendWithBattery?: boolean;
  /** Cancels the transfer until it is signed. */
  signal?: AbortSignal;
  encryptedCommentPrivateKey?: Uint8Array | null;
  onDone(): void;
  onFail(error?: Error): void;
}
