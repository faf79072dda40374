/*
 * Holds the contents for buying an NFT and for bidding on one at auction. The purchase shows the
 * item as a card through `NftHeader`, while the bid names it in detail lines.
 */
import { t } from '@/i18n/translator';
import { findSenderAccount } from '@/shared/activity/action-facts';
import type { ActionType } from '@/wallet/activity/types';
import { getNftName } from '@/wallet/managers/CustomNftItem';
import { ActionModalContent, type ContentProps } from '../ActionModalContent';
import { AddressListItem, DetailLine, DetailList, ExtraListItem } from '../detail-lines';
import { NftHeader } from './headers';

/**
 * `?? undefined` turns a null sender into what the optional prop accepts; `AddressListItem` then
 * draws no line.
 */
export const NftPurchaseActionContent = ({ action }: ContentProps<ActionType.NftPurchase>) => (
  <ActionModalContent
    action={action}
    header={<NftHeader action={action} />}
    label={t('activityActionModal.purchase')}
  >
    <DetailList>
      <AddressListItem destination="in" sender={findSenderAccount(action) ?? undefined} />
      <ExtraListItem extra={action.event.extra} />
    </DetailList>
  </ActionModalContent>
);

export function AuctionBidActionContent({ action }: ContentProps<ActionType.AuctionBid>) {
  const { nft } = action.payload;
  // The item and its collection may both be absent. The ternary below drops the line for an empty
  // name too, without leaving a bare string among the children.
  const issuer = nft?.collection?.name;
  return (
    <ActionModalContent action={action} label={t('activityActionModal.bid')}>
      <DetailList>
        <DetailLine title={t('transactionDetails.bid_name')} text={nft && getNftName(nft)} />
        {issuer ? <DetailLine title={t('transactionDetails.bid_collection_name')} text={issuer} /> : null}
        <ExtraListItem extra={action.event.extra} />
      </DetailList>
    </ActionModalContent>
  );
}
