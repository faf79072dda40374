/*
 * Renders rows through `ActionListItemByType` and looks for the texts a user would read. Actions
 * are built by `ActivityModel` from indexer-like events, so the model's choice of direction and
 * amount is tested along with the row. The privacy and comment stores are shared by the tests,
 * which set the state they need themselves.
 */
import { act, render, screen } from '@testing-library/react-native';
import { getCommentId, useEncryptedCommentsStore } from '@/store/encrypted-comments/store';
import { usePrivacyStore } from '@/store/privacy';
import { asNanoAmount } from '@/utils/amounts/amount';
import { ActivityModel } from '@/wallet/activity/ActivityModel';
import { ActionSource, ActionType } from '@/wallet/activity/types';
import {
  createAction,
  createEvent,
  createJettonPreview,
  createNft,
  OWNER,
  STRANGER,
} from '@/wallet/testing/fixtures';
import { HideableAmountProvider } from '../../privacy/HideableAmountProvider';
import { ActionListItemByType } from './ActionListItemByType';

/* The stories show every kind of action that the local network can make. These are the rest. */

const toAction = (fields?: object) =>
  ActivityModel.createAction({
    ownerAddress: OWNER,
    source: ActionSource.Ton,
    event: createEvent(1, fields),
    actionIndex: 0,
  });

/**
 * An event with this single action, seen by `OWNER`; its action id is `e1_0`.
 */
const actionOf = (type: string, payload: object) => toAction({ actions: [createAction(type, payload)] });

const owner = { address: OWNER };
const sale = { amount: { value: '9000000000', token_name: 'TON' }, nft: createNft() };
/**
 * Calls itself TON, so that only the verification can tell it from the real coin.
 */
const imitation = (verification: string) => createJettonPreview({ symbol: 'TON', verification });

/**
 * Has no case in `describeRow`, so it falls to the simple preview: the title and the description
 * are the indexer's, while the amount is formatted from 3e9 nanocoins.
 */
const election = {
  ...createAction('ElectionsDepositStake', { amount: 3e9 }),
  simple_preview: { name: 'Election', description: 'Staking 3 TON' },
};

/**
 * The parties are bare strings, which `findSenderAccount` doesn't return; the short address has to
 * come from the row's own subtitle. 1,500,000 at 6 decimals is 1.5.
 */
const trc20 = ActivityModel.createMockAction(OWNER, {
  type: ActionType.SendTRC20,
  payload: {
    sender: 'TSender',
    recipient: 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t',
    amount: asNanoAmount(1_500_000),
    token: { symbol: 'USDT', decimals: 6 },
  },
});

// The direction of a sale follows from the owner's side: as seller +9, as buyer -9, and as both
// still -9. The swap shows what it brings, and a blacklisted token loses its symbol to FAKE.
test.each([
  [
    'a type without a row of its own',
    toAction({ actions: [election] }),
    ['Election', '− 3 TON', 'Staking 3 TON'],
  ],
  ['an NFT that was sold', actionOf('NftPurchase', { ...sale, seller: owner }), ['NftPurchase', '+ 9 TON']],
  [
    'an NFT that was bought',
    actionOf('NftPurchase', { ...sale, seller: { address: STRANGER, name: 'Bob' }, buyer: owner }),
    ['Bob', '− 9 TON'],
  ],
  ['an NFT bought back', actionOf('NftPurchase', { ...sale, seller: owner, buyer: owner }), ['− 9 TON']],
  [
    'a swap for a fake',
    actionOf('JettonSwap', {
      user_wallet: owner,
      ton_in: 1e9,
      amount_out: '500',
      jetton_master_out: imitation('blacklist'),
    }),
    ['+ 5 FAKE'],
  ],
  [
    'a mint of an unverified token',
    actionOf('JettonMint', { recipient: owner, amount: '500', jetton: imitation('none') }),
    ['Unverified Token'],
  ],
  ['a Tron transfer', trc20, ['Sent', 'TR7N...Lj6t', '− 1.5 USDT']],
])('%s', async (_, action, texts) => {
  await render(<ActionListItemByType action={action} />, { wrapper: HideableAmountProvider });
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});

// The description repeats the amount in plain words, so hiding the formatted value alone would
// still give it away.
test("no hidden amount stays in the indexer's words", async () => {
  usePrivacyStore.setState({ hiddenAmounts: true });
  await render(<ActionListItemByType action={toAction({ actions: [election] })} />);
  expect(screen.getByText('Election')).toBeTruthy();
  expect(screen.queryByText(/3 TON/)).toBeNull();
  // Inside `act`, because the mounted row renders again when the store changes.
  await act(() => usePrivacyStore.setState({ hiddenAmounts: false }));
});

test.each([true, false])(
  'a spinner shows exactly while the event is in progress: %s',
  async (in_progress) => {
    await render(<ActionListItemByType action={toAction({ in_progress })} />);
    expect(screen.queryByRole('progressbar') !== null).toBe(in_progress);
  },
);

// "Pay" replaces "Sent", but the undefined subtitle must not wipe out the recipient's short
// address. Without a press handler the row is no button either.
test("a caller's choice wins over the row's own, unless it is undefined", async () => {
  await render(<ActionListItemByType action={trc20} title="Pay" subtitle={undefined} disablePressable />);
  expect(screen.getByText('Pay')).toBeTruthy();
  expect(screen.getByText('TR7N...Lj6t')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

/**
 * 160 digits of one kind: two ciphers that differ only in their content, not in length.
 */
const cipherOf = (digit: string) => ({ encryption_type: 'simple', cipher_text: digit.repeat(160) });

test.each([
  ['shows for its cipher', getCommentId('e1_0', cipherOf('a')), true],
  [
    "stays hidden for another wallet's cipher under the same action id",
    getCommentId('e1_0', cipherOf('b')),
    false,
  ],
  ['of an earlier version shows for its action id', 'e1_0', true],
])('a decrypted comment %s', async (_, commentId, isShown) => {
  // Stored comments are loaded first, so that a late load can't replace the state set on the next
  // line.
  await useEncryptedCommentsStore.hydrated;
  useEncryptedCommentsStore.setState({ decryptedComments: { [commentId]: 'Secret' } });
  const action = actionOf('TonTransfer', { amount: 1, recipient: owner, encrypted_comment: cipherOf('a') });
  await render(<ActionListItemByType action={action} />);
  expect(screen.queryByText('Secret') !== null).toBe(isShown);
});
