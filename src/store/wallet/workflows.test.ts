/*
 * Drives the wallet workflows through the app's store against a test engine that is started once
 * for all tests. A test dispatches an action, or calls the unlock functions directly, and reads
 * the outcome from the callbacks, the toast, the mocked navigation and the wallet list in `vd`.
 * Store, `vd` and engine outlast each test: wallets added by one are still there in the next, so
 * the test that removes all of them comes last. A create needs a phrase in the store first, from a
 * restore or a generation, unless the request brings its own vault.
 */
import { navigate } from '@/navigation/helpers';
import { alerts } from '@/platform/system/alerts';
import { restartApp } from '@/platform/system/restart';
import { SecureStoreError } from '@/platform/system/secure-store/SecureStoreError';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { delay } from '@/utils/timing/delay';
import { UnlockedVault, Vault } from '@/wallet/legacy/Vault';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { removalPort } from '@/wallet/ports';
import {
  eventually,
  startTestEngine,
  TEST_PASSCODE,
  type TestEngine,
} from '@/wallet/testing/startTestEngine';
import { setLastEnteredPasscode } from '@/wallet/vault/last-passcode';
import { vault, vd } from '@/wallet/vd';
import { useAddressUpdateStore } from '../address-update';
import { store } from '../store';
import { useToastStore } from '../toast';
import type { CreateWalletRequest } from './requests';
import { walletActions } from './slice';
import {
  confirmationVaultReset,
  getCurrentConfirmationVaultPromise,
  unlockKeys,
  unlockVault,
} from './unlock';
import { walletSaga } from './workflows';

jest.mock('@/navigation/helpers');
jest.mock('@/platform/system/restart');

const { v3R2, v5R1 } = WalletContractVersion;
let engine: TestEngine;

beforeAll(async () => {
  engine = await startTestEngine({ balance: '0' });
  // Registers listeners in a middleware shared by the whole store. A second call would add a
  // second set, and each action would then run its worker twice.
  walletSaga();
});
afterEach(async () => {
  jest.restoreAllMocks();
  jest.mocked(navigate).mockClear();
  // Forgets an unanswered request without settling it. Otherwise the next `waitAccessConfirmation`
  // would reject it in the middle of another test.
  confirmationVaultReset();
  useToastStore.getState().actions.hide();
  await vd.disableBiometry();
});
afterAll(() => engine.close());

const toastText = () => useToastStore.getState().currentToast?.message;

/**
 * Turns the callbacks into a promise that doesn't reject: true for `onDone`, false for `onFail`. A
 * restore that a newer one cancels calls neither, so await each before starting the next.
 */
const restore = (mnemonic: string) =>
  new Promise((resolve) => {
    const outcome = { onDone: () => resolve(true), onFail: () => resolve(false) };
    store.dispatch(walletActions.restoreWallet({ mnemonic, versions: [v3R2, v5R1], ...outcome }));
  });

/** The new identifiers; null for a failure. */
const create = (request?: Partial<CreateWalletRequest>) =>
  new Promise<string[] | null>((resolve) => {
    const outcome = { onDone: resolve, onFail: () => resolve(null) };
    // `request` is spread last, so a test can replace the passcode as well as add options.
    store.dispatch(walletActions.createWallet({ pin: TEST_PASSCODE, ...outcome, ...request }));
  });

describe('unlocking', () => {
  // The promise's own resolve and reject serve as the callbacks, so a failed unlock rejects with
  // the very error that `unlockVault` threw.
  const askByAction = (walletIdentifier?: string) =>
    new Promise((onDone, onFail) => {
      store.dispatch(walletActions.walletGetUnlockedVault({ walletIdentifier, onDone, onFail }));
    });

  test('biometry hands over phrase and passcode without a screen', async () => {
    await vd.enableBiometry(TEST_PASSCODE);
    setLastEnteredPasscode('');

    // The vault that `unlockVault` returns doesn't bring the passcode along. `unlockByBiometry`
    // passes it to `vd.rememberPasscode`, and `unlockKeys` fetches it with
    // `getLastEnteredPasscode` after the unlock.
    const keys = await unlockKeys(engine.wallet.identifier);

    expect(keys).toMatchObject({ mnemonic: engine.mnemonic, passcode: TEST_PASSCODE });
    expect(navigate).not.toHaveBeenCalled();
  });

  test('a newer request rejects the older one, during the prompt and on the passcode screen', async () => {
    await vd.enableBiometry(TEST_PASSCODE);
    // The first prompt never settles, so its request can end only by being replaced. Later prompts
    // fail, which `unlockByBiometry` turns into null, and the passcode screen follows.
    jest
      .spyOn(vault, 'exportPasscodeWithBiometry')
      .mockReturnValueOnce(new Promise(() => {}))
      .mockRejectedValue(new SecureStoreError('cancelled'));

    const prompting = askByAction();
    const onScreen = askByAction();
    await expect(prompting).rejects.toThrow(CanceledActionError);
    // The screen must be open before the third request starts. Without this wait, the second could
    // be replaced during its prompt again, and the passcode phase would go untested.
    await eventually(() => expect(navigate).toHaveBeenCalledTimes(1));
    const latest = unlockVault();
    await expect(onScreen).rejects.toThrow(CanceledActionError);
    await eventually(() => expect(navigate).toHaveBeenCalledTimes(2));

    const walletIdentifier = engine.wallet.identifier;
    // The flag is `biometryEnabled` as read before the prompt. Biometry has just been tried here,
    // so the screen is told to open without it.
    expect(navigate).toHaveBeenLastCalledWith('AccessConfirmation', {
      withoutBiometryOnOpen: true,
      walletIdentifier,
    });
    const answer = UnlockedVault.ofWallet(engine.wallet.config, engine.mnemonic);
    // Plays the part of the passcode screen. The pending confirmation belongs to `latest` by now,
    // since opening its screen replaced the entry of the request before.
    getCurrentConfirmationVaultPromise()?.resolve(answer);
    expect(await latest).toBe(answer);
  });

  test('an unknown wallet fails without a screen', async () => {
    // The lookup fails before `askUser` is reached, so a bad identifier doesn't cancel an unlock
    // that is still waiting either.
    await expect(askByAction('nobody')).rejects.toThrow('No wallet');
    expect(navigate).not.toHaveBeenCalled();
  });
});

