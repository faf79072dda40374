/*
 * Runs whole transfers of TON, encrypted comments and inscriptions, from the request to what
 * arrives on a local chain. Balances and received messages are read from the chain itself, which
 * makes them an independent check of the estimated fees and of what the builders report. The
 * refusals are checked in two ways: by the error that is thrown, and by the signing count, which
 * shows that the user wasn't asked to unlock or confirm. The tests share one engine, and those
 * that depend on an exact balance or an undeployed contract add a wallet of their own.
 */
import { comment, internal, toNano } from '@ton/core';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { WalletContractVersion } from '../../model/contract-version';
import { refresh, TEST_PASSCODE } from '../../testing/startTestEngine';
import { generateMnemonic, mnemonicToKeyPair } from '../../vault/mnemonic';
import { vd } from '../../vd';
import type { Wallet } from '../../Wallet';
import { buildSignerBoc, loadTerms } from '../build-boc';
import { createCommentPayload, createEstimatePayload } from '../comment-payload';
import { decryptMessageComment } from '../encrypted-comment';
import { CommentEncryptionError, IndexerLatencyError, MismatchError, SendPendingError } from '../errors';
import { checkIsInsufficient } from '../funds';
import { estimateInscriptionTransferFee, sendInscriptionBoc } from '../inscription-transfer';
import { sendBoc } from '../send-boc';
import { estimateTonTransferFee, sendTonBoc, type TonTransferRequest } from '../ton-transfer';
import { newAddress, setUpTransfers } from './setUpTransfers';

const net = setUpTransfers();
/**
 * The lockup wallet is kept out of the tables because it needs a config key at import and a
 * separate order to deploy. It has its own test below.
 */
const { LockupV1, ...ordinary } = WalletContractVersion;
const ONE = toNano(1);

/**
 * The relay is off unless a test asks for it, so a successful send is listed as a single
 * "indexer". The recipient is new each time, and thus not deployed.
 */
const send = (wallet: Wallet, request: Partial<TonTransferRequest> = {}) =>
  sendTonBoc(wallet, {
    recipient: newAddress().toString(),
    sendAmountNano: ONE,
    shouldAttemptWithRelayer: false,
    ...request,
  });

describe.each([...Object.values(ordinary), 'Ledger' as const])('%s', (kind) => {
  test('deploys with its first transfer, costs what was estimated, and can send all', async () => {
    const wallet = kind === 'Ledger' ? await net.addLedger() : await net.addWallet(kind);
    const own = wallet.contract.address;
    const to = newAddress();
    // The builders work for the wallet that they are given, not for the current one.
    await vd.switchWallet(net.engine.wallet.identifier);

    // The order counts: the first transfer also deploys the contract, so its fee differs from the
    // later ones. The texts are 12, 120 and 121 characters long.
    for (const text of ['Not deployed', 'Deployed'.padEnd(120, '.'), 'Longer'.padEnd(121, '.')]) {
      const request = { recipient: to.toString(), sendAmountNano: ONE, payload: comment(text) };
      const before = await net.balanceOf(own);
      const { fee } = await estimateTonTransferFee(wallet, request);
      await send(wallet, request);

      expect(net.receivedBy(to).at(-1)).toMatchObject({ value: ONE, bounce: false });
      expect(net.receivedBy(to).at(-1)?.body.equals(comment(text))).toBe(true);
      // Without the 1 TON that was sent, only the fees are left. The ratio below must be within
      // 0.005 of 1, so the estimate may be off by about half a percent.
      const paid = before - ONE - (await net.balanceOf(own));
      expect(Number(paid) / Number(fee)).toBeCloseTo(1, 2);
    }

    // The amount is the whole balance, with nothing set aside for fees. With `isSendAll` they come
    // out of the amount, where an ordinary transfer would be refused.
    await send(wallet, {
      recipient: to.toString(),
      sendAmountNano: await net.balanceOf(own),
      isSendAll: true,
    });
    expect(await net.balanceOf(own)).toBe(0n);
    // Of the 10 TON, 3 arrived in the loop and the rest here. All four transfers together may thus
    // cost less than 0.1 TON in fees.
    expect(await net.balanceOf(to)).toBeGreaterThan(toNano('9.9'));
    expect(await net.sent()).toEqual(['indexer', 'indexer', 'indexer', 'indexer']);
    // One for each transfer: the three estimates asked for no unlock.
    expect(net.seen.signing).toHaveBeenCalledTimes(4);
  });
});

