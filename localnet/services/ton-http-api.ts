/*
 * Speaks the JSON-RPC form of the TON HTTP API by translating three of its methods into calls on
 * the local chain. One route checks the envelope and picks the method by name; the method then
 * checks its own parameters and shapes the chain's answer as older clients expect it.
 */
import type { Cell, TupleItem } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import type { Chain } from '../chain/types';
import { addressText, bocText, read } from '../http/input';
import { RequestError } from '../http/RequestError';
import { argument } from '../indexer/http/input';
import { hexNumber } from '../indexer/ledger/stack';

const callSchema = v.object({
  id: v.optional(v.union([v.string(), v.number()])),
  method: v.string(),
  params: v.optional(v.unknown(), {}),
});
const accountSchema = v.object({ address: addressText });
const sendSchema = v.object({ boc: bocText });
/**
 * A get method is called by name or by number. Stack entries come as pairs of type and value, and
 * just the parsed value is kept.
 */
const getMethodSchema = v.object({
  address: addressText,
  method: v.union([v.string(), v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(2 ** 31 - 1))]),
  stack: v.array(
    v.pipe(
      v.tuple([v.string(), argument]),
      v.transform(([, item]) => item),
    ),
  ),
});

/** The public API that older TON libraries speak, over the same chain. */
export function registerTonHttpApi(app: FastifyInstance, chain: Chain): void {
  const methods: Record<string, (params: unknown) => Promise<unknown>> = {
    getAddressInformation: async (params) => describeAccount(chain, read(accountSchema, params)),
    runGetMethod: async (params) => {
      const { address, method, stack } = read(getMethodSchema, params);
      const { exitCode, stack: result } = await chain.runGetMethod(address, method, stack);
      // Gas isn't measured here, so the field is a fixed 0.
      return { gas_used: 0, exit_code: exitCode, stack: result.map(writeItem) };
    },
    sendBoc: async (params) => {
      await chain.submit(read(sendSchema, params).boc);
      return { '@type': 'ok' };
    },
  };

  app.post('/api/v2/jsonRPC', async (request) => {
    // The caller's id goes back with the result so that it can match the two; without one it is
    // null.
    const { id = null, method, params } = read(callSchema, request.body);
    // Own keys only, so "toString" is answered with 404 and not run.
    const run = Object.hasOwn(methods, method) ? methods[method] : undefined;
    if (!run) throw new RequestError(404, `No method ${method}`);
    return { ok: true, result: await run(params), jsonrpc: '2.0', id };
  });
}

async function describeAccount(chain: Chain, { address }: v.InferOutput<typeof accountSchema>) {
  const { balance, status, code, data, lastTransactionLt } = await chain.account(address);
  // An account without code or data gets an empty string in that place.
  const boc = (cell: Cell | null) => cell?.toBoc().toString('base64') ?? '';
  // Accounts that don't exist and those without code look the same to these clients, so both
  // become "uninitialized". The chain's clock serves as block number and as time, and the hashes
  // are filler.
  return {
    balance: String(balance),
    state: status === 'nonexist' || status === 'uninit' ? 'uninitialized' : status,
    code: boc(code),
    data: boc(data),
    last_transaction_id: { '@type': 'internal.transactionId', lt: String(lastTransactionLt), hash: noHash },
    block_id: {
      '@type': 'ton.blockIdExt',
      workchain: -1,
      shard: '-9223372036854775808',
      seqno: chain.now(),
      root_hash: noHash,
      file_hash: noHash,
    },
    sync_utime: chain.now(),
  };
}

/**
 * 32 zero bytes, so that clients find a hash of the usual length.
 */
const noHash = Buffer.alloc(32).toString('base64');

/**
 * A number such as 255 goes out as hex text, cells and slices as base64. One result of another
 * type fails the whole call with 501.
 */
function writeItem(item: TupleItem): unknown {
  switch (item.type) {
    case 'int':
      return ['num', hexNumber(item.value)];
    case 'cell':
    case 'slice':
      return [item.type, { bytes: item.cell.toBoc().toString('base64') }];
    default:
      throw new RequestError(501, `A result of type "${item.type}" can't be told here`);
  }
}
