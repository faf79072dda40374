/*
 * Lays out on the phone what an earlier version of the app would have left there, then opens the
 * app on top of it. The seed decides the form and place of the secret, and the items are stored
 * before the page loads, so the app finds them at its first start. The phrase and key are returned
 * for a test to compare with.
 */
import type { Page } from '@playwright/test';
import { mnemonicNew, mnemonicToPrivateKey } from '@ton/crypto';
import type { Localnet } from '../../localnet/server';
import { type SecureItem, type StoredItems, sealText, storeItems } from './stored-wallets';

export interface OlderWalletSeed {
  kind?: 'encrypted' | 'decrypted';
  version?: 'v4R2' | 'v3R2';
  /** Which of its two stores the earlier version had come to. */
  store?: 'secure' | 'older';
  /**
   * With the 'older' store this sets only the flag; no separate copy of the phrase is made.
   */
  biometry?: boolean;
  /** The lockup's fields of the wallet's document. */
  lockup?: { configPubKey: string; workchain?: number };
  pushes?: boolean;
}

interface OlderWallet extends StoredItems {
  mnemonic: string;
  publicKey: Buffer;
}

export const OLD_PASSCODE = '4321';
const ITEM_NAME = 'mainnet_default';

/** The one wallet of the earlier version, as that left it on the phone. */
export async function makeOlderWallet(seed: OlderWalletSeed = {}): Promise<OlderWallet> {
  const { kind = 'encrypted', version = 'v4R2', store = 'secure', biometry = false, lockup } = seed;
  const mnemonic = (await mnemonicNew()).join(' ');
  const { publicKey } = await mnemonicToPrivateKey(mnemonic.split(' '));
  const plain = JSON.stringify({ kind: 'decrypted', mnemonic });
  const text = kind === 'encrypted' ? sealText(mnemonic, OLD_PASSCODE) : plain;

  const vault = {
    name: ITEM_NAME,
    tonPubkey: publicKey.toString('hex'),
    version: lockup ? 'lockup-0.1' : version,
    ...lockup,
  };
  const items: StoredItems['items'] = [
    ['mainnet_default_wallet', JSON.stringify({ vault })],
    ['biometry_enabled', biometry ? 'yes' : 'no'],
    ['isSubscribeNotifications', String(seed.pushes ?? false)],
  ];
  // Returns before the two markers below are added, so their absence goes with this store.
  if (store === 'older')
    return { mnemonic, publicKey, items, secureItems: [], olderKeys: [[ITEM_NAME, text]] };

  items.push(['new_security_flow', 'yes'], ['keychainService', 'OldProtected']);
  const secureItems: SecureItem[] = [{ name: `/${ITEM_NAME}`, text }];
  // This copy is plain even when `kind` is 'encrypted', as it doesn't depend on the passcode.
  if (biometry)
    secureItems.push({ name: `OldProtected/biometry_${ITEM_NAME}`, text: plain, isProtected: true });
  return { mnemonic, publicKey, items, secureItems };
}

/** The app starts for the first time after the update. */
export async function startWithOlderWallet(page: Page, localnet: Localnet, seed?: OlderWalletSeed) {
  const wallet = await makeOlderWallet(seed);
  await storeItems(page, localnet, wallet);
  await page.goto(localnet.url);
  return wallet;
}
