/*
 * Renders the two send hooks together over a stub wallet and checks the state they keep when
 * answers come late, in the wrong order or as errors. `setUp` wires them up, and `holdAnswers`
 * leaves account lookups and estimates pending until a test settles them by index. Tests act
 * through `run`, then read `result.current` again, since a render replaces it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { zeroAmount } from '@/shared/components/AmountInput/useAmountField';
import { Toast } from '@/store/toast';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { TokenType } from '@/wallet/model/TokenType';
import { BatteryRefusalError } from '@/wallet/send/errors';
import type { TransferFeeEstimate } from '@/wallet/send/estimate';
import { State } from '@/wallet/state/State';
import { rawAddress } from '@/wallet/testing/fixtures';
import type { Wallet } from '@/wallet/Wallet';
import { toFeeQuote } from './fee-quote';
import { SendSteps } from './steps';
import { estimateTransfer, sendTransfer } from './transfer';
import { type SendRoad, useSendCore } from './useSendCore';
import { useSendInputHandlers } from './useSendInputHandlers';

// Both functions become mocks. `setUp` gives `estimateTransfer` its held answers, while
// `sendTransfer` returns undefined unless a test makes it fail.
jest.mock('./transfer');

/**
 * The first is the recipient that `setUp` starts with, the second the one that tests change to.
 */
const [ANN, EXCHANGE] = [1, 2].map(rawAddress);
const inscription = { tokenType: TokenType.Inscription, currency: 'gram' };

/**
 * Only the transfers are mocked. `toFeeQuote` is the real one, so the tests see fees as the screen
 * gets them: 20_000_000 nano as 0.02.
 */
const road: SendRoad = {
  estimate: async (...transfer) => toFeeQuote(await estimateTransfer(...transfer)),
  send: sendTransfer,
};

/** A request that the test answers when it likes, in any order. */
function holdAnswers<Answer>() {
  // Kept in the order of asking, so index 0 is the oldest request.
  const calls: { resolve(answer: Answer): void; reject(error: Error): void }[] = [];
  return {
    request: () => new Promise<Answer>((resolve, reject) => calls.push({ resolve, reject })),
    // `act` lets the state updates that follow the answer finish before the test looks. An Error
    // rejects the request, anything else resolves it.
    answer: (index: number, answer: Answer | Error) =>
      act(async () => (answer instanceof Error ? calls[index].reject(answer) : calls[index].resolve(answer))),
  };
}

async function setUp({ isMnemonic = true } = {}) {
  const accounts = holdAnswers<object>();
  const estimates = holdAnswers<TransferFeeEstimate>();
  // Set for each test, so that no request lands in the queue of an earlier one.
  jest.mocked(estimateTransfer).mockImplementation(estimates.request);
  // A real `State`, because a test changes it and expects the hook to react.
  const battery = new State({ preferGasless: false });
  const getPrivateKey = jest.fn(async () => new Uint8Array(64));
  const onEstimated = jest.fn();
  // Only what the hooks touch. No account has a public key.
  const wallet = {
    isMnemonic,
    battery: { state: battery },
    signer: { getPrivateKey },
    skyvane: { accounts: { getAccount: accounts.request, getAccountPublicKey: () => Promise.reject() } },
  } as unknown as Wallet;

  const { result, rerender, unmount } = await renderHook(
    (step: SendSteps) => {
      // The step is the only prop, so `goTo` changes it without a remount and the hooks keep their
      // state.
      const inputs = useSendInputHandlers(wallet, { address: ANN, amount: asPlainAmount('1') }, step);
      // Starts with a fee and with the battery paying, so that tests can tell a cleared quote from
      // one that was never set.
      const initialQuote = { fee: asPlainAmount('0.5'), isBattery: true };
      const draft = { ...inputs, balance: asPlainAmount('1') };
      return { ...inputs, ...useSendCore(wallet, draft, { road, initialQuote, onEstimated }) };
    },
    { initialProps: SendSteps.ADDRESS },
  );
  // Takes the callbacks of the latest render. The action's promise is dropped on purpose: waiting
  // for a send or an estimate that is still held would block the test before it could answer.
  const run = (action: (flow: typeof result.current) => unknown) =>
    act(async () => void action(result.current));
  return {
    result,
    run,
    goTo: rerender,
    close: unmount,
    accounts,
    estimates,
    battery,
    getPrivateKey,
    onEstimated,
  };
}

test('facts about an earlier recipient are dropped', async () => {
  const { result, run, accounts } = await setUp();
  // The first render has asked about ANN as request 0, and this asks about EXCHANGE as request 1.
  // They are answered in reverse, so the late answer about ANN must not replace the newer facts.
  await run((flow) => flow.setRecipient({ blockchain: 'ton', address: EXCHANGE }));
  await accounts.answer(1, { address: EXCHANGE, memo_required: true });
  await accounts.answer(0, { address: ANN });
  expect(result.current.recipientAccountInfo).toMatchObject({ address: EXCHANGE, memoRequired: true });

  // This change gets no answer, so null shows that the old facts go at once and not when new ones
  // come.
  await run((flow) => flow.setRecipient({ blockchain: 'ton', address: ANN }));
  expect(result.current.recipientAccountInfo).toBeNull();
});

