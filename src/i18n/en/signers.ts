export const signers = {
  bluetooth: {
    permissions_alert: {
      cancel: 'Cancel',
      message: 'Please enable Bluetooth permissions in your settings to use this feature',
      open_settings: 'Open Settings',
      title: 'Bluetooth Permissions',
    },
    powered_off_alert: {
      cancel: 'Cancel',
      message: 'Please turn on Bluetooth to use this feature',
      open_settings: 'Open Settings',
      title: 'Bluetooth is off',
    },
  },
  keystone: {
    about: 'About Keystone',
    subtitle: 'Open Keystone » Connect Software Wallet » Verdane',
  },
  keystoneConfirm: {
    confirm: 'Confirm your transaction in Keystone',
    scan_qr: 'Scan the QR code with Keystone',
    scan_signed_qr: 'Scan signed transaction QR code from Keystone',
    step: 'Step %{value}',
    title: 'Confirm Action',
  },
  ledger: {
    another_key: 'This Ledger signed with another key. Check its passphrase and try again.',
    blind_signing_off:
      'Ledger cannot display this transaction. To sign it, turn on "Blind signing" in the settings of its TON app.',
    confirm_title: 'Confirm Action',
    confirm_tx: 'Confirm your transaction on Ledger',
    confirm_verify_domain: 'Verify domain on Ledger',
    connect: 'Connect Ledger to your device via Bluetooth',
    connect_title: 'Connect Ledger',
    install_ton_app: 'Install TON App',
    min_required_version: {
      button: 'OK',
      subtitle: 'This type of transaction is not supported in your current application version.',
      title: 'Update TON app in\u00a0Ledger to\u00a0the\u00a0%{version} version',
    },
    open_ton_app: 'Unlock it and open TON App',
    operation_not_supported:
      'The operation is not available for Ledger wallets. Select another wallet and try again.',
  },
  pairSigner: {
    about: 'About Signer',
    open_signer: 'Open Signer on this device',
    subtitle: 'Open Signer » Select the required key » Scan QR code',
    title: 'Scan QR code',
  },
  signerConfirm: {
    confirm: 'Confirm your transaction in Signer',
    scan_qr: 'Scan the QR code with Signer',
    scan_signed_qr: 'Scan signed transaction QR code from Signer',
    step: 'Step %{value}',
    title: 'Confirm Action',
  },
  watch_only_cannot_sign: "A watch-only wallet can't sign. Select another wallet and try again.",
};
