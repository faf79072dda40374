/*
 * Checks how entered text becomes a recipient, and how that recipient follows later changes to the
 * favourites. The form's setters write into a plain object, so a test can compare the whole
 * outcome, including what was left unset. Domain lookups run against a mocked resolver and fake
 * timers: a test starts a reading, advances the clock, and only then awaits the answer. Awaiting
 * first would hang, since nothing else moves the clock.
 */
import { reachability } from '@/platform/system/reachability';
import { Address } from '@/wallet/address/Address';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';
import { TokenType } from '@/wallet/model/TokenType';
import { rawAddress } from '@/wallet/testing/fixtures';
import { findCompletion, followFavorites, type RecipientForm, RecipientReader } from './RecipientReader';
import { type SendRecipient, type SuggestedAddress, SuggestedAddressType } from './types';

const friendly = (id: number, bounceable = false) => Address.parse(rawAddress(id)).toFriendly({ bounceable });
/**
 * USDT has the same id as the jetton in the assets below, once in friendly and once in raw form,
 * so a link matches only if the two forms are compared as addresses.
 */
const [ANN, BOB, OTHER_BOB, USDT] = [1, 2, 3, 4].map((id) => friendly(id));

const favorite = (name: string, address: string, domain?: string): SuggestedAddress => ({
  type: SuggestedAddressType.FAVORITE,
  name,
  address,
  domain,
});
/**
 * The name looks like a domain but isn't proven to be one, so the recipient bears it only after a
 * lookup has led to this very address.
 */
const ownLabel = { ...favorite('okx.ton', friendly(6)), isNameDoubtful: true };
/**
 * The order counts: "Bob" finds the first of the two namesakes. "Dr. Ton" becomes the valid domain
 * "dr.ton" once its blank is gone, while "cid.ton" is a favourite that was saved with its domain.
 */
const favorites = [
  favorite('Bob', BOB),
  favorite('Bob', OTHER_BOB),
  favorite('Bob Marsh', friendly(5)),
  ownLabel,
  favorite('Dr. Ton', friendly(8)),
  favorite('cid.ton', friendly(10), 'cid.ton'),
];

/**
 * The decimals differ so that a wrong scale shows: 1500000 units are 1.5 with six decimals, and so
 * are 1500 units with three.
 */
const assets = {
  ton: { tokenType: TokenType.TON, currency: 'ton', decimals: 9 },
  usdt: { tokenType: TokenType.Jetton, currency: rawAddress(4), decimals: 6 },
  gram: {
    tokenType: TokenType.Inscription,
    currency: 'gram',
    currencyAdditionalParams: { type: 'gram20' },
    decimals: 3,
  },
};

const resolveDns = jest.spyOn(SkyvaneInternal, 'resolveDns');
/**
 * The wallet flag decides the form of the resulting address: bounceable when the account is no
 * wallet.
 */
const pointsTo = (id: number, is_wallet = true) => ({
  wallet: { address: rawAddress(id), account: { address: rawAddress(id), is_wallet } },
});

/** A form that already has Ann as its recipient. */
function setUp(asset?: RecipientForm['asset'], overrides?: Partial<RecipientForm>) {
  // Starting with a recipient lets a test see that a failed reading clears it, and doesn't just
  // leave it unset.
  const state: Record<string, unknown> = { recipient: { address: ANN } };
  // A field other than the recipient appears only once its setter has run, so comparing the whole
  // state also proves that no amount, comment or link was passed on.
  const setter = (field: string) => (value: unknown) => Object.assign(state, { [field]: value });
  const reader = new RecipientReader(() => ({
    favorites,
    asset,
    isTestnet: false,
    setRecipient: setter('recipient'),
    setRecipientAccountInfo: setter('info'),
    setComment: setter('comment'),
    setAmount: setter('amount'),
    setDnsLoading: setter('dnsLoading'),
    setLink: setter('link'),
    showError: setter('error'),
    ...overrides,
  }));
  return { reader, state };
}

beforeEach(() => {
  jest.useFakeTimers();
  // Unless a test says otherwise, a lookup finds nothing. The reset also drops calls and one-time
  // replies left by the test before.
  resolveDns.mockReset().mockResolvedValue(false);
});

