/*
 * Prints one wallet's total in the currency of its content, or a placeholder while the total is
 * not known. The amount goes through `HideableAmount`, so the list follows the app's privacy
 * setting.
 */
import { PendingText } from '@/shared/components/PendingText';
import { HideableAmount } from '@/shared/privacy/HideableAmount';
import { isTotalKnown, sumWorth } from '@/shared/wallet-content/total';
import { usePreparedWalletContent } from '@/shared/wallet-content/WalletContentReceiver';
import { formatter } from '@/utils/amounts/formatter';
import type { Wallet } from '@/wallet/Wallet';

/** What a wallet is worth. It follows the wallet's content, which may still be loading. */
export function WalletTotal({ wallet }: { wallet: Wallet }) {
  const content = usePreparedWalletContent(wallet);
  // This check comes before the sum, so an incomplete total is not shown as if it were the real
  // one.
  if (!isTotalKnown(content)) return <PendingText type="body2" width={64} />;
  return (
    <HideableAmount variant="body2" color="textSecondary">
      {formatter.format(sumWorth(content, 'raw'), { currency: content.currency })}
    </HideableAmount>
  );
}
