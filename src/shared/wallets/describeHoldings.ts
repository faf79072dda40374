import { t } from '@/i18n/translator';
import { formatter } from '@/utils/amounts/formatter';
import type { WalletCandidate } from '@/wallet/adding/candidates';

/** What an account holds that may become a wallet. */
export function describeHoldings({ balance, tokens }: Pick<WalletCandidate, 'balance' | 'tokens'>): string {
  const ton = `${formatter.formatNano(balance)} TON`;
  return tokens ? `${ton}, ${t('choose_wallets.tokens')}` : ton;
}
