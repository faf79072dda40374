import { t } from '@/i18n/translator';
import { formatter } from '@/utils/amounts/formatter';
import { ActivityModel } from '@/wallet/activity/ActivityModel';
import { ActionSource, ActionType, type ActivityAction } from '@/wallet/activity/types';
import type { MessageConsequences } from '@/wallet/indexer/replies/events';
import { ActionStatusEnum } from '@/wallet/indexer/words';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import { readMessages } from './readMessages';

/** The sheet's rows: the emulated actions, or else what the messages say. */
export function createDisplayActions(
  wallet: Wallet,
  messages: readonly SignRawMessage[],
  consequences?: MessageConsequences,
): ActivityAction[] {
  const ownerAddress = wallet.address.ton.raw;
  if (!consequences) {
    return readMessages(wallet, messages).map((content) =>
      ActivityModel.createMockAction(ownerAddress, content),
    );
  }
  // Nothing is on its way yet, whatever the emulation says.
  const event = { ...consequences.event, in_progress: false };
  return ActivityModel.createActions({ ownerAddress, source: ActionSource.Ton, events: [event] });
}

/** In the present tense; undefined where the history's title fits. */
export function getActionTitle({ type, destination, simple_preview }: ActivityAction): string | undefined {
  switch (type) {
    case ActionType.TonTransfer:
    case ActionType.JettonTransfer:
    case ActionType.NftItemTransfer:
    case ActionType.NftPurchase:
    case ActionType.JettonMint:
      if (destination === 'in') return t('confirmSendModal.transaction_type.receive');
      return destination === 'out' ? t('confirmSendModal.transaction_type.send') : simple_preview.name;
    case ActionType.JettonBurn:
      return t('confirmSendModal.transaction_type.burn');
    default:
      return undefined;
  }
}

/** With every digit, and also while amounts are hidden: it is about to be signed. */
export function formatValue({ amount, type }: ActivityAction): string | undefined {
  if (!amount) return type === ActionType.NftItemTransfer ? 'NFT' : undefined;
  const { value, decimals, symbol } = amount;
  return formatter.formatNano(value, {
    decimals,
    formatDecimals: decimals,
    forceRespectDecimalPlaces: true,
    postfix: symbol,
  });
}

/** What the token details sheet can show of an action. */
export function findToken({ payload }: ActivityAction) {
  if (payload && 'jetton' in payload && payload.jetton.address) return { jetton: payload.jetton };
  if (payload && 'nft' in payload && payload.nft) return { nft: payload.nft };
  return undefined;
}

export const isFailedSwap = ({ type, status }: ActivityAction) =>
  type === ActionType.JettonSwap && status === ActionStatusEnum.Failed;