// Names and addresses are compared as text, ignoring case. So a lower-cased address still finds
// its favourite and comes out in the stored spelling, whereas the raw form of a favourite's
// address is accepted without the name. Links with a body or a state init are refused, though
// their address is valid.
test.each([
  ['a friendly address', friendly(9), { address: friendly(9) }],
  ["a favourite's name", 'bOB', { address: BOB, name: 'Bob' }],
  ['a name whose blank the field has trimmed', 'BobMarsh', { address: friendly(5), name: 'Bob Marsh' }],
  ["a favourite's address", OTHER_BOB.toLowerCase(), { address: OTHER_BOB, name: 'Bob' }],
  ["a favourite's raw address", rawAddress(2), { address: rawAddress(2) }],
  ['a link', `ton://transfer/${BOB}`, { address: BOB, name: 'Bob' }],
  ['a link with a body', `ton://transfer/${BOB}?bin=te6c`, null],
  ['a link with two bodies', `ton://transfer/${BOB}?bin=te6c&bin=te6c`, null],
  ['a link with a state init', `ton://transfer/${BOB}?init=te6c`, null],
  ['a link of another kind', `ton://staking/${BOB}`, null],
  ['a word', 'nobody', null],
  ['nothing', '', null],
])('%s replaces the recipient at once', async (_, text, expected) => {
  const { reader, state } = setUp();
  expect(await reader.read(text)).toBe(expected !== null);
  expect(state.recipient).toEqual(expected && { blockchain: 'ton', ...expected });
  // No pending timer means that the text was settled without a delayed domain lookup.
  expect(jest.getTimerCount()).toBe(0);
});

// The amount is taken only if the link names the same asset as the form, and is scaled by that
// asset's decimals: 1234567800001 with nine decimals gives 1234.567800001. A negative or repeated
// amount is dropped too.
test.each([
  ['ton', 'transfer', 'amount=1234567800001', '1234.567800001'],
  ['usdt', 'transfer', `amount=1500000&jetton=${USDT}`, '1.5'],
  ['gram', 'inscription-transfer', 'amount=1500&ticker=gram&type=gram20', '1.5'],
  ['ton', 'transfer', `amount=1500000&jetton=${USDT}`, undefined],
  ['ton', 'transfer', `amount=1500000&nft=${USDT}`, undefined],
  ['ton', 'inscription-transfer', 'amount=1500&ticker=ton', undefined],
  ['usdt', 'transfer', 'amount=1500000', undefined],
  ['usdt', 'transfer', `amount=1500000&jetton=${ANN}`, undefined],
  ['gram', 'inscription-transfer', 'amount=1500&ticker=gram&type=ton20', undefined],
  ['ton', 'transfer', 'amount=-5', undefined],
  ['ton', 'transfer', 'amount=1&amount=2', undefined],
] as const)('sending %s, the link %s?%s gives the amount %s', async (asset, operation, query, amount) => {
  const { reader, state } = setUp(assets[asset]);
  await reader.read(`ton://${operation}/${BOB}?text=hi&${query}`);
  // The comment arrives even where the amount is dropped: a mismatch of assets doesn't refuse the
  // link.
  expect([state.amount, state.comment]).toEqual([amount, 'hi']);
});

test('a Tron address is a recipient only where a token can go there', async () => {
  const address = 'TQooBX9o8iSSprLWW96YShBogx7Uwisuim';
  const changeBlockchain = jest.fn();
  const [plain, withTron] = [setUp(), setUp(undefined, { changeBlockchain })];
  // The address has no dot, so the plain form gives up without trying it as a domain, and no timer
  // has to be advanced.
  expect([await plain.reader.read(address), await withTron.reader.read(address)]).toEqual([false, true]);
  expect(plain.state.recipient).toBeNull();
  expect(withTron.state.recipient).toEqual({ blockchain: 'tron', address });
  expect(changeBlockchain).toHaveBeenCalledWith('usdt');
});

