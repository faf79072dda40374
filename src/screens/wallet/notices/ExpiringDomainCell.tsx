import { List } from '@verdane/uikit';
import { memo, useEffect, useState } from 'react';
import { format, getCountOfDays, ONE_YEAR_MILISEC } from '@/i18n/dates';
import { t } from '@/i18n/translator';
import { maskifyDomain } from '@/wallet/address/helpers';
import type { ExpiringDomain } from '@/wallet/indexer/replies/dns';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';
import type { Wallet } from '@/wallet/Wallet';
import { NoticeRow } from './NoticeRow';

const WARNING_PERIOD_DAYS = 30;

/** Empty until the wallet's own answer has come, and when there is none. */
function useExpiringDomains(wallet: Wallet) {
  const [loaded, setLoaded] = useState<{ wallet: Wallet; items: ExpiringDomain[] }>();
  useEffect(() => {
    // The request goes to mainnet, whose domains a testnet wallet can't renew.
    if (wallet.isTestnet) return;
    let isCurrent = true;
    SkyvaneInternal.getExpiringDNS({ account_id: wallet.address.ton.raw, period: WARNING_PERIOD_DAYS })
      .then(({ data: { items } }) => isCurrent && items && setLoaded({ wallet, items }))
      .catch(() => {});
    return () => {
      isCurrent = false;
    };
  }, [wallet]);
  return loaded?.wallet === wallet ? loaded.items : [];
}

function describe(domains: ExpiringDomain[]) {
  const untilDate = format(Date.now() + ONE_YEAR_MILISEC, 'dd MMM yyyy');
  if (domains.length > 1) return t('dns_alert_expiring_many', { count: domains.length, untilDate });
  const [{ name, expiring_at }] = domains;
  const count = Math.max(0, getCountOfDays(Date.now(), expiring_at * 1000));
  return t('dns_alert_expiring_one', { domain: maskifyDomain(name), count, untilDate });
}

export const ExpiringDomainCell = memo(function ExpiringDomainCell({ wallet }: { wallet: Wallet }) {
  const domains = useExpiringDomains(wallet);
  if (domains.length === 0) return null;
  return (
    <List indent={false}>
      <NoticeRow
        iconName="ic-globe-28"
        iconColor="accentOrange"
        title={describe(domains)}
        navigate="RenewAllDomains"
        chevron
      />
    </List>
  );
});