// The amount that the user saw may differ from the real balance by a hundredth either way: for 10
// TON, 9.9 and 10.1 still pass, and 9.89 and 10.11 don't. If the balance can't be loaded, even the
// right amount is refused, as nothing confirms it.
test.each([
  ['9.9', true, true],
  ['10.1', true, true],
  ['9.89', true, false],
  ['10.11', true, false],
  ['10', false, true],
])('a send-all of 10 TON, shown as %s (balance loads: %s), is sent: %s', async (shown, loads, isSent) => {
  const wallet = await net.addWallet();
  if (!loads) jest.spyOn(wallet.balances, 'load').mockRejectedValue(new Error('Timeout'));
  const sending = send(wallet, { sendAmountNano: toNano(shown), isSendAll: true });
  await (isSent ? sending : expect(sending).rejects.toThrow(MismatchError));
  expect(net.seen.signing).toHaveBeenCalledTimes(isSent ? 1 : 0);
  expect(await net.sent()).toEqual(isSent ? ['indexer'] : []);
});

// Stops a send-all between its signature and its departure, and tries a second payment in that
// gap. The wallet must already count as busy then, although nothing has been sent.
test('no other payment begins while the balance of a signed send-all is looked at', async () => {
  const wallet = await net.addWallet();
  // Replaced by the function that lets the held balance go. It may be called only after `looking`
  // has resolved, or it does nothing.
  let answer = () => {};
  const looking = new Promise<void>((resolve) => {
    jest.spyOn(wallet.balances, 'load').mockImplementation(async () => {
      // Loads before the signature answer at once. The first one after it reports through
      // `looking` and then hangs until `answer` is called.
      if (net.seen.signing.mock.calls.length > 0) {
        resolve();
        await new Promise<void>((release) => {
          answer = release;
        });
      }
      return wallet.balances.state.data;
    });
  });
  const sending = send(wallet, { sendAmountNano: toNano(10), isSendAll: true });
  await looking;
  // This has to be refused before it loads the balance, because that load would hang as well.
  await expect(send(wallet)).rejects.toThrow(SendPendingError);
  answer();
  await sending;
  expect(await net.sent()).toEqual(['indexer']);
});

test.each(Object.values(ordinary))('%s sends four messages in one', async (version) => {
  const wallet = await net.addWallet(version);
  const recipients = [1, 2, 3, 4].map(newAddress);
  // Every message has a different value, 0.5 to 3.5 TON, so that swapped recipients would show.
  const messages = recipients.map((to, index) => internal({ to, value: toNano(index + 0.5), bounce: false }));
  await sendBoc(wallet, await buildSignerBoc(wallet, { ...(await loadTerms(wallet)), messages }), false);

  const values = recipients.map((to) => net.receivedBy(to).map(({ value }) => value));
  // Each inner list has one entry: a recipient who was paid twice or not at all would fail here.
  expect(values).toEqual([0.5, 1.5, 2.5, 3.5].map((tons) => [toNano(tons)]));
  expect(await net.sent()).toEqual(['indexer']);
});

test('a lockup wallet sends once it is deployed', async () => {
  // Any 32 bytes will do, since this test never signs with the key that belongs to them.
  const configPubKey = Buffer.alloc(32, 7).toString('base64');
  const [identifier = ''] = await vd.importWallet(await generateMnemonic(), TEST_PASSCODE, [LockupV1], {
    configPubKey,
    workchain: 0,
  });
  const wallet = vd.wallets.get(identifier);
  if (!wallet) throw new Error('The wallet was not added');
  await net.engine.fund(wallet, '10');
  // Deploying takes an order of its own, with no messages in it. Its seqno is given as 0, because
  // there is no contract yet that could be asked.
  await sendBoc(wallet, await buildSignerBoc(wallet, { seqno: 0, messages: [] }), false);

  const to = newAddress();
  await send(wallet, { recipient: to.toString() });
  expect(net.receivedBy(to)).toMatchObject([{ value: ONE }]);
});