describe('a test-only address', () => {
  const address = Address.parse(rawAddress(9)).toFriendly({ testOnly: true });
  const tester = favorite('Tester', address);
  // The name is a valid domain, yet no lookup is awaited here: a favourite with a test-only
  // address isn't ambiguous, so it goes straight to the network check.
  const labelled = favorite('tester.ton', address);

  test.each<[string, (reader: RecipientReader) => unknown]>([
    ['typed', (reader) => reader.read(address)],
    ['in a link', (reader) => reader.read(`ton://transfer/${address}?amount=1&text=hi`)],
    ["behind a favourite's name", (reader) => reader.read('Tester')],
    ['behind a name that mainnet may have as a domain', (reader) => reader.read('tester.ton')],
    ['suggested', (reader) => reader.pick(tester)],
  ])('%s is taken on testnet only', async (_, enter) => {
    const mainnet = setUp(assets.ton, { favorites: [tester, labelled] });
    // Falsy rather than false, because picking a suggestion returns nothing.
    expect(await enter(mainnet.reader)).toBeFalsy();
    // Neither the amount nor the comment of the link is here: the network is checked before
    // anything is taken from it.
    expect(mainnet.state).toEqual({
      recipient: null,
      dnsLoading: false,
      error: 'Incorrect recipient address',
    });

    const testnet = setUp(assets.ton, { favorites: [tester, labelled], isTestnet: true });
    await enter(testnet.reader);
    expect(testnet.state.recipient).toMatchObject({ address });
  });
});

describe("a link's expiry", () => {
  // The clock counts milliseconds and a link's expiry seconds, so "now" is second 1000. This hook
  // runs after the outer one, which installs the fake clock that it sets.
  beforeEach(() => jest.setSystemTime(1_000_000));

  // Zero counts as a time long past, not as "no expiry", and a second, later value doesn't rescue
  // a link.
  test.each(['999', '0', '999&exp=2000'])(
    'of %s has passed, and nothing of the link is taken',
    async (exp) => {
      const { reader, state } = setUp(assets.ton);
      expect(await reader.read(`ton://transfer/${BOB}?amount=1&text=hi&exp=${exp}`)).toBe(false);
      expect(state).toEqual({
        recipient: null,
        dnsLoading: false,
        error: expect.stringContaining('Expired link'),
      });
    },
  );

  // The limit itself is still valid: at second 1000, an expiry of 1000 hasn't passed. One that
  // isn't a number is ignored, and the link is taken without it.
  test.each([
    ['1000', 1000],
    ['soon', undefined],
  ])('of %s reaches the host as %s', async (exp, expiryTimestamp) => {
    const { reader, state } = setUp();
    expect(await reader.read(`ton://transfer/${BOB}?exp=${exp}`)).toBe(true);
    expect(state.link).toMatchObject({ address: BOB, expiryTimestamp });
  });
});

