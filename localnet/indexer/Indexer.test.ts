/*
 * Tests the paging of an account's history, for cost and for completeness. One real payment is
 * recorded from a chain, then replayed under new ids and rising logical times to an Indexer on a
 * stub chain. Reads of a trace's transactions serve as the measure of cost.
 */
import { Address, toNano } from '@ton/core';
import { createChain } from '../chain';
import { Directory } from '../chain/Directory';
import type { AccountState, Chain, Trace } from '../chain/types';
import { Indexer } from './Indexer';

const account = new Address(0, Buffer.alloc(32, 3));

let sample: Trace;

beforeAll(async () => {
  const chain = await createChain('testnet');
  chain.subscribe((trace) => {
    sample = trace;
  });
  await chain.fund(account, toNano(1));
});

/** An indexer that has seen the same payment over and over, and how often it has looked into one since. */
async function seen(payments: number): Promise<{ indexer: Indexer; looks: () => number }> {
  // Does nothing until the indexer subscribes, so the indexer has to exist before the loop reports
  // payments.
  let tell: (trace: Trace) => void = () => {};
  const chain: Partial<Chain> = {
    directory: new Directory(),
    subscribe(listener) {
      tell = listener;
      return () => {};
    },
    account: async (address) => ({ address, status: 'uninit', code: null }) as AccountState,
  };
  const indexer = new Indexer(chain as Chain);
  let looks = 0;
  for (let number = 1; number <= payments; number += 1) {
    const transactions = sample.transactions.map((handled, index) => {
      // Payment 3 gets 30, 31 and so on, which keeps payments in order while a trace has at most
      // ten transactions.
      const transaction = { ...handled.transaction, lt: BigInt(number * 10 + index) };
      return { ...handled, transaction };
    });
    tell({
      id: `${number}`,
      finished: true,
      get transactions() {
        looks += 1;
        return transactions;
      },
    });
  }
  // Indexing reads the transactions too, so it must finish before the count is reset.
  await indexer.settled();
  looks = 0;
  return { indexer, looks: () => looks };
}

test('the first page costs the same with ten events as with ten thousand', async () => {
  const [few, many] = [await seen(10), await seen(10_000)];
  for (const { indexer } of [few, many]) {
    expect(await indexer.events(account, { limit: 10 })).toHaveLength(10);
  }
  // Without this, two counts of zero would pass as equal.
  expect(few.looks()).toBeGreaterThan(0);
  expect(many.looks()).toBe(few.looks());
});

test.each([1, 3, 7, 100])('pages of %i hold every event once, the newest first', async (limit) => {
  const { indexer } = await seen(21);
  const ids: string[] = [];
  let beforeLt: number | undefined;
  while (true) {
    const page = await indexer.events(account, { limit, beforeLt });
    ids.push(...page.map((event) => event.event_id));
    // With a limit of 7, three full pages are followed by an empty one that ends the loop; with
    // 100 the first page does.
    if (page.length < limit) break;
    beforeLt = page[page.length - 1].lt;
  }
  expect(ids).toEqual(Array.from({ length: 21 }, (_, index) => `${21 - index}`));
});
