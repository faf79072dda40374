/*
 * Drives the wallet engine through whole runs of the app against a local network. Each test gets a
 * new phone, whose storage and secure store can be told to refuse an operation; another
 * `phone.start()` on the same phone acts as a restart that finds what the run before has left.
 * Most checks compare two things that are written separately: the list of wallets under
 * `walletsStore`, and the phrases in the vault. Faults are put between those writes, to show that
 * a listed wallet keeps its phrase and that a reported success is true.
 */
import { appState } from '@/platform/system/app-state';
import type { Localnet } from '../../localnet/server';
import { Address } from './address/Address';
import { WalletListError } from './list/WalletListError';
import { WalletContractVersion } from './model/contract-version';
import { WalletNetwork } from './model/WalletNetwork';
import { type WalletConfig, WalletType } from './model/wallet-config';
import { removalPort, toastPort } from './ports';
import { connectTo, eventually } from './testing/startTestEngine';
import { startTestNetwork } from './testing/startTestNetwork';
import { TestPhone } from './testing/TestPhone';
import type { Verdane } from './Verdane';
import { setLastEnteredPasscode } from './vault/last-passcode';
import { generateMnemonic } from './vault/mnemonic';

const { v3R2, v4R2, v5Beta, v5R1 } = WalletContractVersion;
/**
 * Records share this key unless a test overrides it, so two of the same version, network and
 * workchain stand for one account.
 */
const PUBKEY = 'ab'.repeat(32);

let localnet: Localnet;
let mnemonic: string;
let phone: TestPhone;

beforeAll(async () => {
  localnet = await startTestNetwork();
  await connectTo(localnet);
  mnemonic = await generateMnemonic();
});
afterAll(() => localnet.close());
beforeEach(() => {
  phone = new TestPhone();
});
afterEach(() => {
  phone.stop();
  // Spies on `fetch` and `appState` sit on objects that outlive the phone, so a new phone alone
  // wouldn't undo them.
  jest.restoreAllMocks();
});

/**
 * `fields` override any part. An explicit `undefined` drops a part from storage, because JSON
 * leaves it out.
 */
const record = (identifier: string, fields: Partial<WalletConfig> = {}): WalletConfig => ({
  identifier,
  name: identifier,
  color: 'SteelGray',
  emoji: 'ic-wallet-32',
  version: v4R2,
  type: WalletType.Regular,
  pubkey: PUBKEY,
  network: WalletNetwork.mainnet,
  workchain: 0,
  ...fields,
});

/**
 * Writes the list straight into storage before the start, so its records may be old or invalid.
 * `fields` come last and can replace the version. No phrase is put in the vault: a test that needs
 * one imports it.
 */
function startWith(wallets: object[], fields: object = {}) {
  phone.storage.items.set('walletsStore', JSON.stringify({ wallets, __version: 2, ...fields }));
  return phone.start();
}

/**
 * Reads storage and not the engine, so it shows what a restart would find.
 */
const storedList = () => JSON.parse(phone.storage.items.get('walletsStore') ?? 'null');
/**
 * Decrypts the vault, so it also shows which passcode the vault is under.
 */
const storedPhrases = async (passcode = '1234') =>
  Object.keys(await phone.vault.getDecryptedVaultState(passcode));
/**
 * Replaces the phone's whole rule: other keys work, and an earlier refusal is gone.
 */
const refuseList = (refused: 'read' | 'write') => {
  phone.storage.refuses = (operation, key) => operation === refused && key === 'walletsStore';
};
const refuseNothing = () => {
  phone.storage.refuses = () => false;
};

