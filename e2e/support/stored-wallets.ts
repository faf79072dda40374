import { randomBytes, randomUUID, scryptSync } from 'node:crypto';
import type { Page } from '@playwright/test';
import { type Address, toNano } from '@ton/core';
import { type KeyPair, mnemonicNew, mnemonicToPrivateKey, sealBox } from '@ton/crypto';
import { welcome } from '../../localnet/chain';
import { issue } from '../../localnet/http/tokens';
import type { Localnet } from '../../localnet/server';
import { contractVersionsMap } from '../../src/wallet/contracts/versions';
import { getWalletContract } from '../../src/wallet/contracts/wallet-contract';
import { WalletContractVersion } from '../../src/wallet/model/contract-version';
import { WalletNetwork } from '../../src/wallet/model/WalletNetwork';
import type { WalletConfig, WalletType } from '../../src/wallet/model/wallet-config';

export const PASSCODE = '1234';

export interface WalletSeed {
  name?: string;
  /** A fresh phrase if absent, so that no two stories share an account. */
  mnemonic?: string;
  /** "v4R2" if absent. */
  version?: `${WalletContractVersion}`;
  /** "Regular" if absent. The phrase of any other type stays out of the vault. */
  type?: `${WalletType}`;
  testnet?: boolean;
  /** Toncoin on its account. The wallet is deployed by its first transfer. */
  ton?: number | string;
  /** The local network's gifts: 25 TON, 120 USDT, two more jettons and an NFT. */
  gifts?: boolean;
  /** One of everything that the local network knows. */
  isRich?: boolean;
  /** Without its proof token, a regular wallet starts locked. */
  hasProof?: boolean;
  /** Backed up, with the setup checklist dismissed: its assets then stand on the first screenful. */
  isSetUp?: boolean;
  /** Any other fields of its record: colour, emoji, `ledger`… */
  record?: Partial<WalletConfig>;
}

/** What an earlier run of the app has left on the phone. */
export interface Stored {
  /** The first is the current one. */
  wallets?: WalletSeed[];
  passcode?: string;
  lockScreen?: boolean;
  biometry?: boolean;
  /** More entries of the key-value storage: a text as it is, anything else as JSON. */
  items?: Record<string, unknown>;
}

export interface StoredWallet {
  record: WalletConfig;
  mnemonic: string;
  keyPair: KeyPair;
  address: Address;
  /** As the app shows it: non-bounceable. */
  friendly: string;
  proofToken: string | null;
  isSetUp: boolean;
}

export interface SecureItem {
  name: string;
  text: string;
  isProtected?: boolean;
}

/** What lies on a phone before the app starts, by store. */
export interface StoredItems {
  items: [key: string, text: string][];
  secureItems: SecureItem[];
  /** Of the store that the earlier version used first. */
  olderKeys?: [name: string, text: string][];
}

/** Makes a wallet's keys and record, and funds its account. */
export async function makeWallet(localnet: Localnet, seed: WalletSeed, index = 0): Promise<StoredWallet> {
  const { version = 'v4R2', type = 'Regular', testnet = false, hasProof = type === 'Regular' } = seed;
  const mnemonic = seed.mnemonic ?? (await mnemonicNew()).join(' ');
  const keyPair = await mnemonicToPrivateKey(mnemonic.split(' '));
  const chainName = testnet ? 'testnet' : 'mainnet';
  // Stories name versions and types by the enums' values.
  const record: WalletConfig = {
    identifier: randomUUID(),
    name: seed.name ?? (index === 0 ? 'Wallet' : `Wallet ${index + 1}`),
    color: 'SteelGray',
    emoji: 'ic-wallet-32',
    version: version as WalletContractVersion,
    type: type as WalletType,
    pubkey: keyPair.publicKey.toString('hex'),
    network: WalletNetwork[chainName],
    workchain: 0,
    ...seed.record,
  };
  const addressIn = (contractVersion: WalletContractVersion, workchain = 0) =>
    getWalletContract(contractVersionsMap[contractVersion], keyPair.publicKey, workchain, record.network, {
      lockupPubKey: record.configPubKey,
      allowedDestinations: record.allowedDestinations,
    }).address;
  const address = addressIn(record.version, record.workchain);

  const chain = localnet.chains[chainName];
  if (seed.ton) await chain.fund(address, toNano(seed.ton));
  if (seed.isRich) await localnet.enrich(address, chainName);
  if (seed.gifts) await welcome(chain, localnet.assets[chainName], address);

  return {
    record,
    mnemonic,
    keyPair,
    address,
    isSetUp: seed.isSetUp ?? false,
    friendly: address.toString({ bounceable: false, testOnly: testnet }),
    proofToken: hasProof ? issue(addressIn(WalletContractVersion.v4R2), chainName) : null,
  };
}