// For an active account the flag in the address decides. If the lookup fails it is followed too,
// so a bounceable address stays bounceable. Only for an account that isn't deployed is it
// overruled, as the first transfers above show with their `bounce: false`.
test.each([
  ['bounceable, active', true, true, true],
  ['non-bounceable, active', false, true, false],
  ['bounceable, lookup fails', true, false, true],
])('bounce: %s', async (_, bounceable, isLookupUp, bounce) => {
  const { alice } = net.engine.localnet.assets.mainnet.people;
  const recipient = alice.toString({ bounceable });
  // The path holds the address exactly as it is written in the request, so only the lookup of this
  // recipient fails.
  if (!isLookupUp) await net.breakRoute({ path: `/v2/accounts/${recipient}`, status: 500 });
  await send(net.engine.wallet, { recipient });
  expect(net.receivedBy(alice).at(-1)).toMatchObject({ value: ONE, bounce });
});

describe('funds', () => {
  // The limit is found from an estimate for half the balance: what is left of 1 TON after that fee
  // is the most that can be sent. The test then goes 2000 nanotons over it and under it.
  test('the most that passes the check arrives; a little more opens the sheet and signs nothing', async () => {
    const wallet = await net.addWallet(WalletContractVersion.v5R1, '1');
    const to = newAddress();
    const request = (sendAmountNano: bigint) => ({ recipient: to.toString(), sendAmountNano });
    const { fee = '' } = await estimateTonTransferFee(wallet, request(ONE / 2n));
    // Storage fees grow by the second.
    const margin = 2000n;
    const most = ONE - BigInt(fee);

    // The estimate and the send check the funds separately, so the sheet opens twice.
    await expect(estimateTonTransferFee(wallet, request(most + margin))).rejects.toThrow(CanceledActionError);
    await expect(send(wallet, request(most + margin))).rejects.toThrow(CanceledActionError);
    expect(net.seen.insufficientFunds).toHaveBeenCalledTimes(2);
    // The total is the amount plus the fee: 1 TON and the margin make about 1000002000. The last
    // four digits are left open because the fee changes a little between the two estimates.
    expect(net.seen.insufficientFunds).toHaveBeenLastCalledWith({
      totalAmount: expect.stringMatching(/^100000\d{4}$/),
      balance: '1000000000',
      walletIdentifier: wallet.identifier,
    });
    expect(net.seen.toast).not.toHaveBeenCalled();
    expect(net.seen.signing).not.toHaveBeenCalled();

    await send(wallet, request(most - margin));
    expect(net.receivedBy(to)).toMatchObject([{ value: most - margin }]);
  });

  // A failed emulation leaves out `fee` instead of giving 0, and tells the user once. Sending goes
  // on without it, but the amount alone is still compared with the balance, which stops the 1000
  // TON.
  test('without an emulation the fee is unknown, and the amount is still checked', async () => {
    const { wallet } = net.engine;
    const recipient = newAddress().toString();
    await net.breakRoute({ path: '/v2/wallet/emulate', status: 500 });

    expect(await estimateTonTransferFee(wallet, { recipient, sendAmountNano: ONE })).toEqual({
      battery: false,
    });
    expect(net.seen.toast.mock.calls).toEqual([['Failed to estimate fee']]);
    await expect(send(wallet, { sendAmountNano: toNano(1000) })).rejects.toThrow(CanceledActionError);
  });

  test('whoever has closed the screen is neither shown a shortfall nor told of a failed estimate', async () => {
    const { wallet } = net.engine;
    const request = { recipient: newAddress().toString(), sendAmountNano: toNano(1000) };
    // Already aborted before the call, so the shortfall of a 1000 TON transfer is found for nobody
    // and no sheet may open.
    const signal = AbortSignal.abort();
    await expect(send(wallet, { ...request, signal })).rejects.toThrow(CanceledActionError);
    await expect(estimateTonTransferFee(wallet, { ...request, signal })).rejects.toThrow(CanceledActionError);

    await net.breakRoute({ path: '/v2/wallet/emulate', status: 500 });
    const screen = new AbortController();
    // The original is kept, bound to its object, because the spy takes its place on
    // `wallet.balances`.
    const load = wallet.balances.load.bind(wallet.balances);
    // Closes the screen in the middle of the estimate, where a check at the start would no longer
    // notice it.
    jest.spyOn(wallet.balances, 'load').mockImplementationOnce(() => {
      screen.abort();
      return load();
    });
    // With an amount that the wallet can pay, a shortfall can't be the cause of the rejection.
    // What remains is the closed screen, which also has to keep the failed emulation quiet.
    const affordable = { ...request, sendAmountNano: ONE, signal: screen.signal };
    await expect(estimateTonTransferFee(wallet, affordable)).rejects.toThrow(CanceledActionError);
    expect(net.seen.insufficientFunds).not.toHaveBeenCalled();
    expect(net.seen.toast).not.toHaveBeenCalled();
  });

  // The wallet was funded with 1 TON before the route broke. Measured against that, 5 TON are
  // refused and 0.5 TON go out. A send-all is stricter and needs a fresh balance.
  test("the last known balance counts when it can't be reloaded", async () => {
    const wallet = await net.addWallet(WalletContractVersion.v4R2, '1');
    await net.breakRoute({ path: '/v2/accounts/*', status: 500 });
    await expect(send(wallet, { sendAmountNano: toNano(5) })).rejects.toThrow(CanceledActionError);
    await send(wallet, { sendAmountNano: toNano('0.5') });
    expect(await net.sent()).toEqual(['indexer']);
  });

  // It compares the bare amount, without fees: exactly 1 TON passes and one nanoton more doesn't.
  // Unlike the check before a send, it doesn't fall back on the last known balance, but reports
  // `null` and lets the amount through.
  test('the quick test allows the whole balance, and anything when that is unknown', async () => {
    const wallet = await net.addWallet(WalletContractVersion.v4R2, '1');
    expect(await checkIsInsufficient(ONE, wallet)).toEqual({ insufficient: false, balance: '1000000000' });
    expect(await checkIsInsufficient(ONE + 1n, wallet)).toMatchObject({ insufficient: true });
    await net.breakRoute({ path: '/v2/accounts/*', status: 500 });
    expect(await checkIsInsufficient(ONE + 1n, wallet)).toEqual({ insufficient: false, balance: null });
  });
});

