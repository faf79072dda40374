/**
 * Whose data a document holds, which decides when it is erased:
 * - phone: settings, and what the app knows of itself. It stays.
 * - accounts: entries named by an account's address. Each goes with the last wallet of its account.
 * - person: what the user has gathered with whichever wallet. It goes with the last wallet, as do all entries.
 */
type Owner = 'phone' | 'accounts' | 'person';

/** Every document of the key-value storage but the wallets' own, whose keys begin with an identifier and a slash. */
export const owners = {
  AttachScreenPathname: 'phone',
  '__client-config__v4': 'phone',
  '__server-config__v4': 'phone',
  'address-counter': 'phone',
  'address-update': 'phone',
  'app-theme': 'phone',
  appsList: 'phone',
  'battery-promo': 'person',
  'battery-ui': 'phone',
  browser: 'phone',
  chart: 'phone',
  devFeaturesToggle2: 'phone',
  encryptedComments: 'person',
  favorites: 'person',
  'fiat-methods': 'phone',
  'followed-launch-link': 'phone',
  hidden_addresses: 'person',
  'in-app-language': 'phone',
  'internal-notifications': 'phone',
  launched_before: 'phone',
  logs: 'person',
  mainnet_default_hidden_internal_notifications: 'phone',
  migrationStore: 'phone',
  notificationsMultiwallet: 'accounts',
  // A payment that is still open would be paid again by whoever imports the phrase again.
  'outgoing-messages': 'phone',
  'phone-clock': 'phone',
  privacy: 'phone',
  'staking-collects': 'accounts',
  staking_v4: 'phone',
  swap_shown_count: 'phone',
  TCApps: 'accounts',
  'ton-connect-http-bridge-lastEventId': 'phone',
  'ton-connect-http-bridge-outbox': 'person',
  'ton-connect-service-event-id': 'phone',
  ton_price: 'phone',
  // Names accounts, and forgets them as the payments' records do.
  'untold-transfers': 'phone',
  updates: 'phone',
  walletsStore: 'phone',

  // What an earlier release left behind, until its wallet is taken over.
  biometry_enabled: 'phone',
  isSubscribeNotifications: 'phone',
  keychainService: 'phone',
  mainnet_default_primary_currency: 'phone',
  mainnet_default_wallet: 'phone',
  new_security_flow: 'phone',
  tokenApproval: 'person',
} as const satisfies Record<string, Owner>;

export type SharedKey = keyof typeof owners;

/** What can be written. A new document is named in `owners` first; the marks at providers are the phone's. */
export type DocumentKey = SharedKey | `dontShowExchangeDetails-${string}` | `${string}/${string}`;
