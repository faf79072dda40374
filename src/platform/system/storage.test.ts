/*
 * Checks that the browser's storage keeps long texts whole and that a refused write leaves the old
 * one.
 */
import '../window-device/testing/browser';
import { storage } from './storage.web';

test('texts of any length come back, missing ones are null', async () => {
  // 11 UTF-16 units, repeated 600,000 times, make 6.6 million: more than local storage holds.
  const history = 'перевод 💎 '.repeat(600_000);
  await storage.setItem('logs', history);
  // Compared outside `expect`, so a failure doesn't print millions of characters.
  expect((await storage.getItem('logs')) === history).toBe(true);
  await storage.removeItem('logs');
  expect(await storage.getItem('logs')).toBeNull();
});

test('a full disk rejects the write and keeps the old text', async () => {
  await storage.setItem('walletsStore', 'old');
  window.device.disk.full = true;
  await expect(storage.setItem('walletsStore', 'new')).rejects.toThrow('disk is full');
  expect(await storage.getItem('walletsStore')).toBe('old');
});
