/*
 * Adds the HTTP routes that steer the running chains. Each route checks its body against a schema
 * and then acts on the chosen network. Funding goes to mainnet unless told otherwise, while the
 * other routes reach both networks when none is named. Shortened cycles also start a timer, shared
 * by the networks, that lasts until the app closes.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { type Assets, mintJetton, type SandboxChain } from '../chain';
import { CYCLE_SECONDS, setCycles } from '../chain/assets/staking';
import { inBackground } from '../http/background';
import { addressText, milliseconds, networkText, read, tonText } from '../http/input';
import { RequestError } from '../http/RequestError';
import type { NetworkName } from '../network';

const fundSchema = v.object({
  address: addressText,
  amount: tonText,
  token: v.optional(v.picklist(['TON', 'USDT']), 'TON'),
  comment: v.optional(v.string()),
  network: v.optional(networkText, 'mainnet'),
});
const clockSchema = v.object({
  seconds: v.pipe(v.number(), v.integer(), v.minValue(1)),
  network: v.optional(networkText),
});
const waitSchema = v.object({
  milliseconds,
  network: v.optional(networkText),
});

/**
 * Cycles can be made shorter or set back to their usual length, but not longer.
 */
const cycleSchema = v.object({
  seconds: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(CYCLE_SECONDS)),
  network: v.optional(networkText),
});

/** Chains count seconds in 32 bits, and messages need some time ahead. */
const MAX_UNIX_TIME = 4_000_000_000;

/** What tests and people do to the network from outside: bring money, move the clock, slow the chain down. */
export function registerControls(
  app: FastifyInstance,
  chains: Readonly<Record<NetworkName, SandboxChain>>,
  assets: Readonly<Record<NetworkName, Assets>>,
): void {
  const chosen = (network?: NetworkName) => (network ? [chains[network]] : Object.values(chains));

  // One timer serves however many requests for short cycles come in. It is armed again only after
  // a round is done, so rounds never overlap.
  let timer: NodeJS.Timeout | undefined;
  // Advancing by zero seconds leaves the clock alone and lets the chain do what has fallen due.
  const doWhatIsDue = async () => {
    for (const chain of Object.values(chains)) await chain.advance(0);
    // Gone if the network has closed meanwhile.
    timer?.refresh();
  };
  app.addHook('onClose', async () => {
    clearTimeout(timer);
    timer = undefined;
  });

  app.post('/localnet/fund', async (request) => {
    const { address, amount, token, comment, network } = read(fundSchema, request.body);
    if (token === 'USDT') {
      // The amount is read with nine decimals, but USDT has six: 2.5 arrives as 2,500,000,000 and
      // is minted as 2,500,000. Finer digits are dropped.
      await mintJetton(chains[network], assets[network].jettons.usdt, address, amount / 1000n, comment);
      return {};
    }
    return { trace: await chains[network].fund(address, amount, comment) };
  });

  app.post('/localnet/clock', async (request) => {
    const { seconds, network } = read(clockSchema, request.body);
    // All chosen chains are checked before the first one moves, so a refused request leaves none
    // of them ahead of the other.
    if (chosen(network).some((chain) => chain.now() + seconds > MAX_UNIX_TIME)) {
      throw new RequestError(400, 'seconds: chains know no time so late');
    }
    for (const chain of chosen(network)) await chain.advance(seconds);
    // When both networks have moved, the answer tells mainnet's time.
    return { time: chains[network ?? 'mainnet'].now() };
  });

  app.post('/localnet/cycle', async (request, reply) => {
    const { seconds, network } = read(cycleSchema, request.body);
    // Each chain has pools of its own, so they are looked up by the chain's network, not by the
    // one in the request, which may be absent.
    for (const chain of chosen(network)) await setCycles(chain, assets[chain.network].pools, seconds);
    // Cycles as short as these end while somebody looks on, without a move of the clock.
    timer ??= setTimeout(() => inBackground('Ending cycles', doWhatIsDue()), 1000);
    return reply.code(204).send();
  });

  app.post('/localnet/pace', (request, reply) => {
    const { milliseconds, network } = read(waitSchema, request.body);
    for (const chain of chosen(network)) chain.setPace(milliseconds);
    reply.code(204).send();
  });

  app.post('/localnet/blocks', (request, reply) => {
    const { milliseconds, network } = read(waitSchema, request.body);
    for (const chain of chosen(network)) chain.setBlockDelay(milliseconds);
    reply.code(204).send();
  });
}
