/*
 * Finds the user's verdict on an NFT and weighs it against the indexer's trust.
 */
import { Address } from '@/wallet/address/Address';
import { useTokenApproval } from '@/wallet/hooks/wallet-state';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { TrustType } from '@/wallet/indexer/words';
import { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';

/** What the user said of the item's collection, or of an item without one. */
export function useNftVerdict(nft?: NftItem) {
  // The address may come in friendly form, as in OldNftItem, while `tokens` is looked up by the
  // raw one.
  const key = nft && Address.parse(nft.collection?.address ?? nft.address).toRaw();
  return useTokenApproval(({ tokens }) => (key ? tokens[key]?.current : undefined), [key]);
}

/**
 * The user outranks the indexer: approval clears a blacklisted item, and Spam condemns one of any
 * trust.
 */
export const isScamNft = ({ trust }: NftItem, verdict?: TokenApprovalStatus) =>
  verdict === TokenApprovalStatus.Spam ||
  (trust === TrustType.Blacklist && verdict !== TokenApprovalStatus.Approved);
