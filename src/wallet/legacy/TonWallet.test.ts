/*
 * Runs the legacy wallet against a local chain and checks what arrives there, not just what the
 * methods return. Each test opens a funded wallet, acts through its `ton` part and then reads
 * balances, messages or the count of signings. Routes are broken or faked where a reply from the
 * indexer matters. The tests share one network, including its clock, so their order counts where
 * the clock is moved.
 */
import { Address, Cell, toNano } from '@ton/core';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { mintJetton } from '../../../localnet/chain';
import { externalMessage } from '../../../localnet/chain/sign-transfer';
import { config } from '../config/config';
import { WalletContractVersion } from '../model/contract-version';
import { noteConfirm, readNews, tellOnNextConfirm } from '../send/previous-send';
import { newAddress, setUpTransfers } from '../send/tests/setUpTransfers';
import { TEST_PASSCODE } from '../testing/startTestEngine';
import { vd } from '../vd';
import type { Wallet } from '../Wallet';
import { createLegacyWallet } from './LegacyWallet';
import { Vault } from './Vault';

const { v3R2, v4R1, v4R2, v5Beta, v5R1, LockupV1 } = WalletContractVersion;
const network = setUpTransfers();
const open = (wallet: Wallet) => createLegacyWallet(wallet).ton;

test.each([v3R2, v5Beta, v5R1])(
  'a %s wallet sends an amount with a comment, then everything',
  async (version) => {
    const wallet = await network.addWallet(version);
    const [ton, friend] = [await open(wallet), newAddress()];
    // Estimated before the transfer, to be compared below with what the chain really took.
    const [fee] = await ton.estimateFee(friend.toString(), asPlainAmount('1.5'), 'Rent');
    expect(await ton.transfer(friend.toString(), asPlainAmount('1.5'), 'Rent')).toMatchObject({ seqno: 0 });
    const [received] = network.receivedBy(friend);
    // The new address has no contract yet, so the transfer must not bounce, or the money would
    // come back.
    expect(received).toMatchObject({ value: toNano('1.5'), bounce: false });
    // The first 32 bits are the op code that marks a text comment; the text follows.
    expect(received.body.beginParse().skip(32).loadStringTail()).toBe('Rent');
    // The wallet starts with 10 TON, so 8.5 would remain without a fee. Whatever is missing from
    // 8.5 is the fee, and must match the estimate to within 0.00005.
    expect(Number(toNano('8.5') - (await network.balanceOf(wallet.contract.address))) / 1e9).toBeCloseTo(
      Number(fee),
      4,
    );

    // Mode 128 carries the whole remaining balance. That is already below 8.5 because of the first
    // fee, yet the transfer passes, since sending everything skips the check of funds.
    await ton.transfer(friend.toString(), asPlainAmount('8.5'), '', 128);
    expect(await network.balanceOf(wallet.contract.address)).toBe(0n);
    expect(await network.sent()).toEqual(['indexer', 'indexer']);
  },
);

test('money goes to the confirmed address, whatever the indexer calls the account', async () => {
  const [ton, friend, thief] = [await open(await network.addWallet()), newAddress(), newAddress()];
  // The faked record belongs to the thief. Only its status may influence the transfer to the
  // friend.
  const body = { address: thief.toRawString(), balance: 0, status: 'uninit', get_methods: [] };
  await network.breakRoute({ path: `/v2/accounts/${encodeURIComponent(friend.toString())}`, body });
  await ton.transfer(friend.toString(), asPlainAmount('1'));
  expect([await network.balanceOf(friend), await network.balanceOf(thief)]).toEqual([toNano(1), 0n]);
});

// The last column holds one entry for each expected signing: the first two cases must fail before
// the key is used, the third after.
test.each([
  ['the fee is not covered', '10', undefined, 'Insufficient funds', []],
  ['the recipient cannot be looked up', '1', '/v2/accounts/*', 'Failed to get wallet info', []],
  ['the message is refused', '1', '/v2/blockchain/message', 'Failed to send transaction', ['signed']],
])('a transfer fails when %s', async (_, amount, brokenPath, message, signed) => {
  const ton = await open(await network.addWallet());
  if (brokenPath) await network.breakRoute({ path: brokenPath, status: 400 });
  await expect(ton.transfer(newAddress().toString(), asPlainAmount(amount))).rejects.toThrow(message);
  expect(network.seen.signing).toHaveBeenCalledTimes(signed.length);
});

test('jettons are sent up to the balance', async () => {
  const wallet = await network.addWallet();
  const { assets, url } = network.engine.localnet;
  await mintJetton(network.chain, assets.mainnet.jettons.usdt, wallet.contract.address, 5_000_000n);
  // The balances must be in the store before the jetton wallet's address can be read from it
  // below.
  await wallet.jettons.load();
  const [ton, friend] = [await open(wallet), newAddress().toRawString()];
  const [{ walletAddress }] = wallet.jettons.state.data.jettonBalances;
  const send = (units: number) =>
    ton.jettonTransfer(walletAddress, friend, asNanoAmount(units), '', false, asNanoAmount(toNano('0.08')));

  // One unit above the minted 5,000,000 fails, and the exact balance passes.
  await expect(send(5_000_001)).rejects.toThrow('Insufficient funds');
  await send(5_000_000);
  const { balances } = await (await fetch(`${url}/v2/accounts/${friend}/jettons`)).json();
  expect(balances).toMatchObject([{ balance: '5000000' }]);
});

