/*
 * Matches a recharge method offered by the service with the wallet's balances. findRechargeMethod
 * picks the method for a jetton master, or Toncoin's without one, and useRechargeMethod adds the
 * balance, the jetton wallet and the limits. The limits are configured in TON and converted at the
 * method's rate, so callers compare amounts in one currency.
 */
import { useGetTokenPrice } from '@/shared/tokens/useTokenPrice';
import { type PlainAmount, toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { compareAddresses } from '@/wallet/address/helpers';
import { type RechargeMethod, RechargeMethodsTypeEnum } from '@/wallet/battery/BatteryAPI';
import { config } from '@/wallet/config/config';
import { useBalancesState, useJettons } from '@/wallet/hooks/wallet-state';
import { convertFromTon } from './recharge';

/**
 * Follows what the hook returns, without the null of a missing method.
 */
export type DerivedRechargeMethod = NonNullable<ReturnType<typeof useRechargeMethod>>;

const { Ton } = RechargeMethodsTypeEnum;

/** Toncoin without a master. A method without a rate can't be reckoned with. */
export const findRechargeMethod = (methods: RechargeMethod[], jettonMaster?: string) =>
  methods.find(
    ({ type, jetton_master, rate }) =>
      toBN(rate).gt(0) && (jettonMaster ? compareAddresses(jetton_master ?? '', jettonMaster) : type === Ton),
  );

/** A way to pay the battery service, in terms of what the wallet holds of it. */
export function useRechargeMethod(method: RechargeMethod | undefined) {
  const getPrice = useGetTokenPrice();
  const ton = useBalancesState((state) => state.ton);
  const jettons = useJettons((state) => state.jettonBalances);
  // Comes after the hooks, since React needs them called in the same order on every render.
  if (!method) return null;

  const isTon = method.type === Ton;
  const master = method.jetton_master ?? '';
  // Undefined as well when the wallet holds none of the jetton; `balance` and `jettonWallet` are
  // then undefined too.
  const jetton = isTon
    ? undefined
    : jettons.find(({ jettonAddress }) => compareAddresses(jettonAddress, master));
  const fromTon = (amount: PlainAmount) => convertFromTon(amount, method);
  return {
    ...method,
    isTon,
    /** Where the wallet keeps the jetton. */
    jettonWallet: jetton?.walletAddress,
    balance: isTon ? ton : jetton?.balance,
    fromTon,
    /** Empty without a price. */
    formattedTonFiatAmount(amount: PlainAmount) {
      // The amount comes in TON and is priced in the method's own currency: 0.825 TON at a rate of
      // 0.3 is priced as 2.75 tokens.
      const { fiat, formatted } = getPrice(isTon ? CryptoCurrencies.Ton : master, fromTon(amount));
      return fiat > 0 ? formatted.totalFiat : '';
    },
    minInputAmount: fromTon(config.get('batteryReservedAmount')),
    maxInputAmount: fromTon(config.get('batteryMaxInputAmount')),
  };
}
