/*
 * Runs the wallet's managers against a local network that answers like the real services, and
 * breaks single routes to see what each manager keeps. Most cases follow one path: load, make the
 * next request fail, check the state, then build a second manager over the same storage to see
 * what was persisted. Storage, client and network are shared by the whole file, while a new path
 * for each test separates the stored documents. A scripted answer is used up by one request, so
 * the order of answers and loads matters.
 */
import { Address as TonAddress, toNano } from '@ton/core';
import { push } from '@/platform/system/push';
import { delay } from '@/utils/timing/delay';
import { welcome } from '../../../localnet/chain';
import type { Localnet } from '../../../localnet/server';
import { Address } from '../address/Address';
import { config } from '../config/config';
import { createSkyvaneInstance } from '../indexer/createSkyvaneInstance';
import { WalletContractVersion } from '../model/contract-version';
import { TonPriceManager } from '../price/TonPriceManager';
import { AppStorage } from '../state/AppStorage';
import { SubscriptionsManager } from '../subscriptions/SubscriptionsManager';
import { createNft, OWNER, rawAddress, STRANGER } from '../testing/fixtures';
import { startTestNetwork } from '../testing/startTestNetwork';
import { BalancesManager } from './BalancesManager';
import { CardsManager } from './CardsManager';
import { JettonsManager } from './JettonsManager';
import { LocalScamManager } from './LocalScamManager';
import { NftsManager } from './NftsManager';
import { NotificationsManager } from './NotificationsManager';
import { TokenApprovalManager } from './TokenApprovalManager';
import { TonInscriptions } from './TonInscriptions';

const storage = new AppStorage();
const skyvane = createSkyvaneInstance();
let localnet: Localnet;
/**
 * Prefix of the stored documents, replaced before each test.
 */
let path: string;

const read = async (route: string) => (await fetch(localnet.url + route)).json();
/**
 * Counts over the network's request log, so a test that wants its own requests must compare with
 * an earlier count.
 */
const countRequests = async (ending: string) =>
  (await read('/localnet/requests')).filter((request: { path: string }) => request.path.endsWith(ending))
    .length;

/** The next request to the route gets this answer. */
const answerOnce = (route: string, answer: { status?: number; body?: object }) =>
  localnet.breakRoute({ path: route, times: 1, status: 200, ...answer });

/** What the manager holds after a restart. */
async function restart<Manager extends { rehydrate(): Promise<void> }>(create: () => Manager) {
  // Gives writes that are still pending a turn to reach the storage before the new manager reads
  // it.
  await delay(0);
  const manager = create();
  await manager.rehydrate();
  return manager;
}

beforeAll(async () => {
  localnet = await startTestNetwork();
  // The managers read hosts and contract addresses from config, so it is filled from the local
  // network before any test runs.
  const { mainnet, testnet } = await read('/keys/all');
  await config.set(mainnet);
  await config.set(testnet, true);
  // Gives OWNER the holdings that the jetton and NFT tests expect to find.
  await welcome(localnet.chains.mainnet, localnet.assets.mainnet, TonAddress.parse(OWNER));
});

