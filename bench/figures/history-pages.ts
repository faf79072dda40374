/*
 * Times the first page of ten events for two accounts on one local network, one with 10 events and
 * one with 10,000, and returns the ratio of the two medians.
 */
import { Address } from '@ton/core';
import { seedInBulk } from '../../localnet/chain';
import { startLocalnet } from '../../localnet/server';
import type { Figure } from '../figure';
import { median } from '../median';

const rounds = 200;

/**
 * One digit repeated to the 64 hex digits of an account's hash, in workchain 0.
 */
const addressOf = (digit: string) => Address.parse(`0:${digit.repeat(64)}`);

/** A long history must not make its first page dearer. */
export async function historyPages(): Promise<Figure> {
  const localnet = await startLocalnet({ port: 0, welcome: false, quiet: true });
  const chain = localnet.chains.mainnet;
  const wallets = { short: addressOf('1'), long: addressOf('2') };
  await seedInBulk(chain, wallets.short, { events: 10 });
  await seedInBulk(chain, wallets.long, { events: 10_000 });

  const times = { short: [] as number[], long: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    // The accounts take turns within a round, so a slow spell of the machine falls on both.
    for (const length of ['short', 'long'] as const) {
      const start = performance.now();
      const reply = await fetch(`${localnet.url}/v2/accounts/${wallets[length]}/events?limit=10`);
      const { events } = (await reply.json()) as { events: unknown[] };
      // The time includes reading and parsing the body, but not the check that follows.
      times[length].push(performance.now() - start);
      if (events.length !== 10) throw new Error(`The first page has ${events.length} events, not 10.`);
    }
  }
  await localnet.close();

  const [short, long] = [median(times.short), median(times.long)];
  return {
    name: 'first page of 10,000 events ÷ of 10, local network',
    value: long / short,
    target: 1.5,
    detail: `${long.toFixed(2)} ms and ${short.toFixed(2)} ms`,
  };
}
