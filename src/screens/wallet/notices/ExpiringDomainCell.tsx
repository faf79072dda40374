/*
 * Shows one row while there are expiring domains, and nothing otherwise. The sentence either
 * counts them all or names the one that runs out first; a press leads to the same route in both
 * cases.
 */
import { List } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { useExpiringDomains } from '@/shared/collectibles/expiring-domains';
import { getDaysLeft, getRenewedUntil } from '@/shared/collectibles/lease';
import { useToday } from '@/utils/hooks/useToday';
import { maskifyDomain } from '@/wallet/address/helpers';
import type { ExpiringDomain } from '@/wallet/indexer/replies/dns';
import { NoticeRow } from './NoticeRow';

function describe(domains: ExpiringDomain[], canRenewAll: boolean) {
  const untilDate = getRenewedUntil();
  // A single domain is named with its days left even if all can be renewed together.
  if (domains.length > 1 && canRenewAll) {
    return t('dns_alert_expiring_many', { count: domains.length, untilDate });
  }
  // Without an initial value reduce throws on an empty list, so the component must return before
  // it calls this. Of two domains with the same time, the one listed first is kept.
  const { name, expiring_at } = domains.reduce((one, other) =>
    other.expiring_at < one.expiring_at ? other : one,
  );
  // The factor turns seconds into milliseconds.
  const count = getDaysLeft(expiring_at * 1000);
  return t('dns_alert_expiring_one', { domain: maskifyDomain(name), count, untilDate });
}

interface ExpiringDomainCellProps {
  /** Else each domain is renewed on its own, and the notice is about the most urgent. */
  canRenewAll: boolean;
}

export const ExpiringDomainCell = memo(function ExpiringDomainCell({ canRenewAll }: ExpiringDomainCellProps) {
  const domains = useExpiringDomains(({ items }) => items);
  // It counts the days.
  useToday();
  // Stands after both hooks, so that they run in every render whether or not there are domains.
  if (domains.length === 0) return null;
  return (
    <List indent={false}>
      <NoticeRow
        iconName="ic-globe-28"
        iconColor="accentOrange"
        title={describe(domains, canRenewAll)}
        navigate="RenewAllDomains"
        chevron
      />
    </List>
  );
});
