/*
 * Sends jettons on a local chain and checks what arrived, what it cost and which way the message
 * went. A test gets a wallet, mints or looks up a jetton, then estimates and sends, and the
 * estimate decides whether TON, the battery or a commission in the jetton pays. Balances are read
 * from the indexer after the send. The failure cases also check that no signature was asked for,
 * or that no other route was tried.
 */
import { Address, comment, toNano } from '@ton/core';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { mintJetton } from '../../../../localnet/chain';
import { config } from '../../config/config';
import type { JettonBalanceModel } from '../../managers/JettonBalanceModel';
import { WalletContractVersion } from '../../model/contract-version';
import { refresh } from '../../testing/startTestEngine';
import type { Wallet } from '../../Wallet';
import { BatteryRefusalError, GaslessError, MismatchError } from '../errors';
import { estimateJettonTransferFee, type JettonEstimateRequest } from '../jetton-estimate';
import { getJettonTransferAmount, sendGaslessJettonBoc, sendJettonBoc } from '../jetton-transfer';
import { newAddress, setUpTransfers } from './setUpTransfers';

const net = setUpTransfers();
/**
 * The lockup contract is left out here, so the test over `ordinary` doesn't run for it.
 */
const { LockupV1, ...ordinary } = WalletContractVersion;
const { v4R2, v5Beta, v5R1 } = ordinary;
/**
 * One whole token in its smallest units, at six decimals: `10n * USDT` is 10,000,000.
 */
const USDT = 1_000_000n;

/**
 * Looks only at what the wallet has loaded, so a jetton minted since the last refresh isn't found.
 */
function findJetton(wallet: Wallet, matches: (jetton: JettonBalanceModel) => boolean) {
  const jetton = wallet.jettons.state.data.jettonBalances.find(matches);
  if (!jetton) throw new Error('The wallet has no such jetton');
  return jetton;
}

/** Gives the wallet 100 USDT, and describes a transfer of 10 to a new address. */
async function prepare(wallet: Wallet) {
  const { usdt } = net.engine.localnet.assets.mainnet.jettons;
  // The order counts: the refresh must follow the mint, or the lookup below would throw.
  await mintJetton(net.chain, usdt, wallet.contract.address, 100n * USDT);
  await refresh(wallet);
  const jetton = findJetton(wallet, ({ jettonAddress }) => jettonAddress === usdt.toRawString());
  return { jetton, recipient: newAddress().toString(), sendAmountNano: 10n * USDT };
}

/**
 * Asks the indexer, not the wallet's state, so it works for a recipient too and needs no refresh.
 * An owner without an entry for this jetton holds 0.
 */
async function held(owner: string, { jettonAddress }: JettonBalanceModel) {
  const { balances } = await net.engine.wallet.skyvane.accounts.getAccountJettonsBalances({
    accountId: owner,
  });
  return BigInt(balances.find(({ jetton }) => jetton.address === jettonAddress)?.balance ?? 0);
}

/** As the send screen does it. */
async function estimateAndSend(wallet: Wallet, request: JettonEstimateRequest) {
  const estimate = await estimateJettonTransferFee(wallet, request);
  const fee = BigInt(estimate.fee ?? 0);
  if (estimate.gasless) {
    // The commission is paid in the jetton itself. A send-all must therefore leave room for it:
    // with 90 held and a fee of 1, 89 are sent. Otherwise the amount stays as it is and the fee
    // comes on top.
    const sendAmountNano = request.sendAmountNano - (request.isSendAll ? fee : 0n);
    await sendGaslessJettonBoc(wallet, { ...request, sendAmountNano, commission: fee });
  } else {
    const jettonTransferAmount = getJettonTransferAmount(fee);
    // The payer that was estimated is passed on, so the battery is only tried if the estimate
    // named it.
    await sendJettonBoc(wallet, {
      ...request,
      jettonTransferAmount,
      shouldAttemptWithRelayer: estimate.battery,
    });
  }
  return { ...estimate, fee };
}

