import { asNanoAmount, type PlainAmount } from '@/utils/amounts/amount';
import { fromNano } from '@/utils/amounts/units';
import { Address } from '../address/Address';
import { config } from '../config/config';
import type { JettonBalance } from '../indexer/replies/jettons';
import { JettonExtension, JettonVerificationType } from '../indexer/words';

export interface JettonMetadata {
  /** The jetton master. */
  address: string;
  name: string;
  symbol: string;
  decimals: number;
  image?: string;
}

/** What the wallet holds of one jetton. Addresses are raw, so they key rates and verdicts as they are. */
export interface JettonBalanceModel {
  jettonAddress: string;
  /** The wallet's own jetton wallet, to which transfers are sent. */
  walletAddress: string;
  balance: PlainAmount;
  metadata: JettonMetadata;
  verification: JettonVerificationType;
  /** Locked until `till`, in seconds since 1970. */
  lock?: { amount: PlainAmount; till: number };
  /** A transfer needs a custom payload from the indexer. */
  isCompressed: boolean;
  isTransferable: boolean;
  /** The jetton wallet isn't deployed yet. */
  uninit_jetton_wallet?: boolean;
}

export function toJettonBalanceModel(row: JettonBalance): JettonBalanceModel {
  const { address, name, symbol, decimals, image, verification } = row.jetton;
  const jettonAddress = Address.parse(address).toRaw();
  return {
    jettonAddress,
    walletAddress: Address.parse(row.wallet_address.address).toRaw(),
    balance: fromNano(row.balance, decimals),
    metadata: { address: jettonAddress, name, symbol, decimals, image },
    verification,
    lock: row.lock && { amount: fromNano(row.lock.amount, decimals), till: row.lock.till },
    isCompressed: row.extensions.includes(JettonExtension.CustomPayload),
    isTransferable: !row.extensions.includes(JettonExtension.NonTransferable),
    uninit_jetton_wallet: row.uninit_jetton_wallet,
  };
}

/** USDT has a row even in a wallet that holds none. */
export const createUsdtPlaceholder = (master: string, jettonWallet: string) =>
  toJettonBalanceModel({
    balance: asNanoAmount(0),
    extensions: [],
    uninit_jetton_wallet: true,
    wallet_address: { address: jettonWallet },
    jetton: {
      address: master,
      name: 'Tether USD',
      symbol: 'USD₮',
      decimals: 6,
      image: config.get('usdt_logo_url'),
      verification: JettonVerificationType.Whitelist,
    },
  });
