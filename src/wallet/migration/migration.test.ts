/*
 * Runs the wallet on a test phone whose storage looks as the older app left it, and checks how the
 * old recovery phrase is read and when its copies are erased. One key serves all tests, its phrase
 * kept in an encrypted and a plain form. Before each test a new phone gets the older wallet's
 * record; a test then stores the copies it needs. Calling `phone.start()` again plays a restart of
 * the app.
 */
import { secureStore } from '@/platform/system/secure-store';
import type { Localnet } from '../../../localnet/server';
import { WalletContractVersion } from '../model/contract-version';
import { connectTo } from '../testing/startTestEngine';
import { startTestNetwork } from '../testing/startTestNetwork';
import { TestPhone } from '../testing/TestPhone';
import type { Verdane } from '../Verdane';
import { WrongPasscodeError } from '../vault/errors';
import { generateMnemonic, mnemonicToKeyPair } from '../vault/mnemonic';
import { ScryptBox } from '../vault/ScryptBox';
import { OldPhraseError } from './older-phrase';

// The older key store, which has no package to mock.
const mockOlderKeys = new Map<string, string>();
// Jest lifts this call above the imports, and lets the factory use an outer variable only because
// its name begins with `mock`. The map is touched inside the methods, not while the factory runs.
jest.mock('@/platform/system/older-key-store', () => ({
  olderKeyStore: {
    // A missing item must read as null: `read` compares with null strictly, so undefined would
    // pass for a text.
    getItem: async (name: string) => mockOlderKeys.get(name) ?? null,
    removeItem: async (name: string) => void mockOlderKeys.delete(name),
  },
}));

const protectedItem = { service: 'VDProtected', requireAuthentication: true };

let localnet: Localnet;
let mnemonic: string;
let pubkey: string;
let encrypted: string;
let decrypted: string;
let phone: TestPhone;

beforeAll(async () => {
  localnet = await startTestNetwork();
  await connectTo(localnet);
  mnemonic = await generateMnemonic();
  pubkey = (await mnemonicToKeyPair(mnemonic)).publicKey.toString('hex');
  encrypted = JSON.stringify(await ScryptBox.encrypt('4321', mnemonic));
  decrypted = JSON.stringify({ kind: 'decrypted', mnemonic });
});
afterAll(() => localnet.close());
beforeEach(() => setUpPhone());
afterEach(() => phone.stop());

/** As the older app left it, with its last kind of store unless told otherwise. */
function setUpPhone(items: Record<string, string> = { new_security_flow: 'yes' }) {
  phone = new TestPhone();
  // The name leads to the items `old` and, with the prefix, `biometry_old`. The record is valid
  // without a workchain, which falls back to 0.
  const vault = { tonPubkey: pubkey, name: 'old', version: 'v4R2' };
  const documents = { mainnet_default_wallet: JSON.stringify({ vault }), ...items };
  for (const [key, text] of Object.entries(documents)) phone.storage.items.set(key, text);
}

/**
 * The secure store's main copy is encrypted and the other two are plain, so `isEncrypted` in the
 * result tells which store `read` went to.
 */
async function storeOldPhrase() {
  mockOlderKeys.set('old', decrypted);
  await secureStore.setItem('old', encrypted);
  await secureStore.setItem('biometry_old', decrypted, protectedItem);
}

const countOldCopies = async () =>
  [
    mockOlderKeys.get('old'),
    await secureStore.getItem('old'),
    await secureStore.getItem('biometry_old', protectedItem),
  ].filter(Boolean).length;

function openOldPhrase(vd: Verdane) {
  if (!vd.migrationData) throw new Error('No migration is due');
  return vd.openOldPhrase(vd.migrationData);
}

