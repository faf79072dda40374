/*
 * Holds the Uzbek texts for notifications: the list and its empty state, switching them on or
 * muting them by app, and the cases where the phone blocks or lacks them.
 */
import type { notifications as english } from '../en/notifications';
import type { Translation } from '../Translation';

/**
 * Labels for the settings are flat keys, while the list has its own notifications group, so
 * notifications_title and notifications.notifications are separate strings with the same wording.
 * alert belongs to a link that does not match the app's address; its open label means 'open
 * anyway', so cancel is the cautious choice.
 */
export const notifications: Translation<typeof english> = {
  notification_switch_description:
    "TON, token va NFT o'tkazmalari hamda ulangan ilovalardan bildirishnomalar.",
  notifications: {
    alert: {
      cancel: 'Bekor qilish',
      description: 'Bildirishnomadagi havola ilova manziliga mos kelmaydi.',
      open: 'Baribir ochish',
      title: 'Tashqi havolani ochishga ishonchingiz komilmi?',
    },
    allow_notifications: 'Bildirishnomalarga ruxsat berish',
    apps: 'Ilovalar',
    apps_description: 'Bu hamyonga ulagan ilovalaringizdan bildirishnomalar.',
    disconnect_app: '%{app_name} ni uzish',
    disconnected_app: 'Uzilgan ilova',
    earlier: 'Avvalroq',
    from_connected: 'Ulangan ilovalardan',
    mute_notifications: "Bildirishnomalarni o'chirish",
    muted: "Bildirishnomalar o'chirildi",
    notifications: 'Bildirishnomalar',
    placeholder: {
      description: 'Verdane brauzerida ilova va xizmatlarni kashf eting.',
      title: "Bildirishnomalar shu yerda ko'rinadi",
    },
  },
  notifications_disabled_action: 'Sozlamalarni ochish',
  notifications_disabled_description: "Bildirishnomalar telefon sozlamalarida o'chirilgan.",
  notifications_disabled_title: "Bildirishnomalar o'chiq",
  notifications_not_supported: 'Bu qurilmada bildirishnomalar mavjud emas',
  notifications_switch_title: 'Push-bildirishnomalar',
  notifications_title: 'Bildirishnomalar',
};
