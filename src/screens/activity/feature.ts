import { t } from '@/i18n/translator';
import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import type { StackParams } from '@/utils/routes';

declare module '@/utils/routes' {
  interface Routes {
    Activity: StackParams<'NotificationsActivity' | 'Notifications'>;
    NotificationsActivity: undefined;
    Notifications: undefined;
  }
}

export const activityFeature: Feature = {
  tabs: {
    Activity: {
      stack: { initialRouteName: 'Settings' },
      getLabel: () => t('activity.screen_title'),
      icon: 'ic-flash-28',
    },
  },
  screens: {
    Activity: {
      // The history shares its route name with the settings screen.
      Settings: { component: PlaceholderScreen },
      NotificationsActivity: { component: PlaceholderScreen },
      Notifications: { component: PlaceholderScreen },
    },
    SettingsStack: {
      Notifications: { component: PlaceholderScreen },
    },
  },
};
