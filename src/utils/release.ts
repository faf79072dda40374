import { bootAddress } from '@/platform/system/boot-address';
import { expo as manifest } from '../../app.json';

/*
 * What a release or a fork sets, beside app.json: store ids, hosts and endpoints. Names under ".example" belong to
 * nobody: as long as they stand here, the app lives on what the boot service hands out. See docs/shipping.md.
 */

export const APP_NAME = manifest.name;

/** The app's number in the App Store; this one belongs to no app. */
export const APPLE_STORE_ID = '0000000000';
export const GOOGLE_PACKAGE_NAME = manifest.android.package;

/** Its https links open the app. iOS has the host in `associatedDomains`. */
export const APP_LINK_HOST = manifest.android.intentFilters[0].data[0].host;

/** Other wallets whose https links the app understands as well. */
export const outsideLinkHosts = ['wallet.example', 'links.example'] as const;

/** Serves the site "name.ton" as "name" under this domain. */
export const TON_PROXY_DOMAIN = 'ton-sites.example';

/** Our services' domains, and the one that users are told when a service can't be reached. */
export const ownDomains = ['verdane.example', 'skyvane.example'] as const;
export const PUBLIC_DOMAIN = 'verdane.example';

/** The domain in the TON proof that our services exchange for a token. */
export const PROOF_DOMAIN = 'verdane.example';

/** The EIP-712 domain that the Tron relay and its wallet contract verify signatures for. */
export const tronRelayDomain = { name: 'Verdane', version: '1', salt: 'Verdane Tron relay' };

/** Tells about the hardware wallet that signs by QR codes. */
export const KEYSTONE_SITE = 'https://keyst.one';

/** Our own staking pools, by raw address. They show our logo. */
export const ownStakingPools: readonly string[] = [];

/** Receives the referral share of the app's swaps, unless the boot service names another address. */
export const SWAP_REFERRAL_ADDRESS = '0:6c8eef549f003f4f421d009aede507e3f7535667b639e98fd09b55c8fc0e23cb';

const INDEXER = 'https://indexer.skyvane.example';
const TESTNET_INDEXER = 'https://testnet.skyvane.example';
const EXPLORER = 'https://chainlook.example';
const APP_API = 'https://api.verdane.example';

export const bootService = bootAddress ?? 'https://boot.verdane.example';

/** Defaults of the remote configuration. */
export const endpoints = {
  verdaneEndpoint: APP_API,
  subscriptionsHost: APP_API,
  /** Has the newest package for Android. */
  apkHost: 'https://download.verdane.example',
  skyvaneIOEndpoint: INDEXER,
  skyvaneV2Endpoint: INDEXER,
  skyvaneWsEndpoint: `${INDEXER.replace('https', 'wss')}/v2/websocket`,
  skyvaneTestnetWsEndpoint: `${TESTNET_INDEXER.replace('https', 'wss')}/v2/websocket`,
  skyvaneMainnetHost: INDEXER,
  skyvaneTestnetHost: TESTNET_INDEXER,
  /** Carries the messages between the wallet and the apps connected to it. */
  bridgeUrl: `${INDEXER}/bridge`,
  tonEndpoint: 'https://ton-http-api.example/api/v2/jsonRPC',
  batteryHost: 'https://battery.verdane.example',
  batteryTestnetHost: 'https://testnet-battery.verdane.example',
  batteryRefundEndpoint: 'https://battery-refund.verdane.example',
  tronapiHost: 'https://tron.verdane.example',
  tronapiTestnetHost: 'https://testnet-tron.verdane.example',
  scamEndpoint: 'https://scam.verdane.example',
  holdersAppEndpoint: 'https://app.cards.example/',
  holdersService: 'https://api.cards.example',
  web_swaps_url: 'https://swap.verdane.example',

  explorerUrl: EXPLORER,
  accountExplorer: `${EXPLORER}/%s`,
  transactionExplorer: `${EXPLORER}/transaction/%s`,
  NFTOnExplorerUrl: 'https://nft-explorer.example/nft/%s',
  /** Holds the terms of service and the privacy policy. */
  websiteUrl: 'https://verdane.example',
  supportLink: 'mailto:support@verdane.example',
  faqUrl: 'https://help.verdane.example',
  faqUrlRu: 'https://help.verdane.example/ru',
  telegram_global: 'https://news.verdane.example',
  telegram_ru: 'https://news.verdane.example/ru',
  telegram_farsi: 'https://news.verdane.example/fa',
  signer_store_url: 'https://sealwick.example',
  verdane_pro_url: 'https://pro.verdane.example',
  notcoin_bot_url: 'https://notcoin-bot.example',
  notcoin_voucher_logo_url: 'https://assets.verdane.example/notcoin-voucher.png',
  /** Where Telegram usernames are managed. */
  usernames_market_url: 'https://usernames.example',
  usdt_logo_url: 'https://assets.verdane.example/usdt.png',

  duckDuckGoUrl: 'https://duckduckgo.com',
  duckDuckGoSuggestUrl: 'https://duckduckgo.com',
  googleUrl: 'https://www.google.com',
  googleSuggestUrl: 'https://suggestqueries.google.com',

  tonConnectAboutUrl: 'https://docs.ton.org/develop/dapps/ton-connect/overview',
};
