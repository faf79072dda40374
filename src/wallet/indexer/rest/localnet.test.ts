/*
 * Runs the API classes against a local network that is started once and shared by the tests. The
 * setup points the mainnet and testnet endpoints at it, and each test then builds its own
 * configuration. The first test shows that the two networks stay separate, the second follows one
 * wallet from sending a transfer to finding its history and assets, and the third reads data that
 * belongs to no wallet in particular.
 */
import { type Cell, internal, toNano } from '@ton/core';
import { keyPairFromSeed, sign } from '@ton/crypto';
import type { Localnet } from '../../../../localnet/server';
import { config } from '../../config/config';
import { WalletVersion } from '../../contracts/versions';
import { getWalletContract } from '../../contracts/wallet-contract';
import { WalletNetwork } from '../../model/WalletNetwork';
import { startTestNetwork } from '../../testing/startTestNetwork';
import { TransactionService } from '../../transactions/TransactionService';
import { AccountsApi } from './apis/accounts';
import { DNSApi, JettonsApi, NFTApi, RatesApi, StakingApi } from './apis/assets';
import { BlockchainApi } from './apis/blockchain';
import { LiteServerApi } from './apis/liteserver';
import { EmulationApi } from './apis/messages';
import { ConnectApi, WalletsApi } from './apis/wallets';
import { ActionTypeEnum } from './models/actions';
import { createRestConfiguration } from './runtime';

/**
 * A fixed seed gives the same keys, and so the same address, on each run.
 */
const { publicKey, secretKey } = keyPairFromSeed(Buffer.alloc(32, 1));
const contract = getWalletContract(WalletVersion.v5R1, publicKey, 0, WalletNetwork.mainnet);
const accountId = contract.address.toRawString();

let localnet: Localnet;
beforeAll(async () => {
  localnet = await startTestNetwork();
  // Has to happen before a test calls `createRestConfiguration`, or the requests would go to the
  // endpoints configured before. The second call, with `true`, sets the testnet one.
  await config.set({ skyvaneV2Endpoint: localnet.url });
  await config.set({ skyvaneV2Endpoint: `${localnet.url}/testnet` }, true);
});
afterAll(() => localnet.close());

test('a configuration keeps to the network that it was built for', async () => {
  const mainnet = createRestConfiguration();
  // Funds the address on mainnet alone, so the 404 below shows that the testnet configuration
  // asked the other chain.
  await localnet.chains.mainnet.fund(contract.address, toNano(5));
  const { balance, storage } = await new BlockchainApi(mainnet).getRawAccount({ accountId });
  // Balances are in nanotons: 5 TON reads as 5e9.
  expect([balance, storage.usedCells]).toEqual([5e9, expect.any(Number)]);
  await expect(
    new BlockchainApi(createRestConfiguration(true)).getRawAccount({ accountId }),
  ).rejects.toMatchObject({ response: { status: 404 } });
});

