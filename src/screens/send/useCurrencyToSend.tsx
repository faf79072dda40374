/*
 * Turns a currency, a token type and optional parameters into the figures, title and logo that a
 * transfer shows for its token. The hook subscribes to the TON balance, jettons, inscriptions and
 * staking pools separately, then a memo picks one branch by token type. The meaning of `currency`
 * shifts with that type: a jetton's master address, or a TON variant or ticker that is upper-cased
 * into the title. The exported finders hold the rule for which held item matches.
 */
import { JettonIcon, TonIcon } from '@verdane/uikit';
import { type ReactNode, useMemo } from 'react';
import type { TokenPrice } from '@/shared/tokens/token-price';
import { useGetTokenPrice } from '@/shared/tokens/useTokenPrice';
import { useInscriptionsState } from '@/shared/tokens/useTonInscriptions';
import { asPlainAmount, type PlainAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies, Decimals } from '@/utils/amounts/currencies';
import { fromNano } from '@/utils/amounts/units';
import { compareAddresses, maskifyTonAddress } from '@/wallet/address/helpers';
import { useBalancesState, useJettons, useStakingState } from '@/wallet/hooks/wallet-state';
import type { Inscription } from '@/wallet/indexer/replies/jettons';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { type SendAsset, TokenType } from '@/wallet/model/TokenType';

/**
 * The optional fields depend on the branch: only jettons fill in the addresses and the price, and
 * only inscriptions fill in `type`.
 */
export interface CurrencyToSend {
  decimals: number;
  balance: PlainAmount;
  currencyTitle: string;
  Logo?: ReactNode;
  /** A stranger may have named it after another token. */
  isUnverified?: boolean;
  jettonWalletAddress?: string;
  jettonMaster?: string;
  /** The jetton is a staking pool's. */
  isLiquidJetton?: boolean;
  /** Of a jetton's whole balance. */
  price?: TokenPrice;
  /** An inscription's type. */
  type?: string;
}

/**
 * The default branch returns this very object, so it must not be mutated. The jetton branch
 * borrows its zero balance.
 */
const notHeld: CurrencyToSend = { decimals: 0, balance: asPlainAmount('0'), currencyTitle: '' };

/**
 * Gives undefined when no jetton in the list has this master.
 */
export const findJetton = (jettons: JettonBalanceModel[], master: string) =>
  jettons.find(({ jettonAddress }) => compareAddresses(jettonAddress, master));

/**
 * Ticker and type must both match exactly, case included. Without `type`, only an item whose own
 * type is undefined is found.
 */
export const findInscription = (inscriptions: Inscription[], ticker: string, type?: string) =>
  inscriptions.find((item) => item.ticker === ticker && item.type === type);

/** What the screens of a transfer show of the token that is sent, from the current wallet's state. */
export function useCurrencyToSend(
  currency: string,
  tokenType = TokenType.TON,
  currencyAdditionalParams?: SendAsset['currencyAdditionalParams'],
): CurrencyToSend {
  const tonBalance = useBalancesState((state) => state.ton);
  const jettons = useJettons((state) => state.jettonBalances);
  const inscriptions = useInscriptionsState((state) => state.items);
  const pools = useStakingState((state) => state.pools);
  const getPrice = useGetTokenPrice();
  // Only the type is taken out, so a new parameters object with the same type doesn't run the memo
  // again.
  const type = currencyAdditionalParams?.type;

  return useMemo(() => {
    switch (tokenType) {
      case TokenType.TON: {
        const isLocked =
          currency === CryptoCurrencies.TonLocked || currency === CryptoCurrencies.TonRestricted;
        return {
          decimals: Decimals.ton,
          balance: tonBalance,
          currencyTitle: currency.toUpperCase(),
          Logo: <TonIcon size="large" showDiamond locked={isLocked} />,
          isLiquidJetton: false,
        };
      }
      case TokenType.Jetton: {
        // May be undefined, hence the optional chaining below. The title then comes from the
        // address, as it also does for an empty symbol, because `||` is used there and not `??`.
        const jetton = findJetton(jettons, currency);
        const balance = jetton?.balance ?? notHeld.balance;
        return {
          decimals: jetton?.metadata.decimals ?? 0,
          balance,
          currencyTitle: jetton?.metadata.symbol || maskifyTonAddress(jetton?.jettonAddress),
          Logo: <JettonIcon size="large" uri={jetton?.metadata.image} />,
          isUnverified: jetton && isMarkedUnverified(jetton),
          jettonWalletAddress: jetton?.walletAddress,
          jettonMaster: jetton?.jettonAddress,
          isLiquidJetton: pools.some((pool) =>
            compareAddresses(pool.liquid_jetton_master, jetton?.jettonAddress),
          ),
          price: getPrice(currency, balance),
        };
      }
      case TokenType.Inscription: {
        // The empty object stands in for an inscription that isn't found: decimals become 0 and
        // the balance undefined.
        const { decimals = 0, balance } = findInscription(inscriptions, currency, type) ?? {};
        return {
          decimals,
          balance: fromNano(balance, decimals),
          currencyTitle: currency.toUpperCase(),
          isUnverified: isMarkedUnverified({ ticker: currency }),
          type,
        };
      }
      // Types without a case of their own, such as USDT, end here with a zero balance and an empty
      // title.
      default:
        return notHeld;
    }
  }, [currency, tokenType, type, tonBalance, jettons, inscriptions, pools, getPrice]);
}