test.each([...Object.values(ordinary), 'Ledger' as const])(
  '%s sends jettons with a comment, undeployed and deployed, and gets the excess back',
  async (kind) => {
    const wallet = kind === 'Ledger' ? await net.addLedger() : await net.addWallet(kind);
    // `preferGasless: false` makes the wallet pay in TON, even a W5 one that could go gasless.
    const request = { ...(await prepare(wallet)), payload: comment('Rent'), preferGasless: false };

    // The first pass deploys the wallet and the second finds it deployed. The recipient stays the
    // same, so its balance grows from 10 to 20.
    for (const total of [10n, 20n]) {
      const before = await net.balanceOf(wallet.contract.address);
      const { fee, ...payer } = await estimateAndSend(wallet, request);
      expect(payer).toEqual({ battery: false, gasless: false, supportsGasless: wallet.isAnyW5 });
      expect(await held(request.recipient, request.jetton)).toBe(total * USDT);
      const paid = before - (await net.balanceOf(wallet.contract.address));
      // Less than 0.05 may lie between the ratio and 1. If the unspent part of the attached TON
      // stayed away, the wallet would have paid clearly more than the fee.
      expect(Number(paid) / Number(fee)).toBeCloseTo(1, 1);
    }
    const notification = net.receivedBy(Address.parse(request.recipient)).at(-1);
    // The recipient is notified with a single nanoton, and the comment travels in the first ref of
    // that message.
    expect(notification?.value).toBe(1n);
    expect(notification?.body.refs[0].equals(comment('Rent'))).toBe(true);
    expect(await net.sent()).toEqual(['indexer', 'indexer']);
  },
);

test.each([v5R1, 'Ledger' as const])('%s claims a compressed jetton with its transfer', async (kind) => {
  const wallet = kind === 'Ledger' ? await net.addLedger() : await net.addWallet(kind);
  await net.engine.localnet.enrich(wallet.contract.address);
  await refresh(wallet);
  const jetton = findJetton(wallet, ({ isCompressed }) => isCompressed);
  const recipient = newAddress().toString();

  await estimateAndSend(wallet, { jetton, recipient, sendAmountNano: toNano(3) });
  expect(await held(recipient, jetton)).toBe(toNano(3));

  // The transfer above has signed already, so its call is cleared before the check below.
  net.seen.signing.mockClear();
  // The reply that should bring the claim's payload is now unusable. The send must fail on it
  // before the user is asked to sign.
  await net.breakRoute({ path: '/v2/jettons/*/payload', body: { custom_payload: 'b5ee9c72' } });
  await expect(sendJettonBoc(wallet, { jetton, recipient, sendAmountNano: 1n })).rejects.toThrow();
  expect(net.seen.signing).not.toHaveBeenCalled();
});

test.each([
  ['other decimals', ({ metadata }: JettonBalanceModel) => ({ metadata: { ...metadata, decimals: 9 } })],
  ['another token', () => ({ jettonAddress: newAddress().toRawString() })],
])('a token list that names %s leaves nothing to sign', async (_, lie) => {
  const wallet = await net.addWallet(v5R1);
  const request = await prepare(wallet);
  const wrong = { ...request, jetton: { ...request.jetton, ...lie(request.jetton) } };
  // The wallet's own list tells the same lie as the request. Comparing the two would show no
  // difference, so the mismatch has to come to light elsewhere.
  jest.spyOn(wallet.jettons, 'getLoadedJetton').mockReturnValue(wrong.jetton);
  await expect(estimateJettonTransferFee(wallet, { ...wrong, preferGasless: false })).rejects.toThrow(
    MismatchError,
  );
  await expect(sendJettonBoc(wallet, wrong)).rejects.toThrow(MismatchError);
  // Its page may be free again when it is signed.
  const signal = Object.assign(new AbortController().signal, { isCovered: () => true });
  await expect(sendJettonBoc(wallet, { ...wrong, signal })).rejects.toThrow(MismatchError);
  await expect(sendGaslessJettonBoc(wallet, { ...wrong, commission: 1n })).rejects.toThrow(MismatchError);
  expect(net.seen.signing).not.toHaveBeenCalled();
});