describe('a domain', () => {
  test.each([true, false])(
    'is looked up once, with no recipient meanwhile (a wallet: %s)',
    async (isWallet) => {
      const { reader, state } = setUp();
      resolveDns.mockResolvedValue(pointsTo(7, isWallet));

      // Three keystrokes in a row, not awaited: each reading cancels the lookup of the one before.
      const answers = ['Alice.T', 'Alice.TO', 'Alice.TON'].map((text) => reader.read(text));
      // A typed domain is looked up after a second's pause. One millisecond earlier, the old
      // recipient is already gone and the loading state is on.
      await jest.advanceTimersByTimeAsync(999);
      expect(state).toEqual({ recipient: null, dnsLoading: true });

      await jest.advanceTimersByTimeAsync(1);
      // The overtaken readings answer true as well: false would report a failure for text that has
      // since been replaced.
      expect(await Promise.all(answers)).toEqual([true, true, true]);
      expect(resolveDns.mock.calls.map(([name]) => name)).toEqual(['alice.ton']);
      expect(state).toEqual({
        recipient: { blockchain: 'ton', address: friendly(7, !isWallet), domain: 'alice.ton' },
        dnsLoading: false,
      });
    },
  );

  // All three contain a dot, which is enough to be tried as a domain, but the lookup turns them
  // down before it asks the resolver. The second has 24 labels and 143 characters.
  test.each(['1. apple 2. pear 3. plum', Array(24).fill('apple').join('.'), 'https://cafe.example/menu'])(
    'is not what "%s" may be, so it stays here',
    async (phrase) => {
      const { reader, state } = setUp();
      const answer = reader.read(phrase);
      // Runs past any delay, so that a request which was merely postponed would show up below.
      await jest.runAllTimersAsync();
      expect(await answer).toBe(false);
      expect(state).toEqual({ recipient: null, dnsLoading: false });
      expect(resolveDns).not.toHaveBeenCalled();
    },
  );

  test('that was scanned offline is refused at once, so that the scanner goes on', async () => {
    jest.spyOn(reachability, 'current', 'get').mockReturnValueOnce(false);
    const { reader, state } = setUp();
    const answer = reader.read('alice.ton', { isScanned: true });
    // Advancing by zero only lets promises settle: a scanned text gets its refusal without the
    // pause that typing has.
    await jest.advanceTimersByTimeAsync(0);
    expect(await answer).toBe(false);
    expect(state).toEqual({ recipient: null, dnsLoading: false });
  });

  test('that points nowhere leaves no recipient', async () => {
    const { reader, state } = setUp();
    const answer = reader.read('nobody.ton');
    await jest.advanceTimersByTimeAsync(1000);
    expect(await answer).toBe(false);
    expect(state).toEqual({ recipient: null, dnsLoading: false });
  });

  test('is looked up until the network is back, or something else is entered', async () => {
    const isConnected = jest.spyOn(reachability, 'current', 'get').mockReturnValue(false);
    const { reader, state } = setUp();
    const answer = reader.read('alice.ton');
    await jest.advanceTimersByTimeAsync(10_000);
    expect(state).toEqual({ recipient: null, dnsLoading: true });

    // The connection returns during an attempt that still fails. That failure must not count as
    // the final answer, so the next attempt gets the real record.
    resolveDns.mockImplementationOnce(async () => {
      isConnected.mockReturnValue(true);
      return false;
    });
    resolveDns.mockResolvedValue(pointsTo(7));
    await jest.advanceTimersByTimeAsync(2000);
    expect(await answer).toBe(true);
    expect(state).toMatchObject({ recipient: { address: friendly(7) }, dnsLoading: false });
  });

  test('that answers late never replaces what was entered after it', async () => {
    const { reader, state } = setUp();
    // The request leaves after one second and its reply takes five more, so the reply is still
    // under way when Ann is entered.
    resolveDns.mockReturnValue(new Promise((resolve) => setTimeout(resolve, 5000, pointsTo(7))));
    void reader.read('alice.ton');
    await jest.advanceTimersByTimeAsync(1000);

    await reader.read(ANN);
    // Lets the late reply arrive before the state is compared; otherwise the test would prove
    // nothing.
    await jest.runAllTimersAsync();
    expect(state).toEqual({ recipient: { blockchain: 'ton', address: ANN }, dnsLoading: false });
  });
});

// A favourite's name that is also a valid domain is looked up first. If both lead to the same
// address, the favourite is taken with its domain; if the domain has no address, the favourite
// alone. A different address or a failed lookup gives no recipient, as the user may mean either.
// "cid.ton" differs because the favourite was saved with that domain: the new address wins, and
// the old owner's name is dropped.
test.each<[string, string, Awaited<ReturnType<typeof SkyvaneInternal.resolveDns>>, object | null]>([
  ['leads to it', 'OKX.ton', pointsTo(6), { address: friendly(6), name: 'okx.ton', domain: 'okx.ton' }],
  ['leads to no wallet', 'okx.ton', {}, { address: friendly(6) }],
  ['leads to somebody else', 'okx.ton', pointsTo(7), null],
  ["can't be looked up", 'okx.ton', false, null],
  ['leads to somebody else', 'okx .ton', pointsTo(7), null],
  ['leads to no wallet', 'dr.ton', {}, { address: friendly(8), name: 'Dr. Ton' }],
  ['leads to somebody else', 'dr.ton', pointsTo(7), null],
  ['leads to somebody else', 'Dr. Ton', pointsTo(7), null],
  ['has been sold', 'cid.ton', pointsTo(7), { address: friendly(7), domain: 'cid.ton' }],
])('the domain that a favourite is named after %s: "%s"', async (_, text, record, expected) => {
  resolveDns.mockResolvedValue(record);
  // Scanning must not shorten the way: the ambiguity is settled as for typed text.
  for (const isScanned of [false, true]) {
    const { reader, state } = setUp();
    const answer = reader.read(text, { isScanned });
    await jest.advanceTimersByTimeAsync(1000);
    expect(await answer).toBe(expected !== null);
    expect(state).toEqual({ recipient: expected && { blockchain: 'ton', ...expected }, dnsLoading: false });
  }
});