describe('the start', () => {
  test('migrates a list of version 1', async () => {
    const vd = await startWith([record('a', { version: v5R1 }), record('b', { version: undefined })], {
      __version: 1,
      isMigrated: true,
    });

    // The migration turns `v5R1` into `v5Beta` and leaves out the record without a version, so one
    // of two remains.
    expect([...vd.wallets.values()].map(({ version }) => version)).toEqual([v5Beta]);
    expect(storedList()).toMatchObject({ __version: 2, wallets: [{ identifier: 'a', version: v5Beta }] });
    expect(vd.migrationStore.data.isMigrated).toBe(true);
  });

  test("has the current wallet's last balance without the network, and reads its history after that", async () => {
    phone.storage.items.set('b/balances', '{"ton":"7.5"}');
    const reads = jest.spyOn(phone.storage, 'getItem');
    // With every request failing, 7.5 can only come from storage.
    jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
    const vd = await startWith([record('a'), record('b')], { selectedIdentifier: 'b' });

    expect(vd.wallet?.balances.state.data.ton).toBe('7.5');
    expect([...vd.wallets.keys()]).toEqual(['a', 'b']);
    const order = ['b/balances', 'b/ActivityList', 'a/balances'];
    const read = reads.mock.calls.map(([key]) => key).filter((key) => order.includes(key));
    // Only the first place is fixed; the order of the other two reads is left open.
    expect(read[0]).toBe('b/balances');
  });

  test('skips a broken record, keeps it and its phrase, and falls back to a wallet that works', async () => {
    const fail = jest.fn();
    toastPort.provide({ fail });
    await phone.vault.import('broken', mnemonic, '1234');
    // One byte of hex is no public key, so no wallet can be made from this record.
    const vd = await startWith([record('broken', { pubkey: '12' }), record('b')], {
      selectedIdentifier: 'broken',
    });
    expect(fail).toHaveBeenCalledTimes(1);
    expect(vd.wallet?.identifier).toBe('b');

    // "b" is the last wallet that works, but not the last record. The skipped one still needs its
    // phrase, so the vault must not be erased here.
    await vd.removeWallet('b');
    expect(vd.wallet).toBeUndefined();
    expect(storedList().wallets).toHaveLength(1);
    expect(await storedPhrases()).toEqual(['broken']);
  });

  test("finds the older app's wallet until it is migrated", async () => {
    const vault = { tonPubkey: PUBKEY, name: 'old', version: 'lockup-0.1', configPubKey: 'key' };
    phone.storage.items.set('mainnet_default_wallet', JSON.stringify({ vault }));
    phone.storage.items.set('biometry_enabled', 'yes');
    const vd = await phone.start();
    // The stored vault names no workchain, so 0 is filled in, and the text "yes" becomes `true`.
    expect(vd.migrationData).toEqual({
      pubkey: PUBKEY,
      keychainItemName: 'old',
      biometryEnabled: true,
      lockupConfig: { wallet_type: 'lockup-0.1', workchain: 0, config_pubkey: 'key' },
    });

    vd.setMigrated();
    await vd.enableLock();
    expect((await phone.start()).migrationData).toBeNull();
  });
});

describe('a list that cannot be read', () => {
  test('is not taken for an empty one: nothing changes until another try reads it', async () => {
    const [identifier] = await (await phone.start()).importWallet(mnemonic, '1234', [v4R2]);
    refuseList('read');
    const vd = await phone.start();
    expect(vd.startup.data.status).toBe('unreadable');

    // A new wallet under another passcode would need a new vault, which must not replace the old
    // one while nobody knows which records need it.
    await expect(vd.createWallet('9999')).rejects.toThrow(WalletListError);
    expect(await vd.removeAllWallets()).toBe(false);
    // Until the list is read no address can be ruled out, so even a foreign one gets `true`. After
    // `init` has read it, the same address gives `false`.
    expect(await vd.mayHaveAccount('0:0')).toBe(true);
    expect(await storedPhrases()).toEqual([identifier]);

    refuseNothing();
    await vd.init();
    expect(vd.startup.data.status).toBe('ready');
    expect([...vd.wallets.keys()]).toEqual([identifier]);
    const addresses = ['0:0', vd.wallet?.address.ton.raw ?? ''];
    expect(await Promise.all(addresses.map((address) => vd.mayHaveAccount(address)))).toEqual([false, true]);
  });

  // The first text is cut off and doesn't parse. The second parses, but its `wallets` is no array.
  test.each(['{"wallets":[{"ident', '{"wallets":7,"__version":2}'])(
    'moves aside with its vault: %s',
    async (text) => {
      await phone.vault.import('old', mnemonic, '1234');
      const oldVault = phone.secureStore.items.get('wallets_chunk_0');
      phone.storage.items.set('walletsStore', text);
      const vd = await phone.start();
      expect(vd.startup.data.status).toBe('setAside');
      // The status outlives a restart and changes only after a new wallet has been created.
      const restarted = await phone.start();
      expect(restarted.startup.data.status).toBe('setAside');

      await restarted.createWallet('9999');
      expect((await phone.start()).startup.data.status).toBe('ready');
      // Looks through values, not keys: the old text and the old vault must survive under whatever
      // name they were moved to, even with a new vault in place.
      expect([...phone.storage.items.values()]).toContain(text);
      expect([...phone.secureStore.items.values()]).toContain(oldVault);
    },
  );

  test('stays where it is while its vault cannot move', async () => {
    await phone.vault.import('old', mnemonic, '1234');
    phone.storage.items.set('walletsStore', '{');
    phone.secureStore.refuses = (operation) => operation === 'write';

    expect((await phone.start()).startup.data.status).toBe('unreadable');
    // Moved alone, the list would be parted from the phrases that belong to it.
    expect(phone.storage.items.get('walletsStore')).toBe('{');
  });
});

