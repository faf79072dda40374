/*
 * Supplies the Simplified Chinese texts for signing with something other than the phone's own key:
 * Bluetooth permission prompts, pairing steps, QR exchange and the errors of a hardware device.
 * The two QR groups share the same keys, since both walk through showing a code, confirming on the
 * signer and scanning the signed result back.
 */
import type { signers as english } from '../en/signers';
import type { Translation } from '../Translation';

/**
 * The » marks separate steps taken in order on the other device. “Blind signing” stays in English
 * as the name of the setting to look for there. A step value of 2 gives 第 2 步.
 */
export const signers: Translation<typeof english> = {
  bluetooth: {
    permissions_alert: {
      cancel: '取消',
      message: '请在设置中开启蓝牙权限以使用此功能',
      open_settings: '打开设置',
      title: '蓝牙权限',
    },
    powered_off_alert: {
      cancel: '取消',
      message: '请打开蓝牙以使用此功能',
      open_settings: '打开设置',
      title: 'Bluetooth已关闭',
    },
  },
  keystone: {
    about: '关于 Keystone',
    subtitle: '打开 Keystone » 连接软件钱包 » Verdane',
  },
  keystoneConfirm: {
    confirm: '在 Keystone 中确认您的交易',
    scan_qr: '用 Keystone 扫描二维码',
    scan_signed_qr: '扫描 Keystone 上已签名交易的二维码',
    step: '第 %{value} 步',
    title: '确认操作',
  },
  ledger: {
    another_key: '此 Ledger 使用了另一个密钥签名。请检查其密码短语（passphrase）后重试。',
    blind_signing_off: 'Ledger 无法显示此交易。如需签名，请在其 TON 应用的设置中开启“Blind signing”。',
    confirm_title: '确认操作',
    confirm_tx: '在 Ledger 上确认您的交易',
    confirm_verify_domain: '在 Ledger 上验证域名',
    connect: '通过蓝牙将 Ledger 连接到您的设备',
    connect_title: '连接 Ledger',
    install_ton_app: '安装 TON 应用',
    min_required_version: {
      button: '好的',
      subtitle: '您当前的应用版本不支持此类交易。',
      title: '将 Ledger 中的 TON 应用更新到 %{version} 版本',
    },
    open_ton_app: '解锁并打开 TON 应用',
    operation_not_supported: 'Ledger 钱包不支持此操作。请选择另一个钱包后重试。',
  },
  pairSigner: {
    about: '关于 Signer',
    open_signer: '在此设备上打开 Signer',
    subtitle: '打开 Signer » 选择所需密钥 » 扫描二维码',
    title: '扫描二维码',
  },
  signerConfirm: {
    confirm: '在 Signer 中确认您的交易',
    scan_qr: '用 Signer 扫描二维码',
    scan_signed_qr: '扫描 Signer 上已签名交易的二维码',
    step: '第 %{value} 步',
    title: '确认操作',
  },
  watch_only_cannot_sign: '观察钱包无法签名。请选择另一个钱包后重试。',
};