/** Encrypts a text as `ScryptBox` does. */
export function sealText(text: string, passcode: string): string {
  const cost = { N: 16384, r: 8, p: 1 };
  const salt = randomBytes(32);
  const key = scryptSync(passcode, salt, 32, cost);
  const ct = sealBox(Buffer.from(text), salt.subarray(0, 24), key).toString('hex');
  return JSON.stringify({ kind: 'encrypted-scrypt-tweetnacl', ...cost, salt: salt.toString('hex'), ct });
}

/** The vault as `src/wallet/vault` stores it. */
function sealVault(wallets: StoredWallet[], passcode: string): SecureItem[] {
  const phrases = wallets
    .filter(({ record }) => record.type === 'Regular')
    .map(({ record: { identifier }, mnemonic }) => [identifier, { identifier, mnemonic }]);
  if (phrases.length === 0) return [];

  const envelope = sealText(JSON.stringify(Object.fromEntries(phrases)), passcode);
  const chunks = envelope.match(/.{1,2048}/g) ?? [];
  return [
    ...chunks.map((text, index) => ({ name: `/wallets_chunk_${index}`, text })),
    { name: '/wallets_chunks', text: String(chunks.length) },
  ];
}

/** Runs in the page: fills the browser's stand-ins for a phone's stores. */
async function fillStores({ items, secureItems, olderKeys = [] }: StoredItems) {
  const put = (database: string, table: string, entries: [string, unknown][]) =>
    new Promise((resolve, reject) => {
      const opening = indexedDB.open(database);
      opening.onupgradeneeded = () => opening.result.createObjectStore(table);
      opening.onerror = reject;
      opening.onsuccess = () => {
        const transaction = opening.result.transaction(table, 'readwrite');
        for (const [name, value] of entries) transaction.objectStore(table).put(value, name);
        transaction.oncomplete = resolve;
        transaction.onabort = reject;
      };
    });

  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const sealedItems: [string, unknown][] = [];
  for (const { name, text, isProtected = false } of secureItems) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
    sealedItems.push([name, { iv, sealed, isProtected }]);
  }
  await put('verdane-storage', 'items', items);
  await put('verdane-secure-store-keys', 'keys', [['items', key]]);
  await put('verdane-secure-store', 'items', sealedItems);
  for (const [name, text] of olderKeys) localStorage.setItem(`older-key-store/${name}`, text);
}

/** What the app keeps of them, by name: in its key-value storage and in the secure store. */
export function listStoredItems(wallets: StoredWallet[], stored: Stored = {}): StoredItems {
  const { passcode = PASSCODE, lockScreen = false, biometry = false } = stored;
  const walletsStore = {
    wallets: wallets.map(({ record }) => record),
    selectedIdentifier: wallets[0]?.record.identifier ?? '',
    biometryEnabled: biometry,
    lockScreenEnabled: lockScreen,
    __version: 2,
  };
  const setup = { lastBackupAt: Date.now(), setupDismissed: true, __version: 1 };
  const setups = wallets
    .filter(({ isSetUp }) => isSetUp)
    .map(({ record }) => [`${record.identifier}/setup`, setup]);
  const items = Object.entries({ walletsStore, ...Object.fromEntries(setups), ...stored.items }).map(
    ([key, value]): [string, string] => [key, typeof value === 'string' ? value : JSON.stringify(value)],
  );
  const secureItems = [
    ...sealVault(wallets, passcode),
    ...wallets.flatMap(({ record, proofToken: text }) =>
      text ? { name: `/proof-${record.identifier}`, text } : [],
    ),
    ...(biometry ? [{ name: 'VDProtected/biometry_passcode', text: passcode, isProtected: true }] : []),
  ];
  return { items, secureItems };
}

/** Writes to the page's stores from outside, while the app doesn't run. The app has no hook for it. */
export async function storeItems(page: Page, localnet: Localnet, stored: StoredItems) {
  const blankPage = `${localnet.url}/blank`;
  await page.route(blankPage, (route) => route.fulfill({ contentType: 'text/html', body: '' }), { times: 1 });
  await page.goto(blankPage);
  await page.evaluate(fillStores, stored);
}

/** The phone has these wallets from an earlier run. */
export const storeWallets = (page: Page, localnet: Localnet, wallets: StoredWallet[], stored?: Stored) =>
  storeItems(page, localnet, listStoredItems(wallets, stored));
