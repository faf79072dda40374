import { BlockingLoader } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { navigate } from '@/navigation/helpers';
import { SecureStoreError } from '@/platform/system/secure-store/SecureStoreError';
import { askToSignOut } from '@/shared/passcode/sign-out';
import { Toast } from '@/store/toast';
import { describeFailure } from '@/store/wallet/describeFailure';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { OldPhraseError } from '@/wallet/migration/older-phrase';
import { WrongPasscodeError } from '@/wallet/vault/errors';
import { setLastEnteredPasscode } from '@/wallet/vault/last-passcode';
import { vd } from '@/wallet/vd';
import { useImportWallet } from '../useImportWallet';

function openOldPhrase() {
  if (!vd.migrationData) throw new OldPhraseError();
  return vd.openOldPhrase(vd.migrationData);
}

/** Brings over the wallet of the older app. Its old copy of the phrase stays until the owner signs out. */
export function useMigration() {
  const importWallet = useImportWallet();

  return {
    getMnemonicWithPasscode: async (passcode: string) => openOldPhrase().read(passcode),

    getMnemonicWithBiometry: async () => openOldPhrase().readWithBiometry(),

    /** Puts the phrase under the passcode. If the key has several wallets, the owner chooses among them first. */
    async doMigration(mnemonic: string, passcode: string): Promise<void> {
      const { lockupConfig = null, version } = vd.migrationData ?? {};
      BlockingLoader.show();
      try {
        const walletsInfo = await vd.getWalletsInfoByMnemonic(mnemonic, false, version);
        setLastEnteredPasscode(passcode);
        if (walletsInfo.length > 1 && !lockupConfig) {
          BlockingLoader.hide();
          const params = { walletsInfo, mnemonic, lockupConfig, isTestnet: false, isMigration: true };
          return navigate('MigrationChooseWallets', params);
        }
        const versions = walletsInfo.map(({ version }) => version);
        // Unblocks the app once the wallets exist, and tells of its own failure.
        await importWallet(mnemonic, lockupConfig, versions, false, true).catch(() => {
          throw new CanceledActionError();
        });
      } catch (error) {
        BlockingLoader.hide();
        throw error;
      }
    },
  };
}

/** A wrong passcode shows in the dots. Any other failure needs words, or the owner may sign out and lose the keys. */
export function reportMigrationFailure(error: Error): void {
  const isPlain = error instanceof WrongPasscodeError || error instanceof CanceledActionError;
  const isCancelled = error instanceof SecureStoreError && error.reason === 'cancelled';
  if (isPlain || isCancelled) return;
  Toast.fail(error instanceof HttpError ? t('error_network') : describeFailure(error));
}

export const confirmSignOut = () =>
  askToSignOut(t('settings_reset_alert_title'), t('settings_reset_alert_caption'), () =>
    vd.abandonMigration(),
  );
