/*
 * Checks which HTTP request an API method sends, without any network. A table pairs a call with
 * one line made of the method, the URL and the body, if there is one; a single parameterized test
 * runs the rows with fetch replaced and builds the same line from what fetch was given. The calls
 * use the Raw methods, which leave the reply unparsed, so the stub's '{}' serves for all of them
 * whatever model they expect. Headers are not part of the line.
 */
import { AccountsApi } from './apis/accounts';
import { DNSApi, JettonsApi, NFTApi, StakingApi } from './apis/assets';
import { BlockchainApi, StorageApi } from './apis/blockchain';
import { LiteServerApi } from './apis/liteserver';
import { EmulationApi, TracesApi } from './apis/messages';
import { ConnectApi, WalletApi } from './apis/wallets';
import { Configuration } from './runtime';

/* What the local network doesn't serve: only the request can be compared. */

const configuration = new Configuration({ basePath: '' });
/**
 * One configuration serves all the clients. Its empty base path makes the URLs start at /v2, which
 * keeps the expected lines short.
 */
const accounts = new AccountsApi(configuration);
const blockchain = new BlockchainApi(configuration);
const lite = new LiteServerApi(configuration);
const emulation = new EmulationApi(configuration);
const dns = new DNSApi(configuration);
const nfts = new NFTApi(configuration);
const staking = new StakingApi(configuration);
const wallet = new WalletApi(configuration);

/**
 * The colon shows that path parameters are encoded: it has to come out as %3A.
 */
const accountId = '0:ab';
/**
 * Parentheses survive percent-encoding and commas don't, so this identifier covers both cases.
 */
const blockId = '(-1,8000000000000000,7)';
/**
 * The encoded form of blockId, spelled out by hand: computing it with encodeURIComponent would
 * repeat the step under test instead of checking it.
 */
const block = '(-1%2C8000000000000000%2C7)';
const page = { limit: 5, offset: 10 };
const message = { sendMessageRequest: { boc: 'te6' } };

/**
 * The calls are wrapped in functions because the table is built while the module loads, before
 * fetch is replaced. Lines are compared as text, so the order of query parameters matters. Several
 * rows guard values that a truthiness test would lose: mode=0, limit=0 and exact=false must all be
 * sent. The name 'a b' has to become a%20b, not a+b. Calling getAccountsRaw without arguments
 * expects no body at all, while the backup's byte 65 must arrive as the bare letter A, not as
 * JSON. To cover a method, add a row with its literal line.
 */
