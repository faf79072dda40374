import { render, screen } from '@testing-library/react-native';
import { asNanoAmount } from '@/utils/amounts/amount';
import { ActivityModel } from '@/wallet/activity/ActivityModel';
import { ActionSource, ActionType } from '@/wallet/activity/types';
import { createAction, createEvent, OWNER } from '@/wallet/testing/fixtures';
import { ActionListItemByType } from './ActionListItemByType';

/* The stories show every kind of action that the local network can make. These are the rest. */

const toAction = (fields?: object) =>
  ActivityModel.createAction({
    ownerAddress: OWNER,
    source: ActionSource.Ton,
    event: createEvent(1, fields),
    actionIndex: 0,
  });

const election = {
  ...createAction('ElectionsDepositStake', { amount: 3e9 }),
  simple_preview: { name: 'Election', description: 'Staking 3 TON' },
};

const trc20 = ActivityModel.createMockAction(OWNER, {
  type: ActionType.SendTRC20,
  payload: {
    sender: 'TSender',
    recipient: 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t',
    amount: asNanoAmount(1_500_000),
    token: { symbol: 'USDT', decimals: 6 },
  },
});

test.each([
  [
    'a type without a row of its own',
    toAction({ actions: [election] }),
    ['Election', '− 3 TON', 'Staking 3 TON'],
  ],
  ['a Tron transfer', trc20, ['Sent', 'TR7N...Lj6t', '− 1.5 USDT']],
])('%s', async (_, action, texts) => {
  await render(<ActionListItemByType action={action} />);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});

test.each([true, false])(
  'a spinner shows exactly while the event is in progress: %s',
  async (in_progress) => {
    await render(<ActionListItemByType action={toAction({ in_progress })} />);
    expect(screen.queryByRole('progressbar') !== null).toBe(in_progress);
  },
);

test("a caller's choice wins over the row's own, unless it is undefined", async () => {
  await render(<ActionListItemByType action={trc20} title="Pay" subtitle={undefined} disablePressable />);
  expect(screen.getByText('Pay')).toBeTruthy();
  expect(screen.getByText('TR7N...Lj6t')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
