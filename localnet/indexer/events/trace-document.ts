/*
 * Builds a nested document from the flat list of a trace's transactions. traceDocument indexes
 * them by hash, then grow follows childHashes downwards from the first one, which therefore has to
 * be the root. Siblings keep the order of childHashes although they are built side by side.
 */
import type { ChainTransaction, Trace } from '../../chain/types';
import type { Sources } from '../sources';
import { transactionDocument } from './transaction-document';

export interface TraceDocument {
  transaction: Awaited<ReturnType<typeof transactionDocument>>;
  interfaces: readonly string[];
  /**
   * Left out, not empty, for a transaction without children.
   */
  children?: TraceDocument[];
}

/** The tree of transactions that a message set off. */
export async function traceDocument({ transactions }: Trace, sources: Sources): Promise<TraceDocument> {
  const byHash = new Map(transactions.map((transaction) => [transaction.hash, transaction]));
  const grow = async (node: ChainTransaction): Promise<TraceDocument> => {
    // A hash that isn't in the trace yields an empty array, which flatMap drops.
    const children = node.childHashes.flatMap((hash) => byHash.get(hash) ?? []);
    const { interfaces } = await sources.contracts.at(node.address);
    return {
      transaction: await transactionDocument(node, sources),
      interfaces,
      ...(children.length && { children: await Promise.all(children.map(grow)) }),
    };
  };
  const [root] = transactions;
  if (!root) throw new Error('A trace without transactions');
  return grow(root);
}
