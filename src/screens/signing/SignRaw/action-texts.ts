/*
 * Words an action for the signing sheet: its title, its amount, and whether it is a swap that
 * would fail.
 */
import { t } from '@/i18n/translator';
import { formatter } from '@/utils/amounts/formatter';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { ActionStatusEnum } from '@/wallet/indexer/words';

/** In the present tense; undefined where the history's title fits. */
export function getActionTitle({ type, destination, simple_preview }: ActivityAction): string | undefined {
  switch (type) {
    case ActionType.TonTransfer:
    case ActionType.JettonTransfer:
    case ActionType.NftItemTransfer:
    case ActionType.NftPurchase:
    case ActionType.JettonMint:
      // The direction decides for all the transfer types above. With neither "in" nor "out", the
      // name from the action's own preview stands.
      if (destination === 'in') return t('confirmSendModal.transaction_type.receive');
      return destination === 'out' ? t('confirmSendModal.transaction_type.send') : simple_preview.name;
    case ActionType.JettonBurn:
      return t('confirmSendModal.transaction_type.burn');
    default:
      return undefined;
  }
}

/** With every digit: it is about to be signed. */
export function formatValue({ amount, type }: ActivityAction): string | undefined {
  // An NFT transfer has no amount, so a fixed word fills the place of the value.
  if (!amount) return type === ActionType.NftItemTransfer ? 'NFT' : undefined;
  const { value, decimals, symbol } = amount;
  // The token's own decimals are forced: 119999999 units at 6 decimals read 119.999999 and aren't
  // rounded to 120.
  return formatter.formatNano(value, {
    decimals,
    formatDecimals: decimals,
    forceRespectDecimalPlaces: true,
    postfix: symbol,
  });
}

export const isFailedSwap = ({ type, status }: ActivityAction) =>
  type === ActionType.JettonSwap && status === ActionStatusEnum.Failed;
