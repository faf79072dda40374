import { AmountFormatter } from '@/utils/amounts/AmountFormatter';
import type { NanoAmount } from '@/utils/amounts/amount';
import { getJettonSymbol } from '@/wallet/activity/ActivityModel';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { config } from '@/wallet/config/config';
import type { AccountReference, JettonPreview } from '@/wallet/indexer/replies/fields';
import { ActionStatusEnum, JettonVerificationType } from '@/wallet/indexer/words';
import { Address } from '@/wallet/vd';

/* What a row and the detail sheet both tell of an action. */

/** The actions that may carry a comment, and so may be reported as spam. */
export type TransferAction = ActivityAction<
  ActionType.TonTransfer | ActionType.JettonTransfer | ActionType.NftItemTransfer
>;

export const isFailed = ({ status }: ActivityAction) => status === ActionStatusEnum.Failed;

/** A mint counts too: anyone can mint a token called "TON" straight into a wallet. */
const hasVerification = ({ type, payload }: ActivityAction, verification: JettonVerificationType) =>
  (type === ActionType.JettonTransfer || type === ActionType.JettonMint) &&
  payload.jetton.verification === verification;

/** The indexer's verdict, without the user's own mark. */
export const isFlaggedAsScam = (action: ActivityAction) =>
  action.event.is_scam || hasVerification(action, JettonVerificationType.Blacklist);

export const hasUnverifiedToken = (action: ActivityAction) =>
  hasVerification(action, JettonVerificationType.None) && !config.get('disable_show_unverified_token');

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

export const getSwapSides = ({ payload }: ActivityAction<ActionType.JettonSwap>) => ({
  sent: toSwapSide(payload.ton_in, payload.amount_in, payload.jetton_master_in),
  received: toSwapSide(payload.ton_out, payload.amount_out, payload.jetton_master_out),
});
