/*
 * Each test starts on a new chain that already holds the deployed assets and two funded wallets. A
 * test acts either through the faucet's mint and registration helpers or through `order`, which
 * signs a wallet message and sends it, and then checks the outcome with get methods. The traces
 * reach the tests by subscription: a listener keeps the newest one in `last`, which `order` and
 * some assertions read right after a send, so a second send in between would replace the trace
 * they mean.
 */
import { type Address, beginCell, type Cell, internal, type TupleItem, TupleReader, toNano } from '@ton/core';
import { createChain, type SandboxChain } from '../index';
import { type SigningWallet, signTransfer } from '../sign-transfer';
import type { Trace } from '../types';
import { walletVersions } from '../wallet-versions';
import { type Assets, deployAssets, welcome } from './assets';
import { registerDomain, walletRecord } from './domains';
import { mintJetton } from './jettons';
import { sha256 } from './metadata';
import { mintNft } from './nfts';
import { keysOf } from './people';
import { resolveDomain } from './resolve-domain';
import { jettonTransfer, nftTransfer } from './transfers';

/**
 * One key pair serves three wallet versions, and their differing code gives three different
 * addresses. When a contract refuses `stranger`, it is therefore the sender's address that
 * decides, not the signature. `friend` is only an address here and never signs.
 */
const keys = keysOf('owner');
const owner = walletVersions.v4R2(keys.publicKey);
const stranger = walletVersions.v5R1(keys.publicKey);
const friend = walletVersions.v3R2(keys.publicKey).address;

let chain: SandboxChain;
let assets: Assets;
let last: Trace;

beforeEach(async () => {
  chain = await createChain('mainnet');
  assets = await deployAssets(chain);
  // Subscribed after the deployment, so `last` never holds a trace from `deployAssets`.
  chain.subscribe((trace) => {
    last = trace;
  });
  // Both wallets need TON of their own, since `order` attaches a value to every message.
  for (const { address } of [owner, stranger]) await chain.fund(address, toNano(10));
});

async function ask(address: Address, method: string, args: TupleItem[] = []): Promise<TupleReader> {
  return new TupleReader((await chain.runGetMethod(address, method, args)).stack);
}

/** Has a wallet send a message, and tells whether the contract there took it. */
async function order(from: SigningWallet, to: Address, value: string, body: Cell): Promise<boolean> {
  // A wallet that has only been funded has no code yet to answer `seqno`, so its first message
  // takes 0. Later ones must ask the contract, because a wallet refuses a number it has already
  // used.
  const isNew = (await chain.account(from.address)).status !== 'active';
  const seqno = isNew ? 0 : (await ask(from.address, 'seqno')).readNumber();
  const messages = [internal({ to, value, body })];
  // The timeout follows the chain's clock, not the machine's, because a test can move the chain
  // 300 days ahead with `advance`.
  await chain.send(
    signTransfer(from, { seqno, secretKey: keys.secretKey, timeout: chain.now() + 60, messages }),
  );
  // Transaction 0 is the wallet's own and 1 is that of the contract it wrote to. Only this first
  // recipient is judged: a failure further along the trace still gives true.
  const { description } = last.transactions[1].transaction;
  return description.type === 'generic' && !description.aborted;
}

async function jettonWallet(master: Address, of: Address): Promise<Address> {
  const cell = beginCell().storeAddress(of).endCell();
  return (await ask(master, 'get_wallet_address', [{ type: 'slice', cell }])).readAddress();
}

async function tokensOf(master: Address, of: Address): Promise<bigint> {
  const wallet = await jettonWallet(master, of);
  const { status } = await chain.account(wallet);
  // An owner who never received the token has no deployed jetton wallet to ask, which counts as a
  // balance of 0. Otherwise the balance is the first value on the stack.
  return status === 'active' ? (await ask(wallet, 'get_wallet_data')).readBigNumber() : 0n;
}

async function ownerOf(item: Address): Promise<string> {
  // The owner is the fourth value, after the initialised flag, the index and the collection.
  return (await ask(item, 'get_nft_data')).skip(3).readAddress().toString();
}

test('a new wallet is welcomed with money, tokens and a collectible', async () => {
  const heard: Trace[] = [];
  // Only finished traces are kept, so that one also reported while still running is not counted
  // twice.
  chain.subscribe((trace) => trace.finished && heard.push(trace));
  await welcome(chain, assets, friend);

  const { usdt, pebble, tram } = assets.jettons;
  const tokens = await Promise.all([usdt, pebble, tram].map((master) => tokensOf(master, friend)));
  // The amounts are in smallest units: 120 USD₮ at 6 decimals, 750 PBL at 9, which is why `toNano`
  // fits, and 3 whole tickets at 0.
  expect(tokens).toEqual([120_000_000n, toNano(750), 3n]);
  expect((await chain.account(friend)).balance).toBeGreaterThan(toNano('24.99'));
  const arrivals = heard
    .flatMap(({ transactions }) => transactions)
    .filter((one) => one.address.equals(friend));
  // One arrival for the money, one for each of the three tokens and one for the collectible.
  expect(arrivals).toHaveLength(5);
  // This relies on `welcome` giving the collectible last: the final trace is the faucet's
  // handover, where transaction 1 belongs to the item.
  const item = heard[heard.length - 1].transactions[1].address;
  expect(await ownerOf(item)).toBe(friend.toString());
});

