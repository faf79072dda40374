import { asPlainAmount, BigNumber } from '@/utils/amounts/amount';
import { getConfiguredAddress } from '@/wallet/config/getConfiguredAddress';
import type { NftItem } from '@/wallet/indexer/replies/nfts';

export const isVoucher = ({ collection, sale }: NftItem) =>
  !sale && collection?.address === getConfiguredAddress('notcoin_nft_collection');

/** The Notcoin vouchers that can be exchanged, in the order of the wallet's items. */
export const findVouchers = (nfts: Record<string, NftItem>) => Object.values(nfts).filter(isVoucher);

/** A voucher's first attribute is its worth in NOT: "10,000". One without leading digits counts 0. */
function getVoucherValue({ metadata }: NftItem) {
  const text = String(metadata.attributes?.[0]?.value).replaceAll(',', '');
  return /^\d{1,40}/.exec(text)?.[0] ?? 0;
}

/** In whole NOT. */
export const getVouchersTotal = (vouchers: readonly NftItem[]) =>
  asPlainAmount(BigNumber.sum(0, ...vouchers.map(getVoucherValue)));
