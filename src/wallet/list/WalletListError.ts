import { t } from '@/i18n/translator';

/** The storage refused to read or write the wallet list. Nothing has changed. */
export class WalletListError extends Error {
  override name = 'WalletListError';

  constructor() {
    super(t('wallet_list_storage_error'));
  }
}
