export const notifications = {
  notification_switch_description:
    'Transfers of TON, tokens and NFTs, and notifications from connected apps.',
  notifications: {
    alert: {
      cancel: 'Cancel',
      description: "Link address from the notification doesn't match with app address.",
      open: 'Open anyway',
      title: 'Are you sure you want to open an external link?',
    },
    allow_notifications: 'Allow notifications',
    apps: 'Apps',
    apps_description: 'Notifications from apps that you connected to this wallet.',
    disconnect_app: 'Disconnect %{app_name}',
    disconnected_app: 'Disconnected app',
    earlier: 'Earlier',
    from_connected: 'From connected apps',
    mute_notifications: 'Mute notifications',
    muted: 'Notifications muted',
    notifications: 'Notifications',
    placeholder: {
      description: 'Explore apps and services in Verdane browser.',
      title: 'Notifications will\u00a0be\u00a0shown\u00a0here',
    },
  },
  notifications_disabled_action: 'Open Settings',
  notifications_disabled_description: "Notifications are turned off in your phone's settings.",
  notifications_disabled_title: 'Notifications are off',
  notifications_not_supported: 'Notifications are not available on this device',
  notifications_switch_title: 'Notifications',
  notifications_title: 'Notifications',
};
