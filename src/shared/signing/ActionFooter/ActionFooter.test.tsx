/*
 * Checks the footer that confirms a request: when its control can be pressed, what it shows after
 * each outcome, how it closes, and how a payment's result reaches the user once its sheet is gone.
 * The tests render a small `Sheet` that joins the state hook to the footer, drive it with faked
 * timers, and then look at the text, the toast store and `untold`. News kept for an account
 * outlives a render, so tests that leave some behind have to forget it before they end.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { screenFocusPort } from '@verdane/uikit';
import type { EffectCallback, PropsWithChildren } from 'react';
import { AccessibilityInfo } from 'react-native';
import { t } from '@/i18n/translator';
import { navigationRef } from '@/navigation/container';
import { isAskedFor } from '@/navigation/open-requests';
import { openNewestActivity } from '@/navigation/routes/open';
import { appState } from '@/platform/system/app-state';
import { links } from '@/platform/system/links';
import { useToastStore } from '@/store/toast';
import { UnlockVaultError } from '@/store/wallet/unlock';
import { CanceledActionError, DismissedActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { network } from '@/utils/requests/network';
import { delay } from '@/utils/timing/delay';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { WalletContext } from '@/wallet/hooks/WalletContext';
import { WalletNetwork } from '@/wallet/model/WalletNetwork';
import {
  describeNews,
  IndexerLatencyError,
  MessageExpiredError,
  PreviousSendError,
  SendPendingError,
  UnknownOutcomeError,
} from '@/wallet/send/errors';
import { getAccountKey, phases, untold } from '@/wallet/send/outgoing';
import * as previousSend from '@/wallet/send/previous-send';
import { SignerError } from '@/wallet/signer/SignerError';
import type { Wallet } from '@/wallet/Wallet';
import { pressListeners } from '../useTapGuard';
import { ActionFooter, type ActionFooterProps } from './ActionFooter';
import { NFTOperationError } from './NFTOperationError';
import { runTask } from './runTask';
import type { FooterTask } from './useActionFooter';
import { FooterState } from './useFooterState';
import { type RequestOptions, useNFTOperationState } from './useNFTOperationState';

/**
 * The prefix matters: Jest lifts `jest.mock` calls above the imports, and lets their factories
 * refer to outer variables only if the names begin with "mock".
 */
const mockCloseSheet = jest.fn();
const { assertNewsRead, forgetNews, noteConfirm, tellOnNextConfirm } = previousSend;
jest.mock('@/navigation/useNavigation', () => ({ useNavigation: () => ({ closeModal: mockCloseSheet }) }));
jest.mock('@/navigation/routes/open');
// Everything but `isAskedFor` stays real. Without a value set, it returns undefined, so a step
// counts as opened by the user.
jest.mock('@/navigation/open-requests', () => ({
  ...jest.requireActual('@/navigation/open-requests'),
  isAskedFor: jest.fn(),
}));

/**
 * Refreshed by each render of `Sheet`, so that a test can reach the footer's ref from outside.
 */
let footer: ReturnType<typeof useNFTOperationState>;

function Sheet({
  task,
  options,
  ...props
}: ActionFooterProps & { task: FooterTask; options?: RequestOptions }) {
  footer = useNFTOperationState(options);
  return <ActionFooter ref={footer.footerRef} onPressConfirm={footer.onConfirm(task)} {...props} />;
}

/**
 * The raw address tells accounts apart: '0:12' is this one, and tests that need another wallet
 * swap in '0:34'.
 */
const account = { network: WalletNetwork.mainnet, address: { ton: { raw: '0:12' } } };
const wallet = { ...account, activityList: { reload() {} } } as unknown as Wallet;
const wrapper = (props: PropsWithChildren) => <WalletContext value={{ wallet }} {...props} />;

/**
 * A query, so that a missing button gives null instead of an error.
 */
const confirmButton = () => screen.queryByRole('button', { name: 'Confirm' });
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/** Once the control and any notice above it could be read. */
const confirm = async () => {
  // Long enough for the longest first wait, 1500 ms for a notice or a page's request. A user's own
  // step needs 1000.
  await wait(1500);
  await fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
};
/**
 * A task that ends without throwing counts as a success.
 */
