/*
 * Registers the routes close to the chain itself: sending a message, listing an account's
 * transactions, reading its raw state and running a get-method. Schemas turn path, query and body
 * into typed values before a handler uses them. Transactions come from the indexer, the rest
 * straight from the chain.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, bocText, read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { rawAccountDocument } from '../accounts/raw-account-document';
import { transactionDocument } from '../events/transaction-document';
import type { Indexer } from '../Indexer';
import { decodeStack, stackRecord } from '../ledger/stack';
import { accountIn, argument, readPage, wholeNumber } from './input';

const message = v.object({ boc: bocText });
const afterQuery = v.object({ after_lt: v.optional(wholeNumber) });
const methodPath = v.object({ id: addressText, method: v.string() });
/**
 * A query gives a string for one `args` and an array for several. No args give [], 'args=a' gives
 * ['a'] and 'args=a&args=b' gives ['a', 'b'], after which `argument` handles them one by one.
 */
const methodQuery = v.object({
  args: v.pipe(
    v.optional(v.union([v.string(), v.array(v.string())]), []),
    v.transform((args) => [args].flat()),
    v.array(argument),
  ),
});

export function registerBlockchain(app: FastifyInstance, indexer: Indexer): void {
  const { chain } = indexer;

  app.post('/v2/blockchain/message', async ({ body }, reply) => {
    await chain.submit(read(message, body).boc);
    return reply.send();
  });

  app.get('/v2/blockchain/accounts/:id/transactions', async ({ params, query }) => {
    // Both bounds are exclusive, and the defaults 0 and Infinity leave that side open.
    const { limit, beforeLt = Infinity } = readPage(query);
    const { after_lt: afterLt = 0 } = read(afterQuery, query);
    // Filters first, then takes the last `limit` entries and turns them round. Of lt 10, 20, 30
    // and 40, with afterLt 10, beforeLt 40 and limit 1, it returns 30.
    const page = indexer
      .transactionsOf(accountIn(params))
      .filter(({ transaction: { lt } }) => lt > afterLt && lt < beforeLt)
      .slice(-limit)
      .reverse();
    return { transactions: await Promise.all(page.map((entry) => transactionDocument(entry, indexer))) };
  });

  app.get('/v2/blockchain/accounts/:id', async ({ params }) => {
    const account = await chain.account(accountIn(params));
    // An address that merely holds money has another status and is answered.
    if (account.status === 'nonexist') throw new RequestError(404, 'No such account');
    return rawAccountDocument(account);
  });

  app.get('/v2/blockchain/accounts/:id/methods/:method', async ({ params, query }) => {
    const { id, method } = read(methodPath, params);
    const { args } = read(methodQuery, query);
    const { status } = await chain.account(id);
    // Code can run in an active account alone, so a frozen or unused one ends here.
    if (status !== 'active') throw new RequestError(404, 'The account has no contract');
    const { exitCode, stack } = await chain.runGetMethod(id, method, args);
    // The TVM ends well with 0 or 1. Any other code is still a normal answer, with the stack but
    // without `decoded`.
    const success = exitCode === 0 || exitCode === 1;
    const decoded = success ? decodeStack(method, stack) : undefined;
    return { success, exit_code: exitCode, stack: stack.map(stackRecord), ...(decoded && { decoded }) };
  });
}
