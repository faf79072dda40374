/*
 * Ukrainian texts for notifications: the switches for them, the list of messages from connected
 * apps, and the warning before an outside link opens.
 */
import type { notifications as english } from '../en/notifications';
import type { Translation } from '../Translation';

/**
 * The group shares its name with the constant and with one of its own texts, so the key of that
 * text is `notifications.notifications`. In `index.ts` a later table with the same top-level key
 * would replace the whole group, not merge with it. `%{app_name}` must keep its underscore.
 */
export const notifications: Translation<typeof english> = {
  notification_switch_description:
    'Перекази TON, токенів та NFT, а також сповіщення від підключених застосунків.',
  notifications: {
    alert: {
      cancel: 'Скасувати',
      description: 'Адреса посилання зі сповіщення не збігається з адресою застосунку.',
      open: 'Усе одно відкрити',
      title: 'Ви дійсно хочете відкрити зовнішнє посилання?',
    },
    allow_notifications: 'Дозволити сповіщення',
    apps: 'Застосунки',
    apps_description: 'Сповіщення від застосунків, які ви підключили до цього гаманця.',
    disconnect_app: 'Відключити %{app_name}',
    disconnected_app: 'Відключений застосунок',
    earlier: 'Раніше',
    from_connected: 'Від підключених застосунків',
    mute_notifications: 'Вимкнути сповіщення',
    muted: 'Сповіщення вимкнено',
    notifications: 'Сповіщення',
    placeholder: {
      description: 'Відкривайте застосунки та сервіси в браузері Verdane.',
      title: "Сповіщення з'являться тут",
    },
  },
  notifications_disabled_action: 'Відкрити налаштування',
  notifications_disabled_description: 'Сповіщення вимкнено в налаштуваннях телефону.',
  notifications_disabled_title: 'Сповіщення вимкнено',
  notifications_not_supported: 'Сповіщення недоступні на цьому пристрої',
  notifications_switch_title: 'Push-сповіщення',
  notifications_title: 'Сповіщення',
};