const succeeding: FooterTask = async ({ startLoading }) => startLoading();
const failingWith =
  (error: Error): FooterTask =>
  async ({ startLoading }) => {
    startLoading();
    throw error;
  };

beforeEach(() => {
  // Comes before the press below, so that any time noted there is on the faked clock.
  jest.useFakeTimers();
  jest.clearAllMocks();
  // What has opened the sheet.
  pressListeners.onPointerDown();
});
afterEach(() => jest.useRealTimers());

// The number is how long the error stays before the control returns. Infinity marks errors after
// which it doesn't come back.
test.each([
  [new IndexerLatencyError(), 'Sending error, try again later', 3500],
  [new MessageExpiredError(), new MessageExpiredError().message, 3500],
  [new HttpError('Internals'), 'An error occurred', 3500],
  [new DismissedActionError(), 'An error occurred', 1750],
  [new UnknownOutcomeError(), new UnknownOutcomeError().message, Infinity],
  [new NFTOperationError('Not yours'), 'Not yours', Infinity],
  [new SignerError(), 'An error occurred', Infinity],
  [new Error('Internals'), 'An error occurred', Infinity],
])('%s shows "%s" for %d ms', async (error, text, durationMs) => {
  await render(<Sheet task={failingWith(error)} />);
  await confirm();
  // An endless error is checked at 9,999 and 10,000 ms, one of 3500 ms at 3499 and 3500.
  await wait(Math.min(durationMs, 10_000) - 1);
  expect(screen.getByText(text)).toBeTruthy();
  expect(confirmButton()).toBeNull();
  await wait(1);
  expect(confirmButton() !== null).toBe(durationMs !== Infinity);
});

test.each([new CanceledActionError(), new UnlockVaultError()])(
  '%s brings the control back',
  async (error) => {
    await render(<Sheet task={failingWith(error)} />);
    await confirm();
    // No time passes between the press and this check: these two errors show nothing of their own
    // first.
    expect(confirmButton()).not.toBeNull();
  },
);

test('a second press before the spinner starts no second task', async () => {
  // Never settles and never calls `startLoading`, so the button is still there for the second
  // press.
  const task = jest.fn(() => new Promise(() => {}));
  await render(<Sheet task={task} />);
  await confirm();
  await confirm();
  expect(task).toHaveBeenCalledTimes(1);
});

test("an error's timer doesn't bring the control back over a newer state", async () => {
  await render(<Sheet task={failingWith(new IndexerLatencyError())} />);
  await confirm();
  // Replaces the error while its 3500 ms are running. The wait of 5000 then goes past the moment
  // at which the timer would have fired.
  await act(async () => footer.footerRef.current?.setState(FooterState.LOADING));
  await wait(5000);
  expect(confirmButton()).toBeNull();
});

// The wait ends at the later of two moments: 1000 ms after the start for a user's step or 1500 for
// a page's, and 750 ms after the last press. A press at 800 gives 1550, which is later than 1000.
// Taps at 0 and 1000 give 1750, and a last tap at 1800 gives 2550.
test.each([
  ['of the user', false, [], 1000],
  ['of a page', true, [], 1500],
  ['of the user, who has pressed "Continue" twice', false, [800], 1550],
  ['of a page whose user taps once a second', true, [0, 1000], 1750],
  ['of a page whose user taps pads all over the screen', true, [300, 600, 900, 1200, 1500, 1800], 2550],
])(
  'the step %s can be confirmed once it could be read and nobody presses',
  async (_, isAsked, presses, ms) => {
    for (const withSlider of [false, true]) {
      // Set for each round, since the value serves one call and the sheet is mounted twice.
      jest.mocked(isAskedFor).mockReturnValueOnce(isAsked);
      await render(<Sheet task={succeeding} withSlider={withSlider} />);
      const control = screen.getByRole('button', { name: withSlider ? /^Slide/ : 'Confirm' });
      const start = performance.now();
      for (const at of presses) {
        // Measured from the common start, so that the waits before earlier presses aren't added to
        // later ones.
        await wait(start + at - performance.now());
        pressListeners.onStartShouldSetResponderCapture();
      }
      await wait(start + ms - 1 - performance.now());
      expect(control).toBeDisabled();
      await wait(1);
      expect(control).toBeEnabled();
      await screen.unmount();
    }
  },
);

