/*
 * Turns the watched slices into rows, with one provider for each kind of asset. The receiver calls
 * a provider, keeps its rows until one of its `dependsOn` roles emits, then joins the rows of all
 * providers and sorts them by priority and fiat worth. Providers therefore needn't sort, but must
 * name each role they read, or their rows go stale. Configuration and translations aren't roles: a
 * change in them shows only when the rows are next built for another reason.
 */
import { DEFAULT_TOKEN_LOGO, Steezy } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openJetton, openTonInscription, openVouchers, openWallet } from '@/navigation/routes/open';
import { getVouchersTotal } from '@/shared/collectibles/vouchers';
import { StakingWidgetStatus } from '@/shared/staking/StakingWidgetStatus';
import { asPlainAmount, BigNumber, toBN } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { formatter } from '@/utils/amounts/formatter';
import { fromNano } from '@/utils/amounts/units';
import { config } from '@/wallet/config/config';
import { getConfiguredAddress } from '@/wallet/config/getConfiguredAddress';
import { PoolImplementationType } from '@/wallet/indexer/words';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { getInscriptionKey } from '@/wallet/managers/token-visibility';
import type { CellItem } from './cell-item';
import { type Dependencies, type Stake, TonBalanceType } from './dependencies';
import { toFiatRate } from './fiat-rate';

/** Builds the rows of one kind of asset. */
export interface ContentProvider {
  /** Its rows are built again when one of these emits. */
  dependsOn: (keyof Dependencies)[];
  /**
   * Also runs while the receiver is constructed during a render, so it has to be synchronous and
   * cope with states that haven't loaded.
   */
  getCellItems(dependencies: Dependencies): CellItem[];
}

/** The types let a provider read only what it depends on. */
const createProvider = <Role extends keyof Dependencies>(
  dependsOn: Role[],
  getCellItems: (dependencies: Pick<Dependencies, Role>) => CellItem[],
): ContentProvider => ({ dependsOn, getCellItems });

/**
 * Tokens and stakes share `common`, so they mix by worth. An unverified token stays below them
 * however much it claims to be worth.
 */
const priorities = { usdt: 998, vouchers: 997, common: 0, unverified: -1, inscription: -2 };

/**
 * These lie just above `priorities.usdt`, which keeps the Toncoin rows first and in this order
 * whatever their worth.
 */
export const mappedRenderPriority = {
  [TonBalanceType.Liquid]: 1001,
  [TonBalanceType.Locked]: 1000,
  [TonBalanceType.Restricted]: 999,
};

export const mappedTonBalanceTitle = {
  [TonBalanceType.Liquid]: 'Toncoin',
  [TonBalanceType.Locked]: 'Locked Toncoin',
  [TonBalanceType.Restricted]: 'Restricted Toncoin',
};

/**
 * The amount is left out until the balances have loaded, so that an unloaded balance isn't shown
 * as a real one. The rate is worked out either way.
 */
export const TONContentProvider = createProvider(['tonPrice', 'tonBalances'], ({ tonPrice, tonBalances }) =>
  tonBalances.balances.map(({ type, balance }) => ({
    key: type,
    renderPriority: mappedRenderPriority[type],
    title: mappedTonBalanceTitle[type],
    tonIcon: true,
    value: tonBalances.state.isLoaded ? formatter.format(balance) : undefined,
    fiatRate: tonPrice.getFiatRate(balance),
    onPress: () => openWallet(CryptoCurrencies.Ton),
  })),
);

/**
 * A function, because `styles` is declared at the end of the module and can't be read while the
 * module loads. It also fetches the text anew whenever rows are built.
 */
const getMark = () => ({ subtitle: t('approval.unverified_token'), subtitleStyle: styles.unverified });

export const TokensContentProvider = createProvider(
  ['tonPrice', 'tokenApproval', 'stakingJettons', 'jettonBalances'],
  ({ tonPrice, tokenApproval, stakingJettons, jettonBalances }) => {
    const usdt = getConfiguredAddress('usdt_jetton_master');

    // A token must pass both filters: a listed pool's jetton is left to the staking row, and the
    // verdicts decide on the rest.
    return jettonBalances.state.jettonBalances
      .filter(stakingJettons.filterTokensBalancesFn)
      .filter(tokenApproval.filterTokensBalancesFn)
      .map(({ jettonAddress, balance, metadata, verification }) => ({
        key: jettonAddress,
        renderPriority: priorities.common,
        title: metadata.symbol,
        picture: metadata.image || DEFAULT_TOKEN_LOGO,
        value: formatter.format(balance),
        fiatRate: jettonBalances.getJettonRate(jettonAddress, balance, tonPrice.state.currency),
        // The spreads after this override the fields above, and the later one wins: a token that
        // matched both would get the unverified priority but keep its tag. Spreading `false` adds
        // nothing.
        onPress: () => openJetton(jettonAddress),
        ...(jettonAddress === usdt && { renderPriority: priorities.usdt, tag: 'TON' }),
        ...(isMarkedUnverified({ verification }) && { renderPriority: priorities.unverified, ...getMark() }),
      }));
  },
);

