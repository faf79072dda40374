/*
 * Asks before wallets are wiped. Agreeing to `explainMissingKeys` only opens
 * `confirmSignOutOfAll`, so that path takes two confirmations before `cleanWallet` is dispatched.
 */
import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import { store } from '@/store/store';
import { walletActions } from '@/store/wallet/slice';

/**
 * Cancel carries no handler, so `onSignOut` runs from the destructive button alone.
 */
export const askToSignOut = (title: string, message: string, onSignOut: () => void) =>
  alerts.show(title, message, [
    { text: t('cancel'), style: 'cancel' },
    { text: t('settings_reset_alert_button'), style: 'destructive', onPress: onSignOut },
  ]);

export const confirmSignOutOfAll = () =>
  askToSignOut(t('settings_reset_alert_title_all'), t('settings_reset_alert_caption_all'), () =>
    store.dispatch(walletActions.cleanWallet({ cleanAll: true })),
  );

/** An iPhone restored without its keychain has the wallets, and none of their phrases. */
export const explainMissingKeys = () =>
  askToSignOut(t('missing_keys.title'), t('missing_keys.caption'), confirmSignOutOfAll);
