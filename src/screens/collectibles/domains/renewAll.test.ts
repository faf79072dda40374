/*
 * Tests the renewal of many domains against a local chain, from the estimate to the list of
 * expiring ones. Five domains are used throughout, as a transfer holds four: the second transfer,
 * with one domain, is where the tests cause refusals, lost reads and foreign payments. Beside the
 * domains, they check which news is left for the next confirm step, since a renewal may clear its
 * own but not another payment's.
 */
import { Address } from '@ton/core';
import { useExpiringDomains } from '@/shared/collectibles/expiring-domains';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { getNews, IndexerLatencyError } from '@/wallet/send/errors';
import { getAccountKey, untold } from '@/wallet/send/outgoing';
import { lookForNews } from '@/wallet/send/previous-send';
import { newAddress, setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import { sendTonBoc } from '@/wallet/send/ton-transfer';
import type { Wallet } from '@/wallet/Wallet';
import { ageDomain, registerDomain } from '../../../../localnet/chain/assets/domains';
import { estimateRenewalFee, renewAll } from './renewAll';

// Shortens each wait to 20 milliseconds of real time, so that following a renewal doesn't take 5
// seconds for every poll.
jest.mock('@/utils/timing/delay', () => ({ delay: () => new Promise((resolve) => setTimeout(resolve, 20)) }));

const net = setUpTransfers();

async function giveDomains(wallet: Wallet, count: number) {
  const { domains } = net.engine.localnet.assets.mainnet;
  const label = newAddress().hash.toString('hex', 0, 6);
  const items: string[] = [];
  for (let number = 0; number < count; number++) {
    const item = await registerDomain(net.chain, domains, wallet.contract.address, `${label}-${number}`);
    // With 350 days gone, about 15 of the year are left. The last renewal is also more than half a
    // year old, so renewAll doesn't skip the domain as fresh.
    await ageDomain(net.chain, item, 350 * 86_400);
    items.push(item.toRawString());
  }
  // Comes after all domains are registered and aged, since the tests count this list before and
  // after a renewal.
  await useExpiringDomains.getState().actions.load(wallet.address.ton.raw);
  return items;
}

/** What the next confirm step tells beside the list of what is left. */
async function findNews(wallet: Wallet) {
  await lookForNews(wallet);
  return untold.data[getAccountKey(wallet)]?.news;
}

const listed = () => useExpiringDomains.getState().items.length;

test('five domains take two transfers and one unlock, and leave the list', async () => {
  const wallet = await net.addWallet(WalletContractVersion.v4R2);
  const domains = await giveDomains(wallet, 5);
  expect(listed()).toBe(5);
  const progress = { onStart: jest.fn(), onRenewed: jest.fn() };
  const fee = await estimateRenewalFee(wallet, domains);
  const before = await net.balanceOf(wallet.contract.address);
  await renewAll(wallet, domains, progress);

  // Five domains get 0.02 TON each, which makes the 0.1 below. The fees come on top, and the sum
  // may be off by less than 0.005 TON.
  const paid = before - (await net.balanceOf(wallet.contract.address));
  // The estimate has each transfer deploy the wallet.
  expect(Number(paid) / 1e9).toBeCloseTo(0.1 + Number(fee) / 1e9, 2);
  // One entry for each transfer: four domains in the first, one in the second.
  expect(await net.sent()).toEqual(['indexer', 'indexer']);
  expect(net.seen.signing).toHaveBeenCalledTimes(1);
  expect(progress.onRenewed).toHaveBeenCalledTimes(5);
  expect(listed()).toBe(0);
});

test('the fees of all transfers count before the first is signed', async () => {
  // Enough for the domains and for one transfer's fee.
  const wallet = await net.addWallet(WalletContractVersion.v4R2, '0.107');
  // The domains take 0.1 of the 0.107 TON, which leaves 0.007 for fees. A check of the first
  // transfer alone would pass, and the second would then lack funds.
  const domains = await giveDomains(wallet, 5);
  const progress = { onStart: jest.fn(), onRenewed: jest.fn() };
  await expect(renewAll(wallet, domains, progress)).rejects.toThrow(CanceledActionError);
  expect(net.seen.insufficientFunds).toHaveBeenCalledTimes(1);
  // The key isn't asked for, so the refusal comes before anything could be sent.
  expect(net.seen.signing).not.toHaveBeenCalled();
  expect(listed()).toBe(5);
});

test('after the first transfer, a refusal of the second never reads as "Nothing was sent"', async () => {
  const wallet = await net.addWallet(WalletContractVersion.v4R2);
  const domains = await giveDomains(wallet, 5);
  // Called when a renewal from the first transfer shows on the chain. From then on, the service
  // answers messages with 400, which hits the second transfer.
  const refuseNext = () => void net.breakRoute({ path: '/v2/blockchain/message', status: 400 });
  const renewal = renewAll(wallet, domains, { onStart: jest.fn(), onRenewed: refuseNext });
  const failure = await renewal.catch((error: unknown) => error);
  // The count is that of the transfers sent times their size: 1 × 4 of 5.
  expect(failure).toMatchObject({ message: 'Sending stopped after 4 of 5 messages. Check your history.' });
  // Neither the error nor the stored record may carry news here. The message already tells what
  // was sent, and the list shows what is left.
  expect(getNews(failure)).toBeUndefined();
  expect(await findNews(wallet)).toBeUndefined();
});

test('a second try leaves alone what an interrupted one has sent', async () => {
  const wallet = await net.addWallet(WalletContractVersion.v4R2);
  const domains = await giveDomains(wallet, 5);
  const progress = { onStart: jest.fn(), onRenewed: jest.fn() };
  // The service is lost between the two transfers, just when the last domain's lease is read.
  await net.breakRoute({
    path: `/v2/blockchain/accounts/${encodeURIComponent(domains[4])}/methods/*`,
    status: 500,
  });
  // Without the fifth domain's lease, the second transfer isn't even built, while the four domains
  // of the first are already renewed.
  await expect(renewAll(wallet, domains, progress)).rejects.toThrow(IndexerLatencyError);
  await net.mendRoutes();
  expect(await findNews(wallet)).toBeUndefined();
  // Counts the messages that each domain's item has received, so a domain renewed twice would
  // show.
  const received = () => domains.map((domain) => net.receivedBy(Address.parse(domain)).length);
  const before = received();
  await renewAll(wallet, domains, progress);
  // The first four are fresh or still being followed, so their batch sends nothing. Only the
  // fifth, at index 4, gets one more message.
  expect(received()).toEqual(before.map((count, index) => (index === 4 ? count + 1 : count)));
  expect(listed()).toBe(0);
});

test('another payment, made behind the closed sheet, stays news after a renewal that fails', async () => {
  const wallet = await net.addWallet(WalletContractVersion.v4R2);
  const domains = await giveDomains(wallet, 5);
  const { blockchain } = wallet.skyvane;
  // Taken before the spy replaces the method. Calling it through the object afterwards would lead
  // back into the mock.
  const readLease = blockchain.execGetMethodForBlockchainAccount.bind(blockchain);
  jest.spyOn(blockchain, 'execGetMethodForBlockchainAccount').mockImplementation(async (query) => {
    if (query.accountId !== domains[4]) return readLease(query);
    // Pays someone else between the two transfers, so the news on record is no longer the one that
    // the renewal noted after its own send.
    await sendTonBoc(wallet, { recipient: newAddress().toString(), sendAmountNano: 1n });
    // loadLease turns this into a missing answer, which renewAll then reports as the latency error
    // expected below.
    throw new Error('Lost');
  });
  const progress = { onStart: jest.fn(), onRenewed: jest.fn() };
  await expect(renewAll(wallet, domains, progress)).rejects.toThrow(IndexerLatencyError);
  // The renewal forgets news only if it's still the very object it noted. This payment has put
  // another in its place, so it must survive.
  expect(await findNews(wallet)).toBe('paid');
});
