/*
 * Fills a wallet with tokens, collectibles and a history, one step after another. The money comes
 * before the steps that spend it, and the tokens before the history that sends them on. The
 * wallets share one set of curiosities.
 */
import { type Address, toNano } from '@ton/core';
import { type Assets, type SandboxChain, welcome } from '../chain';
import type { Subscriptions } from '../services/subscriptions';
import { giveCollectibles } from './collectibles';
import { type Curiosities, deployCuriosities } from './curiosities';
import { giveHistory } from './history';
import { Recipient } from './Recipient';
import { giveTokens } from './tokens';

/** Gives a wallet one of everything that the network knows. Whoever adds a thing to the network adds it here. */
export class RichWelcome {
  private curiosities?: Promise<Curiosities>;

  constructor(
    private readonly chain: SandboxChain,
    private readonly assets: Assets,
    private readonly subscriptions: Subscriptions,
  ) {}

  async give(owner: Address): Promise<void> {
    const { chain, assets } = this;
    // The promise is kept rather than its result, so wallets welcomed at the same time wait for
    // one deployment.
    this.curiosities ??= deployCuriosities(chain);
    const recipient = new Recipient(owner, chain, assets, await this.curiosities);

    chain.directory.enter(owner, { hasActed: true });
    await welcome(chain, assets, owner);
    // The history alone stakes 200, 60, 101 and 22 TON of this.
    await chain.fund(owner, toNano(1000));
    await giveTokens(recipient);
    await giveCollectibles(recipient);
    await giveHistory(recipient, this.subscriptions);
  }
}
