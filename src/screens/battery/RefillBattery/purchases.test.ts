/*
 * Runs the purchase tasks against a fake phone store and a fake battery service. The fake store
 * keeps what was paid for until it is finished, the service's answer can be changed between calls,
 * and the toast tells how each task ended. Most checks compare three things: the toast, how often
 * the user paid, and what is still pending.
 */
import { goOn } from '@/navigation/user-place';
import { device } from '@/platform/system/device';
import { inAppPurchases, type StorePurchase } from '@/platform/system/in-app-purchases';
import { useToastStore } from '@/store/toast';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { unlockPort } from '@/wallet/ports';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { usePromoStore } from '../promo';
import { buyPack, restorePurchases, resumePurchase, usePurchaseStore } from './purchases';

// Bare mocks, since a mock factory is hoisted above the variables of the test; beforeEach gives
// them their behaviour.
jest.mock('@/platform/system/in-app-purchases', () => ({
  inAppPurchases: { buy: jest.fn(), getPending: jest.fn() },
}));

// Pending purchases are matched to a wallet by looking up their buyer in this map. createWallet
// fills it, and a later wallet with the same identifier replaces the earlier one.
jest.mock('@/wallet/vd', () => ({ vd: { wallets: new Map() } }));

const REFILLED = 'Battery refilled';
const PLEASE_WAIT = 'Battery will charge in a few minutes';
const FAILED = 'An error occurred';
const REFUSED = 'Your purchase was not accepted. Ask the app store for a refund.';

/** The phone's store: what was paid for and isn't finished. */
let pending: StorePurchase[];
/**
 * Also numbers the receipts. It starts from 0 for each test, so the first purchase is "receipt 1",
 * which the table of refusals relies on.
 */
let paid: number;
/**
 * Reads the toast and clears it, so each call tells what was shown since the one before. Undefined
 * means that nothing was.
 */
const shownToast = () => {
  const { currentToast, actions } = useToastStore.getState();
  actions.cancelAutoHide();
  actions.clear();
  return currentToast?.message;
};

beforeEach(() => {
  pending = [];
  paid = 0;
  shownToast();
  jest.mocked(inAppPurchases.getPending).mockImplementation(async () => pending);
  // Paying makes a purchase pending and returns just the new one, even if others are waiting. Its
  // finish removes it by receipt, as several may share a product.
  jest.mocked(inAppPurchases.buy).mockImplementation(async (productId, buyer) => {
    const receipt = `receipt ${++paid}`;
    const finish = async () => {
      pending = pending.filter((other) => other.receipt !== receipt);
    };
    pending = [...pending, { productId, buyer, receipt, finish }];
    return pending.slice(-1);
  });
});

/**
 * What the service says on Android: an empty list refuses nothing, while undefined stands for no
 * answer.
 */
type Answer = { token?: string; product_id?: string; success: boolean }[] | undefined;

/**
 * The public key defaults to the identifier, so two wallets share a battery only when they are
 * given the same key. Both purchase calls read service.answer when they run, which lets a test
 * change it between presses. On iOS any answer but undefined credits every purchase sent, so []
 * means success on both platforms.
 */
function createWallet(identifier: string, pubkey = identifier) {
  const service = { answer: [] as Answer };
  const makeAndroidPurchase = jest.fn(async (_: { token: string }[]) => service.answer);
  const makeIosPurchase = jest.fn(
    async (purchases: { id: string }[]) =>
      service.answer && purchases.map(({ id }) => ({ transaction_id: id })),
  );
  const fetchBalance = jest.fn(async () => null);
  const battery = { makeAndroidPurchase, makeIosPurchase, fetchBalance };
  const tonProof = { tonProofToken: 'token' as string | null, obtainProof: jest.fn() };
  const wallet = { identifier, pubkey, isTestnet: false, battery, tonProof } as unknown as Wallet;
  (vd.wallets as Map<string, Wallet>).set(identifier, wallet);
  return { wallet, service, battery, tonProof };
}

// The first press pays, gets no answer and leaves the purchase pending, with the balance fetched
// again in case only the answer was lost. The second hands over the same receipt. The third is
// answered, which finishes the purchase, so the fourth finds nothing pending and pays anew: paid
// goes 1, 1, 1, 2.
test.each(['android', 'ios'] as const)(
  'on %s, whoever presses again after the service has failed does not pay again',
  async (os) => {
    jest.replaceProperty(device, 'os', os);
    const { wallet, service, battery } = createWallet('a');
    service.answer = undefined;
    await buyPack(wallet, 'small_pack');
    expect([shownToast(), paid, pending.length]).toEqual([PLEASE_WAIT, 1, 1]);
    expect(battery.fetchBalance).toHaveBeenCalledTimes(1);
    await buyPack(wallet, 'small_pack');
    expect([shownToast(), paid]).toEqual([PLEASE_WAIT, 1]);

    service.answer = [];
    await buyPack(wallet, 'small_pack');
    expect([shownToast(), paid, pending.length]).toEqual([REFILLED, 1, 0]);
    await buyPack(wallet, 'small_pack');
    expect([shownToast(), paid, pending.length]).toEqual([REFILLED, 2, 0]);
  },
);

