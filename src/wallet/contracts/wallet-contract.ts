import { type Address, beginCell, type Cell, type SendMode, storeStateInit } from '@ton/core';
// The package's index would bring along an HTTP client and more, which the app would load at every start.
import { WalletContractV3R1 } from '@ton/ton/dist/wallets/WalletContractV3R1';
import { WalletContractV3R2 } from '@ton/ton/dist/wallets/WalletContractV3R2';
import { WalletContractV4 } from '@ton/ton/dist/wallets/WalletContractV4';
import { WalletContractV5Beta } from '@ton/ton/dist/wallets/WalletContractV5Beta';
import { WalletContractV5R1 } from '@ton/ton/dist/wallets/WalletContractV5R1';
import type { WalletNetwork } from '../model/WalletNetwork';
import { LockupContractV1, type LockupParams } from './LockupContractV1';
import type { AuthType, SignedBy, Transfer } from './transfer';
import { WalletVersion } from './versions';
import { WalletContractV4R1 } from './WalletContractV4R1';

/** What the app needs of a wallet's contract, whatever its version. */
export interface WalletContract {
  readonly address: Address;
  readonly init: { code: Cell; data: Cell };
  /** The signed order for the wallet; a promise of it where a signer has to agree. */
  createTransfer(
    transfer: Transfer & SignedBy & { sendMode: SendMode; authType?: AuthType },
  ): Cell | Promise<Cell>;
}

export function getWalletContract(
  version: WalletVersion,
  publicKey: Buffer,
  workchain: number,
  networkGlobalId: WalletNetwork,
  additionalParams?: LockupParams,
): WalletContract {
  if (publicKey.length !== 32) {
    // It would have an address all the same, and money sent there would be lost.
    throw new Error(`A public key has 32 bytes, not ${publicKey.length}`);
  }
  switch (version) {
    case WalletVersion.v3R1:
      return WalletContractV3R1.create({ workchain, publicKey });
    case WalletVersion.v3R2:
      return WalletContractV3R2.create({ workchain, publicKey });
    case WalletVersion.v4R1:
      return WalletContractV4R1.create({ workchain, publicKey });
    case WalletVersion.v4R2:
      return WalletContractV4.create({ workchain, publicKey });
    case WalletVersion.LockupV1:
      return LockupContractV1.create({ workchain, publicKey, additionalParams });
    case WalletVersion.v5Beta:
      return WalletContractV5Beta.create({ walletId: { workchain, networkGlobalId }, publicKey });
    case WalletVersion.v5R1:
      return WalletContractV5R1.create({ walletId: { networkGlobalId }, publicKey });
  }
}

/** The state init that deploys the wallet, as a bag of cells in Base64. */
export const getStateInit = ({ init }: Pick<WalletContract, 'init'>) =>
  beginCell().store(storeStateInit(init)).endCell().toBoc({ idx: false }).toString('base64');
