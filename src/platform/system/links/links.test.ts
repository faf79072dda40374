/*
 * Checks which links reach the system, and that a restart makes the launch link count as followed.
 * `restartApp` and `links` meet in the storage: the restart leaves the link there, and the next
 * `getInitialUrl` compares it and removes it.
 */
import { Linking } from 'react-native';
import { restartApp } from '../restart';
import { links } from '.';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));

beforeEach(() => {
  jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
});

test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'data:text/html,x',
  'file:///data/data',
  'content://x',
])('%s never reaches the system', async (url) => {
  await expect(links.open(url)).rejects.toThrow('never opened');
  expect(Linking.openURL).not.toHaveBeenCalled();
});

test('other links do, and a refusal by the system reaches the caller', async () => {
  // 'data:' is refused only at the beginning of an address, so it may occur further on.
  await links.open('https://example.org/data:x');
  expect(Linking.openURL).toHaveBeenCalledWith('https://example.org/data:x');
  jest.mocked(Linking.openURL).mockRejectedValueOnce(new Error('no app'));
  await expect(links.open('tg://resolve')).rejects.toThrow('no app');
});

test('a restart of the app forgets the link that launched it, and no other', async () => {
  const launch = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('ton://transfer/a?amount=1');
  expect(await links.getInitialUrl()).toBe('ton://transfer/a?amount=1');
  await restartApp();
  expect(await links.getInitialUrl()).toBeNull();

  // This stores transfer/a once more; the system then reports transfer/b, which differs from it
  // and is given out.
  await restartApp();
  launch.mockResolvedValue('ton://transfer/b');
  expect(await links.getInitialUrl()).toBe('ton://transfer/b');
  launch.mockResolvedValue(null);
  expect(await links.getInitialUrl()).toBeNull();
});
