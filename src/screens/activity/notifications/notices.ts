import { isToday } from 'date-fns/isToday';
import { formatDate } from '@/i18n/transaction-dates';
import { t } from '@/i18n/translator';
import { linkResolverPort } from '@/navigation/links';
import { openDAppBrowser } from '@/navigation/routes/open';
import { alerts } from '@/platform/system/alerts';
import type { DAppNotification } from '@/store/notifications/store';
import type { ConnectedApp } from '@/tonconnect/connected-apps/records';
import { haveSameHost } from '@/utils/links/getSite';

type Received = Pick<DAppNotification, 'received_at'>;

/** Two messages may have come in the same millisecond. */
export const getNoticeKey = ({ received_at, dapp_url, message }: DAppNotification) =>
  `${received_at}/${dapp_url}/${message}`;

/** The newest first, and once what was delivered twice. */
export const listByNewest = (stored: readonly DAppNotification[]) =>
  [...new Map(stored.map((notice) => [getNoticeKey(notice), notice])).values()].sort(
    (a, b) => b.received_at - a.received_at,
  );

export const getNewNotificationsCount = (list: readonly Received[], since: number) =>
  list.filter(({ received_at }) => received_at > since).length;

/** Where the messages begin that the user has seen; -1 without any. The newest come first. */
export const getIndexForEarlierTitle = (list: readonly Received[], lastSeenAt: number) =>
  list.findIndex(({ received_at }) => received_at < lastSeenAt);

export const formatReceivedAt = (date: number) => formatDate(date, isToday(date) ? 'HH:mm' : 'd MMM, HH:mm');

/** The connected app that sent the message. */
export const findSender = (
  { dapp_url }: Pick<DAppNotification, 'dapp_url'>,
  apps: readonly ConnectedApp[],
) => (dapp_url ? apps.find(({ url }) => haveSameHost(url, dapp_url)) : undefined);

/** Opens what a message leads to; false when it leads nowhere. A page that isn't the sender's opens only on a yes. */
export function openNotice({ deeplink, link, dapp_url }: Partial<DAppNotification>): boolean {
  if (deeplink) {
    linkResolverPort.get()(deeplink)?.();
    return true;
  }
  if (!link) return false;
  if (!dapp_url || haveSameHost(link, dapp_url)) {
    openDAppBrowser(link);
  } else {
    alerts.show(t('notifications.alert.title'), t('notifications.alert.description'), [
      { text: t('notifications.alert.open'), style: 'destructive', onPress: () => openDAppBrowser(link) },
      { text: t('notifications.alert.cancel'), style: 'cancel' },
    ]);
  }
  return true;
}
