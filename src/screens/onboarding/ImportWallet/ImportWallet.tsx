/*
 * Takes the phrase from the form, looks up which wallets it has, and either imports them or opens
 * the screen where the user chooses among them. Whichever way this goes, `onEnd` runs last and
 * releases the form's loading state.
 */
import { Screen } from '@verdane/uikit';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { navigate } from '@/navigation/helpers';
import { usePendingSteps } from '@/shared/passcode/usePendingSteps';
import type { RouteProps } from '@/utils/routes';
import { config } from '@/wallet/config/config';
import { vd } from '@/wallet/vd';
import { useImportWallet } from '../useImportWallet';
import { ImportWalletForm, type OnWordsFilled } from './ImportWalletForm';

export function ImportWallet({ testnet: isTestnet = false }: RouteProps<'ImportWallet'>) {
  const importWallet = useImportWallet();
  const pending = usePendingSteps();

  const importPhrase: OnWordsFilled = (mnemonic, lockupConfig, onEnd) =>
    pending
      .run(async (wait) => {
        // Without the indexer, the default version is imported.
        const walletsInfo = await wait(vd.getWalletsInfoByMnemonic(mnemonic, isTestnet).catch(() => null));
        // A choice is offered only for two or more wallets found. With a lockup config the
        // question is skipped, and each version found is imported.
        if (!lockupConfig && walletsInfo && walletsInfo.length > 1) {
          navigate('ChooseWallets', { walletsInfo, mnemonic, lockupConfig, isTestnet });
          return;
        }
        // Only a failed lookup, which gives null, falls back to the default version.
        const versions = walletsInfo?.map(({ version }) => version) ?? [config.get('default_wallet_version')];
        await importWallet(mnemonic, lockupConfig, versions, isTestnet);
      })
      .finally(onEnd);

  return (
    <Screen alternateBackground keyboardAvoiding>
      <NavBar isTransparent alternateBackground />
      <ImportWalletForm onWordsFilled={importPhrase} />
    </Screen>
  );
}
