import type { PlainAmount } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { JettonVerificationType } from '@/wallet/indexer/words';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';

export const isUsdt = ({ jettonAddress }: JettonBalanceModel) =>
  Address.compare(jettonAddress, config.get('usdt_jetton_master'));

export const isMarkedUnverified = ({ verification }: JettonBalanceModel) =>
  verification === JettonVerificationType.None && !config.get('disable_show_unverified_token');

/** The symbol is a postfix, not a currency: a token that calls itself "usd" gets no "$". */
export const formatTokenAmount = (amount: PlainAmount, symbol: string, decimals?: number) =>
  formatter.format(amount, { postfix: symbol, decimals });
