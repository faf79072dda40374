/*
 * Runs the import hook against a test engine and the real wallet workflows, with navigation,
 * unlocking, push permission and the unsubscribe request mocked. The cases cover joining an
 * existing vault, a lockup wallet, leaving midway, and a migration. They share one engine and one
 * vd, so wallets pile up from test to test; checks therefore compare with an earlier count or look
 * at the current wallet.
 */
import { renderHook } from '@testing-library/react-native';
import { navigate } from '@/navigation/helpers';
import { openSetupNotifications, openSetupWalletDone } from '@/navigation/routes/open';
import { push } from '@/platform/system/push';
import { storage } from '@/platform/system/storage';
import { store } from '@/store/store';
import { walletSaga } from '@/store/wallet/workflows';
import type { LockupConfig } from '@/utils/chain/lockup-config';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { startTestEngine, TEST_PASSCODE, type TestEngine } from '@/wallet/testing/startTestEngine';
import { vd } from '@/wallet/vd';
import { unsubscribeDevice } from './unsubscribeDevice';
import { useImportWallet } from './useImportWallet';

jest.mock('@/navigation/helpers');
jest.mock('@/navigation/routes/open');
jest.mock('@/store/wallet/unlock');
jest.mock('./unsubscribeDevice');
// The factory supplies just the fields listed here; permission.get has no answer of its own and
// gets one in beforeEach.
jest.mock('@/platform/system/push', () => ({ push: { isAvailable: true, permission: { get: jest.fn() } } }));

const { v3R2, v4R2, LockupV1 } = WalletContractVersion;

let engine: TestEngine;

beforeAll(async () => {
  engine = await startTestEngine();
  walletSaga();
});
afterAll(() => engine.close());
// clearAllMocks forgets calls but keeps implementations, so the permission is set again here;
// otherwise the "denied" row would carry over into later tests.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(push.permission.get).mockResolvedValue('undetermined');
});

const mountImport = async () => (await renderHook(useImportWallet)).result.current;

// The final step depends on both columns: "undetermined" on mainnet leads to the notification
// step, while "denied", or testnet with any permission, skips it.
test.each([
  { permission: 'undetermined', isTestnet: false, lastStep: openSetupNotifications },
  { permission: 'denied', isTestnet: false, lastStep: openSetupWalletDone },
  { permission: 'undetermined', isTestnet: true, lastStep: openSetupWalletDone },
] as const)(
  'pushes $permission, testnet $isTestnet: a backed-up wallet, then its last step',
  async (given) => {
    jest.mocked(push.permission.get).mockResolvedValue(given.permission);

    await (await mountImport())(engine.mnemonic, null, [v3R2], given.isTestnet);

    expect(given.lastStep).toHaveBeenCalledWith([vd.wallet?.identifier]);
    expect(vd.wallet).toMatchObject({ version: v3R2, isTestnet: given.isTestnet });
    expect(vd.wallet?.setup.data.lastBackupAt).toEqual(expect.any(Number));
  },
);

test('a lockup configuration gives one lockup wallet, whatever the versions', async () => {
  const configPubKey = Buffer.alloc(32, 7).toString('base64');
  const lockup: LockupConfig = { wallet_type: 'lockup-0.1', workchain: -1, config_pubkey: configPubKey };
  // Two versions are passed below, yet the total must grow by one: the configuration decides the
  // contract, not the list.
  const count = vd.wallets.size;

  await (await mountImport())(engine.mnemonic, lockup, [v4R2, v3R2], false);

  expect(vd.wallets.size).toBe(count + 1);
  expect(vd.wallet?.config).toMatchObject({ version: LockupV1, workchain: -1, configPubKey });
});

test('leaving the screen while the phrase is checked ends the import, and forgets the phrase', async () => {
  const count = vd.wallets.size;
  const { result, unmount } = await renderHook(useImportWallet);

  // The catch is attached at once and turns the rejection into a value, so it can't surface as
  // unhandled while unmount is awaited. The import isn't awaited before unmounting, as the hook
  // checks whether it is still mounted right after the phrase is restored.
  const outcome = result.current(engine.mnemonic, null, [v4R2], false).catch((error) => error);
  await unmount();

  expect(await outcome).toBeInstanceOf(CanceledActionError);
  expect([vd.wallets.size, store.getState().wallet.generatedVault]).toEqual([count, null]);
  expect(navigate).not.toHaveBeenCalled();
});

test('a migration shows the wallet that its owner had, not a newer version', async () => {
  // The old version is v3R2 and the import creates v4R2 as well; migrate must find the v3R2 wallet
  // among the new identifiers and switch to it.
  vd.migrationData = { pubkey: '', keychainItemName: '', biometryEnabled: false, version: v3R2 };
  await (await mountImport())(engine.mnemonic, null, [v4R2, v3R2], false, true);
  expect(vd.wallet?.version).toBe(v3R2);
  // vd outlives the test, so the old version would otherwise steer the migrations below.
  vd.migrationData = null;
});

test.each([true, false])(
  'a migration keeps biometry, and pushes if the old ones ended (%s)',
  async (hasEnded) => {
    await storage.setItem('isSubscribeNotifications', 'true');
    await storage.setItem('biometry_enabled', 'yes');
    jest.mocked(unsubscribeDevice).mockResolvedValue(hasEnded);
    // The rejection is deliberate: migrate doesn't wait for the subscription and swallows its
    // error, so the import must still resolve.
    const subscribe = jest.spyOn(vd, 'enableNotificationsForAll').mockRejectedValue(new Error('Offline'));
    const enableBiometry = jest.spyOn(vd, 'enableBiometry').mockResolvedValue();

    await (await mountImport())(engine.mnemonic, null, [v4R2], false, true);

    // The outer array lists the calls, the next one the arguments, the innermost the identifiers.
    // When the old pushes could not be ended, no call may happen.
    expect(subscribe.mock.calls).toEqual(hasEnded ? [[[vd.wallet?.identifier]]] : []);
    expect(enableBiometry).toHaveBeenCalledWith(TEST_PASSCODE);
    expect(vd.migrationStore.data.isMigrated).toBe(true);
  },
);
