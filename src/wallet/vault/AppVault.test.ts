/*
 * Runs AppVault over a store in memory that can fail at a chosen access, and judges what was saved
 * by opening a copy of the items in a fresh vault. A vault with seven identifiers is encrypted
 * once, and start copies its items so that tests don't disturb each other. atEveryFault repeats a
 * scenario with the fault moved on by one access each time; a change must then be there completely
 * or not at all. Later tests begin with a save that was cut off and has a backup beside it.
 */
import { scryptSync } from 'node:crypto';
import { openBox } from '@ton/crypto';
import type { SecureItemOptions, SecureStore } from '@/platform/system/secure-store/types';
import { AppVault } from './AppVault';
import { VaultStorageError } from './errors';
import { getLastEnteredPasscode } from './last-passcode';
import { generateMnemonic, mnemonicToKeyPair } from './mnemonic';

type Access = 'read' | 'write';

class FaultyStore implements SecureStore {
  /**
   * Asked before each access takes effect; true makes that access throw. A removal counts as a
   * write.
   */
  fails: (access: Access) => boolean = () => false;
  /** A write that fails takes effect all the same, as in Android's memory. */
  appliesFailed = false;

  constructor(readonly items = new Map<string, string>()) {}

  async getItem(key: string, options?: SecureItemOptions) {
    return this.items.get(this.reach('read', key, options)) ?? null;
  }
  async setItem(key: string, value: string, options?: SecureItemOptions) {
    // Comes before reach, which may throw, so the value stays although the caller sees a failure.
    // It uses the bare key, which fits the chunks, as they are stored without a service.
    if (this.appliesFailed) this.items.set(key, value);
    this.items.set(this.reach('write', key, options), value);
  }
  async removeItem(key: string, options?: SecureItemOptions) {
    if (this.appliesFailed) this.items.delete(key);
    this.items.delete(this.reach('write', key, options));
  }

  /**
   * Puts the service in front of the key, so an item is found only under the service it was stored
   * with.
   */
  private reach(access: Access, key: string, { service }: SecureItemOptions = {}) {
    if (this.fails(access)) throw new Error('The store failed');
    return service ? `${service}/${key}` : key;
  }
}

const PASSCODE = '1234';
/** Enough entries for two chunks. */
const saved = ['a', 'b', 'c', 'd', 'e', 'f', 'g'];
let phrase: string;
let otherPhrase: string;
let savedItems: Map<string, string>;

beforeAll(async () => {
  [phrase, otherPhrase] = await Promise.all([generateMnemonic(), generateMnemonic()]);
  const store = new FaultyStore();
  await new AppVault(store).import(saved, phrase, PASSCODE);
  savedItems = store.items;
});

/**
 * The new vault has nothing in memory, so whatever it returns has come from the items.
 */
function start(items = savedItems) {
  const store = new FaultyStore(new Map(items));
  return { store, vault: new AppVault(store) };
}

/**
 * Reads from a copy in a store that works, so neither the injected fault nor the old vault's
 * memory affects the answer, and these reads aren't counted as accesses of the scenario.
 */
const identifiersAfterRestart = async (store: FaultyStore, passcode = PASSCODE) =>
  Object.keys(await start(store.items).vault.getDecryptedVaultState(passcode));

const succeeds = (operation: Promise<unknown>) =>
  operation.then(
    () => true,
    () => false,
  );

/** Runs the scenario once for each access of the kind, with the store failing at it; `stays` is a killed app. */
async function atEveryFault(
  { access, stays, items }: { access: Access; stays: boolean; items?: Map<string, string> },
  scenario: (vault: AppVault, store: FaultyStore) => Promise<void>,
) {
  // Has no fixed end, because the number of accesses is known only by running. With five writes,
  // faults 0 to 4 each hit one, and the run for fault 5 ends the loop.
  for (let fault = 0; ; fault++) {
    const { store, vault } = start(items);
    let seen = 0;
    store.fails = (kind) => {
      // Once the chosen access has failed, seen is greater than fault, and from then on reads and
      // writes both fail, as nothing more happens in a killed app.
      if (stays && seen > fault) return true;
      return kind === access && seen++ === fault;
    };
    await scenario(vault, store);
    // The scenario ended before reaching the fault, so every access has had its turn. The check on
    // fault makes sure that at least two runs were really disturbed, or the test would pass
    // without testing anything.
    if (seen <= fault) return expect(fault).toBeGreaterThan(1);
  }
}