beforeEach(() => {
  path = crypto.randomUUID();
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => localnet.close());

describe('balances', () => {
  const create = (address: string, version = WalletContractVersion.v4R2) =>
    new BalancesManager(path, address, { version }, skyvane, storage);

  test('are unknown until a load succeeds, then survive a failure and a restart', async () => {
    const address = rawAddress(77);
    await localnet.chains.mainnet.fund(TonAddress.parse(address), toNano('1.5'));
    const balances = create(address);

    // The very first load fails, so nothing is known yet and a restart must not present the
    // initial zero as a balance.
    await answerOnce(`/v2/accounts/*`, { status: 503 });
    await expect(balances.reload()).rejects.toMatchObject({ status: 503 });
    expect((await restart(() => create(address))).state.data.isLoaded).toBe(false);

    // Funded but without a deployed contract, hence uninit.
    expect(await balances.load()).toMatchObject({ ton: '1.5', status: 'uninit', isLoaded: true });
    await answerOnce(`/v2/accounts/*`, { status: 503 });
    await expect(balances.reload()).rejects.toThrow();
    // The failed reload rejects, yet the last balance stays and both loading flags are cleared.
    expect(balances.state.data).toMatchObject({ ton: '1.5', isLoading: false, isReloading: false });
    expect((await restart(() => create(address))).state.data).toMatchObject({ ton: '1.5', isLoaded: true });
  });

  // A zero that the service confirmed must be told apart from the zero of a wallet not loaded yet.
  test('of zero count as loaded', async () => {
    await create(STRANGER).load();
    expect((await restart(() => create(STRANGER))).state.data).toMatchObject({ ton: '0', isLoaded: true });
  });

  // Such a document has no isLoaded field. An amount above zero shows that a load once succeeded;
  // a zero proves nothing.
  test.each([
    ['1.5', true],
    ['0', false],
  ])('of %s TON that an earlier release stored count as loaded: %s', async (ton, isLoaded) => {
    await storage.setItem(`${path}/balances`, JSON.stringify({ ton, tonLocked: '0', tonRestricted: '0' }));
    expect((await restart(() => create(OWNER))).state.data).toMatchObject({ ton, isLoaded });
  });

  test('of a lockup wallet come in three parts, all zero for an unknown account', async () => {
    const balances = create(STRANGER, WalletContractVersion.LockupV1);
    // The free part is what remains of the total: 10 less 3 restricted and 5 locked leaves 2.
    const decoded = { ton_balance: 10e9, total_restricted_value: 3e9, total_locked_value: 5e9 };
    await answerOnce('*/get_balances', { body: { decoded } });
    expect(await balances.load()).toMatchObject({ ton: '2', tonRestricted: '3', tonLocked: '5' });

    // A server error must reject and not pass for an empty wallet. The load after it reaches the
    // local network, which has no such contract for this address, and the three parts become zero.
    await answerOnce('*/get_balances', { status: 500 });
    await expect(balances.load()).rejects.toThrow();
    expect(await balances.load()).toMatchObject({ ton: '0', tonRestricted: '0', tonLocked: '0' });
  });

  test('of a lockup wallet count before it is deployed', async () => {
    const address = rawAddress(78);
    await localnet.chains.mainnet.fund(TonAddress.parse(address), toNano(10));
    const balances = create(address, WalletContractVersion.LockupV1);
    // With no contract to ask for the split, the full 10 counts as free.
    expect(await balances.load()).toMatchObject({ ton: '10', tonRestricted: '0', tonLocked: '0' });
  });
});

describe('jettons', () => {
  function create(address: string) {
    const approval = new TokenApprovalManager(path, storage);
    return new JettonsManager(
      path,
      address,
      new TonPriceManager(skyvane, storage),
      approval,
      skyvane,
      storage,
    );
  }

  test('that an earlier release stored count as loaded', async () => {
    // Has balances but no isLoaded field, so the flag must be derived from what is stored.
    const document = { jettonBalances: [{ jettonAddress: rawAddress(1) }], jettonRates: {} };
    await storage.setItem(`${path}/jettons`, JSON.stringify(document));
    expect((await restart(() => create(OWNER))).state.data.isLoaded).toBe(true);
  });

  test('come in whole tokens with their rates, and survive a failure and a restart', async () => {
    const jettons = create(OWNER);
    await jettons.load();
    const usdt = localnet.assets.mainnet.jettons.usdt;
    // The balances are strings, so sort orders them as text and '120' comes before '3'.
    expect(jettons.state.data.jettonBalances.map(({ balance }) => balance).sort()).toEqual([
      '120',
      '3',
      '750',
    ]);
    // The jetton is found by its friendly address, while the rates below are keyed by the raw one.
    expect(jettons.getLoadedJetton(usdt.toString())).toMatchObject({ balance: '120', isTransferable: true });
    // One decimal digit of precision means within 0.05 of 1.
    expect(jettons.state.data.jettonRates[usdt.toRawString()].fiat).toBeCloseTo(1, 1);

    const { jettonBalances, jettonRates } = jettons.state.data;
    await answerOnce('*/jettons', { status: 500, body: { error: 'Busy' } });
    // Unlike the balances manager, this reload doesn't reject; the failure shows up as text in the
    // state.
    await jettons.reload();
    expect(jettons.state.data.error).toBe('[JettonsManager]: Error: Busy');

    const restarted = await restart(() => create(OWNER));
    // The error belongs to the session that saw it and is gone after the restart.
    expect(restarted.state.data).toMatchObject({ isLoaded: true, error: null });
    expect(restarted.state.data.jettonBalances).toEqual(jettonBalances);
    expect(restarted.state.data.jettonRates).toEqual(jettonRates);
  });

  test('include a USDT row in an empty wallet, whose address is asked for only while unknown', async () => {
    const jettons = create(STRANGER);
    // Without the jetton wallet's address the row can't be built. The load must end with no row
    // and no error, and the next load tries again.
    await answerOnce('*/get_wallet_address', { status: 500 });
    await jettons.load();
    expect(jettons.state.data).toMatchObject({ jettonBalances: [], error: null });

    await jettons.load();
    const [row, ...others] = jettons.state.data.jettonBalances;
    expect(others).toEqual([]);
    expect(row).toMatchObject({ balance: '0', verification: 'whitelist', uninit_jetton_wallet: true });
    expect(jettons.state.data.jettonRates[row.jettonAddress].usd).toBeGreaterThan(0);
    expect((await fetch(row.metadata.image ?? '')).ok).toBe(true);

    // Taken after the address became known. The count must not grow when a restarted manager
    // loads, which shows that the address came from storage.
    const asked = await countRequests('get_wallet_address');
    const restarted = await restart(() => create(STRANGER));
    await restarted.load();
    expect(restarted.state.data.jettonBalances).toEqual([row]);
    expect(await countRequests('get_wallet_address')).toBe(asked);
  });
});

describe('NFTs', () => {
  const loadRate = jest.fn();
  const create = () => new NftsManager(path, OWNER, skyvane, storage, { loadRate });

  // Ownership is judged by a successful reply, so a failed one must not clear the choice.
  test('the chosen diamond lasts for as long as the wallet owns it', async () => {
    const nfts = create();
    await nfts.load();
    const [postcard] = Object.values(nfts.state.data.accountNfts);
    const friendly = Address.parse(postcard.address).toFriendly();
    expect(nfts.getCachedByAddress(friendly)?.name).toBe(postcard.metadata.name);

    nfts.setSelectedDiamond(friendly);
    await answerOnce('*/nfts', { status: 500 });
    // The first reload meets the scripted failure and the second succeeds.
    await nfts.reload();
    await nfts.reload();
    // The very same object is expected: a reload with equal data must not replace the item. After
    // a restart it comes from storage, so equality of content is all that can hold.
    expect(nfts.state.data.selectedDiamond).toBe(postcard);
    expect((await restart(create)).state.data.selectedDiamond).toEqual(postcard);

    // A successful reply without the item is what ends the selection.
    await answerOnce('*/nfts', { body: { nft_items: [] } });
    await nfts.load();
    expect(nfts.state.data).toMatchObject({ selectedDiamond: null, isLoading: false });
  });

  test('a hidden voucher is left out, but its rate is loaded', async () => {
    // The voucher is recognised by its collection and its hidden render type. It stays out of the
    // NFT list, but its jetton still needs a rate.
    const collection = { address: config.get('notcoin_nft_collection') };
    const voucher = createNft({ collection, metadata: { render_type: 'hidden' } });
    await answerOnce('*/nfts', { body: { nft_items: [voucher] } });
    const nfts = create();
    await nfts.load();
    expect(nfts.state.data.accountNfts).toEqual({});
    expect(loadRate.mock.calls).toEqual([[config.get('notcoin_jetton_master')]]);
  });

  test('a single item is fetched, cached, and can change its owner', async () => {
    // The address is obtained through the client and not the manager, so the manager's cache is
    // still empty for the first check.
    const { nft_items } = await skyvane.accounts.getAccountNftItems({
      accountId: OWNER,
      indirect_ownership: true,
    });
    const { address } = nft_items[0];
    const nfts = create();
    expect(nfts.getCachedByAddress(address)).toBeNull();
    expect((await nfts.fetchByAddress(address)).owner?.address).toBe(OWNER);

    // The new owner is given in friendly form and must be kept in raw form, like the owners in
    // replies.
    nfts.updateNftOwner(address, Address.parse(STRANGER).toFriendly());
    expect(nfts.getCachedByAddress(address)?.owner?.address).toBe(STRANGER);

    // A reply of null must become an error, so callers don't receive an empty item.
    jest.spyOn(skyvane.nfts, 'getNftItemByAddress').mockResolvedValue(null);
    await expect(nfts.fetchByAddress(STRANGER)).rejects.toThrow('No nftItem');
  });
});

test('inscriptions leave out empty balances, and stay after a failure', async () => {
  const manager = new TonInscriptions(path, OWNER, skyvane, storage);
  const held = { ticker: 'nano', type: 'ton20', balance: '5', decimals: 9 };
  // Two inscriptions arrive, and the one with balance '0' must be left out.
  await answerOnce('*/inscriptions', {
    body: { inscriptions: [{ ...held, ticker: 'gone', balance: '0' }, held] },
  });
  await manager.load();
  await answerOnce('*/inscriptions', { status: 500 });
  await manager.load();
  expect(manager.state.data).toEqual({ items: [held], isLoading: false });

  // No answer is scripted now, so the local network's own empty list arrives. A success replaces
  // the items where the failure kept them.
  await manager.load();
  expect(manager.state.data.items).toEqual([]);
});

test('subscriptions are asked for only by wallets with plugins, and stay after a failure', async () => {
  // A v3R2 wallet has no plugins, so its load must end before a request is made.
  await new SubscriptionsManager(WalletContractVersion.v3R2, path, OWNER, false, storage).load();
  expect(await countRequests('/v1/subscriptions')).toBe(0);

  const manager = new SubscriptionsManager(WalletContractVersion.v4R2, path, OWNER, false, storage);
  const { data: invoice } = await read('/v1/subscribe/invoice/coffee');
  await answerOnce('/v1/subscriptions', { body: { data: { [STRANGER]: invoice } } });
  await manager.load();
  // The body looks like a valid empty list, so the subscriptions survive only if the status is
  // respected.
  await answerOnce('/v1/subscriptions', { status: 500, body: { data: {} } });
  await manager.load();
  expect(manager.state.data).toEqual({ subscriptions: { [STRANGER]: invoice }, isLoading: false });

  await manager.reload();
  expect(manager.state.data.subscriptions).toEqual({});
});

test('card accounts stay after a reply without them', async () => {
  const create = () => new CardsManager(path, OWNER, true, storage);
  const cards = create();
  await cards.load();
  // The status is 200 here, so the missing accounts alone must make the manager keep the old ones.
  await answerOnce('/v2/public/accounts', { body: { error: 'Closed' } });
  await cards.load();
  cards.dismissOnboardBanner();

  const accounts = [{ balance: '0', cards: [{ lastFourDigits: '0000', kind: 'virtual' }] }];
  const expected = { accounts, accountsLoading: false, onboardBannerDismissed: true };
  expect(cards.state.data).toEqual(expected);
  // Both the accounts and the dismissed banner must come back from storage.
  expect((await restart(create)).state.data).toEqual(expected);
});

test('a scam mark is reported without a proof token too, and holds when the report fails', async () => {
  const create = () => new LocalScamManager(path, OWNER, { tonProofToken: null }, storage);
  // The spy has no replacement, so requests still go out. It collects their promises, because the
  // reports are sent without the caller waiting for them.
  const sent = jest.spyOn(globalThis, 'fetch');
  const scam = create();
  await answerOnce('/v1/report/tx/lost', { status: 500 });
  await scam.add('lost');
  // The slash and dots in the identifier would change the route if they were put into the URL
  // unescaped; the report below must carry it intact.
  await scam.add('../one', 'Claim your prize');
  // Removing stores false instead of deleting the key, and no report of it is expected.
  scam.remove('other');
  // Waits until the reports have been answered, so the list read next is complete.
  await Promise.all(sent.mock.results.map(({ value }) => value));

  expect((await read('/v1/report')).reports).toEqual([
    { subject: '../one', comment: 'Claim your prize', isScam: true, from: null },
  ]);
  // The mark on 'lost' holds locally although its report got a 500.
  expect((await restart(create)).state.data).toEqual({ lost: true, '../one': true, other: false });
});

describe('notifications', () => {
  const create = (kind = {}) =>
    new NotificationsManager(
      path,
      OWNER,
      { isLedger: false, isKeystone: false, isTestnet: true, ...kind },
      storage,
      {
        debug() {},
      },
    );
  const readRegistered = async () => (await read('/localnet/pushes')).wallets;

  test('the flag follows what the service has accepted', async () => {
    const notifications = create();
    // Without a subscription there is nothing to undo, so the result is false.
    expect(await notifications.unsubscribe()).toBe(false);

    await answerOnce('/testnet/v1/internal/pushes/plain/subscribe', { status: 500 });
    await expect(notifications.subscribe()).rejects.toThrow('Bat response');
    // The flag must not run ahead of the service: after a rejected request it is still false.
    expect(notifications.state.data.isSubscribed).toBe(false);

    expect(await notifications.subscribe()).toBe(true);
    expect(await readRegistered()).toMatchObject([{ account: OWNER, token: 'push-token' }]);

    const restarted = await restart(create);
    // The restarted manager knows from storage that it is subscribed. A failed attempt leaves that
    // in place, which is why the second attempt still has something to cancel.
    await answerOnce('/testnet/unsubscribe', { status: 500 });
    await expect(restarted.unsubscribe()).rejects.toThrow();
    expect(await restarted.unsubscribe()).toBe(true);
    expect(await readRegistered()).toEqual([]);
  });

  test('nothing is sent without the permission', async () => {
    // An undetermined permission leads to a request, and the denied answer to it must stop the
    // subscription.
    jest.spyOn(push.permission, 'get').mockResolvedValue('undetermined');
    jest.spyOn(push.permission, 'request').mockResolvedValue('denied');
    expect(await create().subscribe()).toBe(false);
    // Relies on the test before it having removed its registration from the shared network.
    expect(await readRegistered()).toEqual([]);
  });

  // Either of the two flags is enough for a denial; a wallet with neither depends on the
  // permission.
  test.each([
    [{}, false],
    [{ isLedger: true }, true],
    [{ isKeystone: true }, true],
  ])('a wallet %j counts as denied: %s', async (kind, isDenied) => {
    expect(await create(kind).getIsDenied()).toBe(isDenied);
  });
});