test('a step that is shown again waits again', async () => {
  const { rerender } = await render(<Sheet task={succeeding} />);
  await wait(1000);
  await rerender(<Sheet task={succeeding} isPreparing />);
  await rerender(<Sheet task={succeeding} />);
  // The 1000 ms already waited don't count: the control went away while the step was preparing.
  expect(confirmButton()).toBeDisabled();
  await wait(1000);
  expect(confirmButton()).toBeEnabled();
});

test('the control waits again when it comes back after an error', async () => {
  await render(<Sheet task={failingWith(new HttpError('Internals'))} />);
  await confirm();
  // The error gives way at 3500 ms, and the control comes back disabled for another 1000.
  await wait(3500);
  expect(confirmButton()).toBeDisabled();
  await wait(1000);
  expect(confirmButton()).toBeEnabled();
});

test('a step waits again once the sheet above it has closed', async () => {
  // Swaps the focus hook for one that merely keeps the effect, so the test can call it by hand as
  // if the screen had regained the focus. The port is shared, hence the original is put back at
  // the end.
  const useMountEffect = screenFocusPort.get();
  let focus: EffectCallback = () => {};
  screenFocusPort.provide((effect) => {
    focus = effect;
  });
  await render(<Sheet task={succeeding} />);
  await wait(1000);
  expect(confirmButton()).toBeEnabled();
  await act(async () => void focus());
  expect(confirmButton()).toBeDisabled();
  await wait(1000);
  expect(confirmButton()).toBeEnabled();
  screenFocusPort.provide(useMountEffect);
});

test('a press counts only once a new notice could be read', async () => {
  const task = jest.fn(succeeding);
  await render(<Sheet task={task} withSlider />);
  await wait(1000);
  const slider = screen.getByRole('button', { name: /^Slide/ });
  // Called directly, the handler runs even while the slider is disabled, as with a press that was
  // under way when the notice arrived.
  const { onAccessibilityAction: endPress } = slider.props;
  const notify = (text?: string) => act(async () => footer.footerRef.current?.setNotice(text));
  // The second is of another transfer.
  for (const text of ['It went through', 'It went through']) {
    // Taking the notice away first makes the same text count as a new one the second time. Its
    // absence alone doesn't disable the slider.
    await notify();
    expect(slider).toBeEnabled();
    await notify(text);
    await act(async () => endPress());
    expect(task).not.toHaveBeenCalled();
    // A notice asks for 1500 ms of reading, so the slider is still off at 1499 and on at 1500.
    await wait(1499);
    expect(slider).toBeDisabled();
    await wait(1);
    expect(slider).toBeEnabled();
  }
  await act(async () => endPress());
  expect(task).toHaveBeenCalled();
});

// The numbers are the calls that close the sheet and those that open the activity. A caller's own
// `onCloseModal` takes the place of both.
test.each([
  ['by default', {}, 1, 1],
  ['without the redirect', { redirectToActivity: false }, 1, 0],
  ['with its own closing', { onCloseModal() {} }, 0, 0],
])('closing after a success %s', async (_, props, closings, redirects) => {
  await render(<Sheet task={succeeding} {...props} />);
  await confirm();
  // The success mark stays for 1750 ms before the sheet is closed. The redirect is counted after
  // the unmounting that follows.
  await wait(1750);
  expect(mockCloseSheet).toHaveBeenCalledTimes(closings);
  await screen.unmount();
  expect(openNewestActivity).toHaveBeenCalledTimes(redirects);
});

