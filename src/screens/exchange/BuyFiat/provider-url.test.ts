/*
 * Checks the addresses built for a provider's page and how a finished purchase is read back from
 * one. A single template carries the placeholders, so each row shows which of them a provider's id
 * fills and which way the currencies go. The expected signature comes from Node's own hash, apart
 * from the library the code uses.
 */
import { createHash } from 'node:crypto';
import type { FiatMethod } from '@/shared/exchange/fiat-methods';
import { createProviderUrl, findPurchase } from './provider-url';

const createMethod = (id: string): FiatMethod => ({
  id,
  title: '',
  subtitle: '',
  description: '',
  icon_url: '',
  action_button: { title: '', url: 'https://pay.test/?a={ADDRESS}&from={CUR_FROM}&to={CUR_TO}&id={TX_ID}' },
  successUrlPattern: { pattern: '/DONE\\?id=(\\w+)', purchaseIdIndex: 1 },
});
const order = { address: 'UQa', crypto: 'ton', fiat: 'usd', secret: 'secret' } as const;
/**
 * Address and secret are joined with nothing between them, so UQa and secret are hashed as
 * UQasecret.
 */
const signature = createHash('sha512').update('UQasecret').digest('hex');
const UUID = '[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}';

test.each([
  ['neocrypto', 'from=USD&to=TON&id=\\{TX_ID\\}$'],
  ['mercuryo', `from=USD&to=TONCOIN&id=mercuryo_${UUID}&signature=${signature}$`],
  ['mercuryo_sell', `from=TONCOIN&to=USD&id=mercuryo_${UUID}&signature=${signature}$`],
])('the page of %s', (id, end) => {
  expect(createProviderUrl(createMethod(id), order)).toMatch(
    new RegExp(`^https://pay\\.test/\\?a=UQa&${end}`),
  );
});

test('whoever reads values in Toncoin pays in dollars', () => {
  const url = createProviderUrl(createMethod('neocrypto'), { ...order, fiat: 'ton' });
  expect(url).toContain('&from=USD&to=TON&');
});

test('a finished purchase is known by its address', () => {
  const method = createMethod('any');
  // DONE in the pattern matches done, since case is ignored.
  expect(findPurchase(method, 'https://pay.test/done?id=42')).toBe('42');
  expect(findPurchase(method, 'https://pay.test/')).toBeUndefined();
  // The unclosed group makes the RegExp constructor throw, which must end as undefined.
  const broken = { ...method, successUrlPattern: { pattern: '(', purchaseIdIndex: 1 } };
  expect(findPurchase(broken, 'https://pay.test/done?id=42')).toBeUndefined();
});
