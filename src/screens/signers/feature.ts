import type { Cell } from '@ton/core';
import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

declare module '@/utils/routes' {
  interface Routes {
    PairSignerScreen: undefined;
    ChooseLedgerWallets: { walletsInfo: object[]; onDone(chosen: object[]): Promise<void> };
    ConfirmKeystoneWallet: object;
    KeystoneScanQR: { onScan(ur: object): unknown; onSuccess(ur: object): void };
    KeystoneImportWallet: undefined;
    '/signer-confirm': { walletIdentifier: string; deeplink: string; onClose(): void };
    '/keystone-confirm': {
      walletIdentifier: string;
      message: unknown;
      messageType: string;
      onDone(signature: never): void;
      onClose(): void;
    };
    '/pair-ledger': undefined;
    '/ledger-confirm': {
      walletIdentifier: string;
      transaction: object;
      minRequiredVersion?: string;
      onDone(signed: Cell): void;
      onClose(): void;
    };
    '/ledger-proof': {
      walletIdentifier: string;
      params: object;
      onDone(signature: string): void;
      onClose(): void;
    };
  }
}

export const signersFeature: Feature = {
  screens: {
    ImportWalletStack: {
      PairSignerScreen: { component: PlaceholderScreen },
      ChooseLedgerWallets: { component: PlaceholderScreen },
      ConfirmKeystoneWallet: { component: PlaceholderScreen },
    },
  },
  pages: {
    KeystoneScanQR: { component: PlaceholderScreen },
    KeystoneImportWallet: { component: PlaceholderScreen },
    '/signer-confirm': { component: PlaceholderScreen },
    '/keystone-confirm': { component: PlaceholderScreen },
  },
  sheets: {
    '/pair-ledger': { component: PlaceholderSheet },
    '/ledger-confirm': { component: PlaceholderSheet },
    '/ledger-proof': { component: PlaceholderSheet },
  },
};
