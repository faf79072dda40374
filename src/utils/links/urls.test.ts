import { URL as PhoneURL } from 'whatwg-url-minimum';
import { TON_PROXY_DOMAIN } from '@/utils/release';
import { getSite } from './getSite';
import {
  browserSchemePort,
  getCorrectUrl,
  getUrlWithoutTonProxy,
  getUrlWithTonProxy,
  isTonUrl,
} from './ton-sites';
import { generateAppHashFromUrl, getDomainFromURL, isValidUrl } from './urls';

test.each([
  ['verdane.example', true],
  ['see example.photography for more', true],
  ['a.b', true],
  ['https://localhost', false],
  ['word', false],
  ['', false],
])('"%s" holds an address: %s', (text, isValid) => {
  expect(isValidUrl(text)).toBe(isValid);
});

describe.each([
  ['a browser', URL],
  ['a phone', PhoneURL],
])('in %s', (_engine, EngineURL) => {
  const { URL: ownURL } = globalThis;
  beforeAll(() => Object.assign(globalThis, { URL: EngineURL }));
  afterAll(() => Object.assign(globalThis, { URL: ownURL }));

  test.each([
    ['EXAMPLE.com/Page?a#b', 'example.com'],
    ['example.com:8080', 'example.com'],
    ['https://user:secret@example.com:8080/x', 'example.com'],
    ['https://example.com@evil.example/', 'evil.example'],
    ['https://', ''],
    ['', ''],
    // The second letter of the first two is Cyrillic.
    ['https://wаllet.example', 'xn--wllet-4ve.example'],
    ['Wаllet.example/login', 'xn--wllet-4ve.example'],
    ['https://münchen.example', 'xn--mnchen-3ya.example'],
    ['https://wal\u00adl\u200bet.example', 'wallet.example'],
    ['https://ｗａｌｌｅｔ。example', 'wallet.example'],
    ['https://１.２.３.４', '1.2.3.4'],
    ['https://example.com./x', 'example.com'],
  ])('the host of "%s" is "%s"', (address, host) => {
    expect(getDomainFromURL(address)).toBe(host);
  });

  test.each([
    ['https://www.shop.test:443/pay?a#b', 'https://Shop.test.', true],
    ['https://shop.test', 'shop.test/pay', true],
    [`https://name.${TON_PROXY_DOMAIN}/page`, 'http://name.ton', true],
    ['https://shop.test', 'http://shop.test', false],
    ['https://shop.test', 'https://shop.test:8443', false],
    ['https://shop.test', 'https://pay.shop.test', false],
    ['https://shop.test', 'https://shop.test@evil.test', false],
    ['https://shop.test', 'shop://shop.test', false],
  ])('%s and %s are one site: %s', (one, other, areSame) => {
    expect(getSite(one) === getSite(other)).toBe(areSame);
  });

  test.each(['shop://shop.test', 'javascript:alert(1)', 'about:blank', ''])(
    '"%s" is on no site',
    (address) => {
      expect(getSite(address)).toBe('');
    },
  );
});

test.each([
  ['a name', 'name.ton', true],
  ['a page', 'https://www.name.ton/page', true],
  ['another top-level domain', 'name.tonic', false],
  ['a site behind the gateway', `https://name.${TON_PROXY_DOMAIN}/`, false],
])('%s belongs to the TON network: %s', (_case, address, isTon) => {
  expect(isTonUrl(address)).toBe(isTon);
});

test.each([
  ['example.com', 'https://example.com'],
  ['http://example.com', 'https://example.com'],
  ['https://example.com', 'https://example.com'],
  ['Https://example.com', 'https://example.com'],
  ['example.com/?next=http://other.example', 'https://example.com/?next=http://other.example'],
  ['name.ton/page', `https://name.${TON_PROXY_DOMAIN}/page`],
  ['name.ton?page=1', `https://name.${TON_PROXY_DOMAIN}?page=1`],
  ['https://example.com/names/name.ton', 'https://example.com/names/name.ton'],
  ['https://example.com/?q=name.ton', 'https://example.com/?q=name.ton'],
])('the browser opens "%s" as "%s"', (address, url) => {
  expect(getCorrectUrl(address)).toBe(url);
});

test('a developer can have plain http', () => {
  browserSchemePort.provide(() => 'http://');
  expect(getCorrectUrl('https://example.com')).toBe('http://example.com');
  browserSchemePort.provide(() => 'https://');
});

test('the gateway changes nothing twice and can be undone', () => {
  const url = getUrlWithTonProxy('https://name.ton/page');
  expect(getUrlWithTonProxy(url)).toBe(url);
  expect(getUrlWithoutTonProxy(url)).toBe('https://name.ton/page');
});

test('an app keeps its key whatever follows its address', () => {
  // Computed with `printf https://app.example | sha256sum`.
  const key = '2bf585a6f689247104c31bb9cf683e2c8be97bfe0cb266d49c4ef99c81ebbdd6';
  expect(generateAppHashFromUrl('https://app.example')).toBe(key);
  expect(generateAppHashFromUrl('https://app.example/?ref=1#top')).toBe(key);
  expect(generateAppHashFromUrl('https://app.example//')).not.toBe(key);
});
