import * as v from 'valibot';
import { type Operation, path } from '../client';
import { seqno } from '../replies/accounts';
import { messageConsequences } from '../replies/events';
import { type GetMethods, getMethods } from '../replies/get-methods';

interface MethodCall<Name extends keyof GetMethods> {
  accountId: string;
  methodName: Name;
  args?: readonly string[];
}

interface EmulationRequest {
  boc: string;
  /** Nano units that accounts, named in raw form, are assumed to have. */
  params?: readonly { address: string; balance: number }[];
}

/** Proves that a wallet is the user's. */
interface TonConnectProof {
  address: string;
  proof: {
    timestamp: number;
    domain: { length_bytes: number; value: string };
    signature: string;
    payload: string;
    state_init: string;
  };
}

export const blockchainOperations = (operation: Operation) => ({
  execGetMethodForBlockchainAccount: operation(
    <Name extends keyof GetMethods>({ accountId, methodName, args = [] }: MethodCall<Name>) => ({
      path: path`/v2/blockchain/accounts/${accountId}/methods/${methodName}`,
      query: args.map((argument) => ({ args: argument })),
      reply: v.object({ decoded: getMethods[methodName] }),
    }),
  ),

  /** Resolves once the indexer has taken the message; what it then says means nothing. */
  sendBlockchainMessage: operation((body: { boc: string }) => ({
    path: '/v2/blockchain/message',
    body,
    reply: v.string(),
    format: 'text',
  })),
});

export const walletOperations = (operation: Operation) => ({
  emulateMessageToWallet: operation((body: EmulationRequest) => ({
    path: '/v2/wallet/emulate',
    body,
    reply: messageConsequences,
  })),

  getAccountSeqno: operation((accountId: string) => ({
    path: path`/v2/wallet/${accountId}/seqno`,
    reply: seqno,
  })),

  tonConnectProof: operation((body: TonConnectProof) => ({
    path: '/v2/wallet/auth/proof',
    body,
    reply: v.object({ token: v.string() }),
  })),
});

export const tonconnectOperations = (operation: Operation) => ({
  getTonConnectPayload: operation(() => ({
    path: '/v2/tonconnect/payload',
    reply: v.object({ payload: v.string() }),
  })),
});

export const liteserverOperations = (operation: Operation) => ({
  getRawTime: operation(() => ({ path: '/v2/liteserver/get_time', reply: v.object({ time: v.number() }) })),
});

export const statusOperations = (operation: Operation) => ({
  status: operation(() => ({
    path: '/v2/status',
    /** The latency in seconds. */
    reply: v.object({ rest_online: v.boolean(), indexing_latency: v.number() }),
  })),
});