test('a sheet closed on its success mark closes nothing else', async () => {
  const onDone = jest.fn();
  await render(<Sheet task={succeeding} responseOptions={{ onDone }} />);
  await confirm();
  // Goes away before the 1750 ms are over. A timer left running would close whatever sheet had
  // come to the top, so neither the closing nor the redirect may happen, while `onDone` still
  // must.
  await screen.unmount();
  await wait(1750);
  expect(mockCloseSheet).not.toHaveBeenCalled();
  expect(openNewestActivity).not.toHaveBeenCalled();
  expect(onDone).toHaveBeenCalled();
});

test.each([
  ['a success', undefined, 'Your last transfer went through. Check your history before you send again.'],
  ['a refusal', new HttpError('No'), "Your last transfer didn't go through. Nothing was sent."],
  [
    'an unknown outcome',
    new UnknownOutcomeError(),
    'Your last transfer may have gone through. Check your history before you send again.',
  ],
])(
  'after the sheet was closed, %s is told until the next payment, and on its sheet',
  async (_, error, text) => {
    // Replaced once the task runs. The later call goes through the variable and therefore reaches
    // the real one.
    let finish = () => {};
    const task = () =>
      new Promise<void>((resolve, reject) => {
        finish = () => (error ? reject(error) : resolve());
      });
    const { unmount } = await render(<Sheet task={task} />, { wrapper });
    await confirm();
    await unmount();
    await act(async () => finish());
    // A null timeout keeps the toast up until something hides it.
    expect(useToastStore.getState()).toMatchObject({ currentToast: { message: text }, toastTimeout: null });

    // The second sheet's task never ends, so no outcome of its own can change the toast or the
    // notice.
    await render(<Sheet task={() => new Promise(() => {})} />, { wrapper });
    expect(screen.getByText(text)).toBeTruthy();
    expect(useToastStore.getState().shouldHide).toBe(false);
    // Opening the next sheet leaves the toast in place. Confirming there is what hides it.
    await confirm();
    expect(useToastStore.getState().shouldHide).toBe(true);
    // Takes the notice off the open sheet, and also leaves the account without news for the next
    // row.
    await act(async () => forgetNews(wallet));
    expect(screen.queryByText(text)).toBeNull();
  },
);

const failing = (error: Error) => () => Promise.reject(error);
/**
 * A null ref is what a task finds once its footer has been unmounted.
 */
const closedSheet = { wallet, footerRef: { current: null }, leave: () => true };

/** Confirms a payment and closes its sheet. What it returns ends the payment. */
function startBehindClosedSheet() {
  let settle = (_?: Error) => {};
  // Not awaited here: the payment stays open until the returned function settles it. That function
  // hands back the whole run, so awaiting it also waits for the telling of the outcome.
  const ended = runTask(
    () =>
      new Promise<void>((resolve, reject) => {
        settle = (error) => (error ? reject(error) : resolve());
      }),
    closedSheet,
  );
  return (error?: Error) => {
    settle(error);
    return ended;
  };
}

