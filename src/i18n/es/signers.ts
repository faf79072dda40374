/*
 * Contains the Spanish instructions for signing with a key held outside the wallet app, on a
 * hardware device or in a separate signing app. Two routes appear: a Bluetooth connection, with
 * alerts for missing permission or a switched-off radio, and an exchange of QR codes. The texts
 * for pairing and for confirming sit in separate groups.
 */
import type { signers as english } from '../en/signers';
import type { Translation } from '../Translation';

export const signers: Translation<typeof english> = {
  bluetooth: {
    permissions_alert: {
      cancel: 'Cancelar',
      message: 'Activa los permisos de Bluetooth en la configuración para usar esta función',
      open_settings: 'Abrir Configuración',
      title: 'Permisos de Bluetooth',
    },
    powered_off_alert: {
      cancel: 'Cancelar',
      message: 'Activa el Bluetooth para usar esta función',
      open_settings: 'Abrir configuración',
      title: 'El Bluetooth está desactivado',
    },
  },
  keystone: {
    about: 'Sobre Keystone',
    subtitle: 'Abre Keystone » Conectar Billetera\u00a0de software » Verdane',
  },
  keystoneConfirm: {
    confirm: 'Confirma la transacción en\u00a0Keystone',
    scan_qr: 'Escanea el código QR con Keystone',
    scan_signed_qr: 'Escanea el código QR de la transacción firmada desde\u00a0Keystone',
    step: 'Paso %{value}',
    title: 'Confirmar acción',
  },
  ledger: {
    another_key: 'Este Ledger firmó con otra clave. Revisa su passphrase e inténtalo de nuevo.',
    blind_signing_off:
      'Ledger no puede mostrar esta transacción. Para firmarla, activa «Blind signing» en los ajustes de su aplicación TON.',
    confirm_title: 'Confirmar acción',
    confirm_tx: 'Confirma la transacción en\u00a0Ledger',
    confirm_verify_domain: 'Verifica el dominio en\u00a0Ledger',
    connect: 'Conecta Ledger a tu dispositivo por Bluetooth',
    connect_title: 'Conectar Ledger',
    install_ton_app: 'Instalar la aplicación TON',
    min_required_version: {
      button: 'OK',
      subtitle: 'Tu versión actual de la aplicación no admite este tipo de transacción.',
      title: 'Actualiza la aplicación TON en Ledger a la versión %{version}',
    },
    open_ton_app: 'Desbloquéalo y abre la aplicación TON',
    operation_not_supported:
      'La operación no está disponible para billeteras Ledger. Elige otra billetera e inténtalo de nuevo.',
  },
  pairSigner: {
    about: 'Sobre Signer',
    open_signer: 'Abrir Signer en este dispositivo',
    subtitle: 'Abre Signer » Elige la clave » Escanea el código QR',
    title: 'Escanear código QR',
  },
  signerConfirm: {
    confirm: 'Confirma la transacción en Signer',
    scan_qr: 'Escanea el código QR con Signer',
    scan_signed_qr: 'Escanea el código QR de la transacción firmada desde Signer',
    step: 'Paso %{value}',
    title: 'Confirmar acción',
  },
  watch_only_cannot_sign: 'Una billetera de solo lectura no puede firmar. Elige otra e inténtalo de nuevo.',
};