// The last value is how many purchases stay pending. A refusal that names no token or product
// counts for each purchase, so { success: false } alone refuses "receipt 1", whereas one for
// "receipt 9" doesn't match it and the purchase is credited.
test.each<[string, Answer, number]>([
  ['says nothing against it', [{ success: true }], 0],
  ['refuses it', [{ token: 'receipt 1', success: false }], 1],
  ['refuses its product', [{ product_id: 'small_pack', success: false }], 1],
  ['refuses without saying what', [{ success: false }], 1],
  ['refuses another one', [{ token: 'receipt 9', success: false }], 0],
])('on Android a purchase is credited unless the service refuses it: it %s', async (_, answer, left) => {
  jest.replaceProperty(device, 'os', 'android');
  const { wallet, service } = createWallet('a');
  service.answer = answer;
  await buyPack(wallet, 'small_pack');
  expect([shownToast(), pending.length]).toEqual([left ? REFUSED : REFILLED, left]);
});

// Wallet b pays although a's purchase is pending, because their keys differ. Resuming with b then
// credits b's own and leaves a's. Resuming again has nothing to hand over and stays silent, while
// restoring takes a's purchase as well, and says so when nothing is left.
test('what is pending goes to the wallet that has bought it, or to the one that restores it', async () => {
  const [a, b] = [createWallet('a'), createWallet('b')];
  a.service.answer = undefined;
  b.service.answer = undefined;
  await buyPack(a.wallet, 'small_pack');
  await buyPack(b.wallet, 'large_pack');
  expect(paid).toBe(2);
  shownToast();

  b.service.answer = [];
  await resumePurchase(b.wallet);
  expect([shownToast(), pending.map(({ buyer }) => buyer)]).toEqual([REFILLED, ['a']]);
  await resumePurchase(b.wallet);
  expect(shownToast()).toBeUndefined();
  await restorePurchases(b.wallet);
  expect([shownToast(), pending]).toEqual([REFILLED, []]);
  await restorePurchases(b.wallet);
  expect(shownToast()).toBe('Nothing to restore');
});

// Ownership goes by public key and network, not by identifier, so the second wallet finds the
// first one's purchase and hands it over instead of paying.
test('another version of the wallet, which has the same battery, does not pay again', async () => {
  const [old, current] = [createWallet('v4R2', 'key'), createWallet('v5R1', 'key')];
  old.service.answer = undefined;
  current.service.answer = undefined;
  await buyPack(old.wallet, 'small_pack');
  await buyPack(current.wallet, 'small_pack');
  expect(paid).toBe(1);
});

// buyPack sets isBusy before its first await, so the restore started right after it returns at
// once and the service is called a single time. The products are read during that call, since the
// store is idle again afterwards. Both platforms' calls are replaced, so the test holds on either.
test('one task runs at a time, and says which product it hands over', async () => {
  const { wallet, battery } = createWallet('a');
  const answers: (readonly string[])[] = [];
  const noteProducts = async () => {
    answers.push(usePurchaseStore.getState().handedOver);
    return undefined;
  };
  battery.makeAndroidPurchase.mockImplementation(noteProducts);
  battery.makeIosPurchase.mockImplementation(noteProducts);
  await Promise.all([buyPack(wallet, 'small_pack'), restorePurchases(wallet)]);
  expect(answers).toEqual([['small_pack']]);
  expect(usePurchaseStore.getState()).toEqual({ isBusy: false, handedOver: [] });
});

// A cancelled unlock shows no toast. In the second part the unlock succeeds, but obtainProof is a
// bare mock that leaves the token null, which ends in the error toast. Either way the phone's
// store is never asked.
test('closing the passcode is a cancel, and nothing is paid without a proof', async () => {
  const { wallet, tonProof } = createWallet('a');
  tonProof.tonProofToken = null;
  unlockPort.provide(() => Promise.reject(new CanceledActionError()));
  await buyPack(wallet, 'small_pack');
  expect([shownToast(), paid]).toEqual([undefined, 0]);

  unlockPort.provide(async () => ({ getKeyPair: jest.fn() }) as never);
  await buyPack(wallet, 'small_pack');
  expect([shownToast(), paid]).toEqual([FAILED, 0]);
});

// goOn() runs while the proof is being obtained, after buyPack has noted the user's place and
// before it would pay. With nothing pending it ends without a toast. The second press has a token,
// so obtainProof isn't called again and the purchase goes through.
test('whoever goes on before the store asks them buys nothing', async () => {
  const { wallet, tonProof } = createWallet('a');
  tonProof.tonProofToken = null;
  unlockPort.provide(async () => ({ getKeyPair: jest.fn() }) as never);
  tonProof.obtainProof.mockImplementation(async () => {
    tonProof.tonProofToken = 'token';
    goOn();
  });
  await buyPack(wallet, 'small_pack');
  expect([shownToast(), paid]).toEqual([undefined, 0]);
  await buyPack(wallet, 'small_pack');
  expect(paid).toBe(1);
});

// Set on iOS because the promo code is sent along there. The buyer is this wallet's identifier, as
// a purchase of another wallet would get no code. The code arrives a timer tick late, so without
// waiting for hydration promo would be undefined.
test('a purchase that is handed over before the promo code has been read still brings it', async () => {
  jest.replaceProperty(device, 'os', 'ios');
  const { wallet, battery } = createWallet('early');
  pending = [{ productId: 'SmallPack', buyer: 'early', receipt: 'receipt', finish: async () => {} }];
  usePromoStore.hydrated = new Promise<void>((resolve) => setTimeout(resolve)).then(() =>
    usePromoStore.setState({ appliedPromo: 'TEN' }),
  );
  await resumePurchase(wallet);
  expect(battery.makeIosPurchase).toHaveBeenCalledWith([{ id: 'receipt', promo: 'TEN' }]);
});
