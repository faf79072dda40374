/*
 * Works out which setup steps a wallet still lacks and gives each a title, an icon and an action.
 * It joins the wallet's stored setup state with the biometry and notification settings, and
 * remembers how those two stood on mount, so that a row doesn't vanish under the user's finger.
 * When the last step is done, an effect dismisses the list after a short delay. Dismissal is
 * stored on the wallet and empties the list from then on.
 */
import type { IconNames, ThemeColor } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { getBiometryName } from '@/i18n/getBiometryName';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { useNotificationsSwitch } from '@/shared/notifications/useNotificationsSwitch';
import { getNewsUrl } from '@/shared/outside-links/getNewsUrl';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { getBiometryIcon } from '@/utils/phone/biometry';
import { useBiometrySettings } from '@/wallet/hooks/security';
import { useExternalState } from '@/wallet/hooks/useExternalState';
import type { Wallet } from '@/wallet/Wallet';

/**
 * A switch, even one that is off, makes a row with a switch; otherwise a button's label makes one
 * with a button.
 */
export interface SetupItem {
  type: 'Notifications' | 'Biometry' | 'JoinVerdane' | 'Backup';
  iconName: IconNames;
  iconColor: ThemeColor;
  title: string;
  switch?: boolean;
  button?: string;
  onPress(): void;
}

/** Lets the user see the last switch move. */
const AUTO_DISMISS_DELAY_MS = 300;

/**
 * The animation has to be configured first, since it applies to the next layout change, the one in
 * which the list disappears.
 */
function dismissSetup(wallet: Wallet) {
  LayoutAnimation.configureNext(LayoutAnimation.create(200, 'easeInEaseOut', 'opacity'));
  wallet.dismissSetup();
}

/**
 * Its useState values belong to the wallet it was mounted with; a caller that changes the wallet
 * has to remount it.
 */
export function useSetupChecklist(wallet: Wallet) {
  const { lastBackupAt, setupDismissed, hasOpenedTelegramChannel } = useExternalState(wallet.setup);
  const biometry = useBiometrySettings();
  const push = useNotificationsSwitch();
  // Unlike the switch, this doesn't run ahead of a request that may still fail.
  const isSubscribed = useExternalState(wallet.notifications.state, (state) => state.isSubscribed);
  const nav = useNavigation();

  const hasBackup = lastBackupAt !== null;
  // A testnet wallet is not asked to turn on notifications, nor does their absence keep its list
  // from being finished.
  const lacksPush = push.isAvailable && !isSubscribed && !wallet.isTestnet;
  const lacksBiometry = biometry.isAvailable && !biometry.isEnabled;
  // A switch that the user has just turned on stays in the list.
  const [lackedPush] = useState(lacksPush);
  // Biometry that was on at mount gets no row, even if it is turned off while the list is shown.
  const [hadBiometry] = useState(biometry.isEnabled);

  // Uses the present values, not the remembered ones: a row may still be visible while its step
  // already counts as done.
  const isFinished = hasBackup && hasOpenedTelegramChannel && !lacksPush && !lacksBiometry;
  // The cleanup cancels the timer if a step is undone within the delay, the wallet changes or the
  // list unmounts, so a stale dismissal can't follow.
  useEffect(() => {
    if (!isFinished || setupDismissed) return;
    const timer = setTimeout(() => dismissSetup(wallet), AUTO_DISMISS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isFinished, setupDismissed, wallet]);

  // The order here is the order on screen. A step that doesn't apply leaves false, which is
  // filtered out below.
  const items: (SetupItem | false)[] = [
    lackedPush && {
      type: 'Notifications',
      iconName: 'ic-bell-28',
      iconColor: 'accentGreen',
      title: t('finish_setup.enable_notifications'),
      switch: push.isSubscribed,
      // Once permission has been denied, the switch can't be turned on from here, so the press
      // leads to the settings instead.
      onPress: () => (push.isDenied ? push.openSettings() : push.toggleNotifications(!push.isSubscribed)),
    },
    biometry.isAvailable &&
      !hadBiometry && {
        type: 'Biometry',
        iconName: getBiometryIcon(biometry.type),
        iconColor: 'accentGreen',
        title: t('finish_setup.use_biometry', { name: getBiometryName(biometry.type, { accusative: true }) }),
        switch: biometry.isEnabledSwitch,
        onPress: biometry.toggleBiometry,
      },
    !hasOpenedTelegramChannel && {
      type: 'JoinVerdane',
      iconName: 'ic-telegram-28',
      iconColor: 'accentBlue',
      title: t('finish_setup.join_tg'),
      button: t('finish_setup.join_tg_button'),
      onPress() {
        // Recorded without waiting for the link, whose outcome is not looked at.
        wallet.toggleTgJoined();
        void openOutsideLink(getNewsUrl());
      },
    },
    !hasBackup && {
      type: 'Backup',
      iconName: 'ic-key-28',
      iconColor: 'accentOrange',
      title: t('finish_setup.backup'),
      onPress: () => nav.navigate('/backup-warning'),
    },
  ];

  // The rest may be put off, but the list can't be dismissed by hand until there is a backup.
  return {
    items: setupDismissed ? [] : items.filter((item) => !!item),
    canDismiss: hasBackup,
    dismiss: () => dismissSetup(wallet),
  };
}