test('stores an envelope in chunks that plain scrypt and NaCl open', () => {
  // A map keeps the order of insertion, so this also shows that the count was first stored after
  // the chunks.
  expect([...savedItems.keys()]).toEqual(['wallets_chunk_0', 'wallets_chunk_1', 'wallets_chunks']);
  const [first = '', second, count] = savedItems.values();
  expect([first.length, count]).toEqual([2048, '2']);
  expect(first).toMatch(
    /^{"kind":"encrypted-scrypt-tweetnacl","N":16384,"r":8,"p":1,"salt":"[\da-f]{64}","ct":"/,
  );

  // The chunks are plain slices of one JSON text and mean nothing apart.
  const envelope = JSON.parse(first + second);
  const salt = Buffer.from(envelope.salt, 'hex');
  const key = scryptSync(PASSCODE, salt, 32, { N: 16384, r: 8, p: 1 });
  // The nonce isn't stored separately: it is the first 24 of the salt's 32 bytes.
  const opened = openBox(Buffer.from(envelope.ct, 'hex'), salt.subarray(0, 24), key);
  expect(JSON.parse(String(opened)).a).toEqual({ identifier: 'a', mnemonic: phrase });
});

test('an imported phrase gives its keys and comes back beside the others', async () => {
  const { store, vault } = start();
  expect(await vault.import('new', otherPhrase, PASSCODE)).toEqual(await mnemonicToKeyPair(otherPhrase));
  const restarted = start(store.items).vault;
  expect(await restarted.exportWithPasscode('new', PASSCODE)).toBe(otherPhrase);
  expect(await restarted.exportWithPasscode('a', PASSCODE)).toBe(phrase);
});

// The case with an incorrect phrase allows replacing the vault and still must not touch it, since
// the phrase is validated before anything is read or erased.
test.each<[string, (vault: AppVault) => Promise<unknown>]>([
  ['Invald Passcode', (vault) => vault.import('new', otherPhrase, '0000')],
  ['Invald Passcode', (vault) => vault.changePasscode('0000', '1111')],
  ['Invald Passcode', (vault) => vault.remove(['a'], '0000')],
  [
    'Mnemonic phrase is incorrect',
    (vault) => vault.import('new', 'no phrase', '0', { replaceUnreadable: true }),
  ],
  ["Mnemonic doesn't exist, identifier: z", (vault) => vault.exportWithPasscode('z', PASSCODE)],
  ['Biometry data is not found', (vault) => vault.exportPasscodeWithBiometry()],
])('refuses with "%s" and changes nothing (%#)', async (message, operation) => {
  const { store, vault } = start();
  await expect(operation(vault)).rejects.toThrow(message);
  expect(store.items).toEqual(savedItems);
});

test.each<[string, Record<string, string>]>([
  ['Missing chunk 1', { wallets_chunk_1: '' }],
  ['Vault is empty or corrupt.', { wallets_chunks: '1' }],
  ['Vault is empty or corrupt.', { wallets_chunks: 'many' }],
  ['Unsupported encryption format rot13', { wallets_chunks: '1', wallets_chunk_0: '{"kind":"rot13"}' }],
])('a damaged vault ("%s") is replaced only when no wallet needs it (%#)', async (message, damage) => {
  // Later entries win, so the damage overwrites the good items of the same key.
  const damaged = new Map([...savedItems, ...Object.entries(damage)]);
  const { store, vault } = start(damaged);
  await expect(vault.import('new', otherPhrase, PASSCODE)).rejects.toThrow(message);
  expect(store.items).toEqual(damaged);

  // A different passcode works here because nothing of the old vault has to be decrypted.
  await vault.import('new', otherPhrase, '0000', { replaceUnreadable: true });
  expect(await identifiersAfterRestart(store, '0000')).toEqual(['new']);
});

test('overlapping operations lose nothing, and the new passcode is remembered', async () => {
  const { store, vault } = start();
  // The passcode change is called last, so the operations queued before it still find the old
  // passcode valid. Run side by side, each would save its own copy of the same state, and the last
  // save would drop the others' entries.
  await Promise.all([
    vault.remove(['a'], PASSCODE),
    vault.import('x', phrase, PASSCODE),
    vault.import('y', otherPhrase, PASSCODE),
    vault.changePasscode(PASSCODE, '4321'),
  ]);
  expect(await identifiersAfterRestart(store, '4321')).toEqual([...saved.slice(1), 'x', 'y']);
  expect(getLastEnteredPasscode()).toBe('4321');
});

describe.each([
  ['the app is killed at a write', { access: 'write', stays: true }],
  ['one write fails', { access: 'write', stays: false }],
  ['one read fails', { access: 'read', stays: false }],
] as const)('wherever %s', (_, fault) => {
  test('a growing vault has the new phrases exactly if the import succeeded', () =>
    atEveryFault(fault, async (vault, store) => {
      // Doubles the number of entries, so the new envelope is longer than the one it replaces.
      const added = saved.map((identifier) => `new ${identifier}`);
      const isSaved = await succeeds(vault.import(added, otherPhrase, PASSCODE));
      // A failed import may leave none of the new identifiers, and a successful one must have them
      // all, since they share one save.
      expect(await identifiersAfterRestart(store)).toEqual(isSaved ? [...saved, ...added] : saved);
    }));

  test('the passcode has changed exactly if the change succeeded', () =>
    atEveryFault(fault, async (vault, store) => {
      const isSaved = await succeeds(vault.changePasscode(PASSCODE, '4321'));
      expect(await identifiersAfterRestart(store, isSaved ? '4321' : PASSCODE)).toEqual(saved);
    }));

  test('a vault that moves aside is whole in one place at least', () =>
    atEveryFault(fault, async (vault, store) => {
      // The outcome is ignored, because the phrases must survive either way.
      await succeeds(vault.moveAside());
      // The count tells which copy to trust: while it is still under the old name, the original
      // must be complete, and once it is gone, the copy must be. For example, wallets_chunk_0 is
      // then looked up as wallets_aside_0_chunk_0.
      const name = store.items.has('wallets_chunks') ? 'wallets' : 'wallets_aside_0';
      for (const [key, value] of savedItems) {
        expect(store.items.get(key.replace('wallets', name))).toBe(value);
      }
    }));
});

test('the old passcode holds after a failed change, also where the failed write took effect', () =>
  atEveryFault({ access: 'write', stays: false }, async (vault, store) => {
    // A rejected write may have put a chunk of the new envelope in place, so a failed save can't
    // assume that the old chunks are untouched.
    store.appliesFailed = true;
    const isSaved = await succeeds(vault.changePasscode(PASSCODE, '4321'));
    expect(await identifiersAfterRestart(store, isSaved ? '4321' : PASSCODE)).toEqual(saved);
  }));

describe('after a save that was cut off', () => {
  // Replaces the first underscore, so wallets_chunk_0 becomes wallets_backup_chunk_0 and
  // wallets_chunks becomes wallets_backup_chunks.
  const withBackup = () =>
    [...savedItems].map(([key, value]) => [key.replace('_', '_backup_'), value] as const);
  // The last entry overwrites the first chunk, which leaves the backup as the only complete
  // envelope.
  const torn = () => new Map([...savedItems, ...withBackup(), ['wallets_chunk_0', 'half of a new envelope']]);

  test('the next read restores the old chunks', async () => {
    const { store, vault } = start(torn());
    await vault.verifyPasscode(PASSCODE);
    // Equal maps mean that the backup's items are gone too, not just that the chunks are back.
    expect(store.items).toEqual(savedItems);
  });

  test('the vault opens on a full disk', async () => {
    const { store, vault } = start(torn());
    // Restoring the chunks needs writes, so the phrase has to be read from the backup itself.
    store.fails = (access) => access === 'write';
    expect(await vault.exportWithPasscode('a', PASSCODE)).toBe(phrase);
  });

  // The removal first reads the vault, which starts the restoration, and then saves, so the fault
  // strikes in either of the two.
  test.each([true, false])('a second fault loses nothing either (killed: %s)', (stays) =>
    atEveryFault({ access: 'write', stays, items: torn() }, async (vault, store) => {
      const isSaved = await succeeds(vault.remove(['a'], PASSCODE));
      expect(await identifiersAfterRestart(store)).toEqual(isSaved ? saved.slice(1) : saved);
    }),
  );

  test('destroy leaves nothing, not the backup nor the biometry item', async () => {
    const { store, vault } = start(torn());
    await vault.setupBiometry(PASSCODE);
    // Shows that the item exists under its service before destroy, or the empty store below would
    // prove nothing about it.
    expect(store.items.get('VDProtected/biometry_passcode')).toBe(PASSCODE);
    await vault.destroy();
    expect(store.items.size).toBe(0);
    await expect(vault.verifyPasscode(PASSCODE)).rejects.toThrow('Vault is empty or corrupt.');
  });

  test('the backup is what moves aside, and no later vault touches it', async () => {
    const { store, vault } = start(torn());
    await vault.moveAside();
    await vault.import('new', otherPhrase, '0000');
    expect(await identifiersAfterRestart(store, '0000')).toEqual(['new']);
    await vault.moveAside();
    await vault.destroy();
    // The torn chunk was not what moved: the copy holds the old envelope's first chunk. It also
    // outlasts the destroy, which erases just the current vault.
    expect(store.items.get('wallets_aside_0_chunk_0')).toBe(savedItems.get('wallets_chunk_0'));
    // The second vault got the next number instead of overwriting the first, and its single phrase
    // fits in one chunk.
    expect(store.items.get('wallets_aside_1_chunks')).toBe('1');
  });
});

test('destroy tells when something is left', async () => {
  const { store, vault } = start();
  // Both erasures fail here, and destroy must report that instead of resolving with phrases still
  // stored.
  store.fails = () => true;
  await expect(vault.destroy()).rejects.toThrow(VaultStorageError);
});
