/*
 * Checks the three suggestion lists and the recheck of favourites' domains. The recheck runs
 * against the real store with only `resolveDns` replaced. The store and the time of the last
 * recheck outlive each test, so every test uses domain names of its own, and `recheck` sets the
 * favourites and the clock anew.
 */
import { type FavoriteAddress, favoritesActions } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { ActivityModel } from '@/wallet/activity/ActivityModel';
import { ActionSource } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';
import { createAction, createEvent, createJettonPreview, OWNER, rawAddress } from '@/wallet/testing/fixtures';
import { recheckDomains } from './recheckDomains';
import { listFavorites, listRecent, listW5Wallets } from './suggestions';

/**
 * Bounceable by default, as the lists write an address that isn't known to be a wallet.
 */
const friendly = (id: number, bounceable = true) => Address.parse(rawAddress(id)).toFriendly({ bounceable });

test('a mainnet wallet is offered no testnet one, whose address it would refuse', () => {
  // The name repeats the id, so the expected lists below read as wallet numbers.
  const own = (id: number, isTestnet: boolean) => ({
    address: {
      ton: Address.parse(rawAddress(id)).toAll({ bounceable: false, testOnly: isTestnet }),
      tron: { proxy: '', owner: '' },
    },
    config: { name: String(id) },
    isW5Final: true,
    isWatchOnly: false,
    isTestnet,
  });
  const wallets = [own(1, false), own(2, false), own(3, true)] as const;
  const listNames = (current: (typeof wallets)[number]) =>
    listW5Wallets(wallets, current).map(({ name }) => name);
  // Wallet 1 loses itself and the testnet wallet 3, which leaves 2. The testnet wallet loses only
  // itself: mainnet wallets stay on offer there.
  expect([listNames(wallets[0]), listNames(wallets[2])]).toEqual([['2'], ['1', '2']]);
});

describe('recent recipients', () => {
  const address = { ton: Address.parse(OWNER).toAll(), tron: { proxy: '', owner: '' } };
  // A payment from the owner to the given id. `fields` comes last, so a case can replace the
  // sender or the recipient.
  const pay = (id: number, fields: object = {}, type = 'TonTransfer') =>
    createAction(type, {
      amount: 1,
      sender: { address: OWNER },
      recipient: { address: rawAddress(id) },
      ...fields,
    });

  /** Each list of actions is one event. */
  function list(actionLists: object[][], excluded: string[] = []) {
    // The index sets each event apart.
    const events = actionLists.map((actions, index) => createEvent(index, { actions }));
    const actions = ActivityModel.createActions({ ownerAddress: OWNER, events, source: ActionSource.Ton });
    return listRecent(actions, { address, isTestnet: false }, excluded).map((entry) => entry.address);
  }

  // The payments go to 1, 1, 2 and so on up to 9. The repeated 1 takes no second place, so the
  // eight places go to 1 to 8 and 9 is left out. Only 1 is marked as a wallet, hence its
  // non-bounceable form.
  test('are the first eight, once each, and bounceable unless they are wallets', () => {
    const toWallet = pay(1, { recipient: { address: rawAddress(1), is_wallet: true } });
    const others = [2, 3, 4, 5, 6, 7, 8];
    expect(list([[toWallet], [toWallet], ...[...others, 9].map((id) => [pay(id)])])).toEqual([
      friendly(1, false),
      ...others.map((id) => friendly(id)),
    ]);
  });

  // Each row is one event that must vanish. In the contract call the transfer itself is in order,
  // and is dropped for the kind of event it belongs to. The excluded payee 5 is paid by raw
  // address but excluded in a friendly form, so the comparison can't be one of strings.
  test.each([
    ['an incoming transfer', [pay(1, { recipient: { address: OWNER } })]],
    ["a stranger's transfer", [pay(1, { sender: { address: rawAddress(2) } })]],
    ['a scam', [pay(1, { recipient: { address: rawAddress(1), is_scam: true } })]],
    [
      'a fake token',
      [pay(1, { jetton: createJettonPreview({ verification: 'blacklist' }) }, 'JettonTransfer')],
    ],
    [
      "a stranger's token, which may have made it up",
      [pay(1, { jetton: createJettonPreview({ verification: 'none' }) }, 'JettonTransfer')],
    ],
    ["a stranger's NFT", [pay(1, { nft: rawAddress(3) }, 'NftItemTransfer')]],
    [
      'a contract call',
      [pay(1), createAction('SmartContractExec', { contract: { address: OWNER }, ton_attached: 1 })],
    ],
    ['an excluded address in another form', [pay(5)]],
  ])('leave out %s', (_, actions) => {
    // A good payment follows each bad one, so a list that is empty for some other reason fails the
    // test.
    const genuine = pay(7, { jetton: createJettonPreview() }, 'JettonTransfer');
    expect(list([actions, [genuine]], [friendly(5, false)])).toEqual([friendly(7)]);
  });
});