describe('funds', () => {
  test('the TON that an estimate asks for is enough, and less opens the sheet', async () => {
    const wallet = await net.addWallet(v4R2, '0.05');
    const request = await prepare(wallet);
    await expect(estimateJettonTransferFee(wallet, request)).rejects.toThrow(CanceledActionError);
    // The arguments with which the sheet was opened: what is needed and what is there, both in
    // nanotons. The rest of the test works with these numbers.
    const [[{ totalAmount, balance }]] = net.seen.insufficientFunds.mock.calls;

    // Covers the message, but not the wallet's own fee.
    const jettonTransferAmount = BigInt(balance);
    await expect(sendJettonBoc(wallet, { ...request, jettonTransferAmount })).rejects.toThrow(
      CanceledActionError,
    );
    expect(net.seen.signing).not.toHaveBeenCalled();
    expect(net.seen.toast).not.toHaveBeenCalled();

    // Tops up the difference and a margin of 10,000 nanotons. If 60,000,000 were needed and
    // 50,000,000 there, 10,010,000 would be added.
    await net.chain.fund(wallet.contract.address, BigInt(totalAmount) - BigInt(balance) + 10_000n);
    await estimateAndSend(wallet, request);
    expect(await held(request.recipient, request.jetton)).toBe(10n * USDT);
  });

  test('more jettons than the wallet holds open the sheet in their currency', async () => {
    const wallet = await net.addWallet();
    // One smallest unit more than the 100 that `prepare` has minted, which gives the 100000001
    // against 100000000 below.
    const request = { ...(await prepare(wallet)), sendAmountNano: 100n * USDT + 1n };
    await expect(sendJettonBoc(wallet, request)).rejects.toThrow(CanceledActionError);
    // Nobody is there to see it.
    const closed = { ...request, signal: AbortSignal.abort() };
    await expect(sendJettonBoc(wallet, closed)).rejects.toThrow(CanceledActionError);
    // The list has one entry for two failed sends: the aborted one rejects in the same way but
    // opens no sheet.
    expect(net.seen.insufficientFunds.mock.calls).toMatchObject([
      [{ totalAmount: '100000001', balance: '100000000', currency: 'USD₮', decimals: 6 }],
    ]);
  });
});

describe('the battery', () => {
  test.each([v4R2, v5Beta, v5R1])(
    'pays for a %s wallet without TON, and gets the excess',
    async (version) => {
      const wallet = await net.addWallet(version, '0');
      const request = { ...(await prepare(wallet)), shouldAttemptWithRelayer: true };
      // The battery is charged and its balance read before the estimate, which could not choose it
      // otherwise.
      await wallet.battery.applyPromo('FULL');
      await wallet.battery.fetchBalance();
      const relay = Address.parse((await wallet.battery.getExcessesAccount()) ?? '');
      // Counted beforehand, so that only an excess from this transfer makes the number grow.
      const refunds = net.receivedBy(relay).length;

      expect(await estimateAndSend(wallet, request)).toMatchObject({ battery: true, gasless: false });
      expect(await held(request.recipient, request.jetton)).toBe(10n * USDT);
      expect(net.receivedBy(relay).length).toBeGreaterThan(refunds);
      expect(await net.sent()).toEqual(['battery']);
    },
  );

  test("refuses: the wallet doesn't pay unasked", async () => {
    const wallet = await net.addWallet(v4R2);
    const request = { ...(await prepare(wallet)), shouldAttemptWithRelayer: true };
    // Nothing has charged the battery here. The message still goes to the relay, and after the
    // refusal no indexer entry follows, though the wallet has TON of its own.
    await expect(sendJettonBoc(wallet, request)).rejects.toThrow(BatteryRefusalError);
    expect(await net.sent()).toEqual(['battery refused']);
  });

  test('when empty, pays only for its own recharge', async () => {
    const wallet = await net.addWallet();
    const request = { ...(await prepare(wallet)), shouldAttemptWithRelayer: true };
    const recipient = (await wallet.battery.getFundReceiver()) ?? '';
    expect(await estimateJettonTransferFee(wallet, request)).toMatchObject({ battery: false });
    // Only the recipient differs from the estimate above. A transfer to the battery's fund
    // receiver is what refills it, so it is paid for even at zero.
    expect(await estimateJettonTransferFee(wallet, { ...request, recipient })).toMatchObject({
      battery: true,
    });
  });
});

