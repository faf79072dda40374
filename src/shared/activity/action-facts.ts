import { AmountFormatter } from '@/utils/amounts/AmountFormatter';
import type { NanoAmount } from '@/utils/amounts/amount';
import { getJettonSymbol } from '@/wallet/activity/ActivityModel';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import type { AccountReference, JettonPreview } from '@/wallet/indexer/replies/fields';
import { ActionStatusEnum, JettonVerificationType } from '@/wallet/indexer/words';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { Address } from '@/wallet/vd';

/* What a row and the detail sheet both tell of an action. */

/** The actions that may carry a comment, and so may be reported as spam. */
export type TransferAction = ActivityAction<
  ActionType.TonTransfer | ActionType.JettonTransfer | ActionType.NftItemTransfer
>;

export const isFailed = ({ status }: ActivityAction) => status === ActionStatusEnum.Failed;

/** The jetton whose amount stands in the row: of a swap, the one that it brings. */
function findJetton({ type, payload }: ActivityAction): JettonPreview | undefined {
  switch (type) {
    case ActionType.JettonTransfer:
    case ActionType.JettonMint:
    case ActionType.JettonBurn:
      return payload.jetton;
    case ActionType.JettonSwap:
      return getSwapSides({ payload }).received?.jetton;
    default:
      return undefined;
  }
}

/**
 * The indexer's verdict, without the user's own mark. A mint counts too: anyone can mint a token called "TON" straight
 * into a wallet.
 */
export const isFlaggedAsScam = (action: ActivityAction) =>
  action.event.is_scam ||
  ((action.type === ActionType.JettonTransfer || action.type === ActionType.JettonMint) &&
    action.payload.jetton.verification === JettonVerificationType.Blacklist);

export function hasUnverifiedToken(action: ActivityAction) {
  const jetton = findJetton(action);
  return jetton !== undefined && isMarkedUnverified(jetton);
}

export const getSign = ({ destination }: ActivityAction) =>
  destination === 'in' ? AmountFormatter.sign.plus : AmountFormatter.sign.minus;

/** The other party: the sender of what came in, else the recipient; of a sale, its other side. */
export function findSenderAccount({ payload, destination }: ActivityAction): AccountReference | null {
  if (!payload) return null;
  if ('seller' in payload) return (destination === 'in' ? payload.buyer : payload.seller) ?? null;
  const sender = 'sender' in payload ? payload.sender : undefined;
  const recipient = 'recipient' in payload ? payload.recipient : undefined;
  const party = destination === 'in' ? sender : recipient;
  // Tron's parties are bare addresses.
  return typeof party === 'object' ? party : null;
}

/** Wallets are written non-bounceable, contracts bounceable. */
export const parseAccountAddress = ({ address, is_wallet }: AccountReference) =>
  Address.parse(address, { bounceable: !is_wallet });

export interface SwapSide {
  value: NanoAmount;
  symbol: string;
  decimals: number;
  /** Absent where the side is TON. */
  jetton?: JettonPreview;
}

function toSwapSide(ton?: NanoAmount, value?: NanoAmount, jetton?: JettonPreview): SwapSide | undefined {
  // The indexer may give a jetton's side a TON amount of zero.
  if (ton && (ton !== '0' || !jetton)) return { value: ton, symbol: 'TON', decimals: 9 };
  return value && jetton && { value, symbol: getJettonSymbol(jetton), decimals: jetton.decimals, jetton };
}

export const getSwapSides = ({ payload }: Pick<ActivityAction<ActionType.JettonSwap>, 'payload'>) => ({
  sent: toSwapSide(payload.ton_in, payload.amount_in, payload.jetton_master_in),
  received: toSwapSide(payload.ton_out, payload.amount_out, payload.jetton_master_out),
});