describe('every copy of the old phrase', () => {
  const { v4R2, v5R1 } = WalletContractVersion;

  test('goes when the owner signs out instead of migrating', async () => {
    await storeOldPhrase();
    const vd = await phone.start();
    await vd.abandonMigration();
    expect(await countOldCopies()).toBe(0);
    await vd.enableLock();
    expect((await phone.start()).migrationData).toBeNull();
  });

  test('stays until it is brought over, also when the last wallet of another key goes', async () => {
    await storeOldPhrase();
    const vd = await phone.start();
    await vd.createWallet('4321');
    expect(await vd.removeAllWallets()).toBe(true);
    const restarted = await phone.start();
    expect(await countOldCopies()).toBe(3);
    expect(await openOldPhrase(restarted).read('4321')).toMatchObject({ mnemonic });
  });

  test('outlives the import, and goes with the last wallet that has this key', async () => {
    await storeOldPhrase();
    const vd = await phone.start();
    const [a = '', b = ''] = await vd.importWallet(mnemonic, '4321', [v4R2, v5R1]);
    vd.setMigrated();
    // A wallet of another key stays to the end, so the copies go because the last wallet of their
    // key goes, not because the list is empty.
    await vd.createWallet('4321');

    await vd.removeWallet(a);
    expect(await countOldCopies()).toBe(3);
    await vd.removeWallet(b);
    expect(await countOldCopies()).toBe(0);
  });

  test('stays when the list of wallets was corrupt, whatever is removed later', async () => {
    await storeOldPhrase();
    const vd = await phone.start();
    await vd.importWallet(mnemonic, '4321', [v4R2]);
    vd.setMigrated();
    phone.storage.items.set('walletsStore', '{');

    const restarted = await phone.start();
    expect(restarted.startup.data.status).toBe('setAside');
    const [identifier = ''] = await restarted.createWallet('4321');
    expect(await restarted.removeWallet(identifier)).toBe(true);
    expect(await countOldCopies()).toBe(3);
  });

  test.each([
    ['the app is killed at a write', true],
    ['one write fails', false],
  ])('stays until the new vault holds the phrase, wherever %s', async (_, isKilled) => {
    await storeOldPhrase();
    // Ends with the first run that is through before its fault.
    for (let fault = 0, writes = 0; fault <= writes; fault++) {
      phone.stop();
      setUpPhone();
      const vd = await phone.start();
      // Writes made while starting don't count, so the faults are numbered from the import on.
      writes = 0;
      // With fault 1, a killed app refuses the second write and all later ones, a single failure
      // only the second. If an undisturbed run makes three writes, fault 3 refuses nothing:
      // `writes` ends at 3, and the next fault, 4, stops the loop.
      phone.storage.refuses = phone.secureStore.refuses = (operation) =>
        operation === 'write' && (isKilled ? writes++ >= fault : writes++ === fault);
      const [identifier] = await vd.importWallet(mnemonic, '4321', [v4R2]).catch(() => []);
      if (identifier) vd.setMigrated();

      const restarted = await phone.start();
      expect(await countOldCopies()).toBe(3);
      const kept = restarted.wallet?.identifier;
      // The import is all or nothing: one that failed leaves no wallet after the restart, and one
      // that succeeded keeps the same wallet.
      expect(kept).toBe(identifier);
      // With its wallet there, the migration is over even if that couldn't be noted.
      expect(restarted.migrationStore.data.isMigrated).toBe(kept !== undefined);
      if (kept) expect(await phone.vault.exportWithPasscode(kept, '4321')).toBe(mnemonic);
      else expect(await openOldPhrase(restarted).read('4321')).toMatchObject({ mnemonic });
    }
  });
});

describe('the old phrase', () => {
  test('opens with its passcode, in the secure store or in the one before it', async () => {
    await storeOldPhrase();
    const inSecureStore = openOldPhrase(await phone.start());
    expect(await inSecureStore.read('4321')).toEqual({ mnemonic, isEncrypted: true });
    await expect(inSecureStore.read('1111')).rejects.toThrow(WrongPasscodeError);

    // Without `new_security_flow` the older store is read. Its copy is plain, so even another
    // passcode opens it, as nothing is decrypted.
    setUpPhone({});
    const inOlderStore = openOldPhrase(await phone.start());
    expect(await inOlderStore.read('1111')).toEqual({ mnemonic, isEncrypted: false });
    mockOlderKeys.set('old', encrypted);
    expect(await inOlderStore.read('4321')).toEqual({ mnemonic, isEncrypted: true });
  });

  // The rows cover the default service name, a renamed one, and the older store, which is read
  // without a service or authentication options.
  test.each<Record<string, string>>([
    { new_security_flow: 'yes' },
    { new_security_flow: 'yes', keychainService: 'Renamed' },
    {},
  ])('is released by biometry: %j', async (items) => {
    setUpPhone(items);
    const service = items.keychainService ?? 'VDProtected';
    const old = openOldPhrase(await phone.start());
    // Both stores get the text, so each row finds it wherever its flags lead. `service` comes last
    // to override the one in `protectedItem`.
    const put = async (text: string) => {
      mockOlderKeys.set('old', text);
      await secureStore.setItem('biometry_old', text, { ...protectedItem, service });
    };
    await put(decrypted);
    expect(await old.readWithBiometry()).toBe(mnemonic);
    // No passcode comes with biometry, so an encrypted item can't be opened this way and anything
    // but a plain one is refused.
    await put(encrypted);
    await expect(old.readWithBiometry()).rejects.toThrow(OldPhraseError);
  });

  test.each([
    [null, 'Failed to unlock the vault'],
    ['abandon ability', 'Vault is empty or corrupt.'],
    ['{"kind":"sealed"}', 'Unsupported encryption format sealed'],
  ])('%s is no wrong passcode, and no error quotes it', async (text, message) => {
    // The null row removes the item, so that one stored by an earlier test can't be read instead.
    if (text) await secureStore.setItem('old', text);
    else await secureStore.removeItem('old');
    await expect(openOldPhrase(await phone.start()).read('4321')).rejects.toThrow(message);
  });
});
