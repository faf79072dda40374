export const start = {
  add_wallet_modal: {
    create: {
      subtitle: 'Create new wallet',
      title: 'New Wallet',
    },
    import: {
      subtitle: 'Import wallet with a\u00a024 secret recovery words',
      title: 'Existing Wallet',
    },
    import_subtitle: 'Choose from the options below.',
    import_title: 'Import Wallet',
    keystone: {
      subtitle: 'A high level of security with an AIR-GAP hardware wallet',
      title: 'Pair with Keystone',
    },
    ledger: {
      subtitle: 'Hardware module, Bluetooth, limited TON features',
      title: 'Pair with Ledger',
    },
    other_options: 'Other options',
    signer: {
      subtitle: 'Completely offline, air-gapped, all TON features',
      title: 'Pair with Signer',
    },
    subtitle: 'Create a new wallet or add an existing one.',
    testnet: {
      subtitle: 'Import wallet with a\u00a024 secret recovery words to Testnet',
      title: 'Testnet Account',
    },
    title: 'Add Wallet',
    watch_only: {
      subtitle: 'For monitor wallet activity without recovery phrase',
      title: 'Watch Account',
    },
  },
  add_watch_only: {
    subtitle:
      'Monitor wallet activity without recovery phrase. You will be notified of any transactions from this wallet.',
    title: 'Watch Account',
    wallet_not_found: 'Wallet address not found',
  },
  finish_setup: {
    backup: 'Back up the wallet recovery phrase',
    done_button: 'Done',
    enable_notifications: 'Enable transaction notifications',
    header_title: 'Finish setting up',
    join_tg: 'Join Verdane channel',
    join_tg_button: 'Open',
    use_biometry: 'Use %{name} to\u00a0approve transaction',
  },
  import_wallet_caption:
    'To\u00a0restore access to\u00a0your wallet, enter the\u00a024 secret recovery words given to\u00a0you when you created your wallet.',
  import_wallet_title: 'Enter your\nrecovery phrase',
  import_wallet_wrong_words_err: 'Incorrect phrase',
  import_wallet_wrong_words_err_vd_pro: 'Please use Verdane Desktop for Multi-Wallet Account',
  migration: {
    no_phrase: 'Failed to unlock the vault',
    subtitle: 'Unlock wallet to continue.',
    title: 'Migrate your wallet to the new version of Verdane',
    with_biometry: 'Continue with %{type}',
    with_passcode: 'Enter Passcode',
  },
  old_wallet_error: 'Use wallet with v4R2 version',
  setup_biometry_caption:
    '%{biometryType} allows you to\u00a0open your wallet\u00a0faster without having\nto\u00a0enter\u00a0your password.',
  setup_biometry_enable_button: 'Enable %{biometryType}',
  setup_biometry_title: 'Quick sign-in with\u00a0%{biometryType}',
  setup_notifications_caption: 'Get notified when you receive\nTON, tokens and\u00a0NFTs',
  setup_notifications_enable_button: 'Enable notifications',
  setup_notifications_title: 'Get instant\nnotifications',
  start_screen: {
    caption: 'Create a new wallet or add \nan existing one',
    create_wallet_button: 'Create New Wallet',
    import_wallet_button: 'Import Existing Wallet',
  },
};
