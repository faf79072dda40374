/*
 * Runs the browser's secure store against IndexedDB while `window.device` plays the phone. The
 * tests change its biometry and disk to choose what the user or the system answers, then look at
 * what `setItem` and `getItem` do. Refusals matter most: a refused prompt or a failed write must
 * reject and leave the earlier text in place.
 */
import '@/platform/window-device/testing/browser';
import { secureStore } from './index.web';
import { SecureStoreError } from './SecureStoreError';

const passcode = { service: 'VDProtected', requireAuthentication: true };

// The tests change these shared fields in place, so each must start with an accepting user and a
// disk that has room.
beforeEach(() => {
  window.device.biometry.enrolled = true;
  window.device.biometry.answer = 'accept';
  window.device.disk.full = false;
});

// `getKey` creates a key only while none is stored, so the two writes race only if nothing was
// written before.
test('first writes at the same time end up under one key', async () => {
  await Promise.all([secureStore.setItem('a', 'first'), secureStore.setItem('b', 'second')]);
  expect(await secureStore.getItem('a')).toBe('first');
  expect(await secureStore.getItem('b')).toBe('second');
});

test('a service has items of its own, and removing one leaves the others', async () => {
  await secureStore.setItem('item', 'common');
  await secureStore.setItem('item', 'own', { service: 'VDProtected' });
  await secureStore.removeItem('item');
  expect(await secureStore.getItem('item')).toBeNull();
  expect(await secureStore.getItem('item', { service: 'VDProtected' })).toBe('own');
});

test('nothing lies in the browser in clear', async () => {
  await secureStore.setItem('phrase', 'abandon ability able');
  const open = indexedDB.open('verdane-secure-store');
  const items = await new Promise<unknown[]>((resolve) => {
    open.onsuccess = () => {
      const request = open.result.transaction('items').objectStore('items').getAll();
      request.onsuccess = () => resolve(request.result);
    };
  });
  // Keeps the IV and the sealed text; `isProtected` is a boolean, has no `byteLength` and drops
  // out.
  const bytes = items.flatMap((item) => Object.values(item as object)).filter((part) => part.byteLength);
  // With an empty list the next check would pass without having looked at anything.
  expect(bytes.length).toBeGreaterThan(0);
  expect(bytes.map((part) => Buffer.from(part).toString('latin1')).join()).not.toContain('ability');
});

test.each([
  ['cancelled', { answer: 'cancel' }, '-127'],
  ['failed', { answer: 'fail' }, '-25293'],
  ['failed', { enrolled: false }, '-25293'],
] as const)('a protected item stays shut when the prompt is %s (%j)', async (reason, phone, code) => {
  await secureStore.setItem('passcode', '1234', passcode);
  Object.assign(window.device.biometry, phone);
  const reading = secureStore.getItem('passcode', passcode);
  await expect(reading).rejects.toBeInstanceOf(SecureStoreError);
  await expect(reading).rejects.toMatchObject({ reason, message: expect.stringContaining(code) });
  // Writing asks as well, before anything is encrypted or stored, which is why '1234' is still
  // there below.
  await expect(secureStore.setItem('passcode', '5678', passcode)).rejects.toMatchObject({ reason });

  Object.assign(window.device.biometry, { enrolled: true, answer: 'accept' });
  expect(await secureStore.getItem('passcode', passcode)).toBe('1234');
});

test('a full disk rejects the write and keeps the old text', async () => {
  await secureStore.setItem('vault', 'old');
  window.device.disk.full = true;
  await expect(secureStore.setItem('vault', 'new')).rejects.toThrow('disk is full');
  expect(await secureStore.getItem('vault')).toBe('old');
});
