/*
 * Draws an NFT's transfer or purchase as an activity row with the item's card beneath it. The item
 * comes from the payload or is looked up by its address, and the verdict on it helps decide
 * whether the row counts as scam.
 */
import { ActionType } from '@/wallet/activity/types';
import { useNftItemByAddress } from '../../collectibles/useNftItemByAddress';
import { isScamNft, useNftVerdict } from '../../collectibles/useNftVerdict';
import { ActionComments } from './ActionComments';
import { ActionListItem, type ActionListItemProps } from './ActionListItem';
import { NftPreviewContent } from './NftPreviewContent';

type NftActionType = ActionType.NftItemTransfer | ActionType.NftPurchase;

export function ActionListItemWithNft(props: ActionListItemProps<NftActionType>) {
  const { action, disableNftPreview, disablePressable } = props;
  const { nft: item } = action.payload;
  // The payload holds either a bare address or the whole item; a whole one goes along as
  // `existingNft`, which spares the fetch.
  const { data: nft } = useNftItemByAddress(typeof item === 'string' ? item : item.address, {
    existingNft: typeof item === 'string' ? undefined : item,
  });
  const verdict = useNftVerdict(nft);
  // A caller's `isScam` wins even when false, since `??` passes over only null and undefined.
  // Until the item is known, the event's flag decides alone.
  const isScam = props.isScam ?? (action.event.is_scam || (nft !== undefined && isScamNft(nft, verdict)));

  return (
    <ActionListItem {...props} isScam={isScam} hasPressableChildren>
      {nft && <NftPreviewContent nft={nft} disabled={disableNftPreview || disablePressable} />}
      {action.type === ActionType.NftItemTransfer && <ActionComments action={action} />}
      {props.children}
    </ActionListItem>
  );
}