describe("the recheck of the favourites' domains", () => {
  const resolveDns = jest.spyOn(SkyvaneInternal, 'resolveDns');
  // A favourite saved under its domain, as opposed to one that merely has a name that looks like a
  // domain.
  const byDomain = (domain: string, id: number) => ({ name: domain, domain, address: friendly(id) });
  // The resolver answers with a raw address, while the favourites are expected to hold the
  // friendly form.
  const pointsTo = (id: number) => ({ wallet: { address: rawAddress(id) } });
  const getState = () => store.getState().favorites;

  function recheck(favorites: FavoriteAddress[]) {
    store.dispatch(favoritesActions.setFavorites(favorites));
    // One millisecond past the recheck interval, so that known domains are asked about again too.
    jest.advanceTimersByTime(600_001);
    return recheckDomains();
  }

  // The faked clock also stands still between calls, so a second `recheckDomains` isn't due unless
  // a test moves the time.
  beforeAll(() => jest.useFakeTimers());
  // Drops queued answers and recorded calls, which the tests count.
  beforeEach(() => resolveDns.mockReset());

  test('goes on after a failed lookup, changes no other entry, and soon repeats only that', async () => {
    const mum = { name: 'Mum', address: friendly(9) };
    // The answers go in order to down.ton (failed), moved.ton (now at 9) and dead.ton (no wallet).
    // "Mum" is no domain and uses up none.
    resolveDns.mockResolvedValueOnce(false).mockResolvedValueOnce(pointsTo(9)).mockResolvedValueOnce({});
    await recheck([mum, byDomain('down.ton', 1), byDomain('moved.ton', 2), byDomain('dead.ton', 3)]);

    // The list is in reverse order of saving. The dead domain is dropped but its address stays,
    // the moved one follows to 9, and the failed one still waits for a result.
    expect(listFavorites(getState().favorites, getState().updatedDnsAddresses)).toMatchObject([
      { name: 'dead.ton', address: friendly(3), domain: undefined },
      { ...byDomain('moved.ton', 9), domainUpdated: true },
      { ...byDomain('down.ton', 1), domainUpdated: false },
      mum,
    ]);
    // No time has passed, so only the domain without a stored outcome is asked about: the fourth
    // call is for down.ton alone.
    await recheckDomains();
    expect(resolveDns.mock.calls.slice(3)).toEqual([['down.ton']]);

    // Mum and moved.ton now share address 9, so a deletion that went by address alone would take
    // both.
    store.dispatch(favoritesActions.deleteFavorite(byDomain('moved.ton', 9)));
    expect(getState().favorites).toContainEqual(mum);
  });

  test.each([
    ['deletion', 'a.ton', favoritesActions.deleteFavorite(byDomain('a.ton', 1)), []],
    [
      'renaming',
      'b.ton',
      favoritesActions.updateFavorite({ name: 'Ann', address: friendly(1) }),
      [{ name: 'Ann', address: friendly(1) }],
    ],
  ])('keeps a %s made during the lookup', async (_, domain, change, expected) => {
    // The store changes before the answer arrives, so the outcome meets a list that no longer
    // holds the entry in its old form. Neither may the deleted favourite return, nor the renamed
    // one move to 2.
    resolveDns.mockImplementation(async () => {
      store.dispatch(change);
      return pointsTo(2);
    });
    await recheck([byDomain(domain, 1)]);
    expect(getState().favorites).toEqual(expected);
  });

  test('adopts the domain that a favourite is named after only if it leads to the saved address', async () => {
    const onTestnet = Address.parse(rawAddress(5)).toFriendly({ testOnly: true });
    const ownLabel = { name: 'okx.ton', address: friendly(4) };
    const tester = { name: 'Test.ton', address: onTestnet };
    // early.ton leads to 5, the saved address, and is adopted. okx.ton leads to 6 while 4 was
    // saved, so it stays a mere label.
    resolveDns.mockResolvedValueOnce(pointsTo(5)).mockResolvedValueOnce(pointsTo(6));
    await recheck([{ name: 'Early.ton', address: friendly(5) }, ownLabel, tester]);
    // The name is looked up in lower case, and the testnet favourite isn't looked up at all.
    expect(resolveDns.mock.calls).toEqual([['early.ton'], ['okx.ton']]);
    expect(getState().favorites).toEqual([
      { name: 'Early.ton', address: friendly(5), domain: 'early.ton' },
      ownLabel,
      tester,
    ]);
    expect(listFavorites(getState().favorites, getState().updatedDnsAddresses)).toMatchObject([
      { ...tester, isNameDoubtful: true },
      { ...ownLabel, isNameDoubtful: true },
      { domain: 'early.ton', isNameDoubtful: false },
    ]);

    // Now both names lead to 7. Early.ton follows, since it has a domain by now; okx.ton still
    // stays at 4.
    resolveDns.mockResolvedValue(pointsTo(7));
    await recheck(getState().favorites);
    expect(getState().favorites).toEqual([
      { name: 'Early.ton', address: friendly(7), domain: 'early.ton' },
      ownLabel,
      tester,
    ]);
  });

  test('looks up at once what is added, and moves it only if it was saved under the domain', async () => {
    await recheck([]);
    resolveDns.mockResolvedValue(pointsTo(6));
    const ownLabel = { name: 'kept.ton', address: friendly(5) };
    // Both names lead to 6, but only late.ton has the `domain` field, so it moves from 4 to 6 and
    // kept.ton remains at 5.
    for (const favorite of [byDomain('late.ton', 4), ownLabel]) {
      store.dispatch(favoritesActions.updateFavorite(favorite));
      await recheckDomains();
    }
    // No recheck follows this: the outcome already stored must turn the outdated address 3 into 6
    // at once.
    store.dispatch(favoritesActions.updateFavorite(byDomain('late.ton', 3)));
    expect(getState().favorites).toEqual([byDomain('late.ton', 6), ownLabel]);
  });
});