describe('adding', () => {
  test('a wrong phrase is refused; a right one becomes a wallet per version', async () => {
    expect(await restore('not a phrase')).toBe(false);
    // `reportFailure` shows the toast before it calls `onFail`, so the text can be read as soon as
    // `restore` resolves.
    expect(toastText()).toBe('Mnemonic phrase is incorrect');

    await restore(engine.mnemonic);
    const identifiers = (await create({ isTestnet: true })) ?? [];

    const { pubkey } = engine.wallet;
    // One phrase gives one public key for both versions. The network is chosen at creation, not at
    // restoring, and v5R1 comes first although `restore` names v3R2 first.
    expect(identifiers.map((identifier) => vd.wallets.get(identifier)?.config)).toMatchObject([
      { version: v5R1, pubkey, network: -3 },
      { version: v3R2, pubkey, network: -3 },
    ]);
  });

  test('a generated phrase replaces an earlier one at once, is waited for, stored and forgotten', async () => {
    await restore(engine.mnemonic);
    const generate = jest.spyOn(Vault, 'generate');
    store.dispatch(walletActions.generateVault());
    // The worker clears the old phrase before its first await, thus still within the dispatch. A
    // create that follows at once can't pick up the imported phrase.
    expect(store.getState().wallet.generatedVault).toBeNull();

    // Dispatched while the phrase is still being generated. `createWalletWorker` waits for
    // `generation`; without that it would find no vault and `create` would give null.
    const [identifier] = (await create()) ?? [];

    const generated = await generate.mock.results[0]?.value;
    expect(await vault.exportWithPasscode(identifier, TEST_PASSCODE)).toBe(generated.mnemonic);
    expect(store.getState().wallet.generatedVault).toBeNull();
    expect(useAddressUpdateStore.getState().dismissed).toBe(true);
  });

  test('an abandoned generation that is slow doesn’t replace an imported phrase', async () => {
    const generated = await Vault.generate('abandoned');
    const imported = await Vault.restore('imported', engine.mnemonic, [v3R2]);
    // Generation ends a timer tick later, while the mocked restore resolves at once. If
    // `restoreWalletWorker` didn't wait for `generation`, the order would be imported, then
    // abandoned, and the create would store the abandoned phrase.
    jest.spyOn(Vault, 'generate').mockReturnValue(delay(0).then(() => generated));
    jest.spyOn(Vault, 'restore').mockResolvedValue(imported);
    store.dispatch(walletActions.generateVault());

    await restore(engine.mnemonic);
    await create();

    expect(vd.wallet?.pubkey).toBe(engine.wallet.pubkey);
  });

  // The rows fail on either side of the `try` in `importVault`. A failed `setupBiometry` leaves
  // before any import. A failed `import` comes when biometry is already on, and as it was off
  // before, `discardBiometry` has to undo it.
  test.each([
    ['setupBiometry', new SecureStoreError('failed'), ' Biometrics check failed'],
    ['setupBiometry', new SecureStoreError('cancelled'), 'Biometrics is required'],
    ['import', new Error('Disk full'), 'Disk full'],
  ] as const)(
    'when %s fails with "%s", no wallet is added and biometry stays off',
    async (step, error, text) => {
      await restore(engine.mnemonic);
      const count = vd.wallets.size;
      jest.spyOn(vault, step).mockRejectedValue(error);

      expect(await create({ isBiometryEnabled: true })).toBeNull();

      expect([toastText(), vd.wallets.size, vd.biometryEnabled]).toEqual([text, count, false]);
      // The phrase is cleared only after a successful import, so the user can try again without
      // entering or generating it anew.
      expect(store.getState().wallet.generatedVault).not.toBeNull();
    },
  );
});

