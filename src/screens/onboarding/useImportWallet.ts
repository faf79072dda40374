import { useEffect, useRef } from 'react';
import { navigate } from '@/navigation/helpers';
import { openSetupNotifications, openSetupWalletDone } from '@/navigation/routes/open';
import { storage } from '@/platform/system/storage';
import { store } from '@/store/store';
import { walletActions } from '@/store/wallet/slice';
import { unlockVault } from '@/store/wallet/unlock';
import type { LockupConfig } from '@/utils/chain/lockup-config';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import type { WalletContractVersion } from '@/wallet/model/contract-version';
import { getLastEnteredPasscode } from '@/wallet/vault/last-passcode';
import { vd } from '@/wallet/vd';
import { unsubscribeDevice } from './unsubscribeDevice';
import { createWallets, isPushDenied, restoreWallet } from './wallet-steps';

/**
 * The import resolves once the wallets exist or the passcode creation has opened. When it rejects, the user has
 * cancelled or has been told why.
 */
export function useImportWallet() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  return async function importWallet(
    mnemonic: string,
    lockupConfig: LockupConfig | null,
    versions: WalletContractVersion[],
    isTestnet: boolean,
    isMigration?: boolean,
  ): Promise<void> {
    await restoreWallet({ mnemonic, versions, config: lockupConfig });
    if (!isMounted.current) {
      store.dispatch(walletActions.clearGeneratedVault());
      throw new CanceledActionError();
    }

    if (isMigration) await migrate(isTestnet);
    else if (vd.walletForUnlock) await joinVault(isTestnet);
    else navigate('ImportWalletPasscode', { isImport: true, isTestnet });
  };
}

async function joinVault(isTestnet: boolean) {
  await unlockVault();
  const isDenied = await isPushDenied();
  const identifiers = await createWallets({ pin: getLastEnteredPasscode(), isTestnet });
  vd.saveLastBackupTimestampAll(identifiers);
  if (isDenied || isTestnet) openSetupWalletDone(identifiers);
  else openSetupNotifications(identifiers);
}

const readLegacyKey = (key: string) => storage.getItem(key).catch(() => null);

/** Takes over the older app's wallet, with its pushes and biometry. The caller has set the last entered passcode. */
async function migrate(isTestnet: boolean) {
  const pin = getLastEnteredPasscode();
  const identifiers = await createWallets({ pin, isTestnet });
  vd.setMigrated();
  vd.saveLastBackupTimestampAll(identifiers, true);
  // The newest version comes first, and may be empty: the owner would miss the money of the one wallet they know.
  const known = identifiers.find((id) => vd.wallets.get(id)?.version === vd.migrationData?.version);
  if (known) await vd.switchWallet(known);

  const [isDenied, hadPushes] = await Promise.all([
    isPushDenied(),
    readLegacyKey('isSubscribeNotifications'),
  ]);
  if (!isDenied && hadPushes === 'true' && (await unsubscribeDevice())) {
    vd.enableNotificationsForAll(identifiers).catch(() => {});
  }
  if ((await readLegacyKey('biometry_enabled')) === 'yes') vd.enableBiometry(pin).catch(() => {});
}