describe('the vault', () => {
  test('is replaced under a new passcode only when no record needs it', async () => {
    await phone.vault.import('a', mnemonic, '1234');
    // A record without a type is treated as one that needs its phrase, like a regular or lockup
    // wallet.
    for (const type of [WalletType.Regular, WalletType.Lockup, undefined]) {
      const needing = await startWith([record('a', { type })]);
      await expect(needing.createWallet('9999')).rejects.toThrow('Invald Passcode');
      expect(await storedPhrases()).toEqual(['a']);
    }

    // A watched wallet has no phrase, so no record needs the old vault. It is replaced, and the
    // phrase of "a" goes with it.
    const watching = await startWith([record('w', { type: WalletType.WatchOnly })]);
    const identifiers = await watching.createWallet('9999');
    expect(await storedPhrases('9999')).toEqual(identifiers);
  });

  test('loses the phrase of a removed wallet when the passcode is known, and goes with the last one', async () => {
    const vd = await phone.start();
    // One phrase in three versions gives three wallets, each with its own entry in the vault.
    const [a = '', b = '', c = ''] = await vd.importWallet(mnemonic, '1234', [v5R1, v4R2, v3R2]);
    await vd.enableBiometry('1234');
    await vd.enableLock();
    const listener = jest.fn();
    vd.onChangeWallet(listener);

    await vd.removeWallet(a);
    expect(await storedPhrases()).toEqual([b, c]);
    expect(storedList().selectedIdentifier).toBe(b);

    // Without a known passcode the vault can't be rewritten. The wallet goes from the list, and
    // its phrase stays until the passcode is entered again.
    setLastEnteredPasscode('');
    await vd.removeWallet(b);
    expect(await storedPhrases()).toEqual([b, c]);
    vd.rememberPasscode('1234');
    await eventually(async () => expect(await storedPhrases()).toEqual([c]));

    // Nothing has to be decrypted to erase the vault as a whole, so the secure store ends up
    // empty.
    await vd.removeWallet(c);
    expect([...phone.secureStore.items.keys()]).toEqual([]);
    // Biometry ends with the vault, while the lock setting stays as the user left it.
    expect(storedList()).toMatchObject({ wallets: [], biometryEnabled: false, lockScreenEnabled: true });
    expect(listener.mock.calls.map(([wallet]) => wallet?.identifier)).toEqual([b, c, undefined]);
  });

  test('takes biometry along with its last phrase, also when a watched wallet stays', async () => {
    // No phrase is imported here, so the records decide: "b" still needs a phrase after "a" has
    // gone, and "w" needs none after "b".
    const vd = await startWith([record('a'), record('b'), record('w', { type: WalletType.WatchOnly })]);
    await vd.enableBiometry('1234');
    const biometry = () => [vd.biometryEnabled, phone.secureStore.items.get('biometry_passcode')];

    await vd.removeWallet('a');
    expect(biometry()).toEqual([true, '1234']);
    await vd.removeWallet('b');
    expect(biometry()).toEqual([false, undefined]);
  });

  test('keeps a phrase that is being imported while the last wallet goes', async () => {
    const vd = await phone.start();
    const [first = ''] = await vd.importWallet(mnemonic, '1234', [v4R2]);
    const setItem = phone.secureStore.setItem;
    let removal: Promise<boolean> | undefined;
    // The import's first write to the secure store starts the removal of the only listed wallet,
    // so that the two overlap. `??=` keeps later writes from starting another.
    jest.spyOn(phone.secureStore, 'setItem').mockImplementation((key, value) => {
      removal ??= vd.removeWallet(first);
      return setItem(key, value);
    });

    const second = await vd.importWallet(mnemonic, '1234', [v5R1]);
    await removal;
    expect(await storedPhrases()).toEqual(second);
  });
});

