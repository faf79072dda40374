/*
 * Sends collectibles on a local chain and checks the new owner, the cost and the route taken. A
 * test mints an item into a wallet, gets a quote for the transfer and hands that same quote to the
 * send. The quote fixes who pays, so some tests change the world between the two steps to see what
 * the send then does.
 */
import { comment } from '@ton/core';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { mintNft } from '../../../../localnet/chain';
import { WalletContractVersion } from '../../model/contract-version';
import type { Wallet } from '../../Wallet';
import { BatteryRefusalError } from '../errors';
import { estimateNftTransfer, NftTransferError, sendNft } from '../nft-transfer';
import { newAddress, setUpTransfers } from './setUpTransfers';

const net = setUpTransfers();

/**
 * Each call mints a new item and makes up a new recipient, so the messages found there belong to
 * this transfer alone.
 */
async function prepare(wallet: Wallet, payload = comment('For you')) {
  const { postcards } = net.engine.localnet.assets.mainnet;
  const item = await mintNft(net.chain, postcards, wallet.contract.address, { name: 'Harbour' });
  const recipient = newAddress();
  return { recipient, transfer: { nftAddress: item.toString(), recipient: recipient.toString(), payload } };
}

/**
 * The indexer gives the owner in raw form, hence `toRawString` in the comparisons.
 */
const ownerOf = async (wallet: Wallet, address: string) =>
  (await wallet.skyvane.nfts.getNftItemByAddress(address))?.owner?.address;

test.each([WalletContractVersion.v4R2, WalletContractVersion.v5R1, 'Ledger' as const])(
  '%s sends a collectible with a comment, and gets the excess back',
  async (kind) => {
    const wallet = kind === 'Ledger' ? await net.addLedger() : await net.addWallet(kind);
    const { recipient, transfer } = await prepare(wallet);
    const before = await net.balanceOf(wallet.contract.address);
    // The battery is allowed but has no charge, so the wallet pays and the message goes through
    // the indexer.
    const quote = await estimateNftTransfer(wallet, transfer, true);
    await sendNft(wallet, transfer, quote);

    expect(await ownerOf(wallet, transfer.nftAddress)).toBe(recipient.toRawString());
    const [{ value, body }] = net.receivedBy(recipient);
    expect([value, body.refs[0].equals(comment('For you'))]).toEqual([1n, true]);
    const paid = before - (await net.balanceOf(wallet.contract.address));
    expect(Number(paid) / Number(quote.fee)).toBeCloseTo(1, 1);
    expect(await net.sent()).toEqual(['indexer']);
  },
);

test('a wallet short of the fee signs nothing', async () => {
  const wallet = await net.addWallet(WalletContractVersion.v4R2, '0.02');
  const { transfer } = await prepare(wallet);
  // The quote succeeds even with too little TON. Only the send compares it with the balance and
  // opens the sheet.
  const quote = await estimateNftTransfer(wallet, transfer, false);
  await expect(sendNft(wallet, transfer, quote)).rejects.toThrow(CanceledActionError);
  expect(net.seen.insufficientFunds).toHaveBeenCalledTimes(1);
  expect(net.seen.signing).not.toHaveBeenCalled();
});

describe('an item that has left the wallet meanwhile', () => {
  async function prepareGone(withBattery: boolean) {
    const wallet = await net.addWallet();
    const { transfer } = await prepare(wallet);
    if (withBattery) {
      await wallet.battery.applyPromo('FULL');
      await wallet.battery.fetchBalance();
    }
    const quote = await estimateNftTransfer(wallet, transfer, withBattery);
    // The quote is taken while the wallet still owns the item, then the item leaves at the
    // wallet's own cost. The same transfer is now bound to fail, while the returned quote still
    // names the original payer.
    await sendNft(wallet, transfer, { ...quote, isBattery: false });
    // The first send has asked for a signature, which must not count in the tests below.
    jest.clearAllMocks();
    return { wallet, transfer, quote };
  }

  test.each([false, true])('asks for no passcode (the battery pays: %s)', async (withBattery) => {
    const { wallet, transfer, quote } = await prepareGone(withBattery);
    expect(quote.isBattery).toBe(withBattery);
    await expect(sendNft(wallet, transfer, quote)).rejects.toThrow(NftTransferError);
    await expect(estimateNftTransfer(wallet, transfer, withBattery)).rejects.toThrow(NftTransferError);
    expect(net.seen.signing).not.toHaveBeenCalled();
  });

  test('is sent when nobody can foresee the failure', async () => {
    const { wallet, transfer, quote } = await prepareGone(false);
    // The failure is foreseen by emulating the message. When that service is down, a doubt doesn't
    // block the send, and the user is asked to sign once.
    net.breakRoute({ path: '/v2/wallet/emulate', status: 503 });
    await sendNft(wallet, transfer, quote);
    expect(net.seen.signing).toHaveBeenCalledTimes(1);
  });
});

test.each([WalletContractVersion.v4R2, WalletContractVersion.v5R1])(
  'the battery pays for a %s without TON',
  async (version) => {
    // Half of the 0.02 TON that was too little above, so the wallet could not pay by itself.
    const wallet = await net.addWallet(version, '0.01');
    const { recipient, transfer } = await prepare(wallet);
    await wallet.battery.applyPromo('FULL');
    await wallet.battery.fetchBalance();
    const quote = await estimateNftTransfer(wallet, transfer, true);
    expect(quote.isBattery).toBe(true);
    await sendNft(wallet, transfer, quote);
    expect(await ownerOf(wallet, transfer.nftAddress)).toBe(recipient.toRawString());
    expect(await net.sent()).toEqual(['battery']);
  },
);

test("when the battery refuses after all, the wallet doesn't pay unasked", async () => {
  const wallet = await net.addWallet(WalletContractVersion.v4R2);
  const { transfer } = await prepare(wallet);
  await wallet.battery.applyPromo('FULL');
  await wallet.battery.fetchBalance();
  const quote = await estimateNftTransfer(wallet, transfer, true);
  // Broken only after the quote, which has already promised that the battery pays.
  await net.breakRoute({ path: '/battery/message', status: 400 });
  await expect(sendNft(wallet, transfer, quote)).rejects.toThrow(BatteryRefusalError);
  // An empty list shows that the indexer got nothing either, though the wallet has TON.
  expect(await net.sent()).toEqual([]);
});