describe('behind a closed sheet', () => {
  // `untold` is shared by the tests, and news left in it could have the next payment refused.
  afterEach(() => untold.clear());

  // The last two columns are what the toast says and what is kept for the first account. If
  // another wallet's payment went through, the toast says 'unknown', as "nothing was sent" would
  // be wrong for the two together, yet the first account is still told 'unpaid'.
  test.each([
    ['is running', '0:12', () => new Promise(() => {}), 'unknown', undefined],
    ['has succeeded with another wallet', '0:34', async () => {}, 'unknown', 'unpaid'],
    ['may have succeeded with another', '0:34', failing(new UnknownOutcomeError()), 'unknown', 'unpaid'],
    ['has failed', '0:12', failing(new HttpError('No')), 'unpaid', 'unpaid'],
    ['was called off', '0:12', failing(new CanceledActionError()), 'unpaid', 'unpaid'],
    ['was refused, as this one went through', '0:12', failing(new PreviousSendError('paid')), 'paid', 'paid'],
  ] as const)('a refusal when a newer try %s', async (_, raw, newer, sentence, news) => {
    const end = startBehindClosedSheet();
    const address = { ton: { raw } };
    void runTask(newer, { ...closedSheet, wallet: { ...wallet, address } as unknown as Wallet });
    // Lets the newer try settle, where it can, before the older one is refused.
    await wait(0);
    await end(new HttpError('No'));
    expect(useToastStore.getState().currentToast?.message).toBe(describeNews(sentence));
    // Told to the account's own next one only, or the newer would be refused with it.
    expect(untold.data[getAccountKey(wallet)]?.news).toBe(news);
  });

  // The second would deny a payment that is still on its way.
  test.each([new IndexerLatencyError(), new SendPendingError()])(
    '%s beside a newer payment',
    async (error) => {
      const end = startBehindClosedSheet();
      const other = { ...wallet, address: { ton: { raw: '0:34' } } } as unknown as Wallet;
      await runTask(async () => {}, { ...closedSheet, wallet: other });
      await end(error);
      expect(useToastStore.getState().currentToast?.message).toBe(describeNews('unknown'));
      // Nothing is kept for the first account either, since its payment may still arrive.
      expect(untold.data[getAccountKey(wallet)]).toBeUndefined();
    },
  );

  test.each([
    ['has read the news', () => tellOnNextConfirm(wallet, 'paid')],
    ['has paid another since', () => runTask(async () => {}, closedSheet).then(() => forgetNews(wallet))],
  ])('a task that ends long after its payment refuses nobody who %s', async (_, goOn) => {
    const end = startBehindClosedSheet();
    // Happens while the first payment is open, so its late success meets a user who has already
    // moved on.
    await goOn();
    noteConfirm(wallet);
    await end();
    expect(() => assertNewsRead(wallet)).not.toThrow();
  });
});

test.each([
  ['in view', 'nothing', 'active'],
  ['in the background', 'of the success', 'background'],
  ['beneath another sheet', 'of the success', 'active'],
] as const)('a success %s has the next sheet tell %s', async (where, told, state) => {
  const current = jest.spyOn(appState, 'current', 'get').mockReturnValue(state);
  const route = { key: where, name: 'SheetsProvider' };
  // A second route on top of the sheet's own makes it the covered one.
  const routes = where === 'beneath another sheet' ? [route, { ...route, key: 'other' }] : [route];
  navigationRef.current = { isReady: () => true, getRootState: () => ({ routes }) } as never;
  const send = () => tellOnNextConfirm(wallet, 'paid');
  const sheet = (
    <NavigationRouteContext value={route}>
      <Sheet task={send} />
    </NavigationRouteContext>
  );
  const { unmount } = await render(sheet, { wrapper });
  await confirm();
  // The mark is rendered in all three cases. What differs is whether the user could have seen it.
  expect(screen.getByText('Done')).toBeTruthy();
  await unmount();
  await render(<Sheet task={succeeding} />, { wrapper });
  const notice = screen.queryByText(/^Your last transfer went through/);
  // Only the success in view counts as told. The other two leave a notice for the next sheet.
  expect(notice !== null).toBe(told !== 'nothing');
  await act(async () => forgetNews(wallet));
  // The app state and the navigation ref are shared with later tests, so both are restored.
  current.mockRestore();
  navigationRef.current = null;
});

// Reads as: how the try ends, the news before it, what is left afterwards, and the error thrown. A
// plain failure uses up 'paid' but keeps 'unknown', whose question is still open. A cancelled try
// keeps even 'paid'.
test.each([
  ['fails', 'paid', undefined, new IndexerLatencyError()],
  ['fails', 'unknown', 'unknown', new IndexerLatencyError()],
  ['fails behind a closed sheet', 'paid', undefined, new IndexerLatencyError()],
  ['fails behind a closed sheet', 'unknown', 'unknown', new HttpError('No')],
  ['fails behind a closed sheet, and another is paid', 'unpaid', 'paid', new HttpError('No')],
  ['is called off', 'paid', 'paid', new CanceledActionError()],
  ['gives way to new ones', 'paid', 'paid', new PreviousSendError('paid')],
] as const)('when a try %s after the news "%s", the next sheet tells: %s', async (how, news, left, error) => {
  // The row's wording steers the task: it closes the sheet or pays another depending on how the
  // text begins and ends, so rewording a row can change what is tested.
  const task: FooterTask = async () => {
    if (how.startsWith('fails behind a closed sheet')) await screen.unmount();
    if (how.endsWith('another is paid')) await tellOnNextConfirm(wallet, 'paid');
    if (error instanceof PreviousSendError) await tellOnNextConfirm(wallet, error.news);
    throw error;
  };
  // Stored before the sheet is rendered, so that it opens with the notice in place.
  await tellOnNextConfirm(wallet, news);
  await render(<Sheet task={task} />, { wrapper });
  // Until the notice has been read.
  await wait(3000);
  await confirm();
  expect(untold.data[getAccountKey(wallet)]?.news).toBe(left);
  await act(async () => forgetNews(wallet));
});