describe('a vault that could not be erased with its last wallet', () => {
  async function removeWithLockedKeychain(...others: WalletConfig[]) {
    await phone.vault.import('a', mnemonic, '1234');
    const vd = await startWith([record('a'), ...others]);
    // The list lies in the other store and can still be written. The removal therefore succeeds,
    // while the phrase of "a" is left behind.
    phone.secureStore.refuses = () => true;
    expect(await vd.removeWallet('a')).toBe(true);
    phone.secureStore.refuses = () => false;
    expect(await storedPhrases()).toEqual(['a']);
    return vd;
  }

  // None of these lists has a record that needs a phrase, so the whole vault can go without a
  // passcode.
  test.each<[string, WalletConfig[]]>([
    ['no wallet', []],
    ['only a watched wallet', [record('w', { type: WalletType.WatchOnly })]],
    ['only a Ledger', [record('l', { type: WalletType.Ledger })]],
  ])('goes at the next start with %s', async (_, others) => {
    await removeWithLockedKeychain(...others);
    await phone.start();
    expect([...phone.secureStore.items.keys()]).toEqual([]);
  });

  // The first passcode opens the vault that was left behind, the second doesn't.
  test.each(['1234', '9999'])('costs no later wallet its key, under the passcode %s', async (passcode) => {
    const vd = await removeWithLockedKeychain();
    setLastEnteredPasscode('');
    const added = await vd.importWallet(mnemonic, passcode, [v4R2]);
    setLastEnteredPasscode('');

    const restarted = await phone.start();
    // The new phrase must be there already, but the old one may still lie beside it. It has to be
    // gone only after the passcode was entered and `hasLeftovers` has turned false.
    expect(await storedPhrases(passcode)).toEqual(expect.arrayContaining(added));
    restarted.rememberPasscode(passcode);
    await eventually(() => expect(restarted.hasLeftovers).toBe(false));
    expect(await storedPhrases(passcode)).toEqual(added);
  });

  test.each(['read', 'set aside'])('stays while the list is not %s', async (outcome) => {
    await removeWithLockedKeychain();
    const isDamaged = outcome === 'set aside';
    if (isDamaged) phone.storage.items.set('walletsStore', '{"wallets":[{"ident');
    else refuseList('read');
    const vault = phone.secureStore.items.get('wallets_chunk_0');
    const vd = await phone.start();
    // With the list set aside there is no wallet left to remove and the call succeeds; with an
    // unread list it fails. Either way the old vault must stay, even once its passcode is known,
    // as records that can't be seen may need it.
    expect(await vd.removeAllWallets()).toBe(isDamaged);
    vd.rememberPasscode('1234');
    expect([...phone.secureStore.items.values()]).toContain(vault);
  });
});

test('two removals at once leave the third wallet its key', async () => {
  const vd = await phone.start();
  const [a = '', b = '', c = ''] = await vd.importWallet(mnemonic, '1234', [v5R1, v4R2, v3R2]);
  // If the removals mixed, one could write back what another had just taken out. "a" is named
  // twice to show that a repeat does no harm.
  await Promise.all([vd.removeWallet(a), vd.removeWallet(b), vd.removeWallet(a)]);
  expect(await storedPhrases()).toEqual([c]);
  expect([...(await phone.start()).wallets.keys()]).toEqual([c]);
});

