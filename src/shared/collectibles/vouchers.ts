import { asPlainAmount, BigNumber } from '@/utils/amounts/amount';
import { getConfiguredAddress } from '@/wallet/config/getConfiguredAddress';
import type { NftItem } from '@/wallet/indexer/replies/nfts';

const getVoucherCollection = () => getConfiguredAddress('notcoin_nft_collection');

export const isVoucher = ({ collection, sale }: NftItem, vouchers = getVoucherCollection()) =>
  !sale && collection?.address === vouchers;

/** The Notcoin vouchers that can be exchanged, in the order of the wallet's items. */
export function findVouchers(nfts: Record<string, NftItem>) {
  // Read once: this runs before the first screen, for every collectible of the wallet.
  const vouchers = getVoucherCollection();
  return Object.values(nfts).filter((nft) => isVoucher(nft, vouchers));
}

/** A voucher's first attribute is its worth in NOT: "10,000". One without leading digits counts 0. */
function getVoucherValue({ metadata }: NftItem) {
  const text = String(metadata.attributes?.[0]?.value).replaceAll(',', '');
  return /^\d{1,40}/.exec(text)?.[0] ?? 0;
}

/** In whole NOT. */
export const getVouchersTotal = (vouchers: readonly NftItem[]) =>
  asPlainAmount(BigNumber.sum(0, ...vouchers.map(getVoucherValue)));
