/*
 * Builds the app's remote configuration, one table per network, from the origin of the request
 * that asks for it. The tables are made anew each time, so their links lead back to the host
 * through which the app came. Some entries follow the table's own network, others name mainnet and
 * testnet explicitly and are equal in both tables. The battery reserve comes from the constant
 * that the accounts use, which keeps the promised and the withheld amount equal.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Assets } from '../chain';
import { burnAddresses } from '../chain/assets/vouchers';
import { indexerOrigin, originOf, prefixOf, siteOrigin } from '../http/origin';
import type { NetworkName } from '../network';
import { RESERVED_AMOUNT } from './battery/accounts';
import { providerSecret } from './pages/payments';
import { drawing } from './pictures/drawings';
import { proxySecrets } from './pictures/routes';

/** Both tables of the remote configuration: every service that the app knows is answered by this server. */
export function registerBoot(app: FastifyInstance, assets: Readonly<Record<NetworkName, Assets>>): void {
  // The USDT master is added here because it comes from the network's assets, while the rest of
  // the table needs only the network's name and the request.
  const tableFor = (network: NetworkName, request: FastifyRequest) => ({
    ...tableOf(network, request),
    usdt_jetton_master: assets[network].jettons.usdt.toRawString(),
  });
  app.get('/keys/all', (request) => ({
    mainnet: tableFor('mainnet', request),
    testnet: tableFor('testnet', request),
  }));
}

function tableOf(network: NetworkName, request: FastifyRequest) {
  // Despite its name this is the bare origin without a network prefix, and services that both
  // networks share use it as it is. Entries that must differ between the tables start from `own`
  // or `ownIndexer` instead.
  const mainnet = originOf(request);
  const testnet = mainnet + prefixOf('testnet');
  const own = mainnet + prefixOf(network);
  const indexer = indexerOrigin(mainnet);
  const testnetIndexer = indexer + prefixOf('testnet');
  const ownIndexer = indexer + prefixOf(network);
  // Only the leading "http" is replaced, so "https" turns into "wss" and keeps its encryption,
  // while plain "http" turns into "ws".
  const socketOf = (base: string) => `${base.replace(/^http/, 'ws')}/v2/websocket`;
  const site = (name: string) => siteOrigin(name, mainnet);
  // An empty name leaves a trailing slash, which `websiteUrl` below cuts off again with `slice(0,
  // -1)`.
  const page = (name: string) => `${site('pages')}/pages/${name}`;
  // The network prefix comes before the path, so links from the testnet table open testnet pages.
  // The "%s" in the entries built on it is a placeholder, not part of the path.
  const explorer = `${site('explorer')}${prefixOf(network)}/explorer`;
  // Key and salt are taken from one call and must be handed out as a pair, since the media proxy's
  // signatures depend on both.
  const { key, salt } = proxySecrets();
  return {
    verdaneEndpoint: mainnet,
    apkHost: mainnet,
    subscriptionsHost: own,
    skyvaneIOEndpoint: ownIndexer,
    skyvaneV2Endpoint: ownIndexer,
    skyvaneWsEndpoint: socketOf(indexer),
    skyvaneTestnetWsEndpoint: socketOf(testnetIndexer),
    skyvaneMainnetHost: indexer,
    skyvaneTestnetHost: testnetIndexer,
    bridgeUrl: `${mainnet}/bridge`,
    skyvaneV2Key: 'local',
    skyvaneKey: 'local',
    tonEndpoint: `${own}/api/v2/jsonRPC`,
    tonEndpointAPIKey: 'local',
    batteryHost: `${own}/battery`,
    batteryTestnetHost: `${testnet}/battery`,
    batteryRefundEndpoint: `${site('battery')}/battery/history`,
    batteryReservedAmount: RESERVED_AMOUNT,
    tronapiHost: mainnet,
    tronapiTestnetHost: mainnet,
    scamEndpoint: mainnet,
    aptabaseEndpoint: mainnet,
    aptabaseAppKey: 'local',
    holdersAppEndpoint: `${site('cards')}/`,
    holdersService: mainnet,
    disable_holders_cards: false,
    web_swaps_url: `${own}/swaps`,
    stonfiUrl: `${site('swap')}${prefixOf(network)}/swap`,

    cachedMediaEndpoint: `${mainnet}/imgproxy`,
    cachedMediaKey: key,
    cachedMediaSalt: salt,

    explorerUrl: explorer,
    accountExplorer: `${explorer}/%s`,
    transactionExplorer: `${explorer}/transaction/%s`,
    NFTOnExplorerUrl: `${explorer}/nft/%s`,

    duckDuckGoUrl: site('duckduckgo'),
    duckDuckGoSuggestUrl: mainnet,
    googleUrl: site('google'),
    googleSuggestUrl: mainnet,

    websiteUrl: page('').slice(0, -1),
    supportLink: 'mailto:support@localhost',
    directSupportUrl: page('support'),
    faqUrl: page('faq'),
    faqUrlRu: page('faq-ru'),
    telegram_global: page('news'),
    telegram_ru: page('news'),
    telegram_farsi: page('news'),
    signer_store_url: page('signer'),
    signer_about_url: page('signer'),
    verdane_pro_url: page('pro'),
    usernames_market_url: page('usernames'),
    notcoin_burn: true,
    notcoin_burn_addresses: burnAddresses.map(String),
    notcoin_burn_date: 0,
    notcoin_bot_url: page('notcoin-bot'),
    notcoin_voucher_logo_url: `${mainnet}/localnet/pictures/${drawing('tile', 'ticket', 45)}`,
    usdt_logo_url: `${mainnet}/localnet/pictures/usdt.svg`,
    exchangePostUrl: page('other-ways'),
    stakingInfoUrl: page('staking'),
    mercuryoSecret: providerSecret(),
    featured_play_interval: 5000,
    flags: { address_style_settings: true },
  };
}
