/*
 * Registers the activity tab with the app's navigation: its screens, sheets, task and link.
 * Components are given as late imports, and two of them ask for prefetching. The tab's badge shows
 * the red dot, and pressing the tab removes it for the current wallet. A link to an action opens
 * its details, with Tron as the source if the query says so and TON otherwise.
 */
import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { openActivityActionModal } from '@/shared/activity/openActivityActionModal';
import { useNotificationsStore } from '@/store/notifications/store';
import type { StackParams } from '@/utils/routes';
import { ActionSource, type ActivityAction } from '@/wallet/activity/types';
import { vd } from '@/wallet/vd';
import { useDAppsNotifications } from './notifications/useDAppsNotifications';
import { useNotificationsResolver } from './useNotificationsResolver';

/**
 * Declaration merging adds these routes to the shared map, which gives their names and parameters
 * types beyond this module. Undefined marks a route without parameters.
 */
declare module '@/utils/routes' {
  interface Routes {
    Activity: StackParams<'NotificationsActivity' | 'Notifications'>;
    NotificationsActivity: undefined;
    Notifications: undefined;
    TRANSACTION_DETAILS: { action: ActivityAction; isNotCoin?: boolean };
    /**
     * `tx_hash` receives the id of the action's event from the code that handles the spam mark.
     */
    ReportEncryptedCommentModal: { tx_hash: string; decrypted_comment: string };
    UnverifiedTokenDetailsModal: undefined;
    /** `callback` decrypts the comment, and reports its own failure. */
    EncryptedMessageModal: { callback(): Promise<void> };
  }
}

/**
 * One object for two stacks, so that the same settings open from the activity tab and from
 * SettingsStack.
 */
const notificationSettings = {
  component: late(() => import('./notifications/Notifications'), 'Notifications'),
};

export const activityFeature: Feature = {
  tabs: {
    Activity: {
      stack: { initialRouteName: 'Settings' },
      getLabel: () => t('activity.screen_title'),
      icon: 'ic-flash-28',
      // Calls a hook, so it must itself be called as one, while rendering.
      useHasBadge: () => useDAppsNotifications().shouldShowRedDot,
      onPress() {
        // The red dot is addressed by the wallet's raw TON address; without a wallet there is
        // nothing to clear.
        if (vd.wallet) void useNotificationsStore.getState().actions.removeRedDot(vd.wallet.address.ton.raw);
      },
    },
  },
  screens: {
    Activity: {
      // The history shares its route name with the settings screen.
      Settings: { component: late(() => import('./ActivityScreen'), 'ActivityScreen', { prefetch: true }) },
      NotificationsActivity: {
        component: late(() => import('./notifications/NotificationsActivity'), 'NotificationsActivity'),
      },
      Notifications: notificationSettings,
    },
    SettingsStack: { Notifications: notificationSettings },
  },
  sheets: {
    TRANSACTION_DETAILS: {
      component: late(() => import('./ActivityActionModal/ActivityActionModal'), 'ActivityActionModal', {
        prefetch: true,
      }),
    },
    ReportEncryptedCommentModal: {
      component: late(() => import('./ReportEncryptedCommentModal'), 'ReportEncryptedCommentModal'),
    },
    UnverifiedTokenDetailsModal: {
      component: late(() => import('./UnverifiedTokenDetailsModal'), 'UnverifiedTokenDetailsModal'),
    },
    EncryptedMessageModal: {
      component: late(() => import('./EncryptedCommentModal'), 'EncryptedCommentModal'),
    },
  },
  tasks: { MainStack: [useNotificationsResolver] },
  links: {
    '/action/:actionId': ({ params, query, open }) =>
      openActivityActionModal(
        params.actionId,
        query.source === ActionSource.Tron ? ActionSource.Tron : ActionSource.Ton,
        undefined,
        open,
      ),
  },
};
