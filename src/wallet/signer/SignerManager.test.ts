/*
 * Drives SignerManager from outside and plays everyone who could answer it. Ports are replaced by
 * fakes: each screen or sheet that opens lands in `routes`, and a test acts as the user by calling
 * its `onDone` or `onClose`, or by passing a signature to `setSignerResult`. The clock is fake
 * too, so timeouts and the Android delay pass only when a test advances them. The pending request
 * is module state which `beforeEach` doesn't reset, so a test should settle what it starts;
 * otherwise the next request begins by cancelling a leftover.
 */
import { beginCell, type Cell } from '@ton/core';
import { keyPairFromSeed, sign } from '@ton/crypto';
import type { AppStateName } from '@/platform/system/app-state';
import { appState } from '@/platform/system/app-state';
import { device } from '@/platform/system/device';
import { links } from '@/platform/system/links';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { WalletContractVersion } from '../model/contract-version';
import { WalletType } from '../model/wallet-config';
import { navigationPort, openSheetPort, unlockPort } from '../ports';
import { hashProofMessage } from '../proof/ton-proof';
import { setSignerResult } from './external-request';
import { SignerError } from './SignerError';
import { SignerManager } from './SignerManager';

const keyPair = keyPairFromSeed(Buffer.alloc(32, 1));
const pubkey = keyPair.publicKey.toString('hex');
const order = beginCell().storeUint(7, 32).endCell();
/**
 * Ed25519 gives the same signature for the same key and hash, so results can be compared with this
 * one by value.
 */
const signature = sign(order.hash(), keyPair.secretKey);
const answer = signature.toString('hex');
/**
 * What a QR code should carry: no return address, the version in lower case, and the cell
 * serialized with the same `idx: false` as in `createSignerDeeplink`.
 */
const requestLink = `sealwick://v1/?pk=${pubkey}&v=v5r1&body=${order.toBoc({ idx: false }).toString('hex')}`;

/**
 * Another key's signature, the right key over another cell, one byte too few, and the right answer
 * with two characters too many. That one matters because `Buffer.from(…, 'hex')` stops at the
 * first character that isn't a digit: "zz" would be dropped and the rest verify, were it not for
 * the pattern checked first.
 */
const wrongAnswers = [
  sign(order.hash(), keyPairFromSeed(Buffer.alloc(32, 2)).secretKey).toString('hex'),
  sign(beginCell().endCell().hash(), keyPair.secretKey).toString('hex'),
  answer.slice(2),
  `${answer}zz`,
  '',
];

/**
 * The parameters of several routes in one type; a given route carries only some of them. `onDone`
 * tells whether the answer counted for a Keystone, while a Ledger's sheet gets nothing back.
 */
interface OpenedRoute {
  name: string;
  deeplink: string;
  message: Buffer;
  onDone(result: unknown): boolean;
  onClose(reason?: string): void;
}

let routes: OpenedRoute[];
/**
 * False makes `open` record nothing, as if navigation had swallowed the request.
 */
let opensRoutes: boolean;
const appStateListeners = new Set<(state: AppStateName) => void>();
const unlock = jest.fn(async () => ({
  mnemonic: 'words',
  passcode: '1234',
  getKeyPair: async () => keyPair,
}));

/**
 * The sheet port passes this result on, so `askSheet` learns of a failure at once. `navigate`
 * drops it, which leaves a screen's failure to the timer of `expectScreen`.
 */
function open(name: string, params?: unknown) {
  if (opensRoutes) routes.push({ name, ...(params as Omit<OpenedRoute, 'name'>) });
  return opensRoutes;
}

function passThrough(...states: AppStateName[]) {
  for (const state of states) for (const listener of appStateListeners) listener(state);
}

/**
 * Wallets with different identifiers still share one key, so the same answer verifies for any of
 * them.
 */
const createSigner = (type: WalletType, identifier = 'wallet') =>
  new SignerManager({ identifier, type, pubkey, version: WalletContractVersion.v5R1 });

/** Starts signing; `outcome` is the signature or the error. */
async function startSigning(type: WalletType, identifier?: string) {
  // The signer is called detached from its manager, which works because the signers are arrow
  // functions. The `catch` is attached at once, so a cancellation becomes a value to compare
  // instead of an unhandled rejection.
  const manager = createSigner(type, identifier);
  const outcome = (await manager.getSigner())(order).catch((error) => error);
  // Runs the promise callbacks already queued, such as the switch to QR codes after a link that
  // failed to open.
  await jest.advanceTimersByTimeAsync(0);
  return { manager, outcome };
}