test('tokens go from owner to owner, who is told of them', async () => {
  const { usdt } = assets.jettons;
  await mintJetton(chain, usdt, owner.address, 50n);
  const from = await jettonWallet(usdt, owner.address);
  const delivery = { to: friend, excessTo: owner.address };

  expect(await order(owner, from, '0.05', jettonTransfer(20n, delivery))).toBe(true);
  expect([await tokensOf(usdt, owner.address), await tokensOf(usdt, friend)]).toEqual([30n, 20n]);
  // The recipient's notification carries an operation code, the query id, the amount and then the
  // previous owner, so the loads below must keep that order.
  const notification = last.transactions.find(({ address }) => address.equals(friend));
  const body = notification?.transaction.inMessage?.body.beginParse();
  expect([body?.loadUint(32), body?.loadUint(64), body?.loadCoins()]).toEqual([0x7362d09c, 0, 20n]);
  expect(body?.loadAddress().equals(owner.address)).toBe(true);
  // The trace ends at the owner because `excessTo` sends the unspent TON back there.
  expect(last.transactions[last.transactions.length - 1].address.equals(owner.address)).toBe(true);

  // 50 minus the 20 sent leaves 30, so 31 is too much. The next two orders ask for just 1 token
  // and fail for other reasons: too little TON attached, then the wrong sender.
  expect(await order(owner, from, '0.05', jettonTransfer(31n, delivery))).toBe(false);
  expect(await order(owner, from, '0.01', jettonTransfer(1n, delivery))).toBe(false);
  expect(await order(stranger, from, '0.05', jettonTransfer(1n, delivery))).toBe(false);
  expect(await tokensOf(usdt, owner.address)).toBe(30n);
});

test('burnt tokens are gone', async () => {
  const { tram } = assets.jettons;
  await mintJetton(chain, tram, owner.address, 5n);
  const burn = beginCell()
    .storeUint(0x595f07bc, 32)
    .storeUint(0, 64)
    .storeCoins(2n)
    .storeAddress(owner.address);
  await order(owner, await jettonWallet(tram, owner.address), '0.05', burn.storeBit(false).endCell());
  expect(await tokensOf(tram, owner.address)).toBe(3n);
  // The first value is the total supply. It starts at 0 on a new chain, so 5 minted less 2 burnt
  // shows that the master heard of the burn too.
  expect((await ask(tram, 'get_jetton_data')).readBigNumber()).toBe(3n);
});

test('only its owner gives a collectible away', async () => {
  const item = await mintNft(chain, assets.postcards, owner.address, { name: 'Postcard' });
  const transfer = nftTransfer({ to: friend, excessTo: owner.address });
  expect(await order(stranger, item, '0.05', transfer)).toBe(false);
  expect(await order(owner, item, '0.05', transfer)).toBe(true);
  expect(await ownerOf(item)).toBe(friend.toString());
});

// `deployAssets` has registered "alice". The cases cover capitals, an unregistered name, a foreign
// suffix, a name below a registered one and no name at all.
test.each([
  ['alice.ton', true],
  ['Alice.ton', true],
  ['nobody.ton', false],
  ['alice.com', false],
  ['post.alice.ton', false],
  ['', false],
])('the name "%s" leads to a wallet: %s', async (name, found) => {
  const domain = await resolveDomain(chain, name);
  expect(Boolean(domain?.wallet)).toBe(found);
  if (domain?.wallet) {
    const key = (await ask(domain.wallet, 'get_public_key')).readBigNumber();
    expect(key).toBe(BigInt(`0x${keysOf('alice').publicKey.toString('hex')}`));
  }
});

test('the owner of a name links it to a wallet and renews it', async () => {
  // Registered without a wallet, so the name resolves to an item while its wallet is still null.
  await registerDomain(chain, assets.domains, owner.address, 'garden');
  const item = (await resolveDomain(chain, 'garden.ton'))?.item as Address;
  const change = () => beginCell().storeUint(0x4eb1f0f9, 32).storeUint(0, 64);
  // A change names its record by the hash of the key. With a cell behind it the record is set; the
  // renewal further down uses key 0 and no cell.
  const link = change().storeBuffer(sha256('wallet')).storeRef(walletRecord(friend)).endCell();
  expect(await order(stranger, item, '0.02', link)).toBe(false);
  expect(await resolveDomain(chain, 'garden.ton')).toMatchObject({ wallet: null });
  expect(await order(owner, item, '0.02', link)).toBe(true);
  expect((await resolveDomain(chain, 'garden.ton'))?.wallet?.toString()).toBe(friend.toString());

  await chain.advance(300 * 86_400);
  const renewal = change().storeUint(0, 256).endCell();
  expect(await order(owner, item, '0.02', renewal)).toBe(true);
  const renewedAt = (await ask(item, 'get_last_fill_up_time')).readNumber();
  // Without the renewal this difference would be about 300 days, the time just advanced.
  expect(chain.now() - renewedAt).toBeLessThan(86_400);
  expect((await resolveDomain(chain, 'garden.ton'))?.wallet?.toString()).toBe(friend.toString());
});
