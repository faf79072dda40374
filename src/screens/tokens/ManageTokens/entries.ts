/*
 * Turns jettons, inscriptions and NFTs into one common shape, which holds both the text of a list
 * row and the params of its approval sheet. NFTs are grouped by collection first, so that one
 * verdict covers a whole collection, and then converted like the rest. The `tokenIdentifier` is
 * the key under which a verdict is written and looked up, so its form must stay the same.
 */
import { t } from '@/i18n/translator';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { fromNano } from '@/utils/amounts/units';
import { Address } from '@/wallet/address/Address';
import type { Inscription } from '@/wallet/indexer/replies/jettons';
import { TrustType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { TokenApprovalType } from '@/wallet/managers/TokenApprovalManager';
import { isMarkedUnverified, isMarkedUnverifiedNft } from '@/wallet/managers/token-trust';
import { getInscriptionKey } from '@/wallet/managers/token-visibility';
import { formatTokenAmount } from '../jetton-facts';

export enum ImageType {
  ROUND = 'round',
  SQUARE = 'square',
}

/** The indexer's verdict on an item. */
export type ApprovalVerification = 'whitelist' | 'none' | 'blacklist';

export interface ApproveTokenParams {
  type: TokenApprovalType;
  /** The key of the user's verdict. */
  tokenIdentifier: string;
  /**
   * Undefined for inscriptions and for trust levels without a mapping; the sheet then goes by the
   * user's status alone.
   */
  verification?: ApprovalVerification;
  /** Of what the wallet doesn't vouch for. */
  warning?: string;
  name?: string;
  image?: string;
  /**
   * Only SQUARE changes the drawing, so leaving this out gives a round image in the sheet.
   */
  imageType?: ImageType;
}

/** A jetton, an inscription, a collection or an NFT without one: whatever takes one verdict. */
export interface Entry {
  title?: string;
  subtitle: string;
  /** The subtitle is hidden with the amounts, and gives way to the token's warning. */
  isAmount?: boolean;
  token: ApproveTokenParams;
}

/**
 * The parameter type is borrowed from `isMarkedUnverified`, so jettons and inscriptions both fit.
 */
const getWarning = (token: Parameters<typeof isMarkedUnverified>[0]) =>
  isMarkedUnverified(token) ? t('approval.unverified_token') : undefined;

export function toJettonEntry(jetton: JettonBalanceModel): Entry {
  const { name, symbol, image } = jetton.metadata;
  return {
    title: name,
    subtitle: formatTokenAmount(jetton.balance, symbol),
    isAmount: true,
    token: {
      type: TokenApprovalType.Token,
      tokenIdentifier: jetton.jettonAddress,
      verification: jetton.verification,
      warning: getWarning(jetton),
      name,
      image,
    },
  };
}

export function toInscriptionEntry(inscription: Inscription): Entry {
  const { ticker, balance, decimals } = inscription;
  // The balance comes in the smallest units and is scaled first: 1500 with 3 decimals becomes 1.5.
  // A jetton's balance is already a decimal number and skips this step.
  return {
    title: ticker,
    subtitle: formatTokenAmount(fromNano(balance, decimals), ticker),
    isAmount: true,
    token: {
      type: TokenApprovalType.Inscription,
      tokenIdentifier: getInscriptionKey(inscription),
      warning: getWarning(inscription),
      name: ticker,
    },
  };
}

type NftGroup = OldNftItem & { count: number };

/** The first item of each collection stands for all of them; an item without a collection is a group of its own. */
export function groupByCollection(nfts: readonly OldNftItem[]): NftGroup[] {
  // A Map keeps the order of insertion, so groups stand in the order of their first items.
  const groups = new Map<string, NftGroup>();
  for (const nft of nfts) {
    const key = nft.collection?.address ?? nft.address;
    // The spread makes a copy, so counting doesn't touch the caller's NFT. The count starts at
    // zero because the next line counts the first item too: collections A, none, A give one group
    // of 2 and one of 1.
    const group = groups.get(key) ?? { ...nft, count: 0 };
    group.count += 1;
    groups.set(key, group);
  }
  return [...groups.values()];
}

/**
 * Partial on purpose of lookup: a trust level that isn't listed, such as graylist, gives
 * undefined.
 */
const verificationByTrust: Partial<Record<TrustType, ApprovalVerification>> = {
  [TrustType.Whitelist]: 'whitelist',
  [TrustType.None]: 'none',
  [TrustType.Blacklist]: 'blacklist',
};

export function toNftEntry({ address, name, collection, count, trust, content }: NftGroup): Entry {
  // `||` also replaces an empty collection name, which `??` would let through. The address is made
  // raw, so that the key doesn't depend on the form in which it arrived.
  return {
    title: collection ? collection.name || t('nft_unnamed_collection') : name,
    subtitle: collection ? t('approval.token_count', { count }) : t('approval.single_token'),
    token: {
      type: collection ? TokenApprovalType.Collection : TokenApprovalType.Token,
      tokenIdentifier: Address.parse(collection?.address ?? address).toRaw(),
      verification: verificationByTrust[trust],
      warning: isMarkedUnverifiedNft({ trust }) ? t('suspicious.label.full') : undefined,
      name: collection?.name,
      image: content.image.baseUrl,
      imageType: ImageType.SQUARE,
    },
  };
}
