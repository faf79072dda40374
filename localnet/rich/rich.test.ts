/*
 * Checks over HTTP what the rich welcome leaves in a wallet, and how its things behave when they
 * are used. The tests share one network and one wallet, and what a test does stays for those after
 * it, so their order matters. Reads go through the API, while messages are put on the chain in the
 * owner's name. The test that moves the clock comes last, because it carries the wallet far beyond
 * the dates that earlier ones look at.
 */
import { Address, beginCell, Cell, internal, loadStateInit, toNano } from '@ton/core';
import { swapOrder } from '../chain/assets/markets';
import { CYCLE_SECONDS } from '../chain/assets/staking';
import { jettonTransfer } from '../chain/assets/transfers';
import { burnAddresses, VOUCHER_BURN } from '../chain/assets/vouchers';
import { operations } from '../indexer/ledger/operations';
import { type Localnet, startLocalnet } from '../server';

/**
 * A hash of 32 bytes of 7, which is why the names below contain 070707.
 */
const owner = new Address(0, Buffer.alloc(32, 7));
let localnet: Localnet;

beforeAll(async () => {
  // Port 0 lets the system choose a free one. With the welcome off, the gifts come only from the
  // call to enrich.
  localnet = await startLocalnet({ port: 0, welcome: false, quiet: true });
  await localnet.enrich(owner);
});

afterAll(() => localnet.close());

/**
 * The HTTP status isn't looked at: an error that comes as JSON shows up only when the expectations
 * fail.
 */
const get = async (path: string) => JSON.parse(await (await fetch(localnet.url + path)).text());
const ofOwner = (path: string) => get(`/v2/accounts/${owner.toRawString()}${path}`);

async function token(symbol: string) {
  const { balances } = await ofOwner('/jettons');
  // Where tokens share a symbol the last row counts. With no match the result is undefined, which
  // the wait for NOT relies on.
  return balances.findLast((row: { jetton: { symbol: string } }) => row.jetton.symbol === symbol);
}

/** Tries to send a token on, and tells how the history shows it. */
async function transfer(symbol: string, amount: bigint) {
  const { wallet_address, jetton } = await token(symbol);
  // Asked for every token, since the answer tells whether a transfer must carry a claim. Missing
  // fields pass through the && below, and the transfer then goes out without payload or init.
  const claim = await get(`/v2/jettons/${jetton.address}/transfer/${owner.toRawString()}/payload`);
  const customPayload = claim.custom_payload && Cell.fromHex(claim.custom_payload);
  const init = claim.state_init && loadStateInit(Cell.fromHex(claim.state_init).beginParse());
  const body = jettonTransfer(amount, {
    to: localnet.assets.mainnet.people.bob,
    excessTo: owner,
    customPayload,
  });
  // The init travels along so that the transfer itself can deploy a jetton wallet that isn't on
  // the chain yet.
  const message = internal({ to: wallet_address.address, value: toNano('0.1'), body, init });
  await localnet.chains.mainnet.impersonate(owner, [message]);
  // Takes the newest event for the transfer just made, so nothing else may act on the wallet in
  // between.
  const { events } = await ofOwner('/events?limit=1');
  return events[0].actions[0].status;
}

// Has to run before the tests whose transfers fail on purpose: these would add "JettonTransfer
// failed" to the exact list below.
test('the history holds every kind of action, and the undeployed wallet is asked for its stakes', async () => {
  const { events } = await ofOwner('/events?limit=200');
  // Successes count under their bare type, others with their status behind it, so a swap can
  // appear both as "JettonSwap" and "JettonSwap failed". Repetitions and order are removed before
  // comparing.
  const kinds = events.flatMap(({ actions }: { actions: { type: string; status: string }[] }) =>
    actions.map(({ type, status }) => (status === 'ok' ? type : `${type} ${status}`)),
  );
  expect([...new Set(kinds)].sort()).toEqual([
    'AuctionBid',
    'ContractDeploy',
    'DepositStake',
    'DomainRenew',
    'JettonBurn',
    'JettonMint',
    'JettonSwap',
    'JettonSwap failed',
    'JettonTransfer',
    'NftItemTransfer',
    'NftPurchase',
    'SmartContractExec',
    'SmartContractExec failed',
    'Subscribe',
    'TonTransfer',
    'UnSubscribe',
    'Unknown',
    'WithdrawStake',
    'WithdrawStakeRequest',
  ]);
  // What an action moved on purpose never counts as its fee.
  for (const { extra } of events) expect(Math.abs(extra)).toBeLessThan(0.05e9);
  // For all its history, the wallet's own contract was never deployed: the messages were sent in
  // its name without it.
  expect(await ofOwner('')).toMatchObject({ status: 'empty' });
});

