import type { Cell } from '@ton/core';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import type { LedgerCandidate } from '@/wallet/adding/candidates';
import type { KeystoneMessageType, LedgerProofParams } from '@/wallet/signer/SignerManager';
import type { LedgerTransaction } from '@/wallet/transactions/ledger-transaction';
import { vd } from '@/wallet/vd';

declare module '@/utils/routes' {
  interface Routes {
    PairSignerScreen: undefined;
    ChooseLedgerWallets: {
      walletsInfo: LedgerCandidate[];
      onDone(chosen: LedgerCandidate[]): Promise<void>;
    };
    ConfirmKeystoneWallet: object;
    KeystoneScanQR: { onScan(ur: object): unknown; onSuccess(ur: object): void };
    KeystoneImportWallet: undefined;
    '/signer-confirm': { walletIdentifier: string; deeplink: string; onClose(): void };
    '/keystone-confirm': {
      walletIdentifier: string;
      message: Buffer;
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
      onDone(signed: Cell): void;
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

export const signersFeature: Feature = {
  screens: {
    ImportWalletStack: {
      PairSignerScreen: {
        component: late(() => import('./signer-app/PairSignerScreen'), 'PairSignerScreen'),
      },
      ChooseLedgerWallets: {
        component: late(() => import('./ledger/ChooseLedgerWallets'), 'ChooseLedgerWallets'),
      },
      ConfirmKeystoneWallet: { component: PlaceholderScreen },
    },
  },
  pages: {
    KeystoneScanQR: { component: PlaceholderScreen },
    KeystoneImportWallet: { component: PlaceholderScreen },
    '/signer-confirm': {
      component: late(() => import('./signer-app/SignerConfirmScreen'), 'SignerConfirmScreen'),
    },
    '/keystone-confirm': { component: PlaceholderScreen },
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