const requests: [request: () => Promise<unknown>, expected: string][] = [
  [() => accounts.dnsBackResolveRaw({ accountId }), 'GET /v2/accounts/0%3Aab/dns/backresolve'],
  [() => accounts.getAccountsRaw(), 'POST /v2/accounts/_bulk'],
  [
    () => accounts.getAccountsRaw({ getAccountsRequest: { accountIds: ['a'] } }),
    'POST /v2/accounts/_bulk {"account_ids":["a"]}',
  ],
  [
    () => accounts.getJettonsHistoryRaw({ accountId, beforeLt: 7, limit: 5, startDate: 1, endDate: 2 }),
    'GET /v2/accounts/0%3Aab/jettons/history?before_lt=7&limit=5&start_date=1&end_date=2',
  ],
  [() => accounts.getSearchAccountsRaw({ name: 'a b' }), 'GET /v2/accounts/search?name=a%20b'],
  [() => accounts.getSubscriptionsByAccountRaw({ accountId }), 'GET /v2/accounts/0%3Aab/subscriptions'],
  [() => accounts.getTracesByAccountRaw({ accountId, limit: 5 }), 'GET /v2/accounts/0%3Aab/traces?limit=5'],
  [() => accounts.reindexAccountRaw({ accountId }), 'POST /v2/accounts/0%3Aab/reindex'],
  [
    () => blockchain.getAccountTransactionsRaw({ accountId, afterLt: 1, beforeLt: 9, limit: 5 }),
    'GET /v2/blockchain/accounts/0%3Aab/transactions?after_lt=1&before_lt=9&limit=5',
  ],
  [() => blockchain.getBlockRaw({ blockId }), `GET /v2/blockchain/blocks/${block}`],
  [() => blockchain.getBlockTransactionsRaw({ blockId }), `GET /v2/blockchain/blocks/${block}/transactions`],
  [() => blockchain.getConfigRaw(), 'GET /v2/blockchain/config'],
  [() => blockchain.getMasterchainHeadRaw(), 'GET /v2/blockchain/masterchain-head'],
  [() => blockchain.getTransactionRaw({ transactionId: 'ab' }), 'GET /v2/blockchain/transactions/ab'],
  [
    () => blockchain.getTransactionByMessageHashRaw({ msgId: 'ab' }),
    'GET /v2/blockchain/messages/ab/transaction',
  ],
  [() => blockchain.getValidatorsRaw(), 'GET /v2/blockchain/validators'],
  [() => new StorageApi(configuration).getStorageProvidersRaw(), 'GET /v2/storage/providers'],
  [() => lite.getAccountStateLiteServerRaw({ accountId }), 'GET /v2/liteserver/get_account_state/0%3Aab'],
  [() => lite.getAllShardsInfoLiteServerRaw({ blockId }), `GET /v2/liteserver/get_all_shards_info/${block}`],
  [
    () => lite.getBlockHeaderLiteServerRaw({ blockId, mode: 0 }),
    `GET /v2/liteserver/get_block_header/${block}?mode=0`,
  ],
  [() => lite.getBlockLiteServerRaw({ blockId }), `GET /v2/liteserver/get_block/${block}`],
  [
    () => lite.getBlockProofLiteServerRaw({ knownBlock: 'a', targetBlock: 'b', mode: 1 }),
    'GET /v2/liteserver/get_block_proof?known_block=a&target_block=b&mode=1',
  ],
  [
    () => lite.getConfigAllLiteServerRaw({ blockId, mode: 0 }),
    `GET /v2/liteserver/get_config_all/${block}?mode=0`,
  ],
  [
    () => lite.getListBlockTransactionsLiteServerRaw({ blockId, mode: 1, count: 2, accountId: 'a', lt: 3 }),
    `GET /v2/liteserver/list_block_transactions/${block}?mode=1&count=2&account_id=a&lt=3`,
  ],
  [
    () => lite.getMasterchainInfoExtLiteServerRaw({ mode: 0 }),
    'GET /v2/liteserver/get_masterchain_info_ext?mode=0',
  ],
  [() => lite.getMasterchainInfoLiteServerRaw(), 'GET /v2/liteserver/get_masterchain_info'],
  [
    () => lite.getShardBlockProofLiteServerRaw({ blockId }),
    `GET /v2/liteserver/get_shard_block_proof/${block}`,
  ],
  [
    () => lite.getShardInfoLiteServerRaw({ blockId, workchain: 0, shard: '8', exact: false }),
    `GET /v2/liteserver/get_shard_info/${block}?workchain=0&shard=8&exact=false`,
  ],
  [() => lite.getStateLiteServerRaw({ blockId }), `GET /v2/liteserver/get_state/${block}`],
  [
    () => lite.getTransactionsLiteServerRaw({ accountId, count: 2, lt: 3, hash: 'ab' }),
    'GET /v2/liteserver/get_transactions/0%3Aab?count=2&lt=3&hash=ab',
  ],
  [
    () => lite.sendMessageLiteServerRaw({ sendMessageLiteServerRequest: { body: 'te6' } }),
    'POST /v2/liteserver/send_message {"body":"te6"}',
  ],
  [
    () => emulation.emulateMessageToAccountEventRaw({ accountId, ...message }),
    'POST /v2/accounts/0%3Aab/events/emulate {"boc":"te6"}',
  ],
  [() => emulation.emulateMessageToEventRaw(message), 'POST /v2/events/emulate {"boc":"te6"}'],
  [() => emulation.emulateMessageToTraceRaw(message), 'POST /v2/traces/emulate {"boc":"te6"}'],
  [() => new TracesApi(configuration).getTraceRaw({ traceId: 'ab' }), 'GET /v2/traces/ab'],
  [() => dns.dnsInfoRaw({ domainName: 'alice.ton' }), 'GET /v2/dns/alice.ton'],
  [() => dns.getAllAuctionsRaw({ tld: 'ton' }), 'GET /v2/dns/auctions?tld=ton'],
  [() => dns.getDomainBidsRaw({ domainName: 'alice.ton' }), 'GET /v2/dns/alice.ton/bids'],
  [
    () => nfts.getItemsFromCollectionRaw({ accountId, ...page }),
    'GET /v2/nfts/collections/0%3Aab/items?limit=5&offset=10',
  ],
  [() => nfts.getNftCollectionRaw({ accountId }), 'GET /v2/nfts/collections/0%3Aab'],
  [() => nfts.getNftCollectionsRaw(page), 'GET /v2/nfts/collections?limit=5&offset=10'],
  [
    () => nfts.getNftItemsByAddressesRaw({ getAccountsRequest: { accountIds: ['a'] } }),
    'POST /v2/nfts/_bulk {"account_ids":["a"]}',
  ],
  [() => new JettonsApi(configuration).getJettonsRaw({ limit: 0 }), 'GET /v2/jettons?limit=0'],
  [() => staking.stakingPoolHistoryRaw({ accountId }), 'GET /v2/staking/pool/0%3Aab/history'],
  [() => staking.stakingPoolInfoRaw({ accountId }), 'GET /v2/staking/pool/0%3Aab'],
  [() => wallet.getWalletBackupRaw({ xTonConnectAuth: 'token' }), 'GET /v2/wallet/backup'],
  [
    () => wallet.setWalletBackupRaw({ xTonConnectAuth: 'token', body: new Uint8Array([65]) }),
    'PUT /v2/wallet/backup A',
  ],
  [
    () =>
      new ConnectApi(configuration).getAccountInfoByStateInitRaw({
        getAccountInfoByStateInitRequest: { stateInit: 'te6' },
      }),
    'POST /v2/tonconnect/stateinit {"state_init":"te6"}',
  ],
];

// The title is filled from the row's first element, the function that makes the call.
test.each(requests)('%s', async (request, expected) => {
  // The stub builds a new Response for each call, since a body can be read just once.
  const sent = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
  await request();
  // Taken before the mock is restored, because restoring also clears the recorded calls. The url
  // and init variables keep their values afterwards.
  const [url, init] = sent.mock.calls[0];
  sent.mockRestore();
  // Wrapping the body in a Response turns both a JSON string and raw bytes into text. The
  // separating space belongs to the body, so a request without one ends right after its URL.
  const body = init?.body ? ` ${await new Response(init.body).text()}` : '';
  // For emulateMessageToEventRaw the parts are POST, /v2/events/emulate and {"boc":"te6"}, joined
  // into 'POST /v2/events/emulate {"boc":"te6"}'.
  expect(`${init?.method} ${url}${body}`).toBe(expected);
});