test('collectibles come with their names, trust and sale', async () => {
  const { nft_items: items } = await ofOwner('/nfts?indirect_ownership=true');
  // The 9 TON that the wallet asks for its postcard, in nanotons.
  const onSale = { sale: expect.objectContaining({ price: { value: '9000000000', token_name: 'TON' } }) };
  // Each of these has to be there, in any order and among others.
  expect(items).toEqual(
    expect.arrayContaining(
      [
        { dns: 'rich070707.ton' },
        { dns: 'rich070707.t.me' },
        { trust: 'none' },
        { trust: 'graylist' },
        { trust: 'blacklist' },
        onSale,
      ].map((fields) => expect.objectContaining(fields)),
    ),
  );
  // The postcard on sale belongs to the sale contract now, so it is missing when only direct
  // ownership counts. It is the only one.
  expect((await ofOwner('/nfts')).nft_items).toHaveLength(items.length - 1);
});

test('some domains expire within a month, and one collectible stands alone', async () => {
  const { items: domains } = await ofOwner('/dns/expiring?period=30');
  // The soonest comes first: 3 days for "harbour", 27 for "pebbles". What follows the hyphen is
  // the wallet's own label. Its main domain is absent, as it was never aged.
  expect(domains.map(({ name }: { name: string }) => name.split('-')[0])).toEqual([
    'harbour',
    'lantern',
    'meadow',
    'orchard',
    'pebbles',
  ]);
  const { nft_items: items } = await ofOwner('/nfts');
  const single = items.find(({ collection }: { collection?: object }) => !collection);
  expect(single.metadata.name).toBe('One of a kind');
});

test("a voucher is worth its NOT at the burn address that begins as the voucher's own does", async () => {
  const { nft_items: items } = await ofOwner('/nfts');
  const vouchers = items.filter(({ metadata }: { metadata: object }) =>
    /Voucher/.test(JSON.stringify(metadata)),
  );
  // Spells out an NFT transfer field by field: the new owner, who gets the excess, no custom
  // payload, and 0.05 TON to forward. The next zero bit says that the forwarded payload follows in
  // the same cell: the burn order and the voucher's index.
  const handIn = async (voucher: { address: string; index: number }, burnAddress: Address) => {
    const body = beginCell()
      .storeUint(operations.nftTransfer, 32)
      .storeUint(0, 64)
      .storeAddress(burnAddress)
      .storeAddress(owner)
      .storeBit(false)
      .storeCoins(toNano('0.05'))
      .storeBit(false)
      .storeUint(VOUCHER_BURN, 32)
      .storeUint(voucher.index, 64)
      .endCell();
    const to = Address.parse(voucher.address);
    await localnet.chains.mainnet.impersonate(owner, [internal({ to, value: toNano('0.1'), body })]);
  };
  // The upper four bits of the hash's first byte, a number from 0 to 15: 0x5a gives 5.
  const prefixOf = ({ address }: { address: string }) => Address.parse(address).hash[0] >> 4;

  // One voucher goes to the neighbouring burn address, where % 16 leads from 15 back to 0, and the
  // other to its own. The balance at the end has to equal the second one's worth alone, so the
  // first must have brought nothing.
  const [wasted, exchanged] = vouchers;
  await handIn(wasted, burnAddresses[(prefixOf(wasted) + 1) % 16]);
  await handIn(exchanged, burnAddresses[prefixOf(exchanged)]);
  const worth = BigInt(exchanged.metadata.attributes[0].value.replaceAll(',', ''));
  // It comes in a transaction of its own.
  while (!(await token('NOT'))) await new Promise((resolve) => setTimeout(resolve, 20));
  // "10,000" becomes 10000 and then 10,000,000,000,000 with nine decimals. BigInt keeps it exact,
  // and the API gives balances as text.
  expect((await token('NOT')).balance).toBe(String(worth * 10n ** 9n));
});

