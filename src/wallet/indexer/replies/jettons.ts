import * as v from 'valibot';
import {
  accountReference,
  amount,
  DEFAULT_DECIMALS,
  decimals,
  jettonPreview,
  maybe,
  rows,
  text,
  timestamp,
  tokenRates,
  tokenSymbol,
} from './fields';

const jettonBalance = v.object({
  balance: amount,
  wallet_address: accountReference,
  jetton: jettonPreview,
  extensions: v.fallback(v.array(v.string()), []),
  /** Held back until then, in seconds since 1970. */
  lock: maybe(v.object({ amount, till: timestamp })),
  price: maybe(tokenRates),
  /** Only the app itself says so, of a token that it shows before the wallet has any. */
  uninit_jetton_wallet: maybe(v.boolean()),
});
export type JettonBalance = v.InferOutput<typeof jettonBalance>;

export const jettonBalances = v.object({ balances: rows(jettonBalance) });

export const jettonInfo = v.object({
  metadata: v.object({
    address: maybe(v.string()),
    name: text,
    symbol: tokenSymbol,
    image: maybe(v.string()),
    /** A whole number as text. */
    decimals: v.nullish(v.pipe(v.string(), v.regex(/^\d{1,3}$/)), String(DEFAULT_DECIMALS)),
  }),
});
export type JettonInfo = v.InferOutput<typeof jettonInfo>;

const hexBoc = v.pipe(v.string(), v.hexadecimal());

/** Bags of cells in hexadecimal digits that a transfer must carry. */
export const jettonTransferPayload = v.object({
  custom_payload: v.optional(hexBoc),
  state_init: v.optional(hexBoc),
});

const inscription = v.object({
  ticker: v.string(),
  type: v.string(),
  balance: amount,
  decimals,
});
export type Inscription = v.InferOutput<typeof inscription>;

export const inscriptions = v.object({ inscriptions: rows(inscription) });

/** A plain transfer of TON that moves an inscription. */
export const inscriptionOrder = v.object({ destination: v.string(), comment: v.string() });
