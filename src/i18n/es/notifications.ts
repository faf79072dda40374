/*
 * Gives the Spanish wording for notifications: their list, their switches, and the warning before
 * an outside link opens. The object mixes flat keys with one nested group, and the index spreads
 * both to the top level of the translation. The type taken from the English module lets the
 * compiler compare the two structures.
 */
import type { notifications as english } from '../en/notifications';
import type { Translation } from '../Translation';

/**
 * The nested group has a notifications key of its own, so notifications.notifications is a valid
 * path to a heading. The spread in the index is shallow: a module spread later that reused a
 * top-level key would replace the whole group, not merge with it.
 */
export const notifications: Translation<typeof english> = {
  notification_switch_description:
    'Transferencias de TON, tokens y NFT, y notificaciones de las aplicaciones conectadas.',
  notifications: {
    alert: {
      cancel: 'Cancelar',
      description: 'El enlace de la notificación no coincide con la dirección de la aplicación.',
      open: 'Abrir de todos modos',
      title: '¿Estás seguro de que quieres abrir un enlace externo?',
    },
    allow_notifications: 'Permitir notificaciones',
    apps: 'Aplicaciones',
    apps_description: 'Notificaciones de las aplicaciones que conectaste a esta billetera.',
    disconnect_app: 'Desconectar %{app_name}',
    disconnected_app: 'Aplicación desconectada',
    earlier: 'Anteriores',
    from_connected: 'De aplicaciones conectadas',
    mute_notifications: 'Silenciar notificaciones',
    muted: 'Notificaciones silenciadas',
    notifications: 'Notificaciones',
    placeholder: {
      description: 'Explora aplicaciones y servicios en el navegador de Verdane.',
      title: 'Tus notificaciones aparecerán aquí',
    },
  },
  notifications_disabled_action: 'Abrir configuración',
  notifications_disabled_description:
    'Las notificaciones están desactivadas en la configuración del teléfono.',
  notifications_disabled_title: 'Notificaciones desactivadas',
  notifications_not_supported: 'Las notificaciones no están disponibles en este dispositivo',
  notifications_switch_title: 'Notificaciones',
  notifications_title: 'Notificaciones',
};
