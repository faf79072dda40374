/*
 * Checks how sections fold, how a jetton's amount is written and how NFTs merge into collections.
 * The items start as wallet fixtures and pass through the same model conversions that the app
 * uses, before they reach the code under test.
 */
import { act, renderHook } from '@testing-library/react-native';
import { mapNewNftToOldNftData } from '@/shared/collectibles/OldNftItem';
import { toJettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { createJettonPreview, createJettonsReply, createNft, rawAddress } from '@/wallet/testing/fixtures';
import { groupByCollection, toJettonEntry, toNftEntry } from './entries';
import { ContentType, useRows } from './rows';

const createJetton = (fields: object) =>
  toJettonBalanceModel(createJettonsReply({ jetton: createJettonPreview(fields) }).balances[0]);

/**
 * Makes one jetton per letter. The character code feeds the address ('a' gives 97), so each gets
 * an id of its own.
 */
const createJettons = (names: string) =>
  [...names].map((name) => createJetton({ name, address: rawAddress(name.charCodeAt(0)) }));

test('a section of more than four is folded until "Show all"', async () => {
  // Four enabled items sit exactly at the limit and stay whole, five disabled ones exceed it, and
  // the empty spam section must not even leave a title.
  const split = { enabled: createJettons('abcd'), disabled: createJettons('vwxyz'), spam: [] };
  const { result } = await renderHook(() => useRows(split, toJettonEntry));
  // Reads `result.current` afresh on each call, since unfolding replaces the rows. Brackets mark
  // the first and last cell, and the enum's reverse mapping names the button and the spacer.
  const read = () =>
    result.current
      .map((row) => {
        if (row.type === ContentType.Cell)
          return `${row.isFirst ? '[' : ''}${row.title}${row.isLast ? ']' : ''}`;
        return row.type === ContentType.Title ? row.title : ContentType[row.type];
      })
      .join(' ');
  expect(read()).toBe('Visible [a b c d] Spacer Hidden [v w x y] ShowAllButton Spacer');

  // The state change must be rendered before the rows are read again, hence the awaited `act`.
  await act(() => result.current.find((row) => row.type === ContentType.ShowAllButton)?.onPress());
  expect(read()).toBe('Visible [a b c d] Spacer Hidden [v w x y z] Spacer');
});

test('a symbol stands behind the amount, whatever it says', () => {
  expect(toJettonEntry(createJetton({ symbol: 'usd' })).subtitle).toBe('1.5 usd');
});

test('a collection is one entry, with one verdict under its raw address', () => {
  const collection = { address: rawAddress(9), name: '' };
  // The loner stands between two items of one collection, so grouping can't rely on neighbours.
  // The first item's graylist trust speaks for its group, which therefore has neither verification
  // nor warning.
  const nfts = [
    { address: rawAddress(1), collection, trust: 'graylist' },
    { address: rawAddress(2), metadata: { name: 'Loner' }, trust: 'blacklist' },
    { address: rawAddress(3), collection },
  ].map((fields) => mapNewNftToOldNftData(createNft(fields)));

  expect(groupByCollection(nfts).map(toNftEntry)).toMatchObject([
    {
      title: 'Unnamed collection',
      subtitle: '2 tokens',
      token: {
        type: 'collection',
        tokenIdentifier: rawAddress(9),
        verification: undefined,
        warning: undefined,
      },
    },
    {
      title: 'Loner',
      subtitle: 'Single token',
      token: {
        type: 'token',
        tokenIdentifier: rawAddress(2),
        verification: 'blacklist',
        warning: 'Unverified NFT',
      },
    },
  ]);
});
