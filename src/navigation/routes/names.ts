/** Routes above the main stack. */
export const AppStackRouteNames = {
  /** The modal stack's lowest layer. */
  MainStack: 'MainStack',
  RefillBattery: 'RefillBattery',
  Send: 'Send',
  ChooseCountry: 'ChooseCountry',
  ScanQR: 'ScanQR',
  KeystoneImportWallet: 'KeystoneImportWallet',
  KeystoneScanQR: 'KeystoneScanQR',
  NFTSend: 'NFTSend',
  BatterySend: 'BatterySend',
  BuyFiat: 'BuyFiat',
  ModalContainer: 'ModalContainer',
  AccessConfirmation: 'AccessConfirmation',
  MainAccessConfirmation: 'MainAccessConfirmation',
  WebView: 'WebView',
  DevStack: 'DevStack',
  DAppsSearch: 'DAppsSearch',
  DAppBrowser: 'DAppBrowser',
  StakingSend: 'StakingSend',
  Swap: 'Swap',
  ReceiveInscription: 'ReceiveInscription',
  CustomizeWallet: 'CustomizeWallet',
  W5StoriesScreen: 'W5StoriesScreen',
  StoriesScreen: 'StoriesScreen',
} as const;

/**
 * The lookup table in getParentRoute.ts has no row for this one, so asking it for TokenDetails
 * gives undefined.
 */
export const ModalStackRouteNames = {
  TokenDetails: 'TokenDetails',
} as const;

/**
 * Values, not keys, are what navigation sees: Settings stands for "SettingsStack", which keeps the
 * navigator apart from the "Settings" screen inside it. "Backup" is also a settings screen, but
 * the lookup in getParentRoute.ts meets this table first and answers "MainStack".
 */
export const MainStackRouteNames = {
  Start: 'Start',
  CreateWalletStack: 'CreateWalletStack',
  ImportWalletStack: 'ImportWalletStack',
  AddWatchOnlyStack: 'AddWatchOnlyStack',
  MigrationStack: 'MigrationStack',
  Tabs: 'Tabs',
  Wallet: 'Wallet',
  Staking: 'Staking',
  StakingPools: 'StakingPools',
  StakingPoolDetails: 'StakingPoolDetails',
  Subscriptions: 'Subscriptions',
  DeleteAccountDone: 'DeleteAccountDone',
  DevStack: 'DevStack',
  Jetton: 'Jetton',
  Vouchers: 'Vouchers',
  ManageTokens: 'ManageTokens',
  AddressUpdateInfo: 'AddressUpdateInfo',
  Inscription: 'Inscription',
  HoldersWebView: 'HoldersWebView',
  ChangePin: 'ChangePin',
  ResetPin: 'ResetPin',
  ChangePinBiometry: 'ChangePinBiometry',
  Backup: 'Backup',
  BackupPhrase: 'BackupPhrase',
  BackupCheckPhrase: 'BackupCheckPhrase',
  Settings: 'SettingsStack',
} as const;

/**
 * BrowserStack and Activity hold navigators of their own, so parents are found step by step:
 * "Category" gives "BrowserStack", that gives "Tabs", and that gives "MainStack".
 */
export const TabsStackRouteNames = {
  Balances: 'Balances',
  BrowserStack: 'BrowserStack',
  Collectibles: 'Collectibles',
  Activity: 'Activity',
} as const;

export const BrowserStackRouteNames = {
  Explore: 'Explore',
  Category: 'Category',
} as const;

/**
 * "Notifications" is a value in the activity stack too. The lookup in getParentRoute.ts lists
 * settings earlier, so the shared name resolves to "SettingsStack"; swapping those rows would
 * change where it leads.
 */
export const SettingsStackRouteNames = {
  Settings: 'Settings',
  DevMenu: 'DevMenu',
  Logs: 'Logs',
  Security: 'Security',
  LegalDocuments: 'LegalDocuments',
  FontLicense: 'FontLicense',
  Notifications: 'Notifications',
  ChooseCurrency: 'ChooseCurrency',
  Language: 'Language',
  Backup: 'Backup',
  DevConfig: '/dev/config',
} as const;

/**
 * NotificationsActivity has a value that no other table uses, so its parent is found as "Activity"
 * whatever the order of the tables.
 */
export const ActivityStackRouteNames = {
  /** The history; "Activity" is the tab that holds it. */
  Activity: 'Settings',
  NotificationsActivity: 'NotificationsActivity',
  Notifications: 'Notifications',
} as const;

/**
 * The values carry the flow's name because the import flow has the same two keys.
 * findNotificationsStep tells the flows apart by the current route's name alone:
 * "CreateWalletPasscode" leads to "CreateWalletNotifications".
 */
export const CreateWalletStackRouteNames = {
  CreatePasscode: 'CreateWalletPasscode',
  Notifications: 'CreateWalletNotifications',
} as const;

/**
 * The Notifications step here is also the fallback of findNotificationsStep: it follows any
 * current route other than "CreateWalletPasscode" and "AddWatchOnly".
 */
export const ImportWalletStackRouteNames = {
  ImportWallet: 'ImportWallet',
  PairSignerScreen: 'PairSignerScreen',
  ChooseWallets: 'ChooseWallets',
  ChooseLedgerWallets: 'ChooseLedgerWallets',
  ConfirmKeystoneWallet: 'ConfirmKeystoneWallet',
  CreatePasscode: 'ImportWalletPasscode',
  Notifications: 'ImportWalletNotifications',
} as const;

/**
 * There is no passcode step in this table, so openSetupNotifications replaces "AddWatchOnly"
 * itself with the notifications step.
 */
export const AddWatchOnlyStackRouteNames = {
  AddWatchOnly: 'AddWatchOnly',
  Notifications: 'AddWatchOnlyNotifications',
} as const;

/**
 * Their parent is "DevStack", a name that the app stack lists as well; the lookup places it under
 * "MainStack".
 */
export const DevComponents = {
  DevComponentList: 'DevComponentList',
  DevDeeplinking: 'DevDeeplinking',
  DevText: 'DevText',
  DevToast: 'DevToast',
  DevSignRawExamples: 'DevSignRawExamples',
  DevWalletStore: 'DevWalletStore',
  DevListComponent: 'DevListComponent',
  DevSheets: 'DevSheets',
  DevGallery: 'DevGallery',
  DevSignRequest: 'DevSignRequest',
  DevLegacySend: 'DevLegacySend',
} as const;
