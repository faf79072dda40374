/*
 * Runs raw signing requests against a local chain, from the call that opens the sheet to what
 * arrives at the receivers. The usual way in is openSheet: it opens a request, picks it from the
 * arguments of the mocked navigation, and returns a confirm that runs the footer's task on it.
 * Opening checks the request and emulates it, so a failure arranged before it shows at the sheet,
 * and one arranged after it shows in confirm. Where amounts matter, the preview's figures are held
 * against balances read from the chain.
 */
import { randomBytes } from 'node:crypto';
import { type Address, beginCell, Cell, comment, fromNano, toNano } from '@ton/core';
import { openListedSheet } from '@/navigation/navigation';
import type { Open } from '@/navigation/open-requests';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import type { SignRawOptions, SignRawParams } from '@/shared/signing/request';
import { useToastStore } from '@/store/toast';
import { asNanoAmount, type NanoAmount } from '@/utils/amounts/amount';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import type { Routes } from '@/utils/routes';
import { createDomainRenewalBody } from '@/wallet/contracts/domain-bodies';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { buildLedgerBoc } from '@/wallet/send/build-boc';
import { BatteryRefusalError, IndexerLatencyError, mayHaveSent, SeqnoUsedError } from '@/wallet/send/errors';
import { getAccountKey, phases, untold } from '@/wallet/send/outgoing';
import { lookForNews } from '@/wallet/send/previous-send';
import { newAddress, setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import { refresh } from '@/wallet/testing/startTestEngine';
import '@/wallet/testing/ton-equality';
import { readOrder } from '@/wallet/transactions/readOrder';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import { mintJetton } from '../../../../localnet/chain';
import { registerDomain } from '../../../../localnet/chain/assets/domains';
import { type SwapSide, swapOrder } from '../../../../localnet/chain/assets/markets';
import { jettonTransfer } from '../../../../localnet/chain/assets/transfers';
import { createPreview } from './preview';
import { getOwnAssets } from './readMessage';
import { sendSignRaw } from './sendSignRaw';

// No sheet is drawn. Returning true counts as shown, and the recorded arguments are where
// openSheet finds the request.
jest.mock('@/navigation/navigation', () => ({ openListedSheet: jest.fn(() => true) }));
jest.mock('@/utils/timing/delay', () => ({
  ...jest.requireActual('@/utils/timing/delay'),
  delay: async () => {},
}));

const net = setUpTransfers();
const onSuccess = jest.fn<void, [string]>();
const onDismiss = jest.fn();

const toast = () => useToastStore.getState().currentToast?.message;

/**
 * An Address is written in its non-bounceable form, so the transfer arrives with bounce off; a
 * string goes in as it stands, which lets a test pass a raw address.
 */
const message = (to: Address | string, tons: string, body?: Cell): SignRawMessage => ({
  address: typeof to === 'string' ? to : to.toString({ bounceable: false }),
  amount: asNanoAmount(toNano(tons)),
  payload: body?.toBoc().toString('base64'),
});

const open = (wallet: Wallet, params: SignRawParams, options: SignRawOptions = {}) =>
  openSignRawModal(params, options, onSuccess, onDismiss, undefined, true, wallet.identifier);

/**
 * Meant for requests that do open: lastCall would otherwise be an earlier sheet's, or nothing. The
 * returned confirm can be called more than once, which the retry tests rely on.
 */
async function openSheet(...args: Parameters<typeof open>) {
  await open(...args);
  const [wallet] = args;
  const request = jest.mocked(openListedSheet).mock.lastCall?.[1] as Routes['SignRaw'];
  return { request, confirm: () => sendSignRaw(wallet, request, { startLoading() {} }) };
}

const findJetton = (wallet: Wallet, symbol: string) =>
  wallet.jettons.state.data.jettonBalances.find(({ metadata }) => metadata.symbol === symbol)
    ?.walletAddress ?? '';

async function giveUsdt(wallet: Wallet) {
  const { usdt } = net.engine.localnet.assets.mainnet.jettons;
  await mintJetton(net.chain, usdt, wallet.contract.address, 120_000_000n);
  await refresh(wallet);
  return findJetton(wallet, 'USD₮');
}

describe('opening', () => {
  const valid = message(newAddress(), '1');
  // A library cell: the type byte 2 and a 256-bit hash that names another cell. What it stands for
  // can't be read from the request itself, so it must be refused.
  const library = beginCell().storeUint(2, 8).storeBuffer(randomBytes(32)).endCell({ exotic: true });

  test.each([
    ['an address that is none', [{ ...valid, address: 'alice' }]],
    ['an amount of 0', [message(newAddress(), '0')]],
    ['a fraction of a nanoton', [{ ...valid, amount: '1.5' as NanoAmount }]],
    ['a payload that is no cell', [{ ...valid, payload: 'AAAA' }]],
    ['a payload that stands for another cell', [message(newAddress(), '1', library)]],
    ['more messages than the wallet takes', Array(5).fill(valid)],
  ])('refuses %s', async (_, messages) => {
    expect(await open(net.engine.wallet, { messages })).toBe(false);
    expect(toast()).toBe('Operation error, please make sure the params is correct');
    expect(openListedSheet).not.toHaveBeenCalled();
    // A malformed request is answered by false and a toast alone; onDismiss is kept for requests
    // that were taken up, as when funds run short.
    expect(onDismiss).not.toHaveBeenCalled();
  });

  test.each(['works', 'fails'])(
    'the balance must cover the fee too when the emulation %s',
    async (emulation) => {
      const wallet = await net.addWallet();
      if (emulation === 'fails') await net.breakRoute({ path: '/v2/wallet/emulate', status: 500 });

      // 4 and 6 TON are all that a new wallet holds here, so only the fee is lacking. The answer
      // is still true, because the request was valid and its end is told through onDismiss.
      expect(await open(wallet, { messages: [message(newAddress(), '4'), message(newAddress(), '6')] })).toBe(
        true,
      );
      expect(net.seen.insufficientFunds).toHaveBeenCalledTimes(1);
      expect(onDismiss).toHaveBeenCalledTimes(1);
      expect(openListedSheet).not.toHaveBeenCalled();
    },
  );

  test.each([
    ['names the tokens of a wallet whose lists have never come', 0, 'USD₮'],
    ['does so without them while they fail', 500, 'token units'],
  ])('%s', async (_, status, symbol) => {
    const wallet = await net.addWallet();
    const usdt = await giveUsdt(wallet);
    await Promise.all([wallet.jettons.reset(), wallet.nfts.reset()]);
    // Broken only after giveUsdt, which needs the list to learn the address. With no list,
    // readMessage finds no held token and falls back to a symbol for smallest units.
    if (status) await net.breakRoute({ path: '*/jettons', status });
    const body = jettonTransfer(5_000_000n, { to: newAddress(), excessTo: wallet.contract.address });
    const { request } = await openSheet(wallet, { messages: [message(usdt, '0.05', body)] });
    const { rows } = createPreview(getOwnAssets(wallet), request.params.messages, request.consequences);
    expect(rows[0].action.amount?.symbol).toBe(symbol);
  });

  test.each([
    ['gives way to a newer one that opens', true],
    ['outlives a newer one whose page has gone', false],
  ])('a request that has to wait %s', async (_, isWanted) => {
    const params = { messages: [valid] };
    let goOn = () => {};
    const turn = new Promise<void>((resolve) => (goOn = resolve));
    const wait: Open = async (show) => turn.then(() => show() !== false);
    const answer: Open = async (show) => isWanted && show() !== false;
    // Not awaited yet: it settles only after goOn, and the newer request has to come in between.
    const asked = openSignRawModal(params, {}, onSuccess, onDismiss, wait);
    await openSignRawModal(params, {}, onSuccess, onDismiss, answer);
    goOn();
    await asked;
    // The counts are the same for both cases, with the parts swapped: a wanted newer request takes
    // the sheet and the older is dismissed, while one whose page has gone is dismissed itself and
    // leaves the sheet to the older.
    expect(openListedSheet).toHaveBeenCalledTimes(1);
    expect(onDismiss).toHaveBeenCalledTimes(1);
  });

  test('a battery that refuses leaves the fee to the wallet', async () => {
    const { request } = await openSheet(
      net.engine.wallet,
      { messages: [valid] },
      { experimentalWithBattery: true },
    );
    expect(request).toMatchObject({ isBattery: false, consequences: { risk: { jettons: [] } } });
  });
});

// The emulation only informs, so its failure is told in a toast and the request opens without
// consequences; createPreview then leaves out the fee.
test('after a failed emulation the sheet still opens', async () => {
  await net.breakRoute({ path: '/v2/wallet/emulate', status: 500, body: { error: 'out of gas' } });
  const { request } = await openSheet(net.engine.wallet, { messages: [message(newAddress(), '1')] });
  expect(toast()).toBe('Emulation error: out of gas');
  expect(request.consequences).toBeUndefined();
});

describe('confirming', () => {
  test('sends what was shown, from the wallet that it was shown for', async () => {
    const wallet = await net.addWallet(WalletContractVersion.v5R1);
    await net.addWallet();
    const friend = newAddress();
    const asked = message(friend, '1.5', comment('Rent'));
    const { confirm } = await openSheet(wallet, { messages: [asked] });
    // Changes the caller's object after opening. Had the request kept a reference to it, 9 TON
    // would go to a stranger and the friend would get nothing.
    Object.assign(asked, message(newAddress(), '9'));

    await confirm();
    expect(net.receivedBy(friend)).toEqual([{ value: toNano('1.5'), bounce: false, body: comment('Rent') }]);
    expect(await net.balanceOf(wallet.contract.address)).toBeLessThan(toNano('8.5'));
    expect(onSuccess).toHaveBeenCalledTimes(1);
  });

  // The earlier expiry wins, whichever field it comes in. Both must lie within the usual lifetime,
  // or that would be the shorter one and set the result.
  test.each([
    [100, 200, 100],
    [200, 100, 100],
  ])('valid for %d s and expiring in %d s, the message lives %d s', async (validFor, expiresIn, lifetime) => {
    const wallet = await net.addWallet();
    const now = net.chain.now();
    const params = { messages: [message(newAddress(), '1')], valid_until: now + validFor };
    await (await openSheet(wallet, params, { expires_sec: now + expiresIn })).confirm();
    expect(readOrder(onSuccess.mock.calls[0][0], wallet.version).validUntil).toBe(now + lifetime);
  });

  test('a request past its time asks for no passcode', async () => {
    const params = { messages: [message(newAddress(), '1')], valid_until: net.chain.now() - 5 };
    const { confirm } = await openSheet(net.engine.wallet, params);
    await expect(confirm()).rejects.toThrow('Request timed out, please try again');
    expect(net.seen.signing).not.toHaveBeenCalled();
  });

  test('a balance that was spent while the sheet was open stops it', async () => {
    const wallet = await net.addWallet();
    const first = await openSheet(wallet, { messages: [message(newAddress(), '6')] });
    // Both sheets open against the same 10 TON. After the first 6, less than 4 is left, so
    // requireFunds stops the second, and the one entry in the sent list is the first's.
    const second = await openSheet(wallet, { messages: [message(newAddress(), '6')] });
    await first.confirm();
    await expect(second.confirm()).rejects.toThrow(CanceledActionError);
    expect(await net.sent()).toEqual(['indexer']);
  });

  test('a transfer that the battery is still sending stops it', async () => {
    const { wallet } = net.engine;
    const { confirm } = await openSheet(wallet, { messages: [message(newAddress(), '1')] });
    jest.spyOn(wallet.battery, 'getStatus').mockResolvedValueOnce([{}]);
    await expect(confirm()).rejects.toThrow(CanceledActionError);
    expect(toast()).toBe('Another transaction is handling by battery');
  });

  test('the battery pays for a wallet without TON', async () => {
    const wallet = await net.addWallet(WalletContractVersion.v5R1, '0');
    const usdt = await giveUsdt(wallet);
    // The battery is filled and its balance fetched before opening, since that is when isBattery
    // is settled. The wallet holds no TON, so even the 0.05 attached must come from the battery.
    await wallet.battery.applyPromo('FULL');
    await wallet.battery.fetchBalance();
    const body = jettonTransfer(1n, { to: newAddress(), excessTo: wallet.contract.address });
    const params = { messages: [message(usdt, '0.05', body)] };
    const { request, confirm } = await openSheet(wallet, params, { experimentalWithBattery: true });

    expect(request.isBattery).toBe(true);
    await confirm();
    expect(await net.sent()).toEqual(['battery']);
  });

  test("when the battery refuses after all, the wallet doesn't pay unasked", async () => {
    const wallet = await net.addWallet();
    const body = jettonTransfer(1n, { to: newAddress(), excessTo: wallet.contract.address });
    const params = { messages: [message(await giveUsdt(wallet), '0.05', body)] };
    await wallet.battery.applyPromo('FULL');
    await wallet.battery.fetchBalance();
    const { confirm } = await openSheet(wallet, params, { experimentalWithBattery: true });
    // Breaks the route only after the sheet was opened on the battery's terms. The empty list
    // below shows that the transfer wasn't sent the usual way instead.
    await net.breakRoute({ path: '/battery/message', status: 400 });

    await expect(confirm()).rejects.toThrow(BatteryRefusalError);
    expect(await net.sent()).toEqual([]);
  });

  test('a compressed jetton gets what it needs to move', async () => {
    const wallet = await net.addWallet();
    await net.engine.localnet.enrich(wallet.contract.address);
    await refresh(wallet);
    const friend = newAddress();
    const body = jettonTransfer(1n, { to: friend, excessTo: wallet.contract.address });
    const { request, confirm } = await openSheet(wallet, {
      messages: [message(findJetton(wallet, 'DROP'), '0.1', body)],
    });

    // The body above has no custom payload. A status of ok shows that the emulation got what the
    // token needs, and the arrival after confirm shows the same for the real transfer.
    expect(request.consequences?.event.actions).toContainEqual(
      expect.objectContaining({ type: 'JettonTransfer', status: 'ok' }),
    );
    await confirm();
    expect(net.receivedBy(friend)).toHaveLength(1);
  });
});

describe('the rows and the fee add up to what leaves', () => {
  /** The TON that the rows show as leaving, less what they show as arriving. */
  type Ask = (owner: Address) => Promise<{ request: SignRawMessage; shown: string }>;

  const swap = async (trader: Address, given: SwapSide, wanted: SwapSide) => {
    const { swapRouter } = net.engine.localnet.assets.mainnet;
    const { to, value, body } = await swapOrder(net.chain, swapRouter, { trader, given, wanted });
    return message(to, fromNano(value), body);
  };

  // Amounts are in TON, above zero for what leaves and below it for what arrives. TON sent to the
  // wallet itself counts as 0, and a swap for 2 TON as -2.
  test.each<[string, Ask]>([
    ['TON for the wallet itself', async (owner) => ({ request: message(owner, '1'), shown: '0' })],
    [
      "a domain's renewal",
      async (owner) => {
        const { domains } = net.engine.localnet.assets.mainnet;
        const item = await registerDomain(net.chain, domains, owner, 'ours');
        return { request: message(item, '0.02', createDomainRenewalBody()), shown: '0.02' };
      },
    ],
    [
      'a swap of TON',
      async (owner) => {
        const jetton = net.engine.localnet.assets.mainnet.jettons.usdt;
        await mintJetton(net.chain, jetton, net.engine.localnet.assets.mainnet.swapRouter, 9_000_000n);
        const given = { jetton: null, amount: toNano(3) };
        return { request: await swap(owner, given, { jetton, amount: 9_000_000n }), shown: '3' };
      },
    ],
    [
      'a swap for TON',
      async (owner) => {
        const jetton = net.engine.localnet.assets.mainnet.jettons.usdt;
        const wanted = { jetton: null, amount: toNano(2) };
        return { request: await swap(owner, { jetton, amount: 6_000_000n }, wanted), shown: '-2' };
      },
    ],
  ])('%s', async (_, ask) => {
    const wallet = await net.addWallet();
    await giveUsdt(wallet);
    const { address } = wallet.contract;
    const { request: asked, shown } = await ask(address);
    const { request, confirm } = await openSheet(wallet, { messages: [asked] });
    const { extra = '0' } = createPreview(
      getOwnAssets(wallet),
      request.params.messages,
      request.consequences,
    );
    const before = await net.balanceOf(address);
    await confirm();
    const paid = before - (await net.balanceOf(address));
    // Extra is below zero for a fee, so it is subtracted: with 3 shown and an extra of -0.01, 3.01
    // TON must have left. Four digits allow for a difference under 0.00005 TON.
    expect(Number(paid) / 1e9).toBeCloseTo(Number(shown) - Number(extra) / 1e9, 4);
    // Keeps the sum above from balancing by way of a large extra: gas fits under 0.05 TON, a
    // payment left out of the rows doesn't.
    expect(Math.abs(Number(extra)) / 1e9).toBeLessThan(0.05);
  });
});

describe('a Ledger', () => {
  async function openThree() {
    const wallet = await net.addLedger();
    const friend = newAddress();
    const messages = ['1', '2', '3'].map((tons) => message(friend, tons, comment(tons)));
    return { wallet, friend, ...(await openSheet(wallet, { messages })) };
  }

  test('sends each message in a transfer of its own, and reports a success after the last', async () => {
    const { wallet, friend, confirm } = await openThree();
    await confirm();
    expect(net.receivedBy(friend).map(({ value }) => value)).toEqual([1, 2, 3].map(toNano));
    // A new wallet starts at seqno 0, so the three transfers carry 0, 1 and 2, and onSuccess gets
    // the last BOC alone.
    expect(onSuccess.mock.calls.map(([boc]) => readOrder(boc, wallet.version).seqno)).toEqual([2]);
  });

  test('is shown what all the transfers cost, and the balance must cover it', async () => {
    const { wallet, confirm, request } = await openThree();
    const { params, consequences } = request;
    const { extra } = createPreview(getOwnAssets(wallet), params.messages, consequences);
    const before = await net.balanceOf(wallet.contract.address);
    await confirm();
    const left = await net.balanceOf(wallet.contract.address);
    // The fees paid, as a part of the fee shown: 0.008 paid of 0.01 shown gives 0.8. Under 1, the
    // user pays less than was told; over 0.7, the estimate isn't far too high.
    const share = Number(before - left - toNano(6)) / -Number(extra);
    expect(share).toBeGreaterThan(0.7);
    expect(share).toBeLessThan(1);

    jest.mocked(openListedSheet).mockClear();
    // Enough for one transfer of them all.
    const last = left - toNano('2.007');
    // Together these leave 0.007 TON: 1 + 1 + (left - 2.007) is left - 0.007. Three transfers cost
    // more than that, so the funds must be reckoned for each message apart.
    const messages = [
      message(newAddress(), '1'),
      message(newAddress(), '1'),
      message(newAddress(), fromNano(last)),
    ];
    await open(wallet, { messages });
    expect(net.seen.insufficientFunds).toHaveBeenCalledTimes(1);
    expect(openListedSheet).not.toHaveBeenCalled();
  });

  test("isn't promised the battery, which its transfers never reach", async () => {
    const wallet = await net.addLedger();
    const messages = [message(newAddress(), '1')];
    const { consequences } = (await openSheet(wallet, { messages })).request;
    // Makes the battery accept, reusing the consequences of the first opening. The request must
    // still come out with isBattery false, even when the relayer is asked for.
    if (consequences)
      jest.spyOn(wallet.battery, 'emulate').mockResolvedValue({ consequences, withBattery: true });

    const { request } = await openSheet(wallet, { messages }, { forceRelayerUse: true });
    expect(request.isBattery).toBe(false);
  });

  test('sends nothing when the last signing is cancelled', async () => {
    const { wallet, confirm } = await openThree();
    const sign = wallet.signer.signLedgerTransaction.bind(wallet.signer);
    jest
      .spyOn(wallet.signer, 'signLedgerTransaction')
      .mockImplementation((order) =>
        order.seqno === 2 ? Promise.reject(new CanceledActionError()) : sign(order),
      );
    await expect(confirm()).rejects.toThrow(CanceledActionError);
    // Two transfers were signed by then; none went out, because signOnLedger collects them all
    // before sendInTurn begins.
    expect(await net.sent()).toEqual([]);
  });

  test('may try again only as long as nothing was sent', async () => {
    const { wallet, confirm } = await openThree();
    const status = jest.spyOn(wallet.skyvane.status, 'status');
    const offline = { rest_online: false, indexing_latency: 0 };
    // Offline for one check only. That attempt ends before a message leaves, so the same confirm
    // can be called again.
    status.mockResolvedValueOnce(offline);
    await expect(confirm()).rejects.toThrow(IndexerLatencyError);

    const { blockchain } = wallet.skyvane;
    const send = blockchain.sendBlockchainMessage;
    // The first message goes through for real, and the route breaks only after its reply, so it is
    // the second that is refused.
    jest.spyOn(blockchain, 'sendBlockchainMessage').mockImplementationOnce(async (...message) => {
      const reply = await send(...message);
      net.breakRoute({ path: '/v2/blockchain/message', status: 400 });
      return reply;
    });
    const failure = await confirm().catch((error) => error);
    expect(failure.message).toBe('Sending stopped after 1 of 3 messages. Check your history.');
    // An app that took it for a refusal would ask for the first message again.
    expect([mayHaveSent(failure), onSuccess.mock.calls]).toEqual([true, []]);
    expect(await net.sent()).toEqual(['indexer']);
  });

  test('is not told that nothing was sent if the app ended after the first message', async () => {
    const { wallet, confirm } = await openThree();
    const { blockchain } = wallet.skyvane;
    const send = blockchain.sendBlockchainMessage;
    // Settles when the second message is being sent. That send never answers, as if the app had
    // ended there, which is why confirm isn't awaited.
    const ended = new Promise<void>((resolve) => {
      jest
        .spyOn(blockchain, 'sendBlockchainMessage')
        .mockImplementationOnce(send)
        .mockImplementationOnce(() => {
          resolve();
          return new Promise(() => {});
        });
    });
    void confirm();
    await ended;
    phases.clear();
    await net.chain.advance(400);
    await lookForNews(wallet);
    // The first message did go out, so neither a success nor a failure of the whole can be
    // reported.
    expect(untold.data[getAccountKey(wallet)]?.news).toBe('unknown');
  });

  test('may try again if another device took the place of the first message', async () => {
    const { wallet, friend, confirm } = await openThree();
    // The same seqno as the first of the three. Once the chain has taken this one, that first
    // message can no longer be accepted.
    const order = { to: newAddress(), amount: 1n, bounce: false, seqno: 0 };
    const elsewhere = Cell.fromBase64(await buildLedgerBoc(wallet, order));
    // Puts the other device's transfer on the chain in place of ours and answers as though all
    // went well, so only the seqno gives it away.
    jest.spyOn(wallet.skyvane.blockchain, 'sendBlockchainMessage').mockImplementationOnce(async () => {
      await net.chain.send(elsewhere);
      return '';
    });
    await expect(confirm()).rejects.toThrow(SeqnoUsedError);
    expect(net.receivedBy(friend)).toEqual([]);
    expect(untold.data[getAccountKey(wallet)]).toBeUndefined();
    // Another run reads the seqno anew and signs all three again, now from 1, so they aren't tied
    // to the used one.
    await confirm();
    expect(net.receivedBy(friend)).toHaveLength(3);
  });
});
