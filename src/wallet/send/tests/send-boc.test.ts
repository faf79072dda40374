import { act, renderHook, waitFor } from '@testing-library/react-native';
import { internal, toNano } from '@ton/core';
import { storage } from '@/platform/storage';
import { HttpError } from '@/utils/http';
import { config } from '../../config/config';
import { WalletContractVersion } from '../../model/contract-version';
import { readOrder } from '../../transactions/readOrder';
import type { Wallet } from '../../Wallet';
import { buildSignerBoc, loadTerms } from '../build-boc';
import {
  AlreadySentError,
  IndexerLatencyError,
  MessageExpiredError,
  SendPendingError,
  UnknownOutcomeError,
} from '../errors';
import { sendBoc } from '../send-boc';
import { sendTonBoc } from '../ton-transfer';
import { assertNoUnansweredSend, useIsSendUnanswered } from '../unanswered';
import { newAddress, setUpTransfers } from './setUpTransfers';

jest.setTimeout(120_000);

const net = setUpTransfers();
const { LockupV1, ...ordinary } = WalletContractVersion;
const INDEXER = '/v2/blockchain/message';
const RELAY = '/battery/message';

async function sign(wallet: Wallet, terms?: { seqno: number; timeout?: number }) {
  const messages = [internal({ to: newAddress(), value: toNano('0.1'), bounce: false })];
  return buildSignerBoc(wallet, { ...(terms ?? (await loadTerms(wallet))), messages });
}

async function addDeployedWallet() {
  const wallet = await net.addWallet();
  await wallet.skyvane.blockchain.sendBlockchainMessage({ boc: await sign(wallet) });
  return wallet;
}

async function waitUntilUnanswered(wallet: Wallet) {
  const { result, unmount } = await renderHook(() => useIsSendUnanswered(wallet));
  await waitFor(() => expect(result.current).toBe(true), { timeout: 60_000 });
  await unmount();
}

afterEach(() => jest.restoreAllMocks());

test.each(Object.values(ordinary))('the terms of a %s order are read back', async (version) => {
  const wallet = await net.addWallet(version, '0');
  const boc = await sign(wallet, { seqno: 41, timeout: 1_900_000_000 });
  expect(readOrder(boc, version)).toEqual({ seqno: 41, validUntil: 1_900_000_000 });
});

test.each([
  [true, 270, ['indexer']],
  [true, 271, []],
  [false, 0, []],
])('an indexer that is online: %s, %d s behind', async (rest_online, indexing_latency, sent) => {
  const { wallet } = net.engine;
  await net.breakRoute({ path: '/v2/status', body: { rest_online, indexing_latency } });
  const error = await sendBoc(wallet, await sign(wallet), false).catch((thrown) => thrown);
  expect(error instanceof IndexerLatencyError).toBe(sent.length === 0);
  expect(await net.sent()).toEqual(sent);
});

test('the indexer gets a message that the relay refuses, or may not be asked for', async () => {
  const { wallet } = net.engine;
  await sendBoc(wallet, await sign(wallet));
  await config.set({ disable_battery_send: true });
  await sendBoc(wallet, await sign(wallet));
  await config.set({ disable_battery_send: false });
  expect(await net.sent()).toEqual(['battery refused', 'indexer', 'indexer']);
});

