/*
 * Lets a wallet act, so that its history shows calls, a subscription, stakes, swaps and transfers.
 * Nearly everything is sent in the wallet's name and paid from its balance, so it needs its money
 * and tokens beforehand. The steps run strictly one after another, since later messages build on
 * what earlier ones left behind. The subscription is also entered in the service that keeps them.
 */
import { beginCell, comment, internal, toNano } from '@ton/core';
import { mintJetton } from '../chain';
import { type Swap, swapOrder } from '../chain/assets/markets';
import {
  endCycle,
  liquidDeposit,
  nominatorDeposit,
  stakeDeposit,
  stakeWithdrawal,
} from '../chain/assets/staking';
import { pluginDestruct, pluginPayment, subscriptionPlugin } from '../chain/assets/subscription-plugin';
import { jettonBurn, jettonTransfer } from '../chain/assets/transfers';
import { faucetAddress } from '../chain/faucet';
import { operations } from '../indexer/ledger/operations';
import { offers, type Subscriptions } from '../services/subscriptions';
import type { Recipient } from './Recipient';

/** Every kind of action that tokens and collectibles didn't bring already. */
export async function giveHistory(wallet: Recipient, subscriptions: Subscriptions): Promise<void> {
  await callContracts(wallet);
  await subscribeAndCancel(wallet, subscriptions);
  await stake(wallet);
  await swap(wallet);
  await transfer(wallet);
}

/**
 * A bare order: 32 bits say what to do, and the 64 bits of the query id stay zero.
 */
const call = (operation: number) => beginCell().storeUint(operation, 32).storeUint(0, 64).endCell();

async function callContracts(wallet: Recipient): Promise<void> {
  const { address, chain, assets } = wallet;
  await wallet.send(assets.swapRouter, '0.25', call(0x1234abcd));
  // A collection takes no orders from strangers: the first call bounces, the second one's money stays there.
  await wallet.send(assets.postcards, '0.5', call(7));
  await wallet.send(assets.postcards, '0.3', call(7), { bounce: false });
  // Excesses of nothing that the wallet did: the indexer can't explain them.
  await chain.pay([
    internal({ to: address, value: toNano('0.01'), bounce: false, body: call(operations.excesses) }),
  ]);
}

async function subscribeAndCancel(wallet: Recipient, subscriptions: Subscriptions): Promise<void> {
  // The price is text: it goes out as the message's value as it is, and into the terms as
  // nanotons.
  const { price, intervalSec: period } = offers.news;
  const terms = { wallet: wallet.address, beneficiary: faucetAddress, amount: toNano(price), period };
  // The plugin's address follows from its terms, and nothing is deployed there yet. The first
  // payment therefore carries the init; the order to destruct goes to the same address and must
  // come second.
  const { address, init } = await subscriptionPlugin(terms);
  await wallet.send(address, price, pluginPayment, { init });
  await wallet.send(address, '0.007', pluginDestruct);
  // Read after both messages, so the recorded time is never earlier than the payment.
  const chargedAt = wallet.chain.now();
  subscriptions.add({ offerId: 'news', wallet: wallet.address, address, chargedAt, fee: '0.03' });
}

/** Leaves stakes that are at rest, ready to collect, pending and in tokens: one in each pool. */
async function stake(wallet: Recipient): Promise<void> {
  const { address, chain, assets } = wallet;
  const { queue, secondQueue, nominators, liquid } = assets.pools;
  // Of 200 TON, the first 50 are asked back before the cycle ends and are ready to collect after
  // it. The second 50 are asked for in the new cycle and stay pending. What still counts as staked
  // is 200 - 50 = 150.
  await wallet.send(queue, '200', stakeDeposit());
  await wallet.send(queue, '0.2', stakeWithdrawal(toNano(50)));
  await endCycle(chain, queue);
  await wallet.send(queue, '0.2', stakeWithdrawal(toNano(50)));

  // No request follows the end of this cycle, so the 20 TON are ready to collect and nothing is
  // pending here.
  await wallet.send(secondQueue, '60', stakeDeposit());
  await wallet.send(secondQueue, '0.2', stakeWithdrawal(toNano(20)));
  await endCycle(chain, secondQueue);

  await wallet.send(nominators, '101', nominatorDeposit);

  // The deposit brings the pool's tokens, and must come first: without them there is nothing to
  // burn. Burning 4 asks for a part of the stake back.
  await wallet.send(liquid, '22', liquidDeposit());
  await wallet.order(assets.liquidJetton, jettonBurn(toNano(4), address));
}

async function swap({ address: trader, chain, assets }: Recipient): Promise<void> {
  const { usdt, pebble } = assets.jettons;
  // A jetton of null stands for TON. USDT counts in millionths, so the first swap gives 5 TON for
  // 15.95 USDT and the second 6.4 USDT for 2 TON. The last one wants an amount of zero.
  const swaps: Omit<Swap, 'trader'>[] = [
    { given: { jetton: null, amount: toNano(5) }, wanted: { jetton: usdt, amount: 15_950_000n } },
    { given: { jetton: usdt, amount: 6_400_000n }, wanted: { jetton: null, amount: toNano(2) } },
    { given: { jetton: pebble, amount: toNano(100) }, wanted: { jetton: usdt, amount: 0n } },
  ];
  // The router pays out from its own balance, so it gets the 15.95 USDT of the first swap before
  // any order arrives.
  await mintJetton(chain, usdt, assets.swapRouter, swaps[0].wanted.amount);
  for (const sides of swaps) {
    const order = await swapOrder(chain, assets.swapRouter, { trader, ...sides });
    await chain.impersonate(trader, [internal(order)]);
  }
}

async function transfer(wallet: Recipient): Promise<void> {
  const { address, assets } = wallet;
  const { alice, exchange } = assets.people;
  const { usdt, pebble } = assets.jettons;
  await wallet.order(pebble, jettonBurn(toNano(50), address));
  // 10 USDT. The order goes to the wallet's own jetton wallet, while the recipient stands in the
  // body.
  await wallet.order(usdt, jettonTransfer(10_000_000n, { to: alice, excessTo: address }, comment('Lunch')));
  // A text as body is sent as a comment, which here serves as the memo that the exchange asks for.
  await wallet.send(exchange, '20', '4815162342');
  await wallet.send(
    alice,
    '1.5',
    'Thank you for the flowers, and for a comment that is far too long for its row',
  );
}