test('a tapped favourite is paid at its own address, although another has its name', () => {
  const { reader, state } = setUp();
  // The second Bob is picked; reading "Bob" as text would have found the first.
  reader.pick(favorites[1]);
  expect(state.recipient).toMatchObject({ address: OTHER_BOB });
});

// Hints are compared without case and blanks, so "AlexanderB" is found in "alexanderbell".
// "alex.ton" would be found in "alex.tonsavings", but as a valid domain it is left to the lookup.
test.each([
  ['alex', 'Alexandra'],
  ['AlexanderB', 'Alexander Bell'],
  ['alexander.ton', undefined],
  ['alexandro', undefined],
  ['alex.ton', undefined],
])('the return key completes "%s" to %s', (text, expected) => {
  expect(findCompletion(['Alexandra', 'Alexander Bell', 'Alex.ton savings'], text)).toBe(expected);
});

describe('when the favourites change', () => {
  const bob = { address: OTHER_BOB, name: 'Bob' };
  const alice = { address: ANN, name: 'alice.ton', domain: 'alice.ton' };

  // Each row has the recipient before, the new favourites and the recipient after. An address
  // moves only with a domain whose favourite is marked as updated; an unmarked one at another
  // address may still hold the earlier owner's, so the recipient keeps its own. A name needs a
  // favourite at the same address.
  test.each([
    ['a preset address gets its name', { address: OTHER_BOB }, favorites, bob],
    ['a namesake is not taken', bob, [favorites[0]], { address: OTHER_BOB }],
    [
      'a moved domain is followed',
      alice,
      [{ ...favorite('alice.ton', BOB, 'alice.ton'), domainUpdated: true }],
      { ...alice, address: BOB },
    ],
    [
      'a sold domain is not, before it was looked up anew',
      { address: BOB, domain: 'alice.ton' },
      [favorite('alice.ton', ANN, 'alice.ton')],
      { address: BOB, domain: 'alice.ton' },
    ],
    [
      'a dead domain is dropped',
      alice,
      [{ ...favorite('alice.ton', ANN), isNameDoubtful: true }],
      { address: ANN },
    ],
    ['a name is no domain', alice, [favorite('alice.ton', BOB)], { address: ANN, domain: 'alice.ton' }],
  ])('%s', (_, before, list, after) => {
    expect(followFavorites({ blockchain: 'ton', ...before }, list)).toEqual({ blockchain: 'ton', ...after });
  });

  test("an address that was entered is paid, though its favourite's domain turns out to be sold", async () => {
    const saved = favorite('alice.ton', ANN, 'alice.ton');
    const sold = { ...saved, address: BOB, domainUpdated: true };
    const { reader, state } = setUp(undefined, { favorites: [saved] });
    await reader.read(ANN);
    // Both ways to an entered address: one already named by the reader, and a bare one that gets
    // its name from the favourites.
    for (const entered of [state.recipient, { blockchain: 'ton', address: ANN }] as SendRecipient[]) {
      const named = followFavorites(entered, [saved]);
      expect(named.name).toBe('alice.ton');
      // Had naming the recipient also given it the favourite's domain, this step would have moved
      // the payment to Bob, the new owner.
      expect(followFavorites(named, [sold]).address).toBe(ANN);
    }
  });

  test('an unaffected recipient stays the same object', () => {
    const recipient: SendRecipient = { blockchain: 'ton', ...bob };
    // Checks identity, not equality: callers can tell by reference that nothing changed.
    expect(followFavorites(recipient, favorites)).toBe(recipient);
  });
});
