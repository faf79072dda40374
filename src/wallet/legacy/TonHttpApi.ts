/*
 * Calls a TON node over JSON-RPC and checks the reply against a schema before using it. Both
 * public methods go through `call`, which sends one envelope and unwraps `result`; get methods
 * bring a schema that also turns the stack into bigints.
 */
import type { Address } from '@ton/core';
import * as v from 'valibot';
import { config } from '../config/config';
import { createRequest } from '../indexer/client';

/**
 * `['num', '-0x1f']` becomes -31n. `BigInt` can't parse signed hex, so the minus is cut off and
 * applied afterwards.
 */
const integer = v.pipe(
  v.tuple([v.literal('num'), v.pipe(v.string(), v.regex(/^-?0x[\da-f]+$/i))]),
  v.transform(([, hex]) => (hex.startsWith('-') ? -BigInt(hex.slice(1)) : BigInt(hex))),
);
/**
 * One stack entry that isn't an integer fails the whole reply.
 */
const getMethodResult = v.object({ exit_code: v.literal(0), stack: v.array(integer) });

/** The public JSON-RPC API of TON nodes, as far as lockups and plugins need it. */
export class TonHttpApi {
  constructor(private readonly isTestnet: boolean) {}

  /** For methods that take and return integers. Fails unless the method succeeds. */
  async runGetMethod(address: Address, method: string, args: bigint[] = []): Promise<bigint[]> {
    // Arguments leave in decimal, though the stack comes back in hex.
    const params = { address: address.toRawString(), method, stack: args.map((arg) => ['num', String(arg)]) };
    return (await this.call('runGetMethod', params, getMethodResult)).stack;
  }

  async sendBoc(boc: string): Promise<void> {
    await this.call('sendBoc', { boc }, v.unknown());
  }

  private async call<Result>(method: string, params: object, result: v.GenericSchema<unknown, Result>) {
    const request = createRequest({
      baseUrl: () => config.get('tonEndpoint', this.isTestnet),
      baseHeaders: () => ({ 'X-API-Key': config.get('tonEndpointAPIKey', this.isTestnet) ?? '' }),
    });
    const body = { id: 1, jsonrpc: '2.0', method, params };
    return (await request({ path: '', body, reply: v.object({ ok: v.literal(true), result }) })).result;
  }
}
