import { beginCell, type Cell, external, storeMessage } from '@ton/core';
import type { WalletContract } from '../contracts/wallet-contract';

/** What the chain receives: a signed order for the wallet. The first one also deploys the wallet. */
export const externalMessage = (
  { address, init }: Pick<WalletContract, 'address' | 'init'>,
  seqno: number | undefined,
  body: Cell,
) =>
  beginCell()
    .store(storeMessage(external({ to: address, init: seqno === 0 ? init : undefined, body })))
    .endCell();
