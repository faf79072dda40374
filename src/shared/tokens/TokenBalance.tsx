import { Steezy, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { PendingText } from '@/shared/components/PendingText';
import { HideableAmount } from '@/shared/privacy/HideableAmount';

/** The top of a token's screen: lines of text, and the token's logo beside them. */
export function TokenBalance({ logo, children }: { logo?: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <View style={styles.lines}>{children}</View>
      {logo}
    </View>
  );
}

interface BalanceLinesProps {
  amount?: string;
  fiat?: string;
  /** A token without a price has no second line. */
  hasPrice?: boolean;
}

/** What isn't known yet shows as a skeleton, never as zero. */
export function BalanceLines({ amount, fiat, hasPrice = true }: BalanceLinesProps) {
  return (
    <>
      {amount ? (
        <HideableAmount variant="h2">{amount}</HideableAmount>
      ) : (
        <PendingText type="h2" width={140} />
      )}
      {hasPrice &&
        (fiat ? (
          <HideableAmount variant="body2" color="foregroundSecondary">
            {fiat}
          </HideableAmount>
        ) : (
          <PendingText type="body2" width={64} />
        ))}
    </>
  );
}

const styles = Steezy.create({
  row: { flexDirection: 'row', gap: 16, marginTop: 16, marginBottom: 24, paddingHorizontal: 28 },
  lines: { flex: 1, gap: 2, justifyContent: 'center' },
});
