/*
 * Covers, in Spanish, a user's first steps: creating, importing or linking a wallet, then setting
 * up biometry, notifications and a backup. It also has the texts for moving a wallet into the new
 * app version. Some screens have a nested group and others use flat keys with a shared prefix, and
 * the index spreads both kinds to the top level. No text is chosen here; the code that asks for a
 * key decides.
 */
import type { start as english } from '../en/start';
import type { Translation } from '../Translation';

/**
 * The biometry name goes by a different placeholder in each place: name in finish_setup, type in
 * migration and biometryType in the setup_biometry texts. A wrong name would leave the placeholder
 * unfilled. setup_biometry_caption begins with it, so it needs a capitalized name, while the
 * button and title have it after another word. The phrase length of 24 words is written into
 * several import texts, which have to change together. import is a reserved word but is allowed as
 * a property name.
 */
export const start: Translation<typeof english> = {
  add_wallet_modal: {
    create: {
      subtitle: 'Crea una billetera nueva',
      title: 'Nueva Cartera',
    },
    import: {
      subtitle: 'Importa una billetera con sus 24 palabras secretas de recuperación',
      title: 'Cartera Existente',
    },
    import_subtitle: 'Elige una de las opciones siguientes.',
    import_title: 'Importar Wallet',
    keystone: {
      subtitle: 'Alto nivel de seguridad con una billetera física AIR-GAP',
      title: 'Vincular con Keystone',
    },
    ledger: {
      subtitle: 'Dispositivo físico, Bluetooth, funciones de TON limitadas',
      title: 'Vincular con Ledger',
    },
    other_options: 'Otras opciones',
    signer: {
      subtitle: 'Totalmente sin conexión, aislado, todas las funciones de TON',
      title: 'Vincular con Signer',
    },
    subtitle: 'Crea una billetera nueva o añade una existente.',
    testnet: {
      subtitle: 'Importa a Testnet una billetera con sus 24 palabras secretas de recuperación',
      title: 'Cuenta de Testnet',
    },
    title: 'Añadir monedero',
    watch_only: {
      subtitle: 'Para seguir la actividad de una billetera sin su frase de recuperación',
      title: 'Cuenta de solo lectura',
    },
  },
  add_watch_only: {
    subtitle:
      'Sigue la actividad de una billetera sin su frase de recuperación. Te avisaremos de cada transacción.',
    title: 'Cuenta de solo lectura',
    wallet_not_found: 'No se encontró la dirección de la billetera',
  },
  finish_setup: {
    backup: 'Haz una copia de la frase de recuperación',
    done_button: 'Listo',
    enable_notifications: 'Activa las notificaciones de transacciones',
    header_title: 'Termina la configuración',
    join_tg: 'Únete al canal de Verdane',
    join_tg_button: 'Abrir',
    use_biometry: 'Usa %{name} para aprobar transacciones',
  },
  import_wallet_caption:
    'Para recuperar el acceso a tu billetera, introduce las 24 palabras secretas que recibiste al crearla.',
  import_wallet_title: 'Introduzca su\nfrase de recuperación',
  import_wallet_wrong_words_err: 'Frase incorrecta',
  import_wallet_wrong_words_err_vd_pro: 'Por favor, use Verdane Desktop para la Cuenta Multi-Wallet',
  migration: {
    no_phrase: 'No se pudo desbloquear el almacén de claves',
    subtitle: 'Desbloquea la billetera para continuar.',
    title: 'Pasa tu billetera a la nueva versión de Verdane',
    with_biometry: 'Continuar con %{type}',
    with_passcode: 'Introducir el código',
  },
  old_wallet_error: 'Usa una billetera con la versión v4R2',
  setup_biometry_caption:
    '%{biometryType} te permite abrir tu billetera más rápido, sin introducir el código.',
  setup_biometry_enable_button: 'Activar %{biometryType}',
  setup_biometry_title: 'Acceso rápido con %{biometryType}',
  setup_notifications_caption: 'Recibe un aviso cuando te lleguen TON, tokens y NFT',
  setup_notifications_enable_button: 'Activar notificaciones',
  setup_notifications_title: 'Recibe notificaciones al instante',
  start_screen: {
    caption: 'Cree una nueva billetera o añada \nuna existente',
    create_wallet_button: 'Crear Nueva Cartera',
    import_wallet_button: 'Importar billetera existente',
  },
};
