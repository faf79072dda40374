/*
 * Checks which accents a wallet is offered, and in what order, from the colours of its diamonds.
 * Real NFT fixtures go through the same mapping as in the modal before they reach
 * `createAccentChoices`.
 */
import { AccentKey } from '@/legacy-uikit/theme/accents';
import { mapNewNftToOldNftData } from '@/shared/collectibles/OldNftItem';
import { createNft, rawAddress } from '@/wallet/testing/fixtures';
import { createAccentChoices } from './accent-choices';

/**
 * The index makes each address distinct, so two diamonds of one colour remain two items.
 */
const createDiamonds = (...colors: string[]) =>
  colors.map((main, id) =>
    mapNewNftToOldNftData(createNft({ address: rawAddress(id + 1), metadata: { theme: { main } } })),
  );

const { marine, iris } = AccentKey;
const IRIS = '#9B78FA';
const MARINE = '#53DAF5';

// The table holds 13 accents, the default included. Each owned diamond adds a choice and each
// accent it covers loses its plain one: two irises give 13 - 1 + 2 = 14, a marine and an iris 13 -
// 2 + 2 = 13.
test.each([
  ['no diamond', [], [AccentKey.default], 13],
  ['two diamonds of one colour', [IRIS, IRIS], [AccentKey.default, iris, iris], 14],
  ['several colours, in the order of the table', [MARINE, IRIS], [AccentKey.default, iris, marine], 13],
  ['a colour that gives no accent', ['#123456'], [AccentKey.default], 13],
])('the accents of a wallet with %s', (_, colors, available, total) => {
  const choices = createAccentChoices(createDiamonds(...colors), true);
  expect(choices).toHaveLength(total);
  expect(choices.filter((choice) => choice.available).map(({ id }) => id)).toEqual(available);
  // The first locked choice sits right behind the available ones, which proves that the two groups
  // don't mix.
  expect(choices.findIndex((choice) => !choice.available)).toBe(available.length);
});

test('a diamond without an accent takes the place of the plain default', () => {
  const [first] = createAccentChoices(createDiamonds('#123456'), true);
  expect(first).toMatchObject({ id: AccentKey.default, nft: { metadata: { theme: { main: '#123456' } } } });
});

test('without the browser, only accents that can be applied are offered', () => {
  const choices = createAccentChoices(createDiamonds(IRIS), false);
  expect(choices.map(({ id }) => id)).toEqual([AccentKey.default, iris]);
});