test('closing the screen aborts its transfer, also one that a warning held back until then', async () => {
  // The mock is shared by the whole file, so calls from earlier tests have to be cleared before
  // counting.
  const send = jest.mocked(sendTransfer).mockClear();
  // The signal is the fourth argument. Its state is read when this is called, not when the
  // transfer began.
  const areAborted = () => send.mock.calls.map(([, , , signal]) => signal?.aborted);
  const { result, run, close } = await setUp();
  // Kept from before the close, as a warning that is still open would keep it.
  const { sendBoc } = result.current;
  await run(sendBoc);
  expect(areAborted()).toEqual([false]);

  await close();
  // The call still reaches `sendTransfer`, but with a signal that is already aborted.
  await sendBoc();
  expect(areAborted()).toEqual([true, true]);
});

test("a pasted link's expiry is sent along for its address only", async () => {
  const send = jest.mocked(sendTransfer).mockClear();
  const { run } = await setUp();
  await run((flow) => flow.setLink({ address: EXCHANGE, expiryTimestamp: 100, hasPayload: false }));
  // The link's own address comes first and gets 100. The second is another address, so the expiry
  // must be gone by then.
  for (const address of [EXCHANGE, ANN]) {
    await run((flow) => flow.setRecipient({ blockchain: 'ton', address }));
    await run((flow) => flow.sendBoc());
  }
  expect(send.mock.calls.map(([, draft]) => draft.expiryTimestamp)).toEqual([100, undefined]);
});

test('a battery that refuses to pay is not asked again, and the new fee is shown before another try', async () => {
  jest.mocked(sendTransfer).mockRejectedValueOnce(new BatteryRefusalError());
  const { result, run, estimates } = await setUp();
  const outcome = jest.fn();
  // The rejection is caught here, as `run` does not wait for it, and recorded to show when it
  // arrives.
  await run((flow) => flow.sendBoc().catch(outcome));
  // The new estimate is still pending: the send counts as running and its caller has heard nothing
  // yet.
  expect([result.current.isSending, outcome.mock.calls]).toEqual([true, []]);

  await estimates.answer(0, { fee: asNanoAmount(20_000_000), battery: false });
  expect(result.current).toMatchObject({ isSending: false, quote: { fee: '0.02', isBattery: false } });
  expect(outcome).toHaveBeenCalledWith(expect.any(BatteryRefusalError));
  // The third argument is `canUseBattery`, so the renewed estimate was asked for without the
  // battery.
  expect(jest.mocked(estimateTransfer).mock.lastCall?.[2]).toBe(false);
});

describe('encryption', () => {
  const toggle = (flow: ReturnType<typeof useSendInputHandlers>) => flow.setCommentEncrypted((isOn) => !isOn);

  test.each([true, false])('is offered only with a key of its own: %s', async (isMnemonic) => {
    expect((await setUp({ isMnemonic })).result.current.enableEncryption).toBe(isMnemonic);
  });

  // Only on the address step does a missing key switch encryption off. On later steps it stays on,
  // so the comment does not become public behind the user's back.
  test.each([
    [SendSteps.ADDRESS, false],
    [SendSteps.AMOUNT, true],
    [SendSteps.CONFIRM, true],
  ])('on step %d, stays on when the recipient turns out to have no key: %s', async (step, expected) => {
    const { result, run, goTo, accounts } = await setUp();
    await run(toggle);
    // The step changes before the answer comes, because the step at that moment is what counts.
    await goTo(step);
    await accounts.answer(0, { address: ANN });
    expect(result.current.isCommentEncrypted).toBe(expected);
  });

  test('needs one successful unlock, and ends with a token that has none', async () => {
    const { result, run, getPrivateKey } = await setUp();
    getPrivateKey.mockRejectedValueOnce(new CanceledActionError());
    // The first unlock is cancelled, so encryption stays off. The second succeeds, the third
    // toggle switches off, and the fourth switches on again with the key already at hand, which
    // makes two unlocks for four toggles.
    for (const expected of [false, true, false, true]) {
      await run(toggle);
      expect(result.current.isCommentEncrypted).toBe(expected);
    }
    expect(getPrivateKey).toHaveBeenCalledTimes(2);

    // Inscriptions have no comment encryption among their features. The amount belonged to the old
    // token and is reset too.
    await run((flow) => flow.onChangeCurrency(inscription));
    expect(result.current).toMatchObject({ isCommentEncrypted: false, amount: zeroAmount });
  });

  test('never ends by itself without a word', async () => {
    const warning = jest.spyOn(Toast, 'warning').mockReturnValue();
    const { run, accounts } = await setUp();
    await run((flow) => flow.setComment('Secret'));
    await run(toggle);
    // ANN turns out to have no key, which gives the first notice.
    await accounts.answer(0, { address: ANN });
    await run(toggle);
    // Encryption was switched on again, so this change of token gives the second notice. The
    // repeated change finds it off already and adds none.
    await run((flow) => flow.onChangeCurrency(inscription));
    await run((flow) => flow.onChangeCurrency(inscription));

    const notice = [expect.stringContaining('visible to everyone')];
    expect(warning.mock.calls).toEqual([notice, notice]);
  });
});

