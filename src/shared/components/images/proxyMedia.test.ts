/*
 * Checks the proxy's address in both states of the config: with nothing set, and with an endpoint,
 * a key and a salt in hex.
 */
import { config } from '@/wallet/config/config';
import { proxyMedia } from './proxyMedia';

const settings: Record<string, string> = {
  cachedMediaEndpoint: 'https://proxy.test',
  cachedMediaKey: '00ff10',
  cachedMediaSalt: 'c0ffee',
};

test('nothing is asked for while no proxy is configured', () => {
  expect(proxyMedia('https://a.test/a.png')).toBe('');
});

test('the address is signed over salt and path', () => {
  jest.spyOn(config, 'get').mockImplementation((key) => settings[key]);
  // `ü` counts as two bytes, and the closing `?~>` becomes `P34-`, where plain base64 would have a
  // `+`.
  expect(proxyMedia('ipfs://ü?~>', 100, 50)).toBe(
    'https://proxy.test/UKgA0YG2qiwEoif6uGPu-MalWgYMQZEqmTNWupK_zk0/rs:fill:100:50:1/g:no/aXBmczovL8O8P34-.png',
  );
});
