/*
 * Checks how indexer events become rows: their place in the event's block, direction, amount,
 * handling of unreadable types and the key that groups them by date. Most cases wrap fixture
 * actions in a single event through `toRows` and match only the fields they are about. The
 * grouping cases set a fake clock, because the key depends on the current day.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { Address } from '../address/Address';
import {
  createAction,
  createEvent,
  createJettonPreview,
  createNft,
  OWNER,
  STRANGER,
} from '../testing/fixtures';
import { ActivityModel } from './ActivityModel';
import { ActionSource, ActionType } from './types';

const origin = { ownerAddress: OWNER, source: ActionSource.Ton };
/**
 * All the given actions land in one event, so their order here decides the index, `isFirst`,
 * `isLast` and the initial type.
 */
const toRows = (...actions: object[]) =>
  ActivityModel.createActions({ ...origin, events: [createEvent(1, { actions })] });

const ton = { type: 'Ton', value: '5', symbol: 'TON', decimals: 9 };
const jetton = createJettonPreview();
const inJetton = { type: 'Jetton', value: '5', symbol: 'PBL', decimals: 2, jettonAddress: jetton.address };
/**
 * Written in the friendly form, while the origin carries `OWNER` as it stands, so a row is
 * incoming only if addresses are compared by meaning and not as text.
 */
const owner = { address: Address.parse(OWNER).toFriendly() };
const stranger = { address: STRANGER };

// Runs after each test, so a fake clock can't leak into the next one.
afterEach(() => jest.useRealTimers());

test('the actions of one event form a block', () => {
  const deploy = createAction('ContractDeploy', stranger);
  // The last action differs from the others, which shows that even the first row takes its
  // `initialActionType` from the end of the event.
  const rows = toRows(deploy, deploy, createAction('UnSubscribe', { subscription: STRANGER }));
  expect(rows).toMatchObject([
    { action_id: 'e1_0', isFirst: true, isLast: false, initialActionType: 'UnSubscribe' },
    { action_id: 'e1_1', isFirst: false, isLast: false },
    { action_id: 'e1_2', isFirst: false, isLast: true },
  ]);
  // Three actions have the indexes 0 to 2, so 3 is the first one out of range.
  expect(() => ActivityModel.createAction({ ...origin, event: rows[0].event, actionIndex: 3 })).toThrow(
    '[ActivityModel]: action is undefined',
  );
});

// Direction and amount are independent: a withdrawal request without an amount is still incoming,
// a zero transfer keeps the amount '0' instead of null, and a payload without a recipient gives
// 'unknown'.
test.each([
  ['TonTransfer', { amount: 5, recipient: owner }, 'in', ton],
  ['TonTransfer', { amount: 0, recipient: stranger }, 'out', { ...ton, value: '0' }],
  ['WithdrawStakeRequest', {}, 'in', null],
  ['DepositStake', { amount: 5 }, 'unknown', ton],
  ['JettonMint', { amount: '5', jetton, recipient: owner }, 'in', inJetton],
  [
    'JettonTransfer',
    { amount: '5', jetton: { ...jetton, verification: 'blacklist' } },
    'unknown',
    { ...inJetton, symbol: 'FAKE' },
  ],
  ['NftPurchase', { amount: { value: '5', token_name: 'TON' }, nft: createNft() }, 'unknown', ton],
  ['SmartContractExec', { ton_attached: 5, contract: stranger }, 'unknown', ton],
  ['NftItemTransfer', { nft: STRANGER, recipient: stranger }, 'out', null],
])('%s (%#) gets its destination and amount', (type, payload, destination, amount) => {
  expect(toRows(createAction(type, payload))).toMatchObject([{ type, destination, amount }]);
});

test.each([
  ['a new type keeps its name', 'DomainRenew', 'DomainRenew', undefined],
  ['a known type with a broken payload counts as unknown', 'JettonTransfer', 'Unknown', 'Unknown'],
])('%s', (_, given, type, initialActionType) => {
  // In both cases the preview keeps the indexer's own name, so a row can still be described when
  // its payload is gone.
  expect(toRows(createAction(given, { amount: 'much' }))).toMatchObject([
    { type, initialActionType, amount: null, payload: undefined, simple_preview: { name: given } },
  ]);
});

test('a mock action is read like a real one, and never repeats its id', () => {
  const payload = { amount: asNanoAmount(5), recipient: stranger };
  const create = () => ActivityModel.createMockAction(OWNER, { type: ActionType.TonTransfer, payload });
  expect(create()).toMatchObject({ destination: 'out', amount: ton, status: 'ok' });
  // Two calls with equal content must differ, because the id is random and not derived from the
  // payload.
  expect(create().action_id).not.toBe(create().action_id);
});

// The times carry no zone and are read as local time, as the key is. The rows cover days of this
// month, the whole of an older month, the same month of another year, a month that is still ahead,
// and yesterday across a month's end in a leap year.
test.each([
  ['2024-03-15', '2024-03-01T00:00', '2024-03-01T23:59', true],
  ['2024-03-15', '2024-03-01T12:00', '2024-03-02T12:00', false],
  ['2024-03-15', '2024-02-01T00:00', '2024-02-29T23:59', true],
  ['2024-03-15', '2024-02-10T12:00', '2023-02-10T12:00', false],
  ['2024-03-15', '2024-04-01T12:00', '2024-04-02T12:00', false],
  ['2024-03-01', '2024-02-29T00:00', '2024-02-28T23:59', false],
  ['2024-03-01', '2024-02-29T00:00', '2024-02-29T23:59', true],
])('on %s, %s and %s share a section: %s', (today, one, other, isShared) => {
  jest.useFakeTimers({ now: new Date(`${today}T12:00`) });
  const getKey = (time: string) => ActivityModel.getGroupKey(new Date(time).getTime() / 1000);
  expect(getKey(one) === getKey(other)).toBe(isShared);
});
