import { Cell, type TupleItem } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import type { Chain } from '../chain/types';
import { addressText, bocText, read } from '../server/input';
import { RequestError } from '../server/request-error';

const callSchema = v.object({
  id: v.optional(v.union([v.string(), v.number()])),
  method: v.string(),
  params: v.optional(v.unknown(), {}),
});
const accountSchema = v.object({ address: addressText });
const sendSchema = v.object({ boc: bocText });
const getMethodSchema = v.object({
  address: addressText,
  method: v.union([v.string(), v.number()]),
  stack: v.array(v.tuple([v.string(), v.string()])),
});

/** The public API that older TON libraries speak, over the same chain. */
export function registerTonHttpApi(app: FastifyInstance, chain: Chain): void {
  const methods: Record<string, (params: unknown) => Promise<unknown>> = {
    getAddressInformation: async (params) => describeAccount(chain, read(accountSchema, params)),
    getAddressBalance: async (params) =>
      String((await chain.account(read(accountSchema, params).address)).balance),
    runGetMethod: async (params) => {
      const { address, method, stack } = read(getMethodSchema, params);
      const { exitCode, stack: result } = await chain.runGetMethod(address, method, stack.map(readItem));
      return { gas_used: 0, exit_code: exitCode, stack: result.map(writeItem) };
    },
    sendBoc: async (params) => {
      await chain.send(read(sendSchema, params).boc);
      return { '@type': 'ok' };
    },
  };

  app.post('/api/v2/jsonRPC', async (request) => {
    const { id = null, method, params } = read(callSchema, request.body);
    const run = Object.hasOwn(methods, method) ? methods[method] : undefined;
    if (!run) throw new RequestError(404, `No method ${method}`);
    return { ok: true, result: await run(params), jsonrpc: '2.0', id };
  });
}

async function describeAccount(chain: Chain, { address }: v.InferOutput<typeof accountSchema>) {
  const { balance, status, code, data, lastTransactionLt } = await chain.account(address);
  const boc = (cell: Cell | null) => cell?.toBoc().toString('base64') ?? '';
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

const noHash = Buffer.alloc(32).toString('base64');

function readItem([type, value]: [string, string]): TupleItem {
  if (type === 'num') return { type: 'int', value: BigInt(value) };
  const cell = Cell.fromBase64(value);
  if (type === 'tvm.Cell') return { type: 'cell', cell };
  if (type === 'tvm.Slice') return { type: 'slice', cell };
  throw new RequestError(400, `stack: no values of type ${type}`);
}

function writeItem(item: TupleItem): unknown {
  switch (item.type) {
    case 'int':
      return ['num', item.value < 0n ? `-0x${(-item.value).toString(16)}` : `0x${item.value.toString(16)}`];
    case 'cell':
    case 'slice':
    case 'builder':
      return [item.type, { bytes: item.cell.toBoc().toString('base64') }];
    case 'tuple':
      return ['tuple', { elements: item.items.map(writeElement) }];
    case 'null':
      return ['null'];
    case 'nan':
      throw new RequestError(500, 'The get-method returned no number');
  }
}

/** Inside a tuple the same values are written another way. */
function writeElement(item: TupleItem): unknown {
  switch (item.type) {
    case 'int':
      return {
        '@type': 'tvm.stackEntryNumber',
        number: { '@type': 'tvm.numberDecimal', number: String(item.value) },
      };
    case 'cell':
    case 'builder':
      return { '@type': 'tvm.stackEntryCell', cell: bytesOf('tvm.cell', item.cell) };
    case 'slice':
      return { '@type': 'tvm.stackEntrySlice', slice: bytesOf('tvm.slice', item.cell) };
    case 'tuple':
      return {
        '@type': 'tvm.stackEntryTuple',
        tuple: { '@type': 'tvm.tuple', elements: item.items.map(writeElement) },
      };
    case 'null':
      return { '@type': 'tvm.stackEntryList', list: { '@type': 'tvm.list', elements: [] } };
    case 'nan':
      throw new RequestError(500, 'The get-method returned no number');
  }
}

function bytesOf(type: string, cell: Cell) {
  return { '@type': type, bytes: cell.toBoc().toString('base64') };
}
