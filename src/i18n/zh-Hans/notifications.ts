/*
 * Supplies the Simplified Chinese texts for the notification screens and for the warning shown
 * when a link leads away from its app. Both imports are types and are erased at build time, so
 * loading this module doesn't load the English strings; English gives just the shape to check
 * against.
 */
import type { notifications as english } from '../en/notifications';
import type { Translation } from '../Translation';

/**
 * Keys have to match the English object. The token %{app_name} is filled in at run time and must
 * survive translation unchanged: with the name Foo the label reads 断开 Foo.
 */
export const notifications: Translation<typeof english> = {
  notification_switch_description: 'TON、代币和 NFT 的转入和转出，以及已连接应用的通知。',
  notifications: {
    alert: {
      cancel: '取消',
      description: '通知中的链接地址与应用地址不一致。',
      open: '仍然打开',
      title: '您确定要打开外部链接吗？',
    },
    allow_notifications: '允许通知',
    apps: '应用',
    apps_description: '来自您已连接到此钱包的应用的通知。',
    disconnect_app: '断开 %{app_name}',
    disconnected_app: '已断开的应用',
    earlier: '更早',
    from_connected: '来自已连接的应用',
    mute_notifications: '关闭通知',
    muted: '通知已关闭',
    notifications: '通知',
    placeholder: {
      description: '在 Verdane 浏览器中探索应用和服务。',
      title: '通知将显示在这里',
    },
  },
  notifications_disabled_action: '打开设置',
  notifications_disabled_description: '通知已在手机设置中关闭。',
  notifications_disabled_title: '通知已关闭',
  notifications_not_supported: '此设备不支持通知',
  notifications_switch_title: '通知',
  notifications_title: '通知',
};
