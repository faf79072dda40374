/*
 * Tests that decrypted comments are stored only in sealed form and can be opened again after a
 * restart. The store is shared by the tests, so each begins with no key and an empty document.
 * `restart` stands for a new run of the app.
 */
import { secureStore } from '@/platform/system/secure-store';
import { storage } from '@/platform/system/storage';
import { useEncryptedCommentsStore } from './store';

const TEXT = 'The key is under the mat ☕';

const { actions } = useEncryptedCommentsStore.getState();
const readDocument = () => storage.getItem('encryptedComments');
const storeDocument = (state: object, version: number) =>
  storage.setItem('encryptedComments', JSON.stringify({ state, version }));

/**
 * Reading again leaves `decryptedComments` alone, as it is not a stored field, so it is emptied by
 * hand. What comes back must then have been opened from storage.
 */
async function restart() {
  useEncryptedCommentsStore.setState({ decryptedComments: {} });
  await useEncryptedCommentsStore.rehydrate();
  await actions.restore();
  return useEncryptedCommentsStore.getState();
}

beforeEach(async () => {
  await secureStore.removeItem('encrypted_comments_key');
  await storeDocument({}, 3);
  await restart();
});
afterEach(() => jest.restoreAllMocks());

test('comments outlive a restart, and storage never holds their text', async () => {
  // Two first saves at once must share one key, or one of them couldn't be opened later. The empty
  // text checks that only undefined, not '', counts as a comment that can't be opened.
  await Promise.all([actions.saveDecryptedComment('a_0', TEXT), actions.saveDecryptedComment('b_0', '')]);
  expect(await readDocument()).not.toContain('under the mat');
  expect((await restart()).decryptedComments).toEqual({ a_0: TEXT, b_0: '' });
});

// Both documents say that the sheet is off. Version 1 is below 2, so the migration turns it on
// again; version 2 keeps its false.
test.each([
  [1, true],
  [2, false],
])('a document of version %d, in the clear, is read and sealed at once', async (version, showsSheet) => {
  await storeDocument({ decryptedComments: { a_0: TEXT }, shouldOpenEncryptedCommentModal: false }, version);
  const expected = { decryptedComments: { a_0: TEXT }, shouldOpenEncryptedCommentModal: showsSheet };
  expect(await restart()).toMatchObject(expected);
  expect(await readDocument()).not.toContain('under the mat');
  // This time the document has the current version, so the texts come from the sealed comments and
  // no migration runs.
  expect(await restart()).toMatchObject(expected);
});

test('a secure store that fails loses nothing, and nothing is stored in the clear instead', async () => {
  await actions.saveDecryptedComment('a_0', TEXT);
  const getItem = jest.spyOn(secureStore, 'getItem').mockRejectedValue(new Error('Locked'));
  await restart();
  await actions.saveDecryptedComment('b_0', 'Second');
  // Sealing failed, so the second comment is only shown, and the first can't be opened for now.
  expect(useEncryptedCommentsStore.getState().decryptedComments).toEqual({ b_0: 'Second' });
  expect(await readDocument()).not.toContain('Second');

  getItem.mockRestore();
  // The second comment was never stored and ends with the run; the first opens again because its
  // key was not replaced.
  expect((await restart()).decryptedComments).toEqual({ a_0: TEXT });
});

test('after the key is lost, old comments are hidden again and new ones are kept', async () => {
  await actions.saveDecryptedComment('a_0', TEXT);
  await secureStore.removeItem('encrypted_comments_key');
  // Opening the old comment creates a new key, under which its box fails to decrypt, so it is left
  // out instead of failing the whole restore.
  await restart();
  await actions.saveDecryptedComment('b_0', 'Second');
  expect((await restart()).decryptedComments).toEqual({ b_0: 'Second' });
});
