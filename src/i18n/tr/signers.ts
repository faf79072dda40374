/*
 * Turkish wording for signing outside the app, with Keystone, Ledger or Signer, and for the
 * Bluetooth problems that can come before it. Keystone and Signer work by QR codes passed in both
 * directions, while the Ledger texts speak of a Bluetooth link and the TON app on the device.
 */
import type { signers as english } from '../en/signers';
import type { Translation } from '../Translation';

/**
 * In both QR flows `scan_qr` comes first, where the signing device reads the code, and
 * `scan_signed_qr` second, where this app reads the signed result back; swapping them would send
 * the user the wrong way. `another_key` mentions the passphrase because a different one gives
 * different keys from the same recovery phrase. `blind_signing_off` is a template literal since it
 * contains both kinds of quotation marks, and "Blind signing" stays English so that it can be
 * found in the Ledger settings.
 */
export const signers: Translation<typeof english> = {
  bluetooth: {
    permissions_alert: {
      cancel: 'İptal',
      message: 'Bu özelliği kullanmak için lütfen ayarlarınızda Bluetooth izinlerini etkinleştirin',
      open_settings: 'Ayarları aç',
      title: 'Bluetooth izinleri',
    },
    powered_off_alert: {
      cancel: 'İptal',
      message: "Bu özelliği kullanmak için lütfen Bluetooth'u açın",
      open_settings: 'Ayarları aç',
      title: 'Bluetooth kapalı',
    },
  },
  keystone: {
    about: 'Keystone hakkında',
    subtitle: "Keystone'u Aç » Yazılım Cüzdanını Bağla » Verdane",
  },
  keystoneConfirm: {
    confirm: "İşleminizi Keystone'da onaylayın",
    scan_qr: 'QR kodunu Keystone ile tarayın',
    scan_signed_qr: "Keystone'daki imzalı işlemin QR kodunu tarayın",
    step: 'Adım %{value}',
    title: 'İşlemi onaylayın',
  },
  ledger: {
    another_key:
      'Bu Ledger başka bir anahtarla imzaladı. Ek parola ifadesini (passphrase) kontrol edip tekrar deneyin.',
    blind_signing_off: `Ledger bu işlemi gösteremiyor. İmzalamak için Ledger'daki TON uygulamasının ayarlarında "Blind signing" seçeneğini açın.`,
    confirm_title: 'İşlemi onaylayın',
    confirm_tx: "İşleminizi Ledger'da onaylayın",
    confirm_verify_domain: "Alan adını Ledger'da doğrulayın",
    connect: "Ledger'ı Bluetooth ile cihazınıza bağlayın",
    connect_title: "Ledger'ı bağlayın",
    install_ton_app: 'TON uygulamasını yükle',
    min_required_version: {
      button: 'Tamam',
      subtitle: 'Bu işlem türü, uygulamanızın şu anki sürümünde desteklenmiyor.',
      title: "Ledger'daki TON uygulamasını %{version} sürümüne güncelleyin",
    },
    open_ton_app: 'Kilidini açın ve TON uygulamasını başlatın',
    operation_not_supported:
      'Bu işlem Ledger cüzdanlarında kullanılamıyor. Başka bir cüzdan seçip tekrar deneyin.',
  },
  pairSigner: {
    about: 'Signer hakkında',
    open_signer: "Signer'ı bu cihazda aç",
    subtitle: 'Signer’i açın » Gerekli anahtarı seçin » QR kodunu tarayın',
    title: 'QR kodunu tara',
  },
  signerConfirm: {
    confirm: "İşleminizi Signer'da onaylayın",
    scan_qr: 'QR kodunu Signer ile tarayın',
    scan_signed_qr: "Signer'daki imzalı işlemin QR kodunu tarayın",
    step: 'Adım %{value}',
    title: 'İşlemi onaylayın',
  },
  watch_only_cannot_sign: 'İzleme hesabı imzalayamaz. Başka bir cüzdan seçip tekrar deneyin.',
};
