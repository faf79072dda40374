/*
 * Checks which source a configuration value comes from and how a start behaves when the boot
 * service is slow, silent or offline. `fetch` is mocked and timers are fake, so retries and the
 * timeout pass without waiting. Storage is real to the configuration: a second instance over it
 * plays the next start of the app.
 */
import { hang } from '@/utils/testing/hang';
import { AppStorage } from '../state/AppStorage';
import { AppConfig } from './AppConfig';
import { defaultConfig } from './values';

/**
 * Both keys carry `CONFIG_VERSION`, so raising that means changing them here.
 */
const serverKey = '__server-config__v4';
const clientKey = '__client-config__v4';
const storage = new AppStorage();

const createConfig = () =>
  new AppConfig({
    storage,
    defaultConfig,
    request: { host: 'https://boot.example/keys/all', params: () => ({ lang: 'en' }) },
  });

/**
 * The body of a `Response` can be read only once, so one reply serves a single request.
 */
const reply = (document: unknown) => new Response(JSON.stringify(document));
const fetch = jest.spyOn(globalThis, 'fetch');

beforeEach(async () => {
  jest.useFakeTimers();
  // Requests fail unless a test says otherwise, so none gets out to the network.
  fetch.mockReset().mockRejectedValue(new TypeError('Network request failed'));
  await storage.removeItem(serverKey);
  await storage.removeItem(clientKey);
});
afterEach(() => jest.useRealTimers());

// Only undefined and null make a look-up go on to the next source, and for a switch null even
// counts as false. That is why the boot service's `false` and empty text hold, while its null
// `supportLink` and `flags` give way to the defaults.
test('the device speaks first, then the boot service, then the defaults', async () => {
  fetch.mockResolvedValue(
    reply({
      mainnet: {
        battery_beta: false,
        reportAmount: '',
        skyvaneV2Key: 'main',
        supportLink: null,
        flags: null,
        faqUrl: 'a',
      },
      testnet: { skyvaneV2Key: 'test' },
    }),
  );
  const config = createConfig();
  await config.load();
  expect(fetch.mock.lastCall?.[0]).toBe('https://boot.example/keys/all?lang=en');
  expect(config.isLoaded).toBe(true);

  await config.set({ faqUrl: 'b', disable_signer: false });
  await config.set({ faqUrl: 'c' }, true);

  const look = (isTestnet: boolean) =>
    (
      ['battery_beta', 'reportAmount', 'skyvaneV2Key', 'supportLink', 'faqUrl', 'disable_signer'] as const
    ).map((key) => config.get(key, isTestnet));
  expect(look(false)).toEqual([false, '', 'main', defaultConfig.supportLink, 'b', false]);
  // The testnet table has just one value from the boot service. The others come from the device or
  // the defaults, not from the mainnet table.
  expect(look(true)).toEqual([true, '0.03', 'test', defaultConfig.supportLink, 'c', true]);
  expect(config.server.get('faqUrl')).toBe('a');
  expect(config.get('flags')).toEqual({});

  // The key stays in memory as undefined, but `JSON.stringify` leaves it out, so the stored
  // mainnet table has no `faqUrl`.
  await config.set({ faqUrl: undefined });
  expect(config.get('faqUrl')).toBe('a');
  await expect(storage.getItem(clientKey)).resolves.toBe(
    '{"mainnet":{"disable_signer":false},"testnet":{"faqUrl":"c"}}',
  );
});

// Expected are the mainnet and the testnet value, in this order. A table that is missing or isn't
// a record leaves the stored one in force.
test.each([
  ['mainnet alone', { mainnet: { skyvaneKey: 'new' } }, ['new', 'old test']],
  ['no tables', { mainnet: null, testnet: 'soon' }, ['old', 'old test']],
  ['no record', null, ['old', 'old test']],
])('a reply with %s leaves the rest, for the next start too', async (_name, document, expected) => {
  await storage.setItem(
    serverKey,
    JSON.stringify({ mainnet: { skyvaneKey: 'old' }, testnet: { skyvaneKey: 'old test' } }),
  );
  fetch.mockResolvedValue(reply(document));
  const config = createConfig();
  await config.load();
  // Still the old value: with a stored copy `load` doesn't wait for the reply, which arrives only
  // once the timers advance.
  expect(config.get('skyvaneKey')).toBe('old');
  await jest.advanceTimersByTimeAsync(0);

  // With the service unreachable, the next instance can only know what the first one stored.
  fetch.mockRejectedValue(new TypeError('Network request failed'));
  const next = createConfig();
  await next.load();
  for (const started of [config, next]) {
    expect([started.get('skyvaneKey'), started.get('skyvaneKey', true)]).toEqual(expected);
  }
});

describe('a first start', () => {
  test('offline goes on with the defaults and asks again until it is answered', async () => {
    const config = createConfig();
    await config.load();
    expect(config.isLoaded).toBe(false);
    expect(config.get('default_wallet_version')).toBe('v4R2');

    fetch.mockResolvedValue(reply({ mainnet: { skyvaneKey: 'late' } }));
    await jest.advanceTimersByTimeAsync(1000);
    expect(config.get('skyvaneKey')).toBe('late');
    // The count stays at two, the failed attempt and the answered one, so an answer ends the
    // retries.
    await jest.advanceTimersByTimeAsync(5000);
    expect(fetch).toHaveBeenCalledTimes(2);
  });

  test('does not hang on a boot service that never answers, and asks again', async () => {
    fetch.mockImplementationOnce(hang).mockResolvedValue(reply({ mainnet: { skyvaneKey: 'late' } }));
    const started = jest.fn();
    const config = createConfig();
    void config.load().then(started);
    // One millisecond before the limit the start is still waiting, and the next one releases it,
    // though no answer came.
    await jest.advanceTimersByTimeAsync(AppConfig.TIMEOUT_MS - 1);
    expect(started).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(started).toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1000);
    expect(config.get('skyvaneKey')).toBe('late');
  });

  test('stops asking when told to', async () => {
    const config = createConfig();
    await config.load();
    // Without this the failed first attempt would be repeated within the five seconds.
    config.stop();
    await jest.advanceTimersByTimeAsync(5000);
    expect(fetch).toHaveBeenCalledTimes(1);
  });
});

test('an unreadable copy of the boot reply costs the device none of its own settings', async () => {
  await storage.setItem(serverKey, '{"mainnet":');
  await storage.setItem(clientKey, '{"mainnet":{"faqUrl":"mine"},"testnet":{}}');
  const config = createConfig();
  await config.load();
  // Writes the device's table back whole, so `faqUrl` survives only if its copy was read despite
  // the broken one beside it.
  await config.set({ devmode_enabled: true });
  expect(config.get('faqUrl')).toBe('mine');
  await expect(storage.getItem(clientKey)).resolves.toBe(
    '{"mainnet":{"faqUrl":"mine","devmode_enabled":true},"testnet":{}}',
  );
});