beforeEach(() => {
  jest.useFakeTimers();
  routes = [];
  opensRoutes = true;
  unlock.mockClear();
  unlockPort.provide(unlock);
  openSheetPort.provide((name, ...[params]) => open(name, params));
  navigationPort.provide({
    navigate: (name, ...[params]) => void open(name, params),
    goBack: () => routes.pop()?.onClose(),
    getCurrentRouteName: () => routes.at(-1)?.name ?? 'Wallet',
  });
  // Keeps `setSignerResult` from waiting; the Android test overrides it.
  jest.replaceProperty(device, 'os', 'ios');
  jest.spyOn(links, 'open').mockResolvedValue();
  jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    appStateListeners.add(listener);
    return () => appStateListeners.delete(listener);
  });
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a regular wallet signs after one unlock of its own phrase', async () => {
  const { outcome } = await startSigning(WalletType.Regular);
  expect(await outcome).toEqual(signature);
  expect(unlock.mock.calls).toEqual([['wallet']]);
});

// The estimate is chosen before the wallet's type is looked at, so even a watch-only wallet gets a
// signature of the usual 64 bytes.
test.each(Object.values(WalletType))('an estimate for a %s wallet asks nobody', async (type) => {
  const signer = await createSigner(type).getSigner(true);
  expect(await signer(order)).toHaveLength(64);
  expect([unlock.mock.calls, routes]).toEqual([[], []]);
});

// `getPrivateKey` is tried apart from `getSigner` because callers can reach it directly and it has
// to refuse by itself.
test.each<[WalletType, (manager: SignerManager) => Promise<unknown>]>([
  [WalletType.WatchOnly, (manager) => manager.getSigner()],
  [WalletType.WatchOnly, (manager) => manager.getPrivateKey()],
  [WalletType.Ledger, (manager) => manager.getSigner()],
  [WalletType.Keystone, (manager) => manager.getMnemonic()],
])('a %s wallet is refused before anything is unlocked (%#)', async (type, operation) => {
  await expect(operation(createSigner(type))).rejects.toThrow(SignerError);
  expect(unlock).not.toHaveBeenCalled();
});

describe('the signer app on another phone', () => {
  test('wrong answers leave the screen open; the right one counts, whichever wallet gets it', async () => {
    const { manager, outcome } = await startSigning(WalletType.Signer);
    // A regular wallet that asked for nothing: its `setSignerResult` still reaches the request of
    // the other one, while its `isSignerResolved` stays true because the identifiers differ.
    const currentWallet = createSigner(WalletType.Regular, 'another');
    for (const wrong of wrongAnswers) expect(await currentWallet.setSignerResult(wrong)).toBe(false);
    expect(routes).toMatchObject([{ name: '/signer-confirm', deeplink: requestLink }]);
    expect([manager.isSignerResolved, currentWallet.isSignerResolved]).toEqual([false, true]);

    expect(await currentWallet.setSignerResult(answer)).toBe(true);
    expect(await outcome).toEqual(signature);
    // The accepted answer also closed the screen: `goBack` pops the route and calls its `onClose`,
    // which no longer cancels anything.
    expect([routes, manager.isSignerResolved]).toEqual([[], true]);
  });

  test('Android applies the answer a second later', async () => {
    jest.replaceProperty(device, 'os', 'android');
    const { manager } = await startSigning(WalletType.Signer);
    // Not awaited, since its delay ends only when the clock is advanced below: 999 ms leave the
    // request pending, and one more completes the 1000.
    void setSignerResult(answer);
    await jest.advanceTimersByTimeAsync(999);
    expect(manager.isSignerResolved).toBe(false);
    await jest.advanceTimersByTimeAsync(1);
    expect(manager.isSignerResolved).toBe(true);
  });

  test("a new request cancels the old one, and outlives the old one's screen", async () => {
    const first = await startSigning(WalletType.Signer, 'first');
    const second = await startSigning(WalletType.Signer, 'second');
    expect(await first.outcome).toBeInstanceOf(CanceledActionError);
    // This is the `cancel` of the first request. It acts only while that request is the pending
    // one, so the second survives.
    routes[0].onClose();
    await setSignerResult(answer);
    expect(await second.outcome).toEqual(signature);
  });
});

