/*
 * Offers a row that opens the battery's charge history in the in-app browser. A press obtains the
 * wallet's proof token, reads the page's address from the config and passes both on with the
 * network flag; without a wallet it does nothing. Whatever fails on the way, a missing address
 * included, ends in a toast.
 */
import { Icon, List } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { createOpenHere } from '@/navigation/open-requests';
import { openDAppBrowser } from '@/navigation/routes/open';
import { obtainProofToken } from '@/shared/signing/obtainProofToken';
import { toastFailure } from '@/store/toast';
import { config } from '@/wallet/config/config';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { Wallet } from '@/wallet/Wallet';

/** The page knows the wallet by its proof token, which the browser adds and doesn't show. */
async function openChargeHistory(wallet: Wallet) {
  const open = createOpenHere();
  try {
    const token = await obtainProofToken(wallet);
    const url = config.get('batteryRefundEndpoint');
    if (!url) throw new Error(t('error_occurred'));
    // The token is encoded because a character such as "&" or "+" would change the meaning of the
    // query. The flag is written out as "true" or "false".
    const query = `token=${encodeURIComponent(token)}&testnet=${wallet.isTestnet}`;
    await open(() => openDAppBrowser(url, query, true));
  } catch (error) {
    toastFailure(error);
  }
}

export function RefillBatteryRefunds() {
  const wallet = useWallet();
  return (
    <List>
      <List.Item
        leftContent={<Icon name="ic-receipt-44" color="accentBlue" />}
        title={t('battery.refund.title')}
        subtitle={t('battery.refund.subtitle')}
        chevron
        onPress={() => wallet && openChargeHistory(wallet)}
      />
    </List>
  );
}