describe('an estimate', () => {
  const inTon = { fee: asNanoAmount(20_000_000), battery: false };
  const customFeeCurrency = { jetton_master: ANN, decimals: 6, symbol: 'USD₮' };
  // The fee is in the jetton's 6 decimals, so 300_000 reads as 0.3.
  const gasless = { fee: asNanoAmount(300_000), battery: false, gasless: true, customFeeCurrency };

  test('sets fee and mode only if it is the newest', async () => {
    const { result, run, estimates, battery, onEstimated } = await setUp();
    await run((flow) => flow.estimateFee());
    // The changed preference alone starts a second estimate. It is answered first, and the older
    // answer that follows must neither replace the quote nor call `onEstimated` again.
    await run(() => battery.set({ preferGasless: true }));
    await estimates.answer(1, gasless);
    await estimates.answer(0, inTon);
    expect(result.current.quote).toMatchObject({ fee: '0.3', isGasless: true, isBattery: false });
    expect(onEstimated).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['token', (flow) => flow.onChangeCurrency(inscription)],
    ['amount', (flow) => flow.setAmount(zeroAmount)],
    ['recipient', (flow) => flow.setRecipient({ blockchain: 'ton', address: EXCHANGE })],
  ] satisfies [string, (flow: ReturnType<typeof useSendInputHandlers>) => void][])(
    'is dropped when the %s has changed meanwhile',
    async (_, change) => {
      const { result, run, estimates, onEstimated } = await setUp();
      await run((flow) => flow.estimateFee());
      await run(change);
      await estimates.answer(0, inTon);
      // The dropped answer must still end the preparing state, or the screen would stay busy.
      expect(result.current.isPreparing).toBe(false);
      expect(onEstimated).not.toHaveBeenCalled();
    },
  );

  // A 402 brings a new estimate: 400_000 units make 0.4, while an estimate without a fee keeps the
  // 0.3 from before. An error without a response asks for no estimate at all.
  test.each([
    ['a refusal by the relay', '0.4', { status: 402, data: {} }, { ...gasless, fee: asNanoAmount(400_000) }],
    ['one while it tells no commission', '0.3', { status: 402, data: {} }, { battery: false }],
    ['a lost request', '0.3', undefined, undefined],
  ])('follows the commission: after %s, it is %s', async (_, fee, response, renewed) => {
    const { result, run, estimates } = await setUp();
    await run((flow) => flow.estimateFee());
    await estimates.answer(0, gasless);
    const outcome = jest.fn();
    jest.mocked(sendTransfer).mockRejectedValueOnce(new HttpError('No', response));
    await run((flow) => flow.sendBoc().catch(outcome));
    if (renewed) await estimates.answer(1, renewed);

    expect(result.current).toMatchObject({ isSending: false, quote: { fee, isGasless: true } });
    expect(outcome).toHaveBeenCalledWith(expect.any(HttpError));
    // Only a battery's refusal rules the battery out, so here the estimates may still use it.
    expect(jest.mocked(estimateTransfer).mock.lastCall?.[2]).toBe(true);
  });

  // The last two columns are the calls of `onEstimated` and the toasts. A missing fee still moves
  // the screen on, a cancelled estimate ends silently, and another failure shows its message.
  test.each([
    ['has no fee', { battery: false }, 1, []],
    ['is cancelled', new CanceledActionError(), 0, []],
    ['fails', new Error('No template'), 0, [['No template']]],
  ])('that %s leaves the fee unknown', async (_, outcome, moves, toasts) => {
    const fail = jest.fn();
    jest.spyOn(Toast, 'fail').mockImplementation(fail);
    const { result, run, estimates, onEstimated } = await setUp();
    await run((flow) => flow.estimateFee());
    await estimates.answer(0, outcome);

    expect(result.current).toMatchObject({ quote: { fee: '0' }, isPreparing: false });
    // The initial quote had the battery paying, so this shows that the mode is cleared together
    // with the fee.
    expect(result.current.quote.isBattery).toBeFalsy();
    expect(onEstimated).toHaveBeenCalledTimes(moves);
    expect(fail.mock.calls).toEqual(toasts);
  });
});
