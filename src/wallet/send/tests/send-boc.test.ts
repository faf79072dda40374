/*
 * Sends signed orders through a local network and checks which routes they took and how the send
 * ended. A test signs with `sign`, hands the result to `sendBoc`, and compares the messages that
 * the network has listed since the test began. The tests cover the terms inside an order, the
 * refusals before anything leaves, the way from the relay to the indexer, and the wait when the
 * indexer gives no answer. One engine serves all tests, so a fault is set within the test that
 * needs it and mended before the next.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { internal, toNano } from '@ton/core';
import { config } from '../../config/config';
import type { AuthType } from '../../contracts/transfer';
import { WalletContractVersion } from '../../model/contract-version';
import { readOrder } from '../../transactions/readOrder';
import type { Wallet } from '../../Wallet';
import { buildSignerBoc, loadTerms } from '../build-boc';
import { IndexerLatencyError, MessageExpiredError, SendPendingError } from '../errors';
import { useIsSendUnanswered } from '../outgoing';
import { sendBoc } from '../send-boc';
import { sendTonBoc } from '../ton-transfer';
import { newAddress, setUpTransfers } from './setUpTransfers';

const net = setUpTransfers();
const { LockupV1, ...ordinary } = WalletContractVersion;
const INDEXER = '/v2/blockchain/message';

/**
 * Without given terms it loads the current ones, so a second order gets a new seqno only once the
 * first has been carried out.
 */
async function sign(wallet: Wallet, terms?: { seqno: number; timeout?: number }) {
  // Nothing is deployed at the fresh address, so a bounceable message would come back.
  const messages = [internal({ to: newAddress(), value: toNano('0.1'), bounce: false })];
  return buildSignerBoc(wallet, { ...(terms ?? (await loadTerms(wallet))), messages });
}

/**
 * The first order goes straight to the blockchain API, past `sendBoc`, so that the test's own send
 * is the first that `sendBoc` handles for this wallet.
 */
async function addDeployedWallet() {
  const wallet = await net.addWallet();
  await wallet.skyvane.blockchain.sendBlockchainMessage({ boc: await sign(wallet) });
  return wallet;
}

/**
 * Whether a send is unanswered is read through a hook here, which needs a rendered component. It
 * is unmounted afterwards so that it doesn't update outside of `act` later.
 */
async function waitUntilUnanswered(wallet: Wallet) {
  const { result, unmount } = await renderHook(() => useIsSendUnanswered(wallet));
  await waitFor(() => expect(result.current).toBe(true), { timeout: 60_000 });
  await unmount();
}

afterEach(() => jest.restoreAllMocks());

// Nothing is sent here, so an empty wallet with an invented seqno will do.
test.each(Object.values(ordinary))('the terms of a %s order are read back', async (version) => {
  const wallet = await net.addWallet(version, '0');
  const terms = { seqno: 41, timeout: 1_900_000_000, messages: [] };
  const read = async (authType: AuthType) =>
    readOrder(await buildSignerBoc(wallet, terms, authType), version);
  // Only a W5 wallet makes a different order for the relay. The others yield one that isn't for
  // the relay, even when asked for the internal kind.
  const expected = { seqno: 41, validUntil: 1_900_000_000, isForRelay: false };
  expect(await read('external')).toMatchObject(expected);
  expect(await read('internal')).toMatchObject({ ...expected, isForRelay: wallet.isAnyW5 });
});

// A latency of 270 s still passes and 271 s doesn't. An indexer that says it is offline is refused
// even with a latency of 0, and so is one whose status can't be read.
test.each([
  ['270 s behind', { body: { rest_online: true, indexing_latency: 270 } }, ['indexer']],
  ['271 s behind', { body: { rest_online: true, indexing_latency: 271 } }, []],
  ['offline', { body: { rest_online: false, indexing_latency: 0 } }, []],
  ['silent', { status: 500 }, []],
])('an indexer that is %s', async (_, fault, sent) => {
  const { wallet } = net.engine;
  await net.breakRoute({ path: '/v2/status', ...fault });
  // The `false` keeps the relay out, so the only route that can be listed is the indexer. The
  // thrown error is turned into a value, since one row expects none.
  const error = await sendBoc(wallet, await sign(wallet), false).catch((thrown) => thrown);
  expect(error instanceof IndexerLatencyError).toBe(sent.length === 0);
  expect(await net.sent()).toEqual(sent);
});

test('what expired while it was signed is sent nowhere', async () => {
  const { wallet } = net.engine;
  // With a lifetime of 0, the order is out of date as soon as it is signed.
  const { seqno, timeout } = await loadTerms(wallet, 0);
  await expect(sendBoc(wallet, await sign(wallet, { seqno, timeout }))).rejects.toThrow(MessageExpiredError);
  expect(await net.sent()).toEqual([]);
});

// The first send leaves two entries, the relay's refusal and then the indexer. The second leaves
// one, because the relay is skipped.
test('the indexer gets a message that the relay refuses, or may not be asked for', async () => {
  const { wallet } = net.engine;
  await sendBoc(wallet, await sign(wallet));
  await config.set({ disable_battery_send: true });
  await sendBoc(wallet, await sign(wallet));
  // The config is shared by the tests of this file, so the flag is put back before an assertion
  // can throw.
  await config.set({ disable_battery_send: false });
  expect(await net.sent()).toEqual(['battery refused', 'indexer', 'indexer']);
});

describe('a send without an answer', () => {
  test.each(Object.values(ordinary))('of a %s wallet succeeds once the seqno has moved', async (version) => {
    const wallet = await net.addWallet(version);
    // The message arrives and only the reply is lost, so the moved seqno is the only sign of
    // success. Had the first send returned before that, the second would be signed with a used
    // seqno.
    await net.breakRoute({ path: INDEXER, drop: true, replyOnly: true });
    await sendBoc(wallet, await sign(wallet), false);
    await sendBoc(wallet, await sign(wallet), false);
    expect(await net.sent()).toEqual(['indexer', 'indexer']);
  });

  test('holds back other sends, and succeeds when the message arrives late', async () => {
    const wallet = await addDeployedWallet();
    const boc = await sign(wallet);
    // Here the message itself doesn't get through, and only the first attempt fails. The wallet
    // therefore stays unanswered until the test delivers the same order by hand.
    await net.breakRoute({ path: INDEXER, status: 504, times: 1 });
    const sending = sendBoc(wallet, boc, false);
    await waitUntilUnanswered(wallet);
    // The second wallet shows that the hold applies per wallet and not to the whole app.
    const { result } = await renderHook(() => [wallet, net.engine.wallet].map(useIsSendUnanswered));
    expect(result.current).toEqual([true, false]);

    // Signing the orders above has been counted too. From here on the count tells whether the
    // refused transfer got as far as asking the user.
    net.seen.signing.mockClear();
    const again = sendTonBoc(wallet, { recipient: newAddress().toString(), sendAmountNano: 1n });
    await expect(again).rejects.toThrow(SendPendingError);
    expect(net.seen.signing).not.toHaveBeenCalled();

    // The same signed order arrives by another way. It moves the seqno, which ends the waiting
    // send without a second payment.
    await wallet.skyvane.blockchain.sendBlockchainMessage({ boc });
    await act(() => sending);
    expect(result.current).toEqual([false, false]);
  });
});