describe('an encrypted comment', () => {
  const secret = { comment: 'The key is under the mat 🔑', isEncrypted: true };

  test("is read back from the recipient's history with the recipient's key", async () => {
    const { wallet: reader, mnemonic } = await net.engine.addWallet();
    // Deploys the reader's wallet. Encrypting needs the recipient's public key, and that can be
    // read from the chain only once the contract is there.
    await send(reader);
    const { wallet } = net.engine;
    const recipient = reader.address.ton.friendly;
    const payload = await createCommentPayload(wallet, { ...secret, recipient });
    await send(wallet, { recipient, payload });

    // Events come newest first, so one is enough to get the transfer that was just made.
    const page = { accountId: recipient, limit: 1, subject_only: true };
    const { events } = await reader.skyvane.accounts.getAccountEvents(page);
    const cipher = events[0].actions[0].TonTransfer?.encrypted_comment?.cipher_text ?? '';
    const { publicKey, secretKey } = await mnemonicToKeyPair(mnemonic);
    // The sender's address goes into the decryption along with the recipient's keys, so it must be
    // that of the paying wallet and not the reader's.
    const text = decryptMessageComment(
      Buffer.from(cipher, 'hex'),
      publicKey,
      secretKey,
      wallet.address.ton.raw,
    );
    expect(text).toBe(secret.comment);
    // Fees depend on the size of a message. The payload for estimates therefore has to be as long
    // as the encrypted one, though it is made without the recipient's key.
    expect(createEstimatePayload(wallet, secret)?.toBoc().length).toBe(payload?.toBoc().length);
  });

  // There are three reasons why it can't: the recipient has no public key on the chain, a Ledger
  // is the sender, or the transfer is an inscription, whose comment holds the order itself. Each
  // ends in an error before signing, not in a readable comment.
  test('never goes in clear, or is dropped, when it can not travel encrypted', async () => {
    const { wallet } = net.engine;
    const ledger = await net.addLedger();
    const recipient = net.engine.localnet.assets.mainnet.people.alice.toString();
    const payload = createEstimatePayload(wallet, secret);
    const inscription = { ticker: 'nano', type: 'ton20' };

    // Functions, so that each attempt starts in its own turn and its rejection meets the `expect`
    // that waits for it.
    for (const attempt of [
      () => createCommentPayload(wallet, { ...secret, recipient: newAddress().toString() }),
      () => createCommentPayload(ledger, { ...secret, recipient }),
      () => sendInscriptionBoc(wallet, { recipient, sendAmountNano: 1n, inscription, payload }),
    ]) {
      await expect(attempt()).rejects.toThrow(CommentEncryptionError);
    }
    expect(net.seen.signing).not.toHaveBeenCalled();
  });
});

