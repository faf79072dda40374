import type { WalletColor } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import type { WalletContractVersion } from './contract-version';
import type { WalletNetwork } from './WalletNetwork';

/** Who holds a wallet's key. */
export enum WalletType {
  /** This app, in its vault. Lockup wallets are regular ones with a contract of their own. */
  Regular = 'Regular',
  /** No wallet is stored as this. */
  Lockup = 'Lockup',
  WatchOnly = 'WatchOnly',
  /** The signer app on another phone, asked by QR codes. */
  Signer = 'Signer',
  /** The signer app on this phone. */
  SignerDeeplink = 'SignerDeeplink',
  Ledger = 'Ledger',
  Keystone = 'Keystone',
}

/** A wallet as it is stored. */
export interface WalletConfig {
  name: string;
  color: WalletColor;
  /** The name of one of the kit's wallet icons, or an emoji. */
  emoji: string;
  /** Random; the wallet's documents, its phrase and its proof token are kept under it. */
  identifier: string;
  version: WalletContractVersion;
  type: WalletType;
  /** In hexadecimal digits. */
  pubkey: string;
  network: WalletNetwork;
  workchain: number;
  ledger?: {
    deviceId: string;
    deviceModel: string;
    /** Part of the derivation path, 0 to 9. */
    accountIndex: number;
  };
  keystone?: {
    /** The master key's fingerprint. */
    xfp: string;
    path: string;
  };
  /** Lockup wallets only: the key in base64, and a bag of cells that lists where money may go. */
  configPubKey?: string;
  allowedDestinations?: string;
}

/** What a new wallet looks like, its name in the language of the moment. */
export const DEFAULT_WALLET_STYLE_CONFIG: Readonly<Pick<WalletConfig, 'name' | 'color' | 'emoji'>> = {
  get name() {
    return t('wallet_title');
  },
  color: 'SteelGray',
  emoji: 'ic-wallet-32',
};