describe('the signer app on this phone', () => {
  test('answers by a link, however long the user is away', async () => {
    const { outcome } = await startSigning(WalletType.SignerDeeplink);
    expect(links.open).toHaveBeenCalledWith(`${requestLink}&return=verdane://publish`);
    // The first return doesn't count, as the app was merely inactive. "background" marks the user
    // as away, but no timer runs until the next "active", so the ten minutes cost nothing; the
    // answer then comes 1 ms before the 3000 are over.
    passThrough('inactive', 'active', 'background');
    await jest.advanceTimersByTimeAsync(600_000);
    passThrough('active');
    await jest.advanceTimersByTimeAsync(2999);
    await setSignerResult(answer);
    expect(await outcome).toEqual(signature);
  });

  test.each<AppStateName[]>([
    ['background', 'active'],
    ['background', 'inactive', 'active'],
  ])('coming back without an answer cancels (%#)', async (...states) => {
    const { outcome } = await startSigning(WalletType.SignerDeeplink);
    passThrough(...states);
    await jest.advanceTimersByTimeAsync(3000);
    expect(await outcome).toBeInstanceOf(CanceledActionError);
    // Settling the request has to end the watch as well, or each cancelled one would leave a
    // listener behind.
    expect(appStateListeners.size).toBe(0);
  });

  test('where it is missing, QR codes take over and wait', async () => {
    jest.spyOn(links, 'open').mockRejectedValue(new Error('No app'));
    const { outcome } = await startSigning(WalletType.SignerDeeplink);
    expect(routes).toMatchObject([{ name: '/signer-confirm', deeplink: requestLink }]);
    // The same trip that cancels above has no effect here, because the failed link stopped the
    // watch. The minute also outlasts the check that the screen has opened.
    passThrough('background', 'active');
    await jest.advanceTimersByTimeAsync(60_000);
    await setSignerResult(answer);
    expect(await outcome).toEqual(signature);
  });
});

describe('a Keystone', () => {
  test('is asked until it signs this transfer', async () => {
    const { outcome } = await startSigning(WalletType.Keystone);
    const [screen] = routes;
    expect(screen).toMatchObject({ name: '/keystone-confirm', message: order.toBoc({ idx: false }) });
    for (const wrong of wrongAnswers) expect(screen.onDone(wrong)).toBe(false);
    expect(screen.onDone(answer)).toBe(true);
    expect(await outcome).toEqual(signature);
  });

  test("signs a proof's hash, not its message", async () => {
    const message = Buffer.from('ton-proof-item-v2/');
    // No wait is needed before reading `routes`: the method runs up to its `navigate` call
    // synchronously.
    const signing = createSigner(WalletType.Keystone).signBufferWithKeystone(message, 'ton-proof');
    const proofSignature = sign(hashProofMessage(message), keyPair.secretKey);
    expect(routes[0].onDone(sign(message, keyPair.secretKey).toString('hex'))).toBe(false);
    routes[0].onDone(proofSignature.toString('hex'));
    expect(await signing).toEqual(proofSignature);
  });
});

const proofParams = { domain: 'site.example', timestamp: 1, payload: Buffer.alloc(0) };

test("a Ledger's sheet gives the result", async () => {
  const signing = createSigner(WalletType.Ledger).obtainLedgerProof(proofParams);
  expect(routes).toMatchObject([{ name: '/ledger-proof', params: proofParams, walletIdentifier: 'wallet' }]);
  // The sheet reports its result and then closes. A promise settles once, so the rejection from
  // `onClose` comes too late to matter.
  routes[0].onDone('signature');
  routes[0].onClose();
  expect(await signing).toBe('signature');
});

describe.each<[WalletType, (manager: SignerManager, order: Cell) => Promise<unknown>]>([
  [WalletType.Signer, (manager, cell) => manager.signWithSigner(cell)],
  [WalletType.Keystone, (manager, cell) => manager.signWithKeystone(cell)],
  [WalletType.Ledger, (manager) => manager.obtainLedgerProof(proofParams)],
])('a request to a %s', (type, request) => {
  test('is cancelled when its screen is closed', async () => {
    const signing = request(createSigner(type), order);
    routes[0].onClose();
    await expect(signing).rejects.toThrow(CanceledActionError);
  });

  test("fails when its screen doesn't open", async () => {
    opensRoutes = false;
    const outcome = request(createSigner(type), order).catch((error) => error);
    // Lets the 2000 ms check of `expectScreen` run for the signer app and the Keystone; the
    // Ledger's request has been rejected before that.
    await jest.runAllTimersAsync();
    expect(await outcome).toBeInstanceOf(SignerError);
  });
});