const isLiquid = ({ pool }: Stake) => pool.implementation === PoolImplementationType.LiquidTF;

/** A stake's fiat worth includes the TON on its way in and out; its worth in TON doesn't. */
function getStakeRate(
  stake: Stake,
  { tonPrice, jettonBalances }: Pick<Dependencies, 'tonPrice' | 'jettonBalances'>,
) {
  const { pool, info } = stake;
  const jetton = jettonBalances.findJetton(pool.liquid_jetton_master);
  // A held pool jetton is valued at its own price, and has no rate if that price is missing.
  // Otherwise the staked amount is valued as TON.
  const rate = jetton
    ? jettonBalances.getJettonRate(jetton.jettonAddress, jetton.balance, tonPrice.state.currency)
    : tonPrice.getFiatRate(fromNano(info?.amount));
  // Without `info` nothing is in transit, and without a rate there is no total to add to.
  if (!info || !rate) return rate;

  // Only a liquid pool takes a pending withdrawal out of the stake.
  const leaving = isLiquid(stake) ? info.pending_withdraw : 0;
  // Summed in nano units, then converted. With 2 TON being deposited, 1 ready and 0.5 being
  // withdrawn, a liquid pool gives 3.5 and another pool gives 3, because there the 0.5 is still
  // counted in the stake.
  const inTransit = fromNano(BigNumber.sum(info.pending_deposit, info.ready_withdraw, leaving));
  // Both sides are fiat in the same currency. At a price of 2, those 3.5 TON add 7, and the sort
  // sees the larger worth.
  const raw = asPlainAmount(toBN(rate.total.raw).plus(tonPrice.getRawTotal(inTransit)));
  return { ...rate, total: { ...rate.total, raw } };
}

export const StakingContentProvider = createProvider(['tonPrice', 'jettonBalances', 'staking'], (deps) => {
  const holdsJetton = ({ pool }: Stake) =>
    toBN(deps.jettonBalances.findJetton(pool.liquid_jetton_master)?.balance).gt(0);

  // Someone can hold a liquid pool's jetton without having a staking position. The token list
  // leaves that jetton out, so without the second condition the holding would show nowhere. A zero
  // balance doesn't count.
  return deps.staking.stakes
    .filter((stake) => stake.info || (isLiquid(stake) && holdsJetton(stake)))
    .map((stake) => ({
      key: stake.pool.address,
      renderPriority: priorities.common,
      fiatRate: getStakeRate(stake, deps),
      RenderComponent: StakingWidgetStatus,
      passProps: { pool: stake.pool, poolStakingInfo: stake.info },
    }));
});

/**
 * Inscriptions have no price here: the empty rate gives zero totals and no percentage. `balance`
 * is in the smallest units, so with 9 decimals 1,500,000,000 reads as 1.5. The mark needs no
 * priority of its own, since these rows already share the lowest.
 */
export const InscriptionsContentProvider = createProvider(
  ['tonPrice', 'tokenApproval', 'inscriptions'],
  ({ tonPrice, tokenApproval, inscriptions }) =>
    inscriptions.state
      .filter(tokenApproval.filterInscriptionsFn)
      .map(({ ticker, type, balance, decimals }) => ({
        key: getInscriptionKey({ ticker, type }),
        renderPriority: priorities.inscription,
        title: ticker,
        tag: type,
        picture: DEFAULT_TOKEN_LOGO,
        value: formatter.formatNano(balance, { decimals }),
        fiatRate: toFiatRate({}, fromNano(balance, decimals), tonPrice.state.currency),
        onPress: () => openTonInscription({ ticker, type }),
        ...(isMarkedUnverified({ ticker }) && getMark()),
      })),
);

export const VouchersContentProvider = createProvider(
  ['tonPrice', 'jettonBalances', 'vouchers'],
  ({ tonPrice, jettonBalances, vouchers }) => {
    // Returning no rows removes the entry altogether, both when the feature is switched off and
    // when the wallet has no vouchers.
    if (!config.get('notcoin_burn') || vouchers.state.length === 0) return [];
    // All vouchers make one row, valued at the jetton's rate. `jettonBalances` is needed only for
    // that rate, not for a balance, and without a rate the row shows no worth.
    const total = getVouchersTotal(vouchers.state);
    const notcoin = getConfiguredAddress('notcoin_jetton_master');
    return [
      {
        key: 'notcoin-vouchers',
        renderPriority: priorities.vouchers,
        title: t('notcoin.not_vouchers'),
        picture: config.get('notcoin_voucher_logo_url'),
        value: formatter.format(total, { withoutTruncate: true }),
        fiatRate: jettonBalances.getJettonRate(notcoin, total, tonPrice.state.currency),
        onPress: openVouchers,
      },
    ];
  },
);

/** Rows that compare equal keep this order. */
export const providersList = [
  TONContentProvider,
  TokensContentProvider,
  StakingContentProvider,
  InscriptionsContentProvider,
  VouchersContentProvider,
];

/**
 * May stand last because it is read only inside functions that run after the module has loaded.
 */
const styles = Steezy.create(({ colors }) => ({ unverified: { color: colors.accentOrange } }));
