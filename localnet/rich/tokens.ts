/*
 * Gives a wallet its tokens in three ways, then its inscriptions. Some are minted straight to the
 * owner, one is granted as an airdrop, and some arrive from Bob, so that the history shows a
 * sender and a comment.
 */
import { type Address, comment, internal, toNano } from '@ton/core';
import { mintJetton } from '../chain';
import { grantAirdrop, jettonWalletOf } from '../chain/assets/jettons';
import { jettonTransfer } from '../chain/assets/transfers';
import { faucetAddress } from '../chain/faucet';
import { inscriptionComment } from '../indexer/assets/Inscriptions';
import { AIRDROP } from './curiosities';
import type { Recipient } from './Recipient';

/** A token of every kind, and an inscription of each protocol. */
export async function giveTokens({ address: owner, chain, assets, curiosities }: Recipient): Promise<void> {
  // Bob must hold the tokens and the 0.1 TON before he can send: the funding is just what his
  // message carries.
  const fromBob = async (master: Address, amount: bigint, text: string) => {
    const { bob } = assets.people;
    await mintJetton(chain, master, bob, amount);
    await chain.fund(bob, toNano('0.1'));
    const body = jettonTransfer(amount, { to: owner, excessTo: bob }, comment(text));
    const to = await jettonWalletOf(chain, master, bob);
    await chain.impersonate(bob, [internal({ to, value: toNano('0.1'), body })]);
  };

  await mintJetton(chain, assets.jettons.jusdt, owner, 45_000_000n);
  await mintJetton(chain, curiosities.locked, owner, toNano(1200));
  await mintJetton(chain, curiosities.nonTransferable, owner, toNano(7));
  // Mints nothing yet: the owner claims the amount with the first transfer.
  await grantAirdrop(chain, curiosities.compressed, owner, AIRDROP);
  await fromBob(assets.jettons.usdt, 30_500_000n, 'For the tickets');
  // Written as text, since a number would lose digits of so large an amount with nine decimals.
  await fromBob(curiosities.unverified, toNano('123456789012.123456789'), 'To the moon');
  await fromBob(curiosities.fake, 5_000_000_000n, 'Claim your reward');

  for (const [type, ticker] of [
    ['ton20', 'nano'],
    ['gram20', 'gram'],
  ] as const) {
    // The amount lives in the comment, and the single nanoton only carries it. Only the second
    // comment names the owner.
    const order = { type, ticker, amount: toNano(5000) };
    await chain.fund(faucetAddress, 1n, inscriptionComment(order));
    await chain.fund(owner, 1n, inscriptionComment({ ...order, to: owner }));
  }
}
