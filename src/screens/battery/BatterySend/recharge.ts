import { asPlainAmount, BigNumber, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { config } from '@/wallet/config/config';

interface Rated {
  /** TON for one unit of the currency. */
  rate: PlainAmount;
  decimals: number;
}

export const convertFromTon = (tons: PlainAmount, { rate, decimals }: Rated) =>
  asPlainAmount(toBN(tons).div(rate).dp(decimals, BigNumber.ROUND_HALF_UP));

/** The charges that a payment buys, of which the reserve takes its part first. */
export const countCharges = (amount: PlainAmount, reserve: PlainAmount | 0, { rate }: Rated) =>
  toBN(amount)
    .minus(reserve)
    .times(rate)
    .div(config.get('batteryMeanFees'))
    .integerValue(BigNumber.ROUND_HALF_UP)
    .toNumber();

const sizes = { large: 400, medium: 250, small: 150 };

/** The offered sizes, in TON. */
export const getRechargePacks = () => {
  const toTon = (charges: number) => asPlainAmount(toBN(charges).times(config.get('batteryMeanFees')));
  return [
    { icon: 'ic-battery-100-44', tonAmount: toTon(sizes.large) },
    { icon: 'ic-battery-50-44', tonAmount: toTon(sizes.medium) },
    { icon: 'ic-battery-25-44', tonAmount: toTon(sizes.small) },
  ] as const;
};

interface Means {
  balance?: PlainAmount;
  /** With this much the relay takes its fee out of the payment itself. */
  min_bootstrap_value?: PlainAmount;
}

export const isAboveBootstrap = (amount: PlainAmount, { min_bootstrap_value: least }: Means) =>
  Boolean(least) && toBN(amount).gte(least ?? 0);

/** Whether the wallet has more than the pack costs, and someone pays the network's fee. */
export const canAffordPack = (amount: PlainAmount, means: Means, canPayFee: boolean) =>
  toBN(amount).lt(means.balance ?? 0) && (canPayFee || isAboveBootstrap(amount, means));
