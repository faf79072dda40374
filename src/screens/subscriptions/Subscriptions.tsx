/*
 * Lists the wallet's subscriptions in two sections, active and expired, and opens one when it is
 * pressed. The entries come from the store, where they are keyed by address, while a refresh is
 * requested alongside. Both sections are filtered by the same test and its negation.
 */
import { List, Screen } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openSubscription } from '@/navigation/routes/open';
import { useSubscriptions, useSubscriptionsRefresh } from '@/shared/subscriptions/useSubscription';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';
import type { SubscriptionInvoice } from '@/wallet/subscriptions/SubscriptionsApi';
import { describeBilling, isActive } from './billing';

/**
 * The address serves as the list key and as what the details are opened with.
 */
type Entry = [address: string, subscription: SubscriptionInvoice];

export function Subscriptions() {
  useSubscriptionsRefresh();
  const entries = Object.entries(useSubscriptions(({ subscriptions }) => subscriptions));
  // Read once per render, so that both filters and the captions agree: with two readings, a
  // subscription ending in between could land in both sections or in neither. No timer runs here;
  // an entry changes section at the next render.
  const now = getCorrectedTime();

  return (
    <Screen>
      <Screen.Header title={t('subscriptions_title')} />
      <Screen.ScrollView withBottomInset>
        <Section
          title={t('subscriptions_section_active')}
          entries={entries.filter(([, subscription]) => isActive(subscription, now))}
          now={now}
        />
        <Section
          title={t('subscriptions_section_expired')}
          entries={entries.filter(([, subscription]) => !isActive(subscription, now))}
          now={now}
        />
      </Screen.ScrollView>
    </Screen>
  );
}

function Section({ title, entries, now }: { title: string; entries: Entry[]; now: number }) {
  // Without this an empty section would leave its header standing alone.
  if (entries.length === 0) return null;
  return (
    <>
      <List.Header title={title} indent />
      <List>
        {entries.map(([address, subscription]) => (
          <List.Item
            key={address}
            title={subscription.merchantName}
            subtitle={describeBilling(subscription, now)}
            chevron
            onPress={() => openSubscription(address)}
          />
        ))}
      </List>
    </>
  );
}
