import type { NanoAmount } from '@/utils/amounts/amount';
import { Address } from '../address/Address';
import type { MessageConsequences } from '../indexer/replies/events';
import type { JettonPreview } from '../indexer/replies/fields';
import type { JettonBalanceModel } from '../managers/JettonBalanceModel';

/** The jettons that would leave the wallet in that amount. */
function findMoved({ event, risk }: MessageConsequences, amount: string): JettonPreview[] {
  const told: { amount?: NanoAmount; jetton?: JettonPreview }[] = [
    ...event.actions.flatMap(({ JettonTransfer, JettonBurn, JettonSwap: swap }) => [
      { ...JettonTransfer },
      { ...JettonBurn },
      { amount: swap?.amount_in, jetton: swap?.jetton_master_in },
    ]),
    ...(risk?.jettons ?? []).map(({ quantity, jetton }) => ({ amount: quantity, jetton })),
  ];
  return told.flatMap(({ jetton, ...moved }) => (jetton && moved.amount === amount ? [jetton] : []));
}

/**
 * Whether an emulation moves that amount of another token than the wallet's list names, or of one with other decimals.
 * Then either of them is wrong, and the user was shown another amount than the chain would move.
 */
export function contradictsJetton(
  consequences: MessageConsequences,
  { jettonAddress, metadata }: JettonBalanceModel,
  amount: bigint | NanoAmount,
): boolean {
  const moved = findMoved(consequences, String(amount));
  const agrees = ({ address, decimals }: JettonPreview) =>
    decimals === metadata.decimals && Address.compare(address, jettonAddress);
  return moved.length > 0 && !moved.some(agrees);
}
