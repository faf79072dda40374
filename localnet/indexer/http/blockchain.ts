import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, bocText, read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { rawAccountDocument } from '../accounts/raw-account-document';
import type { Indexer } from '../Indexer';
import { decodeStack, stackRecord } from '../ledger/stack';
import { accountIn, argument } from './input';

const message = v.object({ boc: bocText });
const messagePath = v.object({ hash: v.string() });
const methodPath = v.object({ id: addressText, method: v.string() });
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

  app.get('/v2/blockchain/messages/:hash/transaction', ({ params }) => {
    const found = indexer.transactionOf(read(messagePath, params).hash);
    if (!found) throw new RequestError(404, 'No block has the message');
    const { address, hash, transaction } = found;
    return {
      hash,
      lt: Number(transaction.lt),
      account: { address: address.toRawString() },
      utime: transaction.now,
      total_fees: transaction.totalFees.coins,
    };
  });

  app.get('/v2/blockchain/accounts/:id', async ({ params }) => {
    const account = await chain.account(accountIn(params));
    if (account.status === 'nonexist') throw new RequestError(404, 'No such account');
    return rawAccountDocument(account);
  });

  app.get('/v2/blockchain/accounts/:id/methods/:method', async ({ params, query }) => {
    const { id, method } = read(methodPath, params);
    const { args } = read(methodQuery, query);
    const { status } = await chain.account(id);
    if (status !== 'active') throw new RequestError(404, 'The account has no contract');
    const { exitCode, stack } = await chain.runGetMethod(id, method, args);
    const success = exitCode === 0 || exitCode === 1;
    const decoded = success ? decodeStack(method, stack) : undefined;
    return { success, exit_code: exitCode, stack: stack.map(stackRecord), ...(decoded && { decoded }) };
  });
}
