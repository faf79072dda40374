/*
 * Pins down how replies with odd parts are read: which rows vanish, which fields get defaults and
 * which replies are refused outright. The fixtures build on each other, from an address to an
 * account, a transfer and an event, and the tests spread them to spoil one part at a time.
 */
import * as v from 'valibot';
import { accountEvents, isKnownAction, messageConsequences } from './events';
import { jettonPreview } from './fields';
import { jettonBalances } from './jettons';
import { chart, rates } from './rates';
import { nominatorPools } from './staking';

/**
 * 64 hexadecimal digits after the workchain, the raw form of an address. It has to be valid, or
 * the address check would drop the rows that the tests expect to keep.
 */
const address = `0:${'ab'.repeat(32)}`;
const account = { address };
const transfer = { type: 'TonTransfer', status: 'ok', TonTransfer: { amount: 5, recipient: account } };
/**
 * Leaves out `extra`, `in_progress` and `is_scam` on purpose: the events case below expects their
 * defaults, and the preview of a message is refused without `extra`.
 */
const event = { event_id: 'e', account, timestamp: 1, actions: [transfer] };

// Each case is a name, a schema, a reply and the part of the result that matters. Of three events
// only the first is kept, yet `receivedCount` stays 3, as it counts the rows before odd ones go.
// Among the tokens, absent decimals become 9 and "6" becomes 6, while "six" costs the row.
test.each<[string, v.GenericSchema, object, object]>([
  [
    'events',
    accountEvents,
    { events: [event, null, { ...event, event_id: 7 }] },
    { events: [{ event_id: 'e', is_scam: false, in_progress: false, extra: '0' }], receivedCount: 3 },
  ],
  [
    'tokens',
    jettonBalances,
    {
      balances: [
        { balance: '1', wallet_address: account, jetton: account },
        { balance: '2', wallet_address: account, jetton: { address, decimals: '6' } },
        { balance: '3', wallet_address: account, jetton: { address, decimals: 'six' } },
      ],
    },
    { balances: [{ jetton: { decimals: 9 } }, { jetton: { decimals: 6 } }] },
  ],
  [
    'points',
    chart,
    {
      points: [
        [2, null],
        [1, 5],
      ],
    },
    { points: [[1, 5]] },
  ],
  ['stakes', nominatorPools, { pools: [{ pool: address }, {}] }, { pools: [{ pending_deposit: '0' }] }],
])('odd %s are defaulted or dropped', (_, schema, reply, expected) => {
  // Extra properties are ignored here but arrays must match in length, so an odd row that slips
  // through fails the test.
  expect(v.parse(schema, reply)).toMatchObject(expected);
});

test('a symbol stays one short line', () => {
  const parse = (symbol: string) => v.parse(jettonPreview, { address, symbol }).symbol;
  expect(parse('TON-USD₮ LP')).toBe('TON-USD₮ LP');
  expect(parse(' USD\n\n\u202eNetwork fee ')).toBe('USD Network fee');
  // The coin takes two UTF-16 units, so 32 whole coins before the ellipsis show that the limit
  // counts characters; cutting by units would leave 16.
  expect(parse('🪙'.repeat(999))).toBe(`${'🪙'.repeat(32)}…`);
});

test('a null price costs no other price', () => {
  // `toEqual` shows both levels at work: the inner record loses only EUR, the outer one only
  // `odd`, and the absent `diff_24h` becomes an empty record.
  expect(v.parse(rates, { rates: { TON: { prices: { USD: 5, EUR: null } }, odd: null } })).toEqual({
    rates: { TON: { prices: { USD: 5 }, diff_24h: {} } },
  });
});

test('events share an account only while all of it is the same', () => {
  const events = [account, account, { address, is_scam: true }].map((account) => ({ ...event, account }));
  const [first, same, flagged] = v.parse(accountEvents, { events }).events;
  // `toBe` compares identity: equal accounts must be the very same object, while the flagged one
  // differs in content and so gets its own.
  expect(same.account).toBe(first.account);
  expect([first.account.is_scam, flagged.account.is_scam]).toEqual([undefined, true]);
});

describe('the preview of a message', () => {
  test('drops no action: an odd one is unknown', () => {
    const actions = [
      transfer,
      { ...transfer, TonTransfer: { amount: 'much' } },
      { ...transfer, TonTransfer: { amount: 5, recipient: { address: 'nobody' } } },
      null,
    ];
    // Four actions go in and four come out. An odd amount, an odd recipient and a null each turn
    // into `Unknown` in place, so the user can still see that something more would happen.
    const read = v.parse(messageConsequences, { event: { ...event, extra: -1, actions } }).event.actions;
    expect(read.map(({ type }) => type)).toEqual(['TonTransfer', 'Unknown', 'Unknown', 'Unknown']);
    expect(read.filter(isKnownAction).map((action) => action[action.type])).toMatchObject([{ amount: '5' }]);
  });

  test.each([
    ['no fee', { event }],
    ['an odd token at risk', { event: { ...event, extra: -1 }, risk: { ton: 0, jettons: [{}], nfts: [] } }],
  ])('with %s is refused', (_, reply) => {
    // An odd token in a list of balances is merely dropped, but one at risk must fail the whole
    // reply, or the risk would look smaller than it is.
    expect(v.is(messageConsequences, reply)).toBe(false);
  });
});
