/*
 * Supplies the Indonesian text for notification settings, the notification list and the alert
 * about an outside link. Entries for the list and for connected apps are grouped under an inner
 * notifications key, while the switch labels and the messages about disabled notifications stay at
 * the top level.
 */
import type { notifications as english } from '../en/notifications';
import type { Translation } from '../Translation';

/**
 * The alert covers a link whose address differs from the app's own, so its open label says "open
 * anyway" rather than plain "open". The disabled texts speak of the phone's settings and offer a
 * way there, whereas notifications_not_supported is for a device that cannot show notifications
 * and offers no action.
 */
export const notifications: Translation<typeof english> = {
  notification_switch_description:
    'Transfer TON, token, dan NFT, serta notifikasi dari aplikasi yang terhubung.',
  notifications: {
    alert: {
      cancel: 'Batal',
      description: 'Alamat tautan di notifikasi tidak cocok dengan alamat aplikasi.',
      open: 'Tetap buka',
      title: 'Apakah Anda yakin ingin membuka tautan luar?',
    },
    allow_notifications: 'Izinkan notifikasi',
    apps: 'Aplikasi',
    apps_description: 'Notifikasi dari aplikasi yang Anda hubungkan ke dompet ini.',
    disconnect_app: 'Putuskan koneksi %{app_name}',
    disconnected_app: 'Aplikasi terputus',
    earlier: 'Sebelumnya',
    from_connected: 'Dari aplikasi terhubung',
    mute_notifications: 'Senyapkan notifikasi',
    muted: 'Notifikasi disenyapkan',
    notifications: 'Notifikasi',
    placeholder: {
      description: 'Jelajahi aplikasi dan layanan di peramban\u00a0Verdane.',
      title: 'Notifikasi akan muncul di sini',
    },
  },
  notifications_disabled_action: 'Buka Pengaturan',
  notifications_disabled_description: 'Notifikasi dimatikan di pengaturan ponsel Anda.',
  notifications_disabled_title: 'Notifikasi mati',
  notifications_not_supported: 'Notifikasi tidak tersedia di perangkat ini',
  notifications_switch_title: 'Notifikasi',
  notifications_title: 'Notifikasi',
};
