/*
 * Scans the account of a Keystone and leads on to adding its wallets. The scanner lets only a
 * `crypto-hdkey` through to `offerAccount`, which reads the key, looks up its wallets and opens
 * the confirm screen. Nothing is added until that screen calls `onDone`.
 */
import { t } from '@/i18n/translator';
import { navigate, reset } from '@/navigation/helpers';
import { createOpenHere } from '@/navigation/open-requests';
import { MainStackRouteNames } from '@/navigation/routes/names';
import { interactions } from '@/platform/system/interactions';
import { showLoading, Toast } from '@/store/toast';
import { KEYSTONE_SITE } from '@/utils/release';
import { vd } from '@/wallet/vd';
import { openNextSetupStep } from '../openNextSetupStep';
import { KeystoneScanner } from './KeystoneScanner';
import { expectType } from './scan-state';
import { readAccount, type UniformResource } from './uniform-resources';

const isAccount = expectType('crypto-hdkey');

async function offerAccount(resource: UniformResource) {
  const open = createOpenHere();
  const hideLoading = showLoading(open.signal);
  try {
    const { publicKey, name, keystone } = readAccount(resource);
    const walletsInfo = await vd.getKeystoneWalletInfo(publicKey);

    const onDone = async () => {
      const added = await vd.addKeystoneWallet(publicKey, name, keystone);
      // An empty list means that nothing new was added, so there is no setup to go on with and the
      // user lands on the tabs.
      if (added.length > 0) return openNextSetupStep(added);
      reset(MainStackRouteNames.Tabs);
      Toast.show(t('choose_wallets.already_added'));
    };
    const params = { walletsInfo, onDone };
    interactions.runAfter(() =>
      open(() => navigate('ImportWalletStack', { screen: 'ConfirmKeystoneWallet', params })),
    );
  } catch {
    // Covers a key that `readAccount` refuses as well as a failed lookup. A failure inside
    // `onDone` comes later, and `addWithLoader` reports it.
    Toast.fail();
  } finally {
    hideLoading();
  }
}

/** Reads the account that a Keystone shows for a software wallet. */
export function KeystoneImportWallet() {
  return (
    <KeystoneScanner
      caption={t('keystone.subtitle')}
      about={{ title: t('keystone.about'), url: KEYSTONE_SITE }}
      onScan={isAccount}
      onSuccess={offerAccount}
    />
  );
}
