/*
 * Talks to the battery service over HTTP. Calls hand a path and a valibot schema to the one
 * requester made in the constructor, so callers receive replies that were already checked and
 * converted. The client stores no token: a caller that has one passes it in `options` with the
 * call. The factory at the end binds a client to the host of one network.
 */
import * as v from 'valibot';
import { getLocale } from '@/i18n/translator';
import { asPlainAmount } from '@/utils/amounts/amount';
import { config } from '../config/config';
import {
  type ClientOptions,
  createRequest,
  path,
  type Requester,
  type RequestOptions,
} from '../indexer/client';
import { address, amount, decimals, flag, maybe, rows, text } from '../indexer/replies/fields';

export enum UnitsEnum {
  Ton = 'ton',
}

export enum RechargeMethodsTypeEnum {
  Ton = 'ton',
  Jetton = 'jetton',
}

/**
 * The order matters: text that isn't a decimal number fails before the transform sees it. "0.2"
 * passes, while an empty text, "1e3" or the JSON number 0.2 is refused.
 */
const plainAmount = v.pipe(
  v.string(),
  v.decimal(),
  v.transform((value) => asPlainAmount(value)),
);

const rechargeMethod = v.object({
  type: v.enum(RechargeMethodsTypeEnum),
  jetton_master: maybe(address),
  symbol: text,
  image: maybe(v.string()),
  decimals,
  /** TON for one unit of the method's currency. */
  rate: plainAmount,
  min_bootstrap_value: maybe(plainAmount),
  support_gasless: flag,
  support_recharge: flag,
});
export type RechargeMethod = v.InferOutput<typeof rechargeMethod>;

/**
 * A refused code is an ordinary reply with `success: false`, so callers have to look at the flag
 * as well as catch rejections.
 */
const promoReply = v.object({ success: v.boolean(), error: maybe(v.object({ msg: v.string() })) });
export type PromoReply = v.InferOutput<typeof promoReply>;

export interface IosTransaction {
  id: string;
  promo?: string;
}

export interface AndroidPurchase {
  token: string;
  product_id: string;
}

/** What it says of a purchase. It accepts whatever it doesn't refuse, and may leave out which one it means. */
const androidAnswer = v.object({
  token: maybe(v.string()),
  product_id: maybe(v.string()),
  success: v.fallback(v.nullish(v.boolean(), true), false),
});

/** The client of the battery service, the relay that pays network fees. Every failure is an HttpError. */
export class BatteryAPI {
  private readonly request: Requester;

  constructor(options: ClientOptions) {
    this.request = createRequest(options);
  }

  /**
   * `rows` leaves out entries that don't fit the schema, so one odd method doesn't cost the whole
   * list.
   */
  getRechargeMethods(query: { include_recharge_only: boolean }, options?: RequestOptions) {
    const reply = v.object({ methods: rows(rechargeMethod) });
    return this.request({ path: '/recharge-methods', query, reply, options });
  }

  /**
   * `reserved` may be missing, and the caller then has to choose a value for it.
   */
  getBalance(query: { units: UnitsEnum }, options?: RequestOptions) {
    const reply = v.object({ balance: plainAmount, reserved: maybe(plainAmount) });
    return this.request({ path: '/balance', query, reply, options });
  }

  /**
   * All three fields are required: a reply without one, or with a fractional `message_ttl`,
   * rejects as a whole, so no half configuration gets through.
   */
  getConfig(options?: RequestOptions) {
    const reply = v.object({
      excess_account: address,
      fund_receiver: address,
      message_ttl: v.pipe(v.number(), v.integer()),
    });
    return this.request({ path: '/config', reply, options });
  }

  /**
   * A missing or null list becomes an empty one. The entries stay unchecked, so they can be
   * counted but not read without a check.
   */
  getStatus(options?: RequestOptions) {
    const reply = v.object({ pending_transactions: v.nullish(v.array(v.unknown()), []) });
    return this.request({ path: '/status', reply, options });
  }

  /**
   * The answer is text, not JSON, and is dropped. `format` stands after the spread so that a
   * caller's options can't change it.
   */
  async sendMessage(body: { boc: string }, options?: RequestOptions) {
    await this.request({
      path: '/message',
      body,
      reply: v.string(),
      options: { ...options, format: 'text' },
    });
  }

  /**
   * This initialiser and those below run before the constructor's body has set `request`. That
   * works because the arrow functions read it only when they are called.
   */
  readonly estimateCost = {
    /** The commission is in the jetton's smallest units. */
    estimateGaslessCost: (
      { jettonMaster }: { jettonMaster: string },
      body: { battery: boolean; payload: string },
      options?: RequestOptions,
    ) =>
      this.request({
        path: path`/gasless/estimate-cost/${jettonMaster}`,
        body,
        reply: v.object({ commission: amount }),
        options,
      }),
  };

  readonly promoCode = {
    promoCodeBatteryPurchase: (body: { promo_code: string }, options?: RequestOptions) =>
      this.request({ path: '/promo-code/purchase', body, reply: promoReply, options }),
  };

  /**
   * The empty schema takes any object, so the answer lies only in whether the call resolves.
   */
  readonly verifyPurchasePromo = {
    /** Rejects for a code that isn't valid. */
    verifyPurchasePromo: ({ promo }: { promo: string }, options?: RequestOptions) =>
      this.request({ path: path`/purchase-promo/verify/${promo}`, reply: v.object({}), options }),
  };

  /**
   * Stricter than the Android reply: a single entry without a `transaction_id` rejects all of it.
   */
  readonly ios = {
    /** Answers with the transactions that it accepted. */
    iosBatteryPurchase: (body: { transactions: readonly IosTransaction[] }, options?: RequestOptions) =>
      this.request({
        path: '/purchase/ios',
        body,
        reply: v.object({ transactions: v.array(v.object({ transaction_id: v.string() })) }),
        options,
      }),
  };

  /**
   * `error` may only be absent or null. A reply that carries an error text therefore rejects even
   * with status 200.
   */
  readonly android = {
    androidBatteryPurchase: (body: { purchases: readonly AndroidPurchase[] }, options?: RequestOptions) =>
      this.request({
        path: '/purchase/android',
        body,
        reply: v.object({ purchases: rows(androidAnswer), error: v.optional(v.null()) }),
        options,
      }),
  };
}

/**
 * The language is read once, here, so a client keeps it until another is created. The host is
 * looked up through a function instead.
 */
export function createBatteryApiInstance(isTestnet = false): BatteryAPI {
  const headers = { 'Accept-Language': getLocale() };
  return new BatteryAPI({
    baseUrl: () => config.get(isTestnet ? 'batteryTestnetHost' : 'batteryHost'),
    baseHeaders: () => headers,
  });
}
