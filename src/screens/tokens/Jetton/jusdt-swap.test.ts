/*
 * Tests how the jUSDT swap message is built and when the swap is offered. An engine with a local
 * network supplies the wallet and the expected jetton wallet addresses, while the quote is mocked
 * in each test that builds a message. `readSwap` decodes the payload into named fields, so the
 * expectations speak of amounts and addresses and not of bytes. The engine and both balance
 * records are made once and shared by all tests.
 */
import { Address, Cell } from '@ton/core';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { SWAP_REFERRAL_ADDRESS } from '@/utils/release';
import { config } from '@/wallet/config/config';
import { createUsdtPlaceholder, type JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { STONFI_CONSTANTS } from '@/wallet/model/ton-constants';
import { rawAddress } from '@/wallet/testing/fixtures';
import { startTestEngine, type TestEngine } from '@/wallet/testing/startTestEngine';
import { vd } from '@/wallet/vd';
import { jettonWalletOf } from '../../../../localnet/chain/assets/jettons';
import { buildJusdtSwap, findJusdtToSwap, NoQuoteError } from './jusdt-swap';

let engine: TestEngine;
let usdt: JettonBalanceModel;
let jusdt: JettonBalanceModel;

/**
 * Each amount becomes one trade of the reply, and no argument gives an empty list. The mock lasts
 * until `afterEach` restores the method.
 */
const quote = (...amounts: string[]) =>
  jest
    .spyOn(vd.swapapi.mainnet.swap, 'calculateSwap')
    .mockResolvedValue({ trades: amounts.map((amount) => ({ toAmount: asNanoAmount(amount) })) });

/**
 * Builds the message for the whole jUSDT record and takes its payload apart. A quote has to be
 * mocked before the call.
 */
async function readSwap() {
  const { payload = '', ...message } = await buildJusdtSwap(engine.wallet, jusdt);
  const body = Cell.fromBase64(payload).beginParse();
  // A cell has no field names, so the properties must stand in the order of the layout: they are
  // evaluated from top to bottom, and each read moves the position for the next. Of the 64-bit
  // query id only the upper half is kept; the lower one is left open by the test.
  const transfer = {
    op: body.loadUint(32),
    queryKind: body.loadUintBig(64) >> 32n,
    amount: body.loadCoins(),
    to: body.loadAddress().toRawString(),
    excessTo: body.loadAddress().toRawString(),
    customPayload: body.loadMaybeRef(),
    forwardAmount: body.loadCoins(),
  };
  // The swap lies in a reference of its own, read after the optional custom payload, which would
  // take the reference before it.
  const forward = body.loadRef().beginParse();
  // One bit tells whether a referral follows. If it is 0, `referral` is false and no address is
  // read.
  const swap = {
    op: forward.loadUint(32),
    askWallet: forward.loadAddress().toRawString(),
    minimum: forward.loadCoins(),
    receiver: forward.loadAddress().toRawString(),
    referral: forward.loadBit() && forward.loadAddress().toRawString(),
  };
  return { message, transfer, swap };
}

beforeAll(async () => {
  engine = await startTestEngine();
  usdt = createUsdtPlaceholder(config.get('usdt_jetton_master'), rawAddress(1));
  jusdt = {
    ...createUsdtPlaceholder(config.get('jusdt_jetton_master'), rawAddress(2)),
    balance: asPlainAmount('45.5'),
  };
});

afterEach(() => jest.restoreAllMocks());
afterAll(() => engine.close());

// Token amounts count millionths: 45.5 becomes 45 500 000, and 99 % of the quoted 45 400 000 is 44
// 946 000. The message carries 0.265 TON, of which 0.205 is forwarded with the tokens, leaving
// 0.06 for the rest of the way.
test('the whole balance goes to the router, for at least 99 % of the quote', async () => {
  const { chains, assets } = engine.localnet;
  const owner = engine.wallet.address.ton.raw;
  const router = STONFI_CONSTANTS.routerAddress;
  const walletOf = async (master: Address, holder: string) =>
    (await jettonWalletOf(chains.mainnet, master, Address.parse(holder))).toRawString();
  const calculateSwap = quote('45400000');

  expect(await readSwap()).toEqual({
    message: { address: await walletOf(assets.mainnet.jettons.jusdt, owner), amount: '265000000' },
    transfer: {
      op: 0x0f8a7ea5,
      queryKind: 0x93b5fcdfn,
      amount: 45_500_000n,
      to: router,
      excessTo: owner,
      customPayload: null,
      forwardAmount: 205_000_000n,
    },
    swap: {
      op: 0x25938561,
      askWallet: await walletOf(assets.mainnet.jettons.usdt, router),
      minimum: 44_946_000n,
      receiver: owner,
      referral: SWAP_REFERRAL_ADDRESS,
    },
  });
  expect(calculateSwap).toHaveBeenCalledWith(expect.objectContaining({ fromAmount: '45500000' }));
});

// The minimum is rounded up, so it does not fall below 99 %: 247.5 becomes 248, and 98.01 becomes
// 99.
test.each([
  ['250', '248'],
  ['99', '99'],
])('a quote of %s accepts %s', async (toAmount, minimum) => {
  quote(toAmount);
  expect(String((await readSwap()).swap.minimum)).toBe(minimum);
});

// An empty reply and a quote of zero both reject, so no message is built that would accept nothing
// in return.
test.each([[[]], [['0']]])('there is no swap for the quotes %j', async (amounts) => {
  quote(...amounts);
  await expect(readSwap()).rejects.toThrow(NoQuoteError);
});

// The first case meets all conditions, and the ones after it each break one: a watch-only wallet,
// jUSDT missing from the list, jUSDT without a balance, and USDT already held.
test('the swap is offered only for visible jUSDT, to a wallet without USDT that can sign', async () => {
  const { wallet } = engine;
  expect(findJusdtToSwap(wallet, usdt, [usdt, jusdt])).toBe(jusdt);
  expect(findJusdtToSwap({ isWatchOnly: true }, usdt, [usdt, jusdt])).toBeUndefined();
  expect(findJusdtToSwap(wallet, usdt, [usdt])).toBeUndefined();
  expect(findJusdtToSwap(wallet, usdt, [{ ...jusdt, balance: usdt.balance }])).toBeUndefined();
  expect(findJusdtToSwap(wallet, { ...usdt, balance: jusdt.balance }, [jusdt])).toBeUndefined();

  // Kept at the end because the setting stays in force for whatever runs after it on the shared
  // engine.
  await config.set({ enable_jusdt_migration: false });
  expect(findJusdtToSwap(wallet, usdt, [jusdt])).toBeUndefined();
});
