/*
 * Collects notices from three sources, the connection, the address format and the server, and
 * draws them as banners in that order. Each source is a hook that returns data in one common
 * shape, with its own way to dismiss, so the component knows nothing of where a notice came from.
 * The ids serve as React keys and also tell which banners were there on the first render.
 */
import { memo, useState, useSyncExternalStore } from 'react';
import { t } from '@/i18n/translator';
import { InternalNotification, type InternalNotificationData } from '@/legacy-uikit/InternalNotification';
import { useNavigation } from '@/navigation/useNavigation';
import { Unfold } from '@/shared/components/Unfold';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { useAddressUpdateStore } from '@/store/address-update';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { mainActions } from '@/store/main/slice';
import { useAnnouncement } from '@/utils/hooks/useAnnouncement';
import { useIsConnected } from '@/utils/hooks/useIsConnected';
import { config } from '@/wallet/config/config';
import { getFlag } from '@/wallet/config/flags';

const CONNECTION = 'connection';

type Notice = InternalNotificationData & { id: string };

/** The banners at the top of the wallet tab. */
export const InternalNotifications = memo(function InternalNotifications() {
  const notices = useInternalNotifications();
  // Those of the last run hold their place.
  const [firstIds] = useState(() => notices.map(({ id }) => id));
  // A notice that was there on the first render mounts with isOpen true, a later one with false.
  // The connection notice gets false in both cases, along with the alert role.
  return notices.map(({ id, ...notice }) => {
    const isAlert = id === CONNECTION;
    return (
      <Unfold key={id} role={isAlert ? 'alert' : undefined} isOpen={!isAlert && firstIds.includes(id)}>
        <InternalNotification {...notice} />
      </Unfold>
    );
  });
});

/**
 * Puts the notices in the order of display and has the connection one announced as text too.
 */
export function useInternalNotifications(): Notice[] {
  const connection = useConnectionNotice();
  useAnnouncement(connection && `${connection.title}. ${connection.caption}`);
  // The hooks inside the array run on every render, whatever they return; the filter then drops
  // the absent notices. A condition around one of them would break the order of hooks.
  return [connection, useAddressNotice(), ...useServerNotices()].filter((notice) => !!notice);
}

/**
 * Expects at least one host. For a, b and c the text gets "a, b" as hosts and "c" as lastHost; for
 * a single host another sentence is used.
 */
function describeBadHosts(hosts: string[]) {
  return hosts.length === 1
    ? t('notify_connection_err_caption', { host: hosts[0] })
    : t('notify_connection_err_caption_few', {
        hosts: hosts.slice(0, -1).join(', '),
        lastHost: hosts.at(-1),
      });
}

/**
 * Gives at most one notice, the first that applies: no config yet, then offline, then hosts that
 * fail. Once the offline notice is dismissed, the one about hosts can take its place.
 */
function useConnectionNotice(): Notice | undefined {
  const isConfigured = useSyncExternalStore(config.subscribe, () => config.isLoaded);
  // Compared with false, so a state that is not known yet doesn't count as offline.
  const isOffline = useIsConnected() === false;
  const [isOfflineDismissed, setOfflineDismissed] = useState(false);
  const badHosts = useAppSelector(({ main }) => main.badHosts);
  const isBadHostsDismissed = useAppSelector(({ main }) => main.isBadHostsDismissed);
  const dispatch = useAppDispatch();

  const id = CONNECTION;
  const noSignal = { id, title: t('notify_no_signal_title'), caption: t('notify_no_signal_caption') };
  // This one has no onClose: it stays until the config is loaded.
  if (!isConfigured) {
    return { ...noSignal, mode: 'warning' };
  }
  if (isOffline && !isOfflineDismissed) {
    return { ...noSignal, mode: 'danger', onClose: () => setOfflineDismissed(true) };
  }
  // This dismissal is kept in the store and outlasts an unmount, unlike the offline one, which is
  // component state.
  if (badHosts.length > 0 && !isBadHostsDismissed) {
    return {
      id,
      title: t('notify_connection_err_title'),
      caption: describeBadHosts(badHosts),
      mode: 'danger',
      onClose: () => dispatch(mainActions.dismissBadHosts()),
    };
  }
}

/**
 * Reads a flag through the config's subscription, so a flag that changes at run time renders its
 * reader again.
 */
const useLiveFlag = (name: Parameters<typeof getFlag>[0]) =>
  useSyncExternalStore(config.subscribe, () => getFlag(name));

function useAddressNotice(): Notice | undefined {
  const isAnnounced = useLiveFlag('address_style_notice');
  // Chooses between two translation keys: the one with "did" if the flag is on, the one with
  // "will" if it is off.
  const hasChanged = useLiveFlag('address_style_nobounce');
  const { dismissed, actions } = useAddressUpdateStore();
  const nav = useNavigation();
  if (!isAnnounced || dismissed) return undefined;

  return {
    id: 'address',
    title: `${t('address_update.title')}: EQ » UQ`,
    caption: t(`address_update.notification_desc_${hasChanged ? 'did' : 'will'}_change`),
    mode: 'neutral',
    action: t('address_update.learn_more'),
    onPress: () => nav.push('AddressUpdateInfo'),
    onClose: actions.dismiss,
  };
}

/**
 * The prefix keeps a server's id from meeting "connection" or "address", which share the list of
 * keys with it.
 */
function useServerNotices(): Notice[] {
  const dispatch = useAppDispatch();
  return useAppSelector(({ main }) => main.internalNotifications).map((notice) => {
    const { id, title, caption, mode, action } = notice;
    // Stays falsy for another type of action or a missing address; the banner may then show the
    // label but gets no onPress.
    const url = action?.type === 'open_link' && action.url;
    return {
      id: `server-${id}`,
      title,
      caption,
      mode,
      action: action?.label ?? undefined,
      onPress: url ? () => openOutsideLink(url) : undefined,
      // Passes on the notice as the store holds it, with its id unprefixed.
      onClose: () => dispatch(mainActions.hideNotification(notice)),
    };
  });
}
