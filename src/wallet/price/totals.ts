import { asPlainAmount, type NanoValue, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import { Address } from '../address/Address';
import type { JettonsState } from '../managers/JettonsManager';
import type { StakingState } from '../managers/StakingManager';
import type { TokenVerdicts } from '../managers/TokenApprovalManager';
import { isVerifiedJetton } from '../managers/token-trust';
import { isJettonEnabled } from '../managers/token-visibility';
import type { TokenRate } from './token-rate';

export interface Holdings {
  tonRate: TokenRate;
  ton: PlainAmount;
  jettons: Pick<JettonsState, 'jettonBalances' | 'jettonRates'>;
  verdicts: TokenVerdicts;
  staking: Pick<StakingState, 'stakingBalance' | 'stakingInfo' | 'pools'>;
}

export interface JettonAtRisk {
  quantity: NanoValue;
  jetton: { address: string; decimals?: number };
}

type Unit = 'fiat' | 'ton';

const DANGEROUS_SHARE = 0.2;

const toRaw = (address: string) => Address.parse(address).toRaw();

const priceOfTon = ({ tonRate }: Holdings, unit: Unit) => (unit === 'ton' ? 1 : tonRate.fiat);

const priceOfJetton = ({ jettons }: Holdings, master: string, unit: Unit) =>
  jettons.jettonRates[toRaw(master)]?.[unit] ?? 0;

/** What the wallet's TON, enabled jettons and stakes are worth. */
export function getTotal(holdings: Holdings, unit: Unit): PlainAmount {
  const { ton, jettons, verdicts, staking } = holdings;
  const jettonWorths = new Map(
    jettons.jettonBalances
      .filter((jetton) => isJettonEnabled(jetton, verdicts))
      .map(({ jettonAddress, balance }) => [
        jettonAddress,
        toBN(balance).times(priceOfJetton(holdings, jettonAddress, unit)),
      ]),
  );

  let tons = toBN(ton).plus(staking.stakingBalance);
  for (const { address, liquid_jetton_master: master } of staking.pools) {
    // A liquid stake is reported twice: as a position, and as the pool's jetton.
    if (master && jettonWorths.get(toRaw(master))?.gt(0)) {
      tons = tons.minus(fromNano(staking.stakingInfo[address]?.amount));
    }
  }
  return asPlainAmount(
    [...jettonWorths.values()].reduce(
      (sum, worth) => sum.plus(worth),
      tons.times(priceOfTon(holdings, unit)),
    ),
  );
}

/** A stranger can give the wallet a token with any price, beside which all else would look small. */
const withoutUnverified = ({ jettons, ...rest }: Holdings): Holdings => ({
  ...rest,
  jettons: { ...jettons, jettonBalances: jettons.jettonBalances.filter(isVerifiedJetton) },
});

/** `totalFiat` is the value at risk; it is dangerous from a fifth of what the wallet holds for certain. */
export function compareWithTotal(holdings: Holdings, tonNano: NanoValue, jettons: readonly JettonAtRisk[]) {
  const riskIn = (unit: Unit) =>
    jettons.reduce(
      (sum, { quantity, jetton }) =>
        sum.plus(
          toBN(fromNano(quantity, jetton.decimals)).times(priceOfJetton(holdings, jetton.address, unit)),
        ),
      toBN(fromNano(tonNano)).times(priceOfTon(holdings, unit)),
    );

  // At a price of 0 everything would look harmless. After a change of currency the prices come back one by one.
  const isPending = (master: string) =>
    priceOfJetton(holdings, master, 'fiat') === 0 && priceOfJetton(holdings, master, 'ton') > 0;
  const hasPrices = holdings.tonRate.fiat > 0 && !jettons.some(({ jetton }) => isPending(jetton.address));
  const unit = hasPrices ? 'fiat' : 'ton';
  const risk = riskIn(unit);
  return {
    totalFiat: asPlainAmount(riskIn('fiat')),
    isDangerous:
      risk.gt(0) && risk.gte(toBN(getTotal(withoutUnverified(holdings), unit)).times(DANGEROUS_SHARE)),
  };
}
