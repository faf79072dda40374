import type { PlainAmount } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';

export const isUsdt = ({ jettonAddress }: JettonBalanceModel) =>
  Address.compare(jettonAddress, config.get('usdt_jetton_master'));

/** The symbol is a postfix, not a currency: a token that calls itself "usd" gets no "$". */
export const formatTokenAmount = (amount: PlainAmount, symbol: string, decimals?: number) =>
  formatter.format(amount, { postfix: symbol, decimals });
