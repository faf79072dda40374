/*
 * Runs estimates and transfers on a local test network and checks what was signed, what left and
 * what arrived. Refusals have to come before signing, aborts have to stop a transfer that has not
 * left, and a send-all has to match the real balance. `createDraft` gives a plain Toncoin
 * transfer, so a test names only the fields it is about. `net.seen.signing` records prompts, and
 * `net.sent()` tells by which way messages left.
 */
import { toAmountValue } from '@/shared/components/AmountInput/useAmountField';
import { Toast } from '@/store/toast';
import { asPlainAmount } from '@/utils/amounts/amount';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { TokenType } from '@/wallet/model/TokenType';
import { CommentEncryptionError } from '@/wallet/send/errors';
import { newAddress, setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import { refresh } from '@/wallet/testing/startTestEngine';
import type { Wallet } from '@/wallet/Wallet';
import { mintJetton } from '../../../localnet/chain';
import { toFeeQuote, unknownFee } from './fee-quote';
import { estimateTransfer, sendTransfer, type TransferDraft } from './transfer';

const net = setUpTransfers();
/**
 * Keeps toasts from showing, and lets the refusal tests read the reason from the last call.
 */
const toast = jest.spyOn(Toast, 'fail').mockReturnValue();

const to = (address: { toString(): string }) => ({
  recipient: { blockchain: 'ton' as const, address: address.toString() },
});
/**
 * A function, because the tables of `test.each` are built while the file loads, before a test has
 * its network.
 */
const toExchange = () => to(net.engine.localnet.assets.mainnet.people.exchange);

const createDraft = (fields: Partial<TransferDraft>): TransferDraft => ({
  tokenType: TokenType.TON,
  currency: 'ton',
  ...to(newAddress()),
  recipientAccountInfo: null,
  amount: toAmountValue(asPlainAmount('1')),
  balance: asPlainAmount('10'),
  comment: '',
  isCommentEncrypted: false,
  ...fields,
});

/**
 * Goes the user's way: the quote that was estimated is the one that the transfer is sent with.
 */
async function estimateAndSend(wallet: Wallet, draft: TransferDraft) {
  const quote = toFeeQuote(await estimateTransfer(wallet, draft));
  await sendTransfer(wallet, draft, quote);
  return quote;
}

describe('nothing is signed', () => {
  // Runs after each test of the group, so a refusal that came only after signing would fail as
  // well.
  afterEach(async () => {
    expect(net.seen.signing).not.toHaveBeenCalled();
    expect(await net.sent()).toEqual([]);
  });

  // A refusal has two parts: the promise rejects as cancelled, and the reason appears only in the
  // toast. No estimate is needed to get that far.
  async function expectRefusal(wallet: Wallet, fields: Partial<TransferDraft>, reason: string) {
    await expect(sendTransfer(wallet, createDraft(fields), unknownFee)).rejects.toThrow(CanceledActionError);
    expect(toast).toHaveBeenLastCalledWith(expect.stringContaining(reason));
  }

  // Nothing known, a name without a word on memos, and a memo known to be required but given as a
  // single space: all three have to end in the same warning.
  test.each([
    ['before the facts have come', null, ''],
    ["with only a suggestion's name", { name: 'Exchange' }, ''],
    ['with a blank comment', { address: '0:', memoRequired: true }, ' '],
  ])('for an exchange without a memo, %s', async (_, recipientAccountInfo, comment) => {
    const fields = { ...toExchange(), recipientAccountInfo, comment };
    await expectRefusal(await net.addWallet(), fields, 'your funds will be lost');
  });

  test('without a memo while the indexer does not tell whether one is needed', async () => {
    const wallet = await net.addWallet();
    // The draft carries no facts, so they have to be asked for, and the failed request must count
    // as a refusal and not as "no memo needed".
    jest.spyOn(wallet.skyvane.accounts, 'getAccount').mockRejectedValueOnce(new Error('Timeout'));
    await expectRefusal(wallet, toExchange(), 'Network error');
  });

  test('for an expired link', async () => {
    // One second after the start of Unix time, so long past.
    await expectRefusal(await net.addWallet(), { expiryTimestamp: 1 }, 'Expired link');
  });

  // The second comment is ASCII, but a line break is not printable, so it is refused too.
  test.each(['Привет', '\n'])('for the comment %j on a Ledger', async (comment) => {
    await expectRefusal(await net.addLedger(), { comment }, 'Use only ASCII');
  });

  test('while the battery relays another transfer', async () => {
    const wallet = await net.addWallet();
    // One entry is enough to count as a transfer under way.
    jest.spyOn(wallet.battery, 'getStatus').mockResolvedValue([{}]);
    await expectRefusal(wallet, {}, 'handling by battery');
  });

  test.each([
    ['has no key', () => to(newAddress())],
    ['is an exchange', toExchange],
  ])('for an encrypted comment to an account that %s', async (_, getRecipient) => {
    const draft = createDraft({ ...getRecipient(), comment: 'Secret', isCommentEncrypted: true });
    // This is an error of its own and not a cancellation. The comment must not go out as plain
    // text instead.
    await expect(sendTransfer(await net.addWallet(), draft, unknownFee)).rejects.toThrow(
      CommentEncryptionError,
    );
  });
});

describe('an abort', () => {
  async function addRichWallet(kind: 'phrase' | 'Ledger') {
    const wallet = await (kind === 'Ledger' ? net.addLedger() : net.addWallet(WalletContractVersion.v5R1));
    await net.engine.localnet.enrich(wallet.contract.address);
    // Jettons and inscriptions are looked up in the wallet's loaded state, so it has to be
    // refreshed after the network has handed them out.
    await refresh(wallet);
    const [{ ticker, type }] = wallet.tonInscriptions.state.data.items;
    const { usdt } = net.engine.localnet.assets.mainnet.jettons;
    const drafts = [
      {},
      { tokenType: TokenType.Jetton, currency: usdt.toString() },
      { tokenType: TokenType.Inscription, currency: ticker, currencyAdditionalParams: { type } },
    ].map(createDraft);
    const transfers = drafts.map((draft) => ({ draft, quote: unknownFee }));
    // Repeats the jetton transfer as a gasless one, which takes another path through `sendJetton`.
    if (kind === 'phrase')
      transfers.push({ draft: drafts[1], quote: { fee: asPlainAmount('0.1'), isGasless: true } });
    return { wallet, transfers };
  }

  test.each(['phrase', 'Ledger'] as const)(
    'before or during the prompt of a %s sends nothing',
    async (kind) => {
      const { wallet, transfers } = await addRichWallet(kind);
      // Whatever left during the setup is not counted against the transfers below.
      const sentBefore = await net.sent();

      for (const { draft, quote } of transfers) {
        net.seen.signing.mockClear();
        const early = new AbortController();
        const sending = sendTransfer(wallet, draft, quote, early.signal);
        // `sendTransfer` is still at its first await here, so the prompt must not even appear.
        early.abort();
        await expect(sending).rejects.toThrow(CanceledActionError);
        expect(net.seen.signing).not.toHaveBeenCalled();

        const late = new AbortController();
        // Aborts from inside the prompt: signing is reached once, yet nothing may leave
        // afterwards.
        net.seen.signing.mockImplementationOnce(() => late.abort());
        await expect(sendTransfer(wallet, draft, quote, late.signal)).rejects.toThrow(CanceledActionError);
        expect(net.seen.signing).toHaveBeenCalledTimes(1);
      }
      expect(await net.sent()).toEqual(sentBefore);
    },
  );

  test('after the message has left does not hide its success', async () => {
    const wallet = await net.addWallet();
    const { blockchain } = wallet.skyvane;
    // Bound before the spy takes its place, so that the message really goes out.
    const post = blockchain.sendBlockchainMessage.bind(blockchain);
    const controller = new AbortController();
    // The abort comes once the post has settled but before `sendTransfer` returns, and the
    // transfer must still resolve.
    jest
      .spyOn(blockchain, 'sendBlockchainMessage')
      .mockImplementationOnce((...args) => post(...args).finally(() => controller.abort()));

    await sendTransfer(wallet, createDraft({}), unknownFee, controller.signal);
    expect(controller.signal.aborted).toBe(true);
    expect(await net.sent()).toEqual(['indexer']);
  });
});

test('a send-all is estimated only with a fresh balance, which is what will leave', async () => {
  const wallet = await net.addWallet();
  const draft = createDraft({ amount: { ...toAmountValue(asPlainAmount('1')), all: true } });
  // An outdated balance of 1, while the chain holds about 10.
  wallet.balances.state.set({ ton: asPlainAmount('1') });

  await estimateTransfer(wallet, draft);
  expect(Number(wallet.balances.state.data.ton)).toBeCloseTo(10, 1);

  // With no fresh balance, the estimate has to fail and not fall back on the old one.
  jest.spyOn(wallet.balances, 'load').mockRejectedValueOnce(new Error('Timeout'));
  await expect(estimateTransfer(wallet, draft)).rejects.toThrow('Network error');
});

test('a gasless send-all takes the commission out of the amount', async () => {
  const wallet = await net.addWallet(WalletContractVersion.v5R1, '0');
  const { usdt } = net.engine.localnet.assets.mainnet.jettons;
  // Ten whole coins at 6 decimals.
  await mintJetton(net.chain, usdt, wallet.contract.address, 10_000_000n);
  await refresh(wallet);
  const payee = newAddress();
  const amount = { ...toAmountValue(asPlainAmount('10')), all: true };

  const draft = createDraft({ ...to(payee), tokenType: TokenType.Jetton, currency: usdt.toString(), amount });
  const { fee, isGasless } = await estimateAndSend(wallet, draft);

  const { balances } = await wallet.skyvane.accounts.getAccountJettonsBalances({
    accountId: payee.toRawString(),
  });
  expect(isGasless).toBe(true);
  // What arrived and the commission add up to the full 10: with a fee of 0.3, the payee gets 9.7.
  expect(Number(balances[0].balance) / 1e6 + Number(fee)).toBeCloseTo(10, 6);
  expect(await net.sent()).toEqual(['battery']);
});

test('an inscription is sent in its own decimals', async () => {
  const wallet = await net.addWallet();
  await net.engine.localnet.enrich(wallet.contract.address);
  await refresh(wallet);
  const [{ ticker, type, decimals, balance }] = wallet.tonInscriptions.state.data.items;

  await estimateAndSend(
    wallet,
    createDraft({ tokenType: TokenType.Inscription, currency: ticker, currencyAdditionalParams: { type } }),
  );

  await wallet.tonInscriptions.load();
  // The draft's amount of 1 has to cost one whole unit: with 6 decimals, that is 1000000.
  expect(BigInt(balance) - BigInt(wallet.tonInscriptions.state.data.items[0].balance)).toBe(
    10n ** BigInt(decimals),
  );
});
