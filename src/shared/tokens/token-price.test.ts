/*
 * Checks `getTokenPrice` as a pure function: how a token finds its rate, how totals and changes
 * are written, and when a price counts as pending. No wallet or engine is needed, since the rates
 * are passed in as plain objects.
 */
import { device } from '@/platform/system/device';
import { asPlainAmount } from '@/utils/amounts/amount';
import { Address } from '@/wallet/address/Address';
import type { TokenRate } from '@/wallet/price/token-rate';
import { rawAddress } from '@/wallet/testing/fixtures';
import { getTokenPrice } from './token-price';

// Fixed separators keep the expected strings independent of the machine, and the plain copy lets a
// test assign another one.
jest.mock('@/platform/system/device', () => ({
  device: {
    ...jest.requireActual('@/platform/system/device').device,
    decimalSeparator: '.',
    groupingSeparator: ',',
  },
}));

const JETTON = rawAddress(1);
const rate = { ton: 0.1, usd: 1, fiat: 1234.5, diff_24h: '+1.5%' };
const unloaded = { ton: 0, usd: 0, fiat: 0, diff_24h: '' };
const priceJetton = (fields: Partial<TokenRate>) =>
  getTokenPrice({ [JETTON]: { ...rate, ...fields } }, 'usd', JETTON);

// The test of number styles sets a comma, which would otherwise leak into the tests after it.
afterEach(() => Object.assign(device, { decimalSeparator: '.' }));

test.each(['ton', 'ton_locked', 'ton_restricted', JETTON, Address.parse(JETTON).toFriendly()])(
  '%s finds its rate, and its totals are exact',
  (token) => {
    const rates = { [token.startsWith('ton') ? 'ton' : JETTON]: rate };
    // Plain floating point would make 0.1 × 3 come out as 0.30000000000000004.
    expect(getTokenPrice(rates, 'usd', token, asPlainAmount('3'))).toMatchObject({
      totalTon: 0.3,
      totalFiat: 3703.5,
      formatted: {
        ton: '0.1\u2009TON',
        totalTon: '0.3\u2009TON',
        fiat: '$\u20091,234.50',
        totalFiat: '$\u20093,703.50',
      },
    });
  },
);

// The columns are the rate's fields, `percent`, `percentAbs` and `trend`. A `ton` of 0 means no
// price, which makes `percent` false but leaves `percentAbs` in place.
test.each([
  [{ diff_24h: '0' }, '0', '0', 'positive'],
  [{ diff_24h: '+1.5%' }, '+1,5%', '+1,5%', 'positive'],
  [{ diff_24h: '-2.5%' }, '-2,5%', '2,5%', 'negative'],
  [{ diff_24h: '−2.5%', ton: 0 }, false, '2,5%', 'negative'],
  [{ diff_24h: '' }, '-', '-', 'unknown'],
])('the change of %j is written in the number style of the device', (fields, percent, percentAbs, trend) => {
  Object.assign(device, { decimalSeparator: ',' });
  expect(priceJetton(fields).fiatDiff).toMatchObject({ percent, percentAbs, trend });
});

// Every plain object inherits `constructor`, so that lookup finds a function instead of nothing,
// and the zero defaults must still apply.
test.each([JETTON, 'usdt', 'constructor'])('%s without a rate is worth zero', (token) => {
  expect(getTokenPrice({}, 'rub', token)).toMatchObject({
    amount: '0',
    fiat: 0,
    totalFiat: 0,
    isFiatPending: false,
    fiatDiff: { percent: false, percentAbs: '-', color: 'foregroundSecondary' },
    formatted: { totalFiat: '0\u2009₽' },
  });
});

test('a price is pending before its first load and after a change of currency', () => {
  expect(getTokenPrice({ ton: unloaded }, 'usd', 'ton')).toMatchObject({
    isFiatPending: true,
    fiatDiff: { percent: false, percentAbs: '', trend: 'negative' },
  });
  // A jetton is pending only if it has a TON rate but no fiat one. With both at zero it counts as
  // having no price.
  expect([{ fiat: 0 }, unloaded, {}].map((fields) => priceJetton(fields).isFiatPending)).toEqual([
    true,
    false,
    false,
  ]);
});
