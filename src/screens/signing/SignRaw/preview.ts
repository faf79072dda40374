import { t } from '@/i18n/translator';
import { formatter } from '@/utils/amounts/formatter';
import { ActivityModel } from '@/wallet/activity/ActivityModel';
import { ActionSource, ActionType, type ActivityAction } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import type { MessageConsequences } from '@/wallet/indexer/replies/events';
import { ActionStatusEnum } from '@/wallet/indexer/words';
import { ONE_TON } from '@/wallet/model/ton-constants';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import { readMessage } from './readMessage';

export interface Preview {
  /** The sheet's rows. */
  actions: ActivityAction[];
  /** A row for each thing that the cells order. */
  signed: ActivityAction[];
  /** What else the emulation foresees, where `actions` had to be read from the cells. */
  expected: ActivityAction[];
}

/** Up to this much TON beside a token or an NFT is gas, and needs no row of its own. */
const MAX_GAS = ONE_TON;

/**
 * The emulation is only the indexer's word. Its rows stand alone if they repeat what every message's cells say; else
 * the cells' rows come first. That is also so for a swap or a stake, whose row doesn't tell where the money goes.
 */
export function createPreview(
  wallet: Wallet,
  messages: readonly SignRawMessage[],
  consequences?: MessageConsequences,
): Preview {
  const ownerAddress = wallet.address.ton.raw;
  // Nothing is on its way yet, whatever the emulation says.
  const events = consequences ? [{ ...consequences.event, in_progress: false }] : [];
  const emulated = ActivityModel.createActions({ ownerAddress, source: ActionSource.Ton, events });
  const unmatched = new Set(emulated);

  const signed = messages.flatMap((message) => {
    const [main, ...gas] = readMessage(wallet, message).map((content) =>
      ActivityModel.createMockAction(ownerAddress, content),
    );
    const twin = [...unmatched].find((action) => repeats(action, main));
    if (!twin) return [main, ...gas];
    unmatched.delete(twin);
    return BigInt(message.amount) > MAX_GAS ? [twin, ...gas] : [twin];
  });

  return signed.every((action) => emulated.includes(action))
    ? { actions: emulated, signed, expected: [] }
    : { actions: signed, signed, expected: [...unmatched] };
}

/** Who gets what. `asset` is a jetton's master, an NFT's address, or "TON"; empty for a jetton that isn't known. */
export function readDelivery({ type, payload, amount }: ActivityAction) {
  const none = { to: undefined, asset: undefined, value: amount?.value, comment: '' };
  switch (type) {
    case ActionType.SmartContractExec:
      return { ...none, to: payload.contract, asset: 'TON' };
    case ActionType.TonTransfer:
      return { ...none, to: payload.recipient, asset: 'TON', comment: payload.comment ?? '' };
    case ActionType.JettonTransfer:
      return {
        ...none,
        to: payload.recipient,
        asset: payload.jetton.address,
        comment: payload.comment ?? '',
      };
    case ActionType.NftItemTransfer:
      return { ...none, to: payload.recipient, asset: payload.nft, comment: payload.comment ?? '' };
    default:
      return none;
  }
}

function repeats(emulated: ActivityAction, read: ActivityAction) {
  const [told, signed] = [readDelivery(emulated), readDelivery(read)];
  const isSameAsset =
    signed.asset === ''
      ? emulated.type === read.type
      : told.asset === signed.asset || Address.compare(told.asset, signed.asset);
  return (
    isSameAsset &&
    Address.compare(told.to?.address, signed.to?.address) &&
    told.value === signed.value &&
    told.comment === signed.comment
  );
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
