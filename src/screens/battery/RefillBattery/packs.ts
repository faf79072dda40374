import { device } from '@/platform/system/device';
import { BigNumber, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { config } from '@/wallet/config/config';

interface PackProducts {
  ios: string;
  android: string;
}

const definePack = <Key extends string>(key: Key, dollars: number, products: PackProducts) => ({
  key,
  /** What the battery gets for it; the price is the store's. */
  dollars,
  productId: products[device.os],
});

export const packs = [
  definePack('large', 7.5, { ios: 'LargePack', android: 'large_pack' }),
  definePack('medium', 5, { ios: 'MediumPack', android: 'medium_pack' }),
  definePack('small', 2.5, { ios: 'SmallPack', android: 'small_pack' }),
];

interface Charge {
  balance?: PlainAmount;
  reservedBalance: PlainAmount;
}

/** The charges in a pack. The first payment ever also fills the reserve. Null while that can't be told. */
export function countPackCharges(dollars: number, tonPrice: number, { balance, reservedBalance }: Charge) {
  if (!(tonPrice > 0)) return null;
  const hasReserve = !toBN(reservedBalance).isZero() || !toBN(balance).isZero();
  const tons = toBN(dollars)
    .div(tonPrice)
    .minus(hasReserve ? 0 : config.get('batteryReservedAmount'));
  const count = tons.div(config.get('batteryMeanFees')).integerValue(BigNumber.ROUND_HALF_UP);
  return count.gt(0) ? count.toNumber() : null;
}
