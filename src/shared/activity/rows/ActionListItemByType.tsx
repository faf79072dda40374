/*
 * Chooses the row for an action by its type. Transfers, NFTs, swaps and subscriptions get
 * components of their own; the others share `ActionListItem`, with texts and pictures from
 * `describeRow`. Props are layered by spreading: the row's choice first, then what the caller
 * gave, then the action. `ActionListItem` fills in whatever is still undefined.
 */
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { excludeUndefinedValues } from '@/utils/excludeUndefinedValues';
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import { useIsInLocalScam } from '@/wallet/hooks/wallet-state';
import { getNftName } from '@/wallet/managers/CustomNftItem';
import { getImplementationIcon } from '../../staking/pool-logos';
import { ActionComments } from './ActionComments';
import { ActionListItem, type ActionListItemProps } from './ActionListItem';
import { ActionListItemWithNft } from './ActionListItemWithNft';
import { JettonSwapActionListItem } from './JettonSwapActionListItem';
import { SubscribeActionListItem, UnSubscribeActionListItem } from './subscription-rows';

/** The row for any action. What the caller gives wins over the row's own choice; `undefined` doesn't. */
export const ActionListItemByType = memo(function ActionListItemByType(props: ActionListItemProps) {
  const { action } = props;
  // Spreading a key that holds `undefined` would erase the row's choice before it. With
  // `subtitle={undefined}` a Tron transfer would lose its recipient.
  const given = excludeUndefinedValues(props);
  // Without a mark the row follows the indexer.
  const isMarkedAsScam = useIsInLocalScam(action.event.event_id) || undefined;

  switch (action.type) {
    case ActionType.TonTransfer:
    case ActionType.JettonTransfer:
      // Children written in JSX replace those from the spread, so the caller's are repeated below
      // the comments. The children count as pressable if there is an encrypted comment, since a
      // tap on its bubble decrypts it.
      return (
        <ActionListItem
          isScam={isMarkedAsScam}
          hasPressableChildren={action.payload.encrypted_comment !== undefined}
          {...given}
          action={action}
        >
          <ActionComments action={action} />
          {given.children}
        </ActionListItem>
      );
    case ActionType.NftItemTransfer:
    case ActionType.NftPurchase:
      // The user's mark stands before `given`, so an `isScam` from the caller still wins.
      return <ActionListItemWithNft isScam={isMarkedAsScam} {...given} action={action} />;
    case ActionType.JettonSwap:
      return <JettonSwapActionListItem {...given} action={action} />;
    case ActionType.Subscribe:
      return <SubscribeActionListItem {...given} action={action} />;
    case ActionType.UnSubscribe:
      return <UnSubscribeActionListItem {...given} action={action} />;
    default:
      // A field that `describeRow` leaves undefined does no harm: `ActionListItem` then reads it
      // from the action.
      return <ActionListItem {...describeRow(action)} {...given} action={action} />;
  }
});

/** The types whose rows differ from the common one only in texts and pictures. */
function describeRow({ type, payload }: ActivityAction): Partial<ActionListItemProps> {
  // `type` and `payload` are taken from the action together, which lets each case narrow the
  // payload to its own type.
  switch (type) {
    case ActionType.SmartContractExec:
      return {
        title: t('transactions.smartcontract_exec'),
        subtitle: Address.parse(payload.contract.address).toShort(),
        iconName: 'ic-gear-28',
      };
    case ActionType.ContractDeploy:
      return {
        title: t('transactions.wallet_initialized'),
        subtitle: Address.parse(payload.address).toShort(),
        iconName: 'ic-donemark-28',
      };
    // Without an NFT the subtitle is undefined, and the row names the other party instead.
    case ActionType.AuctionBid:
      return {
        title: t('transactions.bid'),
        subtitle: payload.nft && getNftName(payload.nft),
        iconName: 'ic-tray-arrow-up-28',
      };
    // The token's name stands where the other party would, as it does for a burn.
    case ActionType.JettonMint:
      return { title: t('transaction_type_receive'), subtitle: payload.jetton.name };
    case ActionType.JettonBurn:
      return { title: t('transactions.burned'), subtitle: payload.jetton.name, iconName: 'ic-fire-28' };
    case ActionType.DepositStake:
      return { title: t('transactions.deposit'), ...describePool(payload) };
    case ActionType.WithdrawStake:
      return { title: t('transactions.withdraw'), iconName: 'ic-donemark-28', ...describePool(payload) };
    case ActionType.WithdrawStakeRequest:
      return {
        title: t('transactions.withdrawal_request'),
        iconName: 'ic-donemark-28',
        ...describePool(payload),
      };
    // Tron addresses are plain strings, not accounts, so the common subtitle can't find the party.
    // Both directions shorten it here.
    case ActionType.ReceiveTRC20:
      return {
        title: t('transaction_type_receive'),
        subtitle: Address.toShort(payload.sender),
        iconName: 'ic-tray-arrow-down-28',
        greenValue: true,
      };
    case ActionType.SendTRC20:
      return {
        title: t('transaction_type_sent'),
        subtitle: Address.toShort(payload.recipient),
        iconName: 'ic-tray-arrow-up-28',
      };
    case ActionType.Unknown:
      return {
        title: t('transactions.unknown'),
        subtitle: t('transactions.unknown_description'),
        subtitleNumberOfLines: 2,
      };
    default:
      // For types without a case the indexer's own description goes under the row, such as
      // "Staking 3 TON" for an election stake.
      return { isSimplePreview: true };
  }
}

/**
 * Shared by the three staking cases. A pool without a name leaves the subtitle to the common row.
 */
const describePool = ({ pool, implementation = '' }: ActivityAction<ActionType.DepositStake>['payload']) => ({
  subtitle: pool?.name,
  pictureSource: getImplementationIcon(implementation),
});
