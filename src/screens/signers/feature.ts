/*
 * Registers the screens, sheets and links for wallets whose key is held elsewhere: in the signer
 * app, a Keystone or a Ledger. It also declares the params of these routes, and an opener gets its
 * answer through the callbacks among them. For a signature, `onDone` brings the result and
 * `onClose` tells that the screen was closed. The signer app differs: its route has no `onDone`,
 * since its result arrives by the `/publish` link.
 */
import type { Cell } from '@ton/core';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { LedgerCandidate, WalletCandidate } from '@/wallet/adding/candidates';
import type { KeystoneMessageType, LedgerProofParams } from '@/wallet/signer/SignerManager';
import type { LedgerTransaction } from '@/wallet/transactions/ledger-transaction';
import { vd } from '@/wallet/vd';
import type { KeystoneScan } from './keystone/scan-state';

/**
 * Many params are functions, buffers or cells, so these routes are opened from code and can't be
 * restored from serialised state.
 */
declare module '@/utils/routes' {
  interface Routes {
    PairSignerScreen: undefined;
    ChooseLedgerWallets: {
      walletsInfo: LedgerCandidate[];
      onDone(chosen: LedgerCandidate[]): Promise<void>;
    };
    /**
     * Unlike the Ledger's, this `onDone` is told of no choice: the opener already has the public
     * key and adds the account by it.
     */
    ConfirmKeystoneWallet: { walletsInfo: WalletCandidate[]; onDone(): Promise<void> };
    KeystoneScanQR: KeystoneScan;
    KeystoneImportWallet: undefined;
    '/signer-confirm': { walletIdentifier: string; deeplink: string; onClose(): void };
    '/keystone-confirm': {
      /**
       * The screen looks the wallet up by this, and has no codes to show if there is none.
       */
      walletIdentifier: string;
      message: Buffer;
      /**
       * Sets the data type of the request: `transaction` is marked as a transaction, anything else
       * as a proof.
       */
      messageType: KeystoneMessageType;
      /** False for a wrong signature: the screen stays, and scans on. */
      onDone(signatureHex: string): boolean;
      onClose(): void;
    };
    '/pair-ledger': undefined;
    '/ledger-confirm': {
      walletIdentifier: string;
      transaction: LedgerTransaction;
      minRequiredVersion?: string;
      /**
       * A whole signed cell, where the proof below gives its signature as a string.
       */
      onDone(signed: Cell): void;
      /**
       * The reason may be left out, so an opener must cope with undefined.
       */
      onClose(reason?: string): void;
    };
    '/ledger-proof': {
      walletIdentifier: string;
      params: LedgerProofParams;
      onDone(signature: string): void;
      onClose(reason?: string): void;
    };
  }
}

/**
 * `/publish` hands its `sign` value to the signer of `vd.wallet`, and does nothing if either is
 * absent. The handler of `/signer/link` is imported only when such a link comes.
 */
export const signersFeature: Feature = {
  screens: {
    ImportWalletStack: {
      PairSignerScreen: {
        component: late(() => import('./signer-app/PairSignerScreen'), 'PairSignerScreen'),
      },
      ChooseLedgerWallets: {
        component: late(() => import('./ledger/ChooseLedgerWallets'), 'ChooseLedgerWallets'),
      },
      ConfirmKeystoneWallet: {
        component: late(() => import('./keystone/ConfirmKeystoneWallet'), 'ConfirmKeystoneWallet'),
      },
    },
  },
  pages: {
    KeystoneScanQR: { component: late(() => import('./keystone/KeystoneScanQR'), 'KeystoneScanQR') },
    KeystoneImportWallet: {
      component: late(() => import('./keystone/KeystoneImportWallet'), 'KeystoneImportWallet'),
    },
    '/signer-confirm': {
      component: late(() => import('./signer-app/SignerConfirmScreen'), 'SignerConfirmScreen'),
    },
    '/keystone-confirm': {
      component: late(() => import('./keystone/KeystoneConfirmScreen'), 'KeystoneConfirmScreen'),
    },
  },
  sheets: {
    '/pair-ledger': { component: late(() => import('./ledger/PairLedgerModal'), 'PairLedgerModal') },
    '/ledger-confirm': { component: late(() => import('./ledger/LedgerConfirmModal'), 'LedgerConfirmModal') },
    '/ledger-proof': { component: late(() => import('./ledger/LedgerProofModal'), 'LedgerProofModal') },
  },
  links: {
    '/publish': ({ query }) => query.sign && vd.wallet?.signer.setSignerResult(query.sign),
    '/signer/link': async (request) =>
      (await import('./signer-app/openPairingLink')).openPairingLink(request),
  },
};
