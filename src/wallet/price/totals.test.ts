/*
 * Checks the wallet's total and the share of it that a payment puts at risk, on one small wallet
 * whose sums can be done by hand. `holdings` builds that wallet, and its options change the
 * jetton's verification, the user's verdict and the fiat price. Amounts are compared in both
 * units, because the risk is judged in TON when a fiat price is missing.
 */
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { JettonVerificationType } from '../indexer/words';
import type { JettonBalanceModel } from '../managers/JettonBalanceModel';
import { TokenApprovalStatus, TokenApprovalType } from '../managers/TokenApprovalManager';
import { compareWithTotal, getTotal, type Holdings } from './totals';

/**
 * In raw form, since rates are looked up by raw address.
 */
const MASTER = `0:${'a'.repeat(64)}`;
const POOL = `0:${'b'.repeat(64)}`;
const { Blacklist, None, Whitelist } = JettonVerificationType;

/** 10 TON at 5 each, and 4 jettons at 2 TON each. */
function holdings({
  verification = Whitelist,
  verdict = undefined as TokenApprovalStatus | undefined,
  fiat = 5,
} = {}): Holdings {
  const jetton = { jettonAddress: MASTER, balance: '4', verification } as JettonBalanceModel;
  const mark = verdict && {
    type: TokenApprovalType.Token,
    current: verdict,
    updated_at: 0,
    approved_meta_revision: 0,
  };
  return {
    tonRate: { fiat, usd: 5, ton: 1, diff_24h: '' },
    ton: asPlainAmount('10'),
    jettons: {
      jettonBalances: [jetton],
      jettonRates: { [MASTER]: { fiat: fiat * 2, usd: 10, ton: 2, diff_24h: '' } },
    },
    verdicts: { [MASTER]: mark },
    staking: { stakingBalance: asPlainAmount('0'), stakingInfo: {}, pools: [] },
  };
}

// With the jetton: 10 + 4 × 2 = 18 TON, or 50 + 4 × 10 = 90 in fiat. Without it 10 and 50 remain.
// The user's verdict outweighs the list in both directions.
test.each([
  [Whitelist, undefined, '18', '90'],
  [None, undefined, '18', '90'],
  [Whitelist, TokenApprovalStatus.Declined, '10', '50'],
  [Blacklist, undefined, '10', '50'],
  [Blacklist, TokenApprovalStatus.Approved, '18', '90'],
])('with a jetton on the %s, marked %s, the total is %s TON', (verification, verdict, ton, fiat) => {
  const held = holdings({ verification, verdict });
  expect([getTotal(held, 'ton'), getTotal(held, 'fiat')]).toEqual([ton, fiat]);
});

test.each([
  ['as its jetton', undefined],
  ['as a position while its jetton is hidden', TokenApprovalStatus.Declined],
])('a liquid stake of 8 TON, with 1 on its way, counts once: %s', (_how, verdict) => {
  // Here 10 + 9 = 19 TON. While the jetton is visible, its worth of 8 is added and the position of
  // 8 taken off; while it is hidden, neither happens. The 1 TON on its way is counted in both
  // cases.
  const staking = {
    stakingBalance: '9',
    stakingInfo: { [POOL]: { amount: toNano(8) } },
    pools: [{ address: POOL, liquid_jetton_master: MASTER }],
  } as unknown as Holdings['staking'];
  expect(getTotal({ ...holdings({ verdict }), staking }, 'ton')).toBe('19');
});

/**
 * The quantity is in the smallest units: with 2 decimals, 100 is one jetton, worth 2 TON or 10 in
 * fiat.
 */
const jettons = (quantity: number, address = MASTER) => [
  { quantity: asNanoAmount(quantity), jetton: { address, decimals: 2 } },
];

// The total is 90, so danger starts at 18: 3.59 × 5 = 17.95 stays below, 1.6 × 5 + 10 reaches it.
// Without fiat prices the limit is a fifth of 18 TON, 3.6, which 1.6 + 2 just meets. An unverified
// jetton leaves 50 as the total, and 2 × 5 = 10 is a fifth of that.
test.each([
  ['just under a fifth', holdings(), 3.59, [], '17.95', false],
  ['a fifth, jettons included', holdings(), 1.6, jettons(100), '18', true],
  ['a jetton without a rate', holdings(), 0, jettons(100, POOL), '0', false],
  ['a fifth, without a fiat price', holdings({ fiat: 0 }), 1.6, jettons(100), '0', true],
  [
    'jettons whose fiat price is still missing',
    { ...holdings({ fiat: 0 }), tonRate: holdings().tonRate },
    0,
    jettons(400),
    '0',
    true,
  ],
  [
    'a fifth of all but a stranger’s token, whatever its price',
    holdings({ verification: None }),
    2,
    [],
    '10',
    true,
  ],
  ['less, without a fiat price', holdings({ fiat: 0 }), 1, [], '0', false],
])('at risk: %s', (_what, held, ton, atRisk, totalFiat, isDangerous) => {
  expect(compareWithTotal(held, toNano(ton), atRisk)).toEqual({ totalFiat, isDangerous });
});

// A fifth of nothing is 0, which even a payment of 0 would reach; hence the separate demand that
// the risk be above 0.
test('for an empty wallet any amount is dangerous, and none is not', () => {
  const empty = { ...holdings({ verification: Blacklist }), ton: asPlainAmount('0') };
  expect([1n, 0n].map((nano) => compareWithTotal(empty, nano, []).isDangerous)).toEqual([true, false]);
});