describe('gasless', () => {
  test.each([v5Beta, v5R1])('%s pays the commission on top, or out of a send-all', async (version) => {
    const wallet = await net.addWallet(version, '0');
    const request = await prepare(wallet);
    const { jetton, recipient } = request;
    const own = wallet.address.ton.raw;

    const first = await estimateAndSend(wallet, request);
    expect(first).toMatchObject({
      gasless: true,
      isForcedGasless: false,
      customFeeCurrency: { jetton_master: jetton.jettonAddress, decimals: 6, symbol: 'USD₮' },
    });
    // 100 were minted, 10 went out and the commission came on top. With a fee of 1, 89 would be
    // left.
    const rest = 90n * USDT - first.fee;
    expect([await held(recipient, jetton), await held(own, jetton)]).toEqual([10n * USDT, rest]);

    const second = await estimateAndSend(wallet, { ...request, sendAmountNano: rest, isSendAll: true });
    // The recipient has the first 10 and then the rest less the second fee. With fees of 1 each
    // that is 10 + 89 - 1 = 98, and the sender ends at exactly 0.
    const total = 100n * USDT - first.fee - second.fee;
    expect([await held(recipient, jetton), await held(own, jetton)]).toEqual([total, 0n]);
    expect(await net.sent()).toEqual(['battery', 'battery']);
  });

  test('is forced when the TON is short, unless it is switched off or the balance has no room', async () => {
    const wallet = await net.addWallet(v5R1, '0');
    const request = { ...(await prepare(wallet)), preferGasless: false };
    const estimate = (change = {}) => estimateJettonTransferFee(wallet, { ...request, ...change });

    expect(await estimate()).toMatchObject({ gasless: true, isForcedGasless: true });
    // All 100 are to be sent, without `isSendAll`, so nothing is left for a commission on top.
    // Without TON either, the estimate gives up.
    await expect(estimate({ sendAmountNano: 100n * USDT })).rejects.toThrow(CanceledActionError);
    await config.set({ gasless_enabled: false });
    await expect(estimate()).rejects.toThrow(CanceledActionError);
    // `config` is shared by the whole module, so the switch is put back for the tests after this
    // one.
    await config.set({ gasless_enabled: true });
  });

  test('fails before signing when nothing is left to send, or the commission has no receiver', async () => {
    // Broken before the wallet exists, so that it can't have learned the commission's receiver
    // earlier.
    await net.breakRoute({ path: '/battery/config', status: 500 });
    const wallet = await net.addWallet(v5R1, '0');
    const request = { ...(await prepare(wallet)), commission: USDT };

    // The amount is refused with its own message, although the receiver is missing here too.
    await expect(sendGaslessJettonBoc(wallet, { ...request, sendAmountNano: 0n })).rejects.toThrow(
      "The amount doesn't cover the fee",
    );
    await expect(sendGaslessJettonBoc(wallet, request)).rejects.toThrow(GaslessError);
    expect(net.seen.signing).not.toHaveBeenCalled();
  });

  test("doesn't go to the indexer when the relay refuses", async () => {
    const wallet = await net.addWallet(v5R1);
    const request = { ...(await prepare(wallet)), commission: 1n };
    // The relay's own error comes through, not the `BatteryRefusalError` of a transfer that the
    // battery was to pay for.
    await expect(sendGaslessJettonBoc(wallet, request)).rejects.toThrow(HttpError);
    expect(await net.sent()).toEqual(['battery refused']);
  });
});
