/*
 * Turkish wording for notifications: the list with its empty state, the switches for each app, and
 * the messages for when the phone blocks or lacks them. Keys differ by small details, such as
 * `notification_switch_description` beside `notifications_switch_title`, so copy them exactly.
 */
import type { notifications as english } from '../en/notifications';
import type { Translation } from '../Translation';

/**
 * The three `notifications_disabled_…` texts belong together, and their action leads to the
 * settings; `notifications_not_supported` stands alone, as no setting would help there. `alert` is
 * for a link whose address differs from the app's own, which its description gives as the reason.
 */
export const notifications: Translation<typeof english> = {
  notification_switch_description:
    'TON, token ve NFT transferleri ile bağlı uygulamalardan gelen bildirimler.',
  notifications: {
    alert: {
      cancel: 'İptal',
      description: 'Bildirimdeki bağlantının adresi uygulamanın adresiyle eşleşmiyor.',
      open: 'Yine de aç',
      title: 'Harici bir bağlantı açmak istediğinize emin misiniz?',
    },
    allow_notifications: 'Bildirimlere izin ver',
    apps: 'Uygulamalar',
    apps_description: 'Bu cüzdana bağladığınız uygulamalardan gelen bildirimler.',
    disconnect_app: '%{app_name} bağlantısını kes',
    disconnected_app: 'Bağlantısı kesilmiş uygulama',
    earlier: 'Daha önce',
    from_connected: 'Bağlı uygulamalardan',
    mute_notifications: 'Bildirimleri sustur',
    muted: 'Bildirimler susturuldu',
    notifications: 'Bildirimler',
    placeholder: {
      description: "Verdane'daki tarayıcıda uygulamaları ve hizmetleri keşfedin.",
      title: 'Bildirimler burada görünecek',
    },
  },
  notifications_disabled_action: 'Ayarları aç',
  notifications_disabled_description: 'Bildirimler telefonunuzun ayarlarında kapalı.',
  notifications_disabled_title: 'Bildirimler kapalı',
  notifications_not_supported: 'Bildirimler bu cihazda kullanılamıyor',
  notifications_switch_title: 'Bildirimler',
  notifications_title: 'Bildirimler',
};
