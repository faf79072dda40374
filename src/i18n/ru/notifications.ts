/*
 * Supplies the Russian wording for push notifications: the wallet's own switch, messages from
 * connected apps, and the cases where the phone blocks or lacks them.
 */
import type { notifications as english } from '../en/notifications';
import type { Translation } from '../Translation';

/**
 * `notifications.muted` and `notifications_disabled_title` read the same but belong to different
 * groups: the second goes with a description blaming the phone's settings and an action that opens
 * them. The alert covers a link that leads away from the app's own address, so its confirm label
 * says «Всё равно открыть». %{app_name} follows the verb directly and is inserted without a case
 * ending.
 */
export const notifications: Translation<typeof english> = {
  notification_switch_description:
    'Переводы TON, токенов и\u00a0NFT, а\u00a0также сообщения от\u00a0подключённых приложений.',
  notifications: {
    alert: {
      cancel: 'Отмена',
      description: 'Ссылка из\u00a0уведомления ведёт не\u00a0на\u00a0адрес приложения.',
      open: 'Всё равно открыть',
      title: 'Открыть внешнюю ссылку?',
    },
    allow_notifications: 'Разрешить уведомления',
    apps: 'Приложения',
    apps_description: 'Уведомления от\u00a0приложений, которые вы подключили к\u00a0этому кошельку.',
    disconnect_app: 'Отключить %{app_name}',
    disconnected_app: 'Отключённое приложение',
    earlier: 'Ранее',
    from_connected: 'От подключённых приложений',
    mute_notifications: 'Выключить уведомления',
    muted: 'Уведомления выключены',
    notifications: 'Уведомления',
    placeholder: {
      description: 'Находите приложения и\u00a0сервисы в\u00a0браузере Verdane.',
      title: 'Уведомления будут\u00a0здесь',
    },
  },
  notifications_disabled_action: 'Открыть настройки',
  notifications_disabled_description: 'Уведомления выключены в\u00a0настройках телефона.',
  notifications_disabled_title: 'Уведомления выключены',
  notifications_not_supported: 'Уведомления недоступны на\u00a0этом устройстве',
  notifications_switch_title: 'Push-уведомления',
  notifications_title: 'Уведомления',
};