describe('removing', () => {
  test('a removal that can’t be stored is reported, and the app isn’t restarted', async () => {
    jest.spyOn(vd, 'removeAllWallets').mockResolvedValue(false);
    store.dispatch(walletActions.cleanWallet({ cleanAll: true }));
    await eventually(() => expect(toastText()).toMatch(/save your wallets/));
    expect(restartApp).not.toHaveBeenCalled();
  });

  // In both rows leftovers are reported. With `false`, `whileBlocked` throws before they are
  // looked at, and a toast appears; with `true`, the alert takes the place of the done screen.
  test.each([
    ['can’t be stored', false, /save your wallets/],
    ['leaves something', true, /Not everything/],
  ])('a deletion that %s never shows as done', async (_, isRemoved, text) => {
    jest.spyOn(vd, 'removeWallet').mockResolvedValue(isRemoved);
    jest.spyOn(vd, 'hasLeftovers', 'get').mockReturnValue(true);
    const alert = jest.spyOn(alerts, 'show').mockReturnValue();
    const { identifier: walletIdentifier } = engine.wallet;
    store.dispatch(walletActions.cleanWallet({ walletIdentifier, isDeletion: true }));
    // Joins toast and alert into one text, since each row reports through a different one of them.
    await eventually(() => expect([toastText(), alert.mock.calls].join()).toMatch(text));
    expect(navigate).not.toHaveBeenCalled();
  });

  test('a deletion asks for the passcode that the phrase needs, and without it nothing goes', async () => {
    const { wallet } = await engine.addWallet({ balance: '0' });
    setLastEnteredPasscode('');
    const removal = { walletIdentifier: wallet.identifier, isDeletion: true };
    store.dispatch(walletActions.cleanWallet(removal));
    await eventually(() => expect(navigate).toHaveBeenCalledWith('AccessConfirmation', expect.anything()));
    // Stands for closing the screen. The error leaves `cleanWalletWorker` before `vd.removeWallet`
    // is called, and the handler of `cleanWallet` drops it without a toast.
    getCurrentConfirmationVaultPromise()?.reject(new CanceledActionError());
    await eventually(() => expect(vd.wallets.has(wallet.identifier)).toBe(true));

    setLastEnteredPasscode(TEST_PASSCODE);
    // Dispatches on every attempt, because `takeLeading` ignores the action while the cancelled
    // run is still ending. Repeats do no harm: they are ignored during the removal, and find no
    // such wallet after it.
    await eventually(() => {
      store.dispatch(walletActions.cleanWallet(removal));
      expect(navigate).toHaveBeenLastCalledWith('DeleteAccountDone');
    });
    expect(vd.wallets.has(wallet.identifier)).toBe(false);
    expect(await vault.getDecryptedVaultState(TEST_PASSCODE)).not.toHaveProperty(wallet.identifier);
  });

  test('a second request during a removal doesn’t take the next wallet', async () => {
    const { wallet } = await engine.addWallet({ balance: '0' });
    const others = [...vd.wallets.keys()].filter((identifier) => identifier !== wallet.identifier);
    // Fires while the first removal is still running, as soon as the current wallet changes. It
    // unsubscribes first, so that one extra request is sent.
    const stop = vd.onChangeWallet(() => {
      stop();
      store.dispatch(walletActions.cleanWallet({ walletIdentifier: others[0] ?? '' }));
    });

    store.dispatch(walletActions.cleanWallet({ walletIdentifier: wallet.identifier }));
    await eventually(() => expect(navigate).toHaveBeenCalledWith('Balances'));
    // Waits its turn behind any removal.
    await vd.updateWallet({});
    expect([...vd.wallets.keys()]).toEqual(others);
  });

  test('one wallet goes and leaves the wallet tab; all go and the app restarts', async () => {
    const { wallet } = await engine.addWallet({ balance: '0' });
    const tellApps = jest.fn(async () => {});
    removalPort.provide({ ...removalPort.get(), tellApps });

    store.dispatch(walletActions.cleanWallet({ walletIdentifier: wallet.identifier }));
    await eventually(() => expect(navigate).toHaveBeenCalledWith('Balances'));
    expect(vd.wallets.has(wallet.identifier)).toBe(false);
    // Equality with the whole call list also proves that the apps are told once, and of no other
    // wallet.
    expect(tellApps.mock.calls).toEqual([[wallet]]);

    // Leaves the shared engine without wallets, so tests that need one must stand above.
    store.dispatch(walletActions.cleanWallet({ cleanAll: true }));
    await eventually(() => expect(restartApp).toHaveBeenCalled());
    expect(vd.wallets.size).toBe(0);
  });
});