describe('subscriptions', () => {
  const WEEK = 7 * 86_400;
  // Plays the subscriptions service: the wallet just signs, and the test puts the message on the
  // chain.
  const publish = (boc = '') => network.chain.send(Cell.fromBase64(boc));

  test('a wallet without plugins is refused before it signs', async () => {
    const ton = await open(await network.addWallet(v5R1));
    await expect(ton.createSubscription(newAddress().toString(), asNanoAmount(1), WEEK, 1)).rejects.toThrow(
      'no plugins',
    );
    expect(network.seen.signing).not.toHaveBeenCalled();
  });

  test('on testnet, nothing is signed for a service that may send it to mainnet', async () => {
    const { wallet } = await network.engine.addWallet({ isTestnet: true });
    const ton = await open(wallet);
    const plugin = newAddress().toString();
    const ownHost = config.get('subscriptionsHost', true);
    // Points testnet at the mainnet's host, which is what both calls must refuse.
    await config.set({ subscriptionsHost: config.get('subscriptionsHost') }, true);
    await expect(ton.createSubscription(plugin, asNanoAmount(1), WEEK, 1)).rejects.toThrow('testnet');
    await expect(ton.getCancelSubscriptionBoc(plugin)).rejects.toThrow('testnet');
    // With the old host back the same call succeeds, so the host was the sole reason for the
    // refusals.
    await config.set({ subscriptionsHost: ownHost }, true);
    await expect(ton.createSubscription(plugin, asNanoAmount(1), WEEK, 1)).resolves.toBeDefined();
  });

  // Moves the chain's clock ahead of the device's, so it comes last among the tests that sign.
  test('a plugin is installed and paid; once removed, it takes no more', async () => {
    // Installs a plugin on a new wallet, which pays the merchant for the first period, and returns
    // the means to bill it again and to read what the merchant got, in TON.
    const subscribe = async (version: WalletContractVersion) => {
      const [wallet, merchant] = [await network.addWallet(version), newAddress()];
      const ton = await open(wallet);
      const made = await ton.createSubscription(merchant.toString(), asNanoAmount(toNano('0.5')), WEEK, 2);
      await publish(made.signedTx);
      const plugin = made.subscriptionAddress;
      expect(await ton.isSubscriptionActive(plugin)).toBe(true);
      // The bill goes to the plugin itself; the wallet signs nothing for it.
      const bill = () => network.chain.send(externalMessage(Address.parse(plugin)));
      return { ton, plugin, bill, paid: async () => Number(await network.balanceOf(merchant)) / 1e9 };
    };
    // The control: it stays installed and must pay again, while the two cancelled ones must not.
    const kept = await subscribe(v4R2);
    const cancelled = [await subscribe(v4R1), await subscribe(v4R2)];
    for (const { ton, plugin } of cancelled) {
      await publish(await ton.getCancelSubscriptionBoc(plugin));
      // After the removal is on the chain there is nothing left to cancel, so no second message is
      // signed.
      expect(await ton.getCancelSubscriptionBoc(plugin)).toBeUndefined();
    }

    // One period plus a minute, so that the second payment is due.
    await network.chain.advance(WEEK + 60);
    await kept.bill();
    // Two payments of 0.5 make 1 TON before gas; a single one could not exceed 0.85.
    expect(await kept.paid()).toBeGreaterThan(0.85);
    for (const { bill, paid } of cancelled) {
      await expect(bill()).rejects.toThrow();
      // The first period, and the gas that the removal sent along.
      expect(await paid()).toBeLessThan(0.65);
    }
  });
});

test('a lockup wallet is deployed, and tells its balances before and after', async () => {
  const { mnemonic } = await Vault.generate('new');
  const configPubKey = Buffer.alloc(32, 1).toString('base64');
  const [identifier] = await vd.importWallet(mnemonic, TEST_PASSCODE, [LockupV1], {
    network: vd.wallet?.network,
    workchain: 0,
    configPubKey,
  });
  const wallet = vd.wallets.get(identifier);
  if (!wallet) throw new Error('The lockup was not added');
  const ton = await open(wallet);
  // Fetches the account anew each time, because its status decides how the balances are read.
  const balances = async () => ton.getLockupBalances(await ton.getWalletInfo(wallet.address.ton.raw));
  expect(await balances()).toEqual(['0', '0', '0']);
  await network.engine.fund(wallet, '3');
  // Funded but not deployed: the 3 TON come from the raw account, since no contract can answer
  // yet.
  expect(await balances()).toEqual(['3', '0', '0']);

  // `deploy` takes just the secret key from this vault; the contract comes from the wallet.
  const vault = await Vault.restore(identifier, mnemonic, [LockupV1]);
  // However far the indexer lags: the order doesn't expire.
  await network.breakRoute({ path: '/v2/status', body: { rest_online: true, indexing_latency: 900 } });
  // Its button shows no news.
  noteConfirm(wallet);
  // Planted so that the check after `deploy` can tell whether earlier news survives it.
  await tellOnNextConfirm(wallet, 'unpaid');
  await ton.deploy(vault);
  expect(readNews(wallet)?.news).toBe('unpaid');
  expect(await ton.getWalletInfo(wallet.address.ton.raw)).toMatchObject({ status: 'active' });
  // Now the contract itself answers, and the 3 TON have shrunk by the fee of the deployment.
  expect(await balances()).toEqual([expect.stringMatching(/^2\.9/), '0', '0']);
  await expect((await open(network.engine.wallet)).deploy(vault)).rejects.toThrow('Wallet is not lockup');
});