test('with full storage no wallet is added, renamed or removed, and no key is erased', async () => {
  const vd = await phone.start();
  const [identifier = ''] = await vd.importWallet(mnemonic, '1234', [v4R2]);
  const before = vd.walletsStore.data;
  // Refuses the list alone: the vault could still be written, so a phrase that stays was kept on
  // purpose.
  refuseList('write');

  await expect(vd.addSignerWallet(PUBKEY)).rejects.toThrow(WalletListError);
  expect(await vd.updateWallet({ name: 'Savings' })).toBe(false);
  expect(await vd.removeWallet(identifier)).toBe(false);
  expect(await vd.removeAllWallets()).toBe(false);
  // Either outcome of these two is accepted; what counts is that the data below hasn't changed.
  await Promise.allSettled([vd.enableLock(), vd.disableLock()]);

  expect(vd.walletsStore.data).toEqual(before);
  expect([...vd.wallets.keys()]).toEqual([identifier]);
  expect(await storedPhrases()).toEqual([identifier]);
});

describe.each([
  ['the app is killed at a write', true],
  ['one write fails', false],
])('wherever %s, in either store', (_, isKilled) => {
  test.each<[string, (vd: Verdane) => Promise<unknown>, unknown[]]>([
    ['an import', (vd) => vd.importWallet(mnemonic, '1234', [v5R1]), ['a', 'b', expect.any(String)]],
    ['a removal', (vd) => vd.removeWallet('a'), ['b']],
    ['the removal of all', (vd) => vd.removeAllWallets(), []],
  ])('%s leaves no record without its phrase, and tells no false success', async (_name, change, changed) => {
    await phone.vault.import(['a', 'b'], mnemonic, '1234');
    // A copy, because each run gets a new phone and has to begin with this same vault.
    const savedVault = [...phone.secureStore.items];

    // Ends with the first run that is through before its fault.
    for (let fault = 0, writes = 0; fault <= writes; fault++) {
      phone.stop();
      phone = new TestPhone();
      for (const [key, value] of savedVault) phone.secureStore.items.set(key, value);
      const vd = await startWith([record('a'), record('b')]);
      // Counting begins after the start. With three counted writes in a run, faults 0, 1 and 2 hit
      // each in turn, and the run with fault 3 goes through.
      writes = 0;
      // Counts the writes of both stores together, as the list and the vault chunks share the
      // prefix. With fault 1, write 0 passes; a killed app loses write 1 and all later ones, a
      // single failure loses write 1 only.
      phone.storage.refuses = phone.secureStore.refuses = (operation, key) =>
        operation === 'write' &&
        key.startsWith('wallets') &&
        (isKilled ? writes++ >= fault : writes++ === fault);

      // A rejection counts as not done, just like `false`.
      const isDone = await change(vd).catch(() => false);
      const kept = [...(await phone.start()).wallets.keys()];
      // A restart must find the whole change or the old list, as reported, and nothing in between.
      expect(kept).toEqual(isDone ? changed : ['a', 'b']);
      // A phrase too many is accepted, a record without its phrase is not. With no wallet left
      // there need be no vault to open.
      if (kept.length > 0) expect(await storedPhrases()).toEqual(expect.arrayContaining(kept));
    }
  });
});