test("a phone's screen reader says once what the footer shows", async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  // The same message arrives as the error and as the stored news, and it must still be spoken
  // once.
  const failure = new PreviousSendError('paid');
  // Only the first try fails. The second falls back to `succeeding` and ends with "Done".
  const task = jest.fn(succeeding).mockImplementationOnce(async (controls) => {
    controls.startLoading();
    await delay(1000);
    await tellOnNextConfirm(wallet, failure.news);
    throw failure;
  });
  await render(<Sheet task={task} />, { wrapper });
  await confirm();
  // Set during the task's delay of 1000 ms, so the unanswered phase is announced before the
  // failure.
  await act(async () => phases.set({ [getAccountKey(wallet)]: 'unanswered' }));
  await wait(5000);
  await act(async () => phases.clear());
  expect(screen.getByText(failure.message)).toBeTruthy();
  await confirm();
  await wait(1000);
  // Exactly three announcements, in the order in which the footer showed them.
  expect(announce.mock.calls.flat()).toEqual([t('send_unanswered'), failure.message, 'Done']);
  // Android's would say a live region a second time.
  expect(JSON.stringify(screen.toJSON())).not.toMatch(/aria-live|liveRegion/i);
  await act(async () => forgetNews(wallet));
});

test.each([
  ['confirms', () => confirm()],
  ['closes the sheet', () => screen.unmount()],
])('a look for news ends when the user %s, who would not see them beneath a prompt', async (_, act) => {
  // Resolves without news, so the signal is all that the test observes.
  const look = jest.spyOn(previousSend, 'lookForNews').mockResolvedValue();
  await render(<Sheet task={succeeding} />, { wrapper });
  // The second argument is the signal by which the footer ends the look.
  const signal = look.mock.lastCall?.[1];
  expect(signal?.aborted).toBe(false);
  await act();
  expect(signal?.aborted).toBe(true);
  look.mockRestore();
});

// Both requests are already dead when the sheet opens: one ran out a second ago, the other's
// signal was aborted beforehand. The button can still be pressed, and then shows the same text for
// both.
test.each([
  ['that has expired', { expires_sec: getTimeSec() - 1 }],
  ['that was called off', { signal: AbortSignal.abort() }],
])('a request %s never runs its task', async (_, options) => {
  const task = jest.fn(succeeding);
  await render(<Sheet task={task} options={options} />);
  await confirm();
  expect(task).not.toHaveBeenCalled();
  expect(screen.getByText(t('nft_operations_expired'))).toBeTruthy();
});

test.each([
  ['a success', succeeding, 1],
  ['a failure', failingWith(new Error()), 0],
  ['a cancellation', failingWith(new CanceledActionError()), 0],
])('the callback and the return link after %s', async (_, task, calls) => {
  // The callback fails on purpose: after a success, the return link has to open all the same.
  const get = jest.spyOn(network, 'get').mockRejectedValue(new Error('Offline'));
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  const response_options = { callback_url: 'https://shop.test/paid', return_url: 'https://shop.test' };
  await render(<Sheet task={task} options={{ response_options }} />);
  await confirm();
  // Outlasts the 1750 ms of the success mark, so a call made on closing would be counted too.
  await wait(2000);
  expect(get).toHaveBeenCalledTimes(calls);
  expect(open).toHaveBeenCalledTimes(calls);
});
