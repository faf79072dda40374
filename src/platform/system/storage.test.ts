import '../window-device/testing/browser';
import { storage } from './storage.web';

test('texts of any length come back, missing ones are null', async () => {
  const history = 'перевод 💎 '.repeat(600_000);
  await storage.setItem('history', history);
  expect((await storage.getItem('history')) === history).toBe(true);
  await storage.removeItem('history');
  expect(await storage.getItem('history')).toBeNull();
});

test('a full disk rejects the write and keeps the old text', async () => {
  await storage.setItem('wallets', 'old');
  window.device.disk.full = true;
  await expect(storage.setItem('wallets', 'new')).rejects.toThrow('disk is full');
  expect(await storage.getItem('wallets')).toBe('old');
});