test('inscriptions have balances, and the exchange asks for a memo', async () => {
  const { inscriptions } = await get(`/v2/experimental/accounts/${owner.toRawString()}/inscriptions`);
  // Matching a list also fixes its length and order. Each balance is the 5000 of the gift with
  // nine decimals.
  expect(inscriptions).toMatchObject([
    { type: 'ton20', ticker: 'nano', balance: '5000000000000' },
    { type: 'gram20', ticker: 'gram', balance: '5000000000000' },
  ]);
  const { wallet } = await get('/v2/dns/exchange.ton/resolve');
  expect(await get(`/v2/accounts/${wallet.address}`)).toMatchObject({ memo_required: true });
});

test('a swap of a false token is scam', async () => {
  const chain = localnet.chains.mainnet;
  const { jetton } = await token('USD₮');
  expect(jetton.verification).toBe('blacklist');
  // One smallest unit on each side is enough: the test asks how the event is judged, not whether
  // the swap succeeds.
  const order = await swapOrder(chain, localnet.assets.mainnet.swapRouter, {
    trader: owner,
    given: { jetton: Address.parse(jetton.address), amount: 1n },
    wanted: { jetton: null, amount: 1n },
  });
  await chain.impersonate(owner, [internal(order)]);
  const { events } = await ofOwner('/events?limit=1');
  expect(events).toMatchObject([{ is_scam: true, actions: [{ type: 'JettonSwap' }] }]);
});

test('a token that says it is not transferable is not', async () => {
  expect(await token('MERIT')).toMatchObject({ extensions: ['non_transferable'] });
  expect(await transfer('MERIT', 1n)).toBe('failed');
});

test('a compressed token is claimed by its first transfer, once', async () => {
  // The airdrop counts as balance before it is claimed. Sending 100 of the 400 claims it, leaves
  // 300 and removes the extension. Only a second claim could pay for 301, so the failure shows
  // that there is none.
  expect(await token('DROP')).toMatchObject({ balance: '400000000000', extensions: ['custom_payload'] });
  expect(await transfer('DROP', toNano(100))).toBe('ok');
  expect(await token('DROP')).toMatchObject({ balance: '300000000000', extensions: [] });
  expect(await transfer('DROP', toNano(301))).toBe('failed');
});

test('moving the clock pays rewards and ends locks', async () => {
  const stake = async () => (await get(`/v2/staking/nominator/${owner.toRawString()}/pools`)).pools[0].amount;
  // 200 TON staked less the 50 that were released when the cycle ended.
  expect(await stake()).toBe(150e9);
  // The locked 1200 stand apart from the balance, which is why even one unit can't be sent.
  expect(await token('SEED')).toMatchObject({ balance: '0', lock: { amount: '1200000000000' } });
  expect(await transfer('SEED', 1n)).toBe('failed');

  await localnet.chains.mainnet.advance(61 * CYCLE_SECONDS);

  // Expects a quarter of 4.2 percent: 0.042 / 4 = 0.0105, so 150 TON grow to about 151.575. Three
  // digits allow the ratio to be off by less than 0.0005.
  expect((await stake()) / 150e9).toBeCloseTo(1 + 0.042 / 4, 3);
  const { pools } = await get('/v2/staking/pools');
  // After so long a jump the pool must stand in a current cycle, not in the one where the jump
  // began.
  expect(pools[0].cycle_end).toBeGreaterThan(localnet.chains.mainnet.now());
  expect((await token('SEED')).lock).toBeUndefined();
  expect(await transfer('SEED', 1n)).toBe('ok');
});