test.each(['wallet', 'Ledger'])('an inscription of a %s moves by a carrier of 0.05 TON', async (kind) => {
  const wallet = await (kind === 'Ledger' ? net.addLedger() : net.addWallet());
  // Gives the account its inscriptions on the network. The app learns of them only with the
  // refresh that follows.
  await net.engine.localnet.enrich(wallet.contract.address);
  await refresh(wallet);
  const accountId = newAddress().toRawString();
  const inscription = { ticker: 'nano', type: 'ton20' };
  const request = { recipient: accountId, sendAmountNano: toNano(12), inscription, payload: comment('Hi') };

  const { fee } = await estimateInscriptionTransferFee(wallet, request);
  const before = await net.balanceOf(wallet.contract.address);
  await sendInscriptionBoc(wallet, request);
  const paid = before - (await net.balanceOf(wallet.contract.address));
  // About 0.05 TON for the carrier and 0.006 TON in fees leave the wallet. The estimate is
  // compared with the whole of that, so the fee of an inscription includes its carrier, while that
  // of a TON transfer leaves out the amount.
  expect([Number(paid) / 1e9, Number(fee) / Number(paid)]).toEqual([
    expect.closeTo(0.056, 2),
    expect.closeTo(1, 3),
  ]);

  const { inscriptions } = await wallet.skyvane.experimental.getAccountInscriptions({ accountId });
  // 12 units with nine decimals. The recipient is new, so the balance consists of this transfer
  // alone.
  expect(inscriptions).toMatchObject([{ ...inscription, balance: '12000000000' }]);
  expect(await net.sent()).toEqual(['indexer']);
});

// The text of the order comes from a server, while the user confirmed a recipient, an amount and a
// ticker. Each row changes one of these three, and it must be noticed before the signature.
test.each([
  ['recipient', { to: newAddress().toString() }],
  ['amount', { amt: '5000' }],
  ['ticker', { tick: 'dogs' }],
])('an order for another %s than was confirmed is not signed', async (_, lie) => {
  const { wallet } = net.engine;
  const recipient = newAddress().toString();
  const order = { p: 'ton-20', op: 'transfer', tick: 'nano', to: recipient, amt: '1' };
  // Valid for one request, so each `confirm` needs an `answerWith` before it.
  const answerWith = (text: string) =>
    jest
      .spyOn(wallet.skyvane.experimental, 'getInscriptionOpTemplate')
      .mockResolvedValueOnce({ destination: recipient, comment: `data:application/json,${text}` });
  const confirm = () =>
    sendInscriptionBoc(wallet, {
      recipient,
      sendAmountNano: 1n,
      inscription: { ticker: 'nano', type: 'ton20' },
    });

  // The later spread wins, so the order has each name once, with one false value.
  answerWith(JSON.stringify({ ...order, ...lie }));
  await expect(confirm()).rejects.toThrow(MismatchError);
  // Readers differ on which of two equal names counts.
  const lieFirst = JSON.stringify(lie).slice(0, -1);
  // Puts the false value before the true one, as in `{"amt":"5000","p":"ton-20",…,"amt":"1"}`.
  // `JSON.parse` keeps the last and would see the confirmed amount. The second form has a space
  // before the colon and the third writes a letter of the name as an escape, so looking for the
  // name in the raw text isn't enough to find the double.
  for (const double of [lieFirst, lieFirst.replace(':', ' :'), lieFirst.replace('t', '\\u0074')]) {
    answerWith(`${double},${JSON.stringify(order).slice(1)}`);
    await expect(confirm()).rejects.toThrow(MismatchError);
  }
  expect(net.seen.signing).not.toHaveBeenCalled();
});

test('a broken address fails before anything is signed', async () => {
  // An exclamation mark occurs in no form of an address, so this one can't be parsed at all.
  const broken = `${newAddress().toString().slice(0, -2)}!!`;
  await expect(send(net.engine.wallet, { recipient: broken })).rejects.toThrow();
  expect(net.seen.signing).not.toHaveBeenCalled();
});

test('with an unreadable seqno nothing is signed', async () => {
  const wallet = await net.addWallet();
  // Deploys the wallet, so that there is a seqno to be read and guessing 0 would be wrong.
  await send(wallet);
  await net.breakRoute({ path: '/v2/wallet/*/seqno', status: 500 });
  // The first transfer was signed too and must not count.
  net.seen.signing.mockClear();
  await expect(send(wallet)).rejects.toThrow(IndexerLatencyError);
  expect(net.seen.signing).not.toHaveBeenCalled();
});