test('a wallet sends, and finds what it owns and did', async () => {
  const configuration = createRestConfiguration();
  const accounts = new AccountsApi(configuration);
  const blockchain = new BlockchainApi(configuration);
  const wallets = new WalletsApi(configuration);
  // Comes first because the checks further down take the first jetton and the first NFT of this
  // account, and destructuring an empty list would throw.
  await localnet.enrich(contract.address);

  // The transfer is signed with the wallet's current seqno; the contract refuses an external
  // message that carries another.
  const { seqno } = await wallets.getAccountSeqno({ accountId });
  const signer = async (order: Cell) => sign(order.hash(), secretKey);
  const messages = [internal({ to: contract.address, value: toNano(1), body: 'Hello' })];
  const boc = await TransactionService.createTransfer(contract, signer, { seqno, messages });
  // Emulation comes before sending, while the seqno in the signed message is still the current
  // one. The same `boc` is then sent, so both steps deal with one message.
  const { event } = await new EmulationApi(configuration).emulateWalletMessage({
    sendMessageRequest: { boc },
  });
  // The transfer is expected as the last action: 1 TON is 1e9 nanotons, and the text body comes
  // back as the comment.
  expect(event.actions.at(-1)).toMatchObject({ tonTransfer: { amount: 1e9, comment: 'Hello' } });
  await blockchain.sendMessage({ sendMessageRequest: { boc } });

  // With a limit of 1 the transfer just sent must be the event returned.
  const { events } = await accounts.getEventsByAccount({ accountId, limit: 1 });
  expect(events[0].actions.at(-1)).toMatchObject({ type: ActionTypeEnum.TonTransfer, simplePreview: {} });
  expect(await accounts.getPublicKeyByAccountID({ accountId })).toEqual({
    publicKey: publicKey.toString('hex'),
  });
  const found = await wallets.getWalletsByPublicKey({ publicKey: publicKey.toString('hex') });
  expect(found.accounts.map(({ address }) => address)).toContain(accountId);

  const { balances } = await accounts.getJettonsBalances({ accountId });
  const [{ jetton, walletAddress }] = balances;
  // Asks the jetton's own contract for the wallet that belongs to this owner. The answer must
  // match the wallet address listed with the balance, so two independent routes confirm each
  // other.
  const method = { accountId: jetton.address, methodName: 'get_wallet_address', args: [accountId] };
  expect(await blockchain.execGetMethod(method)).toMatchObject({
    success: true,
    decoded: { jetton_wallet_address: walletAddress.address },
  });
  const jettonId = jetton.address;
  // The history is asked for by owner and jetton together, and the event must be told from the
  // owner's side.
  expect(await accounts.getJettonsHistoryByID({ accountId, jettonId, limit: 1 })).toMatchObject({
    events: [{ account: { address: accountId } }],
  });
  expect(await new JettonsApi(configuration).getJettonInfo({ accountId: jettonId })).toMatchObject({
    metadata: { symbol: jetton.symbol },
  });

  // Looks the first item up again by its address, to check that the list and the single lookup
  // agree on the owner.
  const { nftItems } = await accounts.getNftItemsByOwner({ accountId, indirectOwnership: true });
  const [{ address }] = nftItems;
  expect(await new NFTApi(configuration).getNftItemByAddress({ accountId: address })).toMatchObject({
    address,
    owner: { address: accountId },
  });
  // `objectContaining` inside `arrayContaining` asks for at least one entry with its NFT attached;
  // others may lack it.
  expect(await accounts.getDnsExpiring({ accountId, period: 9999 })).toMatchObject({
    items: expect.arrayContaining([expect.objectContaining({ dnsItem: expect.any(Object) })]),
  });
});

test('the state of the network', async () => {
  const configuration = createRestConfiguration();
  const { wallet } = await new DNSApi(configuration).dnsResolve({ domainName: 'alice.ton' });
  expect(wallet).toMatchObject({ address: expect.stringMatching(/^0:/) });
  const { time } = await new LiteServerApi(configuration).getTimeLiteServer();
  expect(time).toBeGreaterThan(1e9);
  expect(await new ConnectApi(configuration).getTonConnectPayload()).toEqual({ payload: expect.any(String) });

  const rates = new RatesApi(configuration);
  expect(await rates.getRates({ tokens: 'TON', currencies: 'USD' })).toMatchObject({
    rates: { TON: { prices: { USD: expect.any(Number) } } },
  });
  expect(await rates.getChartRates({ token: 'TON' })).toMatchObject({
    points: expect.arrayContaining([[expect.any(Number), expect.any(Number)]]),
  });

  const staking = new StakingApi(configuration);
  const { pools, implementations } = await staking.stakingPools();
  // `implementations` is a map, and a pool's `implementation` is a key into it. Its keys must come
  // through conversion unchanged for this lookup to work.
  expect(implementations[pools[0].implementation]).toMatchObject({ name: expect.any(String) });
  // Pads `0:` to 66 characters, which leaves 64 hex digits, the length of an account's 32-byte
  // hash. An account without stakes gives an empty list, not an error.
  expect(await staking.poolsByNominators({ accountId: '0:'.padEnd(66, '1') })).toEqual({ pools: [] });
});