describe('the data of a removed wallet', () => {
  const other = 'cd'.repeat(32);

  /** As stores on all layers leave it, with the accounts of "a" and "b". */
  async function fillStorage(...others: WalletConfig[]) {
    const vd = await startWith([record('a'), record('b', { pubkey: other }), ...others]);
    // The names begin with the raw address, followed by the friendly one. The shared documents
    // below use one or the other as key.
    const [a = [], b = []] = [...vd.wallets.values()].map(({ entryNames }) => entryNames);
    const [[rawA = '', friendlyA = ''], [rawB = '', friendlyB = '']] = [a, b];
    const app = { connections: [] };
    // The first three documents are shared by all wallets and hold an entry per account. The
    // others belong to one wallet, whose identifier begins the key.
    for (const [key, document] of Object.entries({
      notificationsMultiwallet: {
        state: { wallets: { [rawA]: { last_seen: 1 }, [rawB]: { last_seen: 2 } } },
      },
      TCApps: { state: { connectedApps: { mainnet: { [friendlyA]: { app }, [friendlyB]: { app } } } } },
      'staking-collects': { state: { last: { [`${rawA}/pool`]: 1, [`${rawB}/pool`]: 2 } } },
      'a/nfts': {},
      'a/nfts/unread/1': {},
      'b/nfts': {},
    })) {
      phone.storage.items.set(key, JSON.stringify(document));
    }
    return { vd, a, b };
  }

  // Joined, an item reads "key,value", so a name is found in either half.
  const findIn = (names: string[]) =>
    [...phone.storage.items].filter((item) => names.some((name) => item.join().includes(name)));

  test('goes, wherever the app is killed meanwhile, and that of another wallet stays', async () => {
    for (let fault = 0, writes = 0; fault <= writes; fault++) {
      phone.stop();
      phone = new TestPhone();
      const { vd, a, b } = await fillStorage();
      writes = 0;
      // What "b" goes on loading isn't part of the removal.
      phone.storage.refuses = (operation, key) =>
        operation === 'write' && !key.startsWith('b/') && writes++ >= fault;
      const isRemoved = await vd.removeWallet('a');
      refuseNothing();

      const restarted = await phone.start();
      expect([...restarted.wallets.keys()]).toEqual(isRemoved ? ['b'] : ['a', 'b']);
      // A removal that was cut off while it erased data has still reported success. The restart,
      // with storage working again, must finish the job.
      if (isRemoved) expect(findIn([...a, 'a/'])).toEqual([]);
      // These are the three shared documents and `b/nfts`.
      expect(findIn([...b, 'b/nfts'])).toHaveLength(4);
    }
  });

  test('goes with the last wallet, and what the user has gathered with it, also where the app is killed', async () => {
    const damaged = 'walletsStore/unread/1';
    for (let fault = 0, writes = 0; fault <= writes; fault++) {
      phone.stop();
      phone = new TestPhone();
      const { vd, a, b } = await fillStorage();
      // What contains "Ann" must go with the last wallet. The damaged list and the privacy setting
      // must stay, whether or not the removal succeeds.
      const gathered = {
        favorites: '["Ann"]',
        'favorites/unread/1': '["Ann',
        logs: '["Ann"]',
        [damaged]: '{"wall',
        privacy: '{"state":{}}',
      };
      for (const [key, text] of Object.entries(gathered)) phone.storage.items.set(key, text);
      writes = 0;
      phone.storage.refuses = (operation) => operation === 'write' && writes++ >= fault;
      const isRemoved = await vd.removeAllWallets();
      refuseNothing();

      const restarted = await phone.start();
      expect(restarted.wallets.size).toBe(isRemoved ? 0 : 2);
      if (isRemoved) expect(findIn([...a, ...b, 'a/', 'b/', 'Ann'])).toEqual([]);
      expect([...phone.storage.items.keys()]).toEqual(expect.arrayContaining([damaged, 'privacy']));
    }
  });

  test('is no reason to erase that of the next wallet, where some of it could not go before', async () => {
    const { vd } = await fillStorage();
    // Keeps `favorites` from being erased, which leaves work for a later start. By then the key
    // holds Bob, gathered with the new wallet, so only the data of "a" and "b" may still go.
    phone.storage.refuses = (_, key) => key === 'favorites';
    await vd.removeAllWallets();
    const [next = ''] = await vd.createWallet('1234');
    refuseNothing();
    const kept = { [`${next}/notes`]: '{}', favorites: '["Bob"]' };
    for (const [key, text] of Object.entries(kept)) phone.storage.items.set(key, text);

    expect((await phone.start()).wallet?.identifier).toBe(next);
    expect(Object.fromEntries(phone.storage.items)).toMatchObject(kept);
    expect([...phone.storage.items.keys()].filter((key) => /^[ab]\//.test(key))).toEqual([]);
  });

  test('is not written back by what still runs for it', async () => {
    const { vd, a } = await fillStorage();
    // Taken before the removal, since the wallet is gone from the map afterwards.
    const { balances, jettons } = vd.wallets.get('a') ?? {};
    await vd.removeWallet('a');
    // Late loads and writes may fail or succeed, hence `allSettled`; they just must not bring
    // anything back into storage.
    await Promise.allSettled([
      balances?.load(),
      jettons?.load(),
      balances?.state.setAsync({ isLoaded: false }),
    ]);
    expect(findIn([...a, 'a/'])).toEqual([]);
  });

  // A raw address is the same on both networks, so a testnet wallet keeps the two documents with
  // raw keys alive. `TCApps` is filed by network, so its mainnet entry goes.
  test.each<[string, Partial<WalletConfig>, string[]]>([
    ['of the same account', {}, ['notificationsMultiwallet', 'TCApps', 'staking-collects']],
    [
      'at its address on the other network',
      { network: WalletNetwork.testnet },
      ['notificationsMultiwallet', 'staking-collects'],
    ],
  ])('stays as far as a wallet %s needs it', async (_, fields, kept) => {
    const { vd, a } = await fillStorage(record('other', fields));
    await vd.removeWallet('a');
    expect(findIn(a).map(([key]) => key)).toEqual(kept);
    expect(findIn(['a/'])).toEqual([]);
  });
});

test('apps lose an account with the last wallet that can sign for it, also where the app is killed', async () => {
  const tellApps = jest.fn(async () => {});
  const eraseConnections = jest.fn(async (_: readonly string[]) => {});
  // The port outlives the test and restoring mocks doesn't reset it, so it is kept here and
  // provided again at the end.
  const port = removalPort.get();
  removalPort.provide({ ...port, tellApps, eraseConnections });
  const vd = await startWith([record('watched', { type: WalletType.WatchOnly }), record('a'), record('b')]);
  const names = vd.wallets.get('a')?.entryNames;

  await vd.removeWallet('a');
  // "b" has the same account and can still sign, so the apps keep their connection.
  expect(tellApps).not.toHaveBeenCalled();
  expect(eraseConnections).toHaveBeenLastCalledWith([]);
  // Acts as a kill after "b" has left the list but before its connections are erased. The next
  // start must ask for the same names again, although "watched" stays: it has the address but
  // can't sign.
  eraseConnections.mockRejectedValueOnce(new Error('Killed'));
  await vd.removeWallet('b');
  expect(tellApps).toHaveBeenCalledTimes(1);
  eraseConnections.mockClear();
  expect([...(await phone.start()).wallets.keys()]).toEqual(['watched']);
  expect(eraseConnections.mock.calls).toEqual([[names]]);
  removalPort.provide(port);
});

test('pushes for an address end with the last wallet that wants them', async () => {
  for (const identifier of ['own', 'watched']) {
    phone.storage.items.set(`${identifier}/notifications`, '{"isSubscribed":true}');
  }
  // "own" and "watched" share an address; "other" has another version and therefore another
  // address.
  const vd = await startWith([
    record('own'),
    record('watched', { type: WalletType.WatchOnly }),
    record('other', { version: v5R1 }),
  ]);
  // Removed before its stored state is read, this wallet would look unsubscribed, and the zero
  // below would prove nothing.
  await eventually(() => expect(vd.wallets.get('watched')?.notifications.state.data.isSubscribed).toBe(true));
  const requests = jest.spyOn(globalThis, 'fetch');
  const countUnsubscribes = () =>
    requests.mock.calls.filter(([url]) => `${url}`.endsWith('/unsubscribe')).length;

  await vd.removeWallet('watched');
  expect(countUnsubscribes()).toBe(0);
  await vd.removeWallet('own');
  expect(countUnsubscribes()).toBe(1);
});

test('wallets that are renamed together keep what tells them apart', async () => {
  const ledger = (accountIndex: number) => ({
    type: WalletType.Ledger,
    ledger: { deviceId: 'd', deviceModel: 'Nano', accountIndex },
  });
  const vd = await startWith([
    record('a', { version: v5Beta }),
    record('b'),
    record('Nano 12', ledger(0)),
    record('Nano', ledger(3)),
  ]);
  const names = () => [...vd.wallets.values()].map(({ config }) => config.name);

  await vd.updateWallet({ name: 'Daily', emoji: '🌿' }, ['a', 'b']);
  await vd.updateWallet({ name: 'Cold' }, ['Nano 12', 'Nano']);
  // The version tells "a" from "b". A Ledger keeps the number that ends its name, so "Nano 12"
  // becomes "Cold 12"; without one it gets its account index plus one, here 3 + 1 = 4.
  expect(names()).toEqual(['Daily W5', 'Daily v4R2', 'Cold 12', 'Cold 4']);

  // Without identifiers only the current wallet is renamed. Being alone it gets no suffix, and its
  // emoji stays.
  await vd.updateWallet({ name: 'Mine' });
  expect(storedList().wallets[0]).toMatchObject({ name: 'Mine', emoji: '🌿' });
});

test('picks the wallet for unlocking, for connected apps and for an address', async () => {
  const vd = await startWith([
    record('watch', { type: WalletType.WatchOnly }),
    record('signer', { type: WalletType.SignerDeeplink }),
    record('keystone', { type: WalletType.Keystone }),
    record('testnet', { network: WalletNetwork.testnet }),
    record('w5', { version: v5R1 }),
  ]);
  // Unlocking passes over the first three, which have no phrase in the vault. Connected apps pass
  // over the watched and the deeplink wallet, but accept the Keystone.
  expect([vd.walletForUnlock?.identifier, vd.walletForTonConnect?.identifier]).toEqual([
    'testnet',
    'keystone',
  ]);
  expect(vd.hasW5WithCurrentPubkey).toBe(true);

  const address = Address.parse(vd.wallet?.address.ton.raw ?? '');
  // The first four wallets share this address. The raw form names no network and finds "signer",
  // as "watch" comes first but can't sign; the test-only form finds "testnet".
  const found = [address.toRaw(), address.toFriendly({ testOnly: true }), 'nonsense'];
  expect(found.map((text) => vd.getWalletByAddress(text)?.identifier)).toEqual([
    'signer',
    'testnet',
    undefined,
  ]);

  await vd.switchWallet('testnet');
  expect(vd.walletForTonConnect?.identifier).toBe('testnet');
  // "w5" has the same key but lies on mainnet, so it doesn't count for a testnet wallet.
  expect(vd.hasW5WithCurrentPubkey).toBe(false);
  expect((await phone.start()).wallet?.identifier).toBe('testnet');
});

test('biometry is set up once the app is in view, and holds up no unlock until then', async () => {
  const vd = await startWith([record('a')]);
  await phone.vault.import('a', mnemonic, '1234');
  // Only records the listeners, which still subscribe as usual.
  const follow = jest.spyOn(appState, 'subscribe');
  const state = jest.spyOn(appState, 'current', 'get').mockReturnValue('background');
  const { setItem } = phone.secureStore;
  // As Android's prompt, which never answers an app in the background.
  jest
    .spyOn(phone.secureStore, 'setItem')
    .mockImplementation((key, ...rest) =>
      key === 'biometry_passcode' && appState.current === 'background'
        ? new Promise(() => {})
        : setItem.call(phone.secureStore, key, ...rest),
    );
  // Not awaited, since it can't finish while the app is in the background.
  const enabling = vd.enableBiometry('1234');
  // If the waiting setup held up the vault, this line would never return.
  expect(await phone.vault.exportWithPasscode('a', '1234')).toBe(mnemonic);
  state.mockReturnValue('active');
  // The mocked getter raises no event, so the listeners are called by hand. The state has to
  // change first, because the write above hangs for as long as it reads "background".
  for (const [listener] of follow.mock.calls) listener('active');
  await enabling;
  expect(vd.biometryEnabled).toBe(true);
});