describe('a send without an answer', () => {
  /** The message reaches the chain, but the connection breaks before the reply. */
  function loseReply(path: string) {
    const realFetch = fetch;
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
      if (!String(url).endsWith(path)) return realFetch(url, init);
      await realFetch(net.engine.localnet.url + INDEXER, init);
      throw new TypeError('Connection lost');
    });
  }

  test.each(Object.values(ordinary))('of a %s wallet succeeds once the seqno has moved', async (version) => {
    const wallet = await net.addWallet(version);
    loseReply(INDEXER);
    await sendBoc(wallet, await sign(wallet), false);
    await sendBoc(wallet, await sign(wallet), false);
    expect(await net.sent()).toEqual(['indexer', 'indexer']);
  });

  test("from the relay succeeds despite the indexer's refusal of the same message", async () => {
    const { wallet } = net.engine;
    loseReply(RELAY);
    await sendBoc(wallet, await sign(wallet));
    expect(await net.sent()).toEqual(['indexer', 'indexer refused']);
  });

  test('holds back other sends, and succeeds when the message arrives late', async () => {
    const wallet = await addDeployedWallet();
    const boc = await sign(wallet);
    await net.breakRoute({ path: INDEXER, status: 504, times: 1 });
    const sending = sendBoc(wallet, boc, false);
    await waitUntilUnanswered(wallet);
    const { result } = await renderHook(() => [wallet, net.engine.wallet].map(useIsSendUnanswered));
    expect(result.current).toEqual([true, false]);

    net.seen.signing.mockClear();
    const again = sendTonBoc(wallet, { recipient: newAddress().toString(), sendAmountNano: 1n });
    await expect(again).rejects.toThrow(SendPendingError);
    expect(net.seen.signing).not.toHaveBeenCalled();

    await wallet.skyvane.blockchain.sendBlockchainMessage({ boc });
    await act(() => sending);
    expect(result.current).toEqual([false, false]);
  });

  test.each([
    ['fails once it has expired', null, MessageExpiredError],
    [
      'stays unknown when the seqno is unreadable',
      { path: '/v2/wallet/*/seqno', status: 500 },
      UnknownOutcomeError,
    ],
    [
      'stays unknown when the indexer lags',
      { path: '/v2/status', body: { rest_online: true, indexing_latency: 900 } },
      UnknownOutcomeError,
    ],
  ])('%s', async (_, fault, error) => {
    const wallet = await addDeployedWallet();
    await net.breakRoute({ path: INDEXER, drop: true, times: 1 });
    const outcome = sendBoc(wallet, await sign(wallet), false).catch((thrown) => thrown);
    await waitUntilUnanswered(wallet);
    if (fault) await net.breakRoute(fault);
    await net.chain.advance(400);

    expect(await outcome).toBeInstanceOf(error);
    await expect(assertNoUnansweredSend(wallet)).resolves.toBeUndefined();
  });

  test("isn't taken for accepted when another message used its seqno before", async () => {
    const wallet = await addDeployedWallet();
    const stale = await sign(wallet);
    await sendBoc(wallet, await sign(wallet), false);
    await net.breakRoute({ path: INDEXER, drop: true });
    await expect(sendBoc(wallet, stale, false)).rejects.toThrow(HttpError);
  });

  test("isn't taken for accepted when its seqno of 0 only stood in for an unreadable one", async () => {
    const wallet = await addDeployedWallet();
    await net.breakRoute({ path: '/v2/wallet/*/seqno', status: 500, times: 2 });
    await net.breakRoute({ path: INDEXER, drop: true });
    await expect(sendBoc(wallet, await sign(wallet), false)).rejects.toThrow(HttpError);
  });
});

describe('one message at a time', () => {
  const pay = (wallet: Wallet) =>
    sendTonBoc(wallet, {
      recipient: newAddress().toString(),
      sendAmountNano: 1n,
      shouldAttemptWithRelayer: false,
    });

  test('a send that waits for its reply holds back the next', async () => {
    const wallet = await addDeployedWallet();
    const [first, second] = [await sign(wallet), await sign(wallet)];
    const outcomes = await Promise.allSettled([first, second].map((boc) => sendBoc(wallet, boc, false)));
    expect(outcomes).toContainEqual({ status: 'rejected', reason: new SendPendingError() });
    expect(await net.sent()).toEqual(['indexer', 'indexer']);
  });

  test("a message that was accepted but isn't in a block yet keeps its seqno until it expires", async () => {
    const wallet = await addDeployedWallet();
    jest.spyOn(wallet.skyvane.blockchain, 'sendBlockchainMessage').mockResolvedValueOnce('');
    await pay(wallet);
    await expect(pay(wallet)).rejects.toThrow(SendPendingError);
    await net.chain.advance(400);
    await pay(wallet);
  });

  describe('after a restart in the middle of a send', () => {
    /** Leaves the storage as it was while the message travelled. */
    async function interruptSend() {
      const wallet = await addDeployedWallet();
      const boc = await sign(wallet);
      jest
        .spyOn(wallet.skyvane.blockchain, 'sendBlockchainMessage')
        .mockRejectedValueOnce(new Error('Killed'));
      jest.spyOn(storage, 'removeItem').mockResolvedValueOnce();
      await expect(sendBoc(wallet, boc, false)).rejects.toThrow('Killed');
      net.seen.signing.mockClear();
      return { wallet, arrive: () => wallet.skyvane.blockchain.sendBlockchainMessage({ boc }) };
    }

    test('the next send waits for it, then tells once that it went through', async () => {
      const { wallet, arrive } = await interruptSend();
      await expect(pay(wallet)).rejects.toThrow(SendPendingError);
      await arrive();
      await expect(pay(wallet)).rejects.toThrow(AlreadySentError);
      expect(net.seen.signing).not.toHaveBeenCalled();
      await pay(wallet);
    });

    test.each([true, false])('long after, it stops nothing (arrived: %s)', async (hasArrived) => {
      const { wallet, arrive } = await interruptSend();
      if (hasArrived) await arrive();
      await net.chain.advance(400);
      await expect(pay(wallet)).resolves.toBeUndefined();
    });
  });

  test('a full storage stops no send', async () => {
    const wallet = await addDeployedWallet();
    jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('Full'));
    await expect(pay(wallet)).resolves.toBeUndefined();
  });
});
