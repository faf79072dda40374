/*
 * Maps the battery's HTTP routes onto the battery and purchase services, translating bodies,
 * queries and headers on the way. Most routes first turn the auth header into an owner address,
 * and a token of another network stops them there. Listing the recharge methods and verifying a
 * purchase code need no token. The only state kept here is the set of redeemed promo codes.
 */
import { fromNano } from '@ton/core';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { read as readToken, type TokenOwner } from '../../http/tokens';
import type { NetworkName } from '../../network';
import type { Battery } from './Battery';
import { registerHistoryPage } from './history-page';
import type { Purchases } from './Purchases';
import { creditOf, isPurchaseCode } from './promo-codes';

const MESSAGE_TTL = 300;

const bocSchema = v.object({ boc: v.string() });
const gaslessSchema = v.object({ payload: v.string(), battery: v.optional(v.boolean()) });
const jettonSchema = v.object({ jetton: addressText });
const methodsSchema = v.object({ include_recharge_only: v.optional(v.picklist(['true', 'false']), 'false') });
const promoSchema = v.object({ promo_code: v.string() });
const iosSchema = v.object({
  transactions: v.array(v.object({ id: v.string(), promo: v.optional(v.string()) })),
});
const androidSchema = v.object({
  purchases: v.array(v.object({ token: v.string(), product_id: v.string() })),
});

/** The fee-relay service under "/battery"; README.md lists the routes. */
export function registerBattery(
  app: FastifyInstance,
  network: NetworkName,
  battery: Battery,
  purchases: Purchases,
): void {
  // A missing header becomes an empty string, so it goes through the same refusal as a token that
  // can't be read.
  const ownerOf = (request: FastifyRequest) =>
    requireOwner(readToken(String(request.headers['x-tonconnect-auth'] ?? '')), network);

  app.get('/battery/recharge-methods', async (request) => {
    const { include_recharge_only: rechargeOnly } = read(methodsSchema, request.query);
    const methods = await battery.methods.list();
    return {
      methods: rechargeOnly === 'true' ? methods.filter((method) => method.support_recharge) : methods,
    };
  });

  app.get('/battery/config', (request) => {
    // Called for its check alone: the answer is the same for every owner, but a request without a
    // valid token must fail.
    ownerOf(request);
    return {
      excess_account: battery.excessAccount.toRawString(),
      fund_receiver: battery.fundReceiver.toRawString(),
      message_ttl: MESSAGE_TTL,
    };
  });

  app.get('/battery/balance', async (request) => {
    const { balance, reserved } = await battery.accounts.of(ownerOf(request));
    return { balance: fromNano(balance), reserved: fromNano(reserved), units: 'ton' };
  });

  app.get('/battery/status', (request) => ({
    pending_transactions: battery.pendingOf(ownerOf(request)).map((id) => ({ id })),
  }));

  app.post('/battery/wallet/emulate', async (request, reply) => {
    const owner = ownerOf(request);
    const { consequences, offer } = await battery.foresee(read(bocSchema, request.body).boc, owner);
    // The offer travels in headers as text, because the body holds the consequences alone.
    reply.header('supported-by-battery', String(offer.supported));
    reply.header('allowed-by-battery', String(offer.allowed));
    return consequences;
  });

  app.post('/battery/message', async (request, reply) => {
    const owner = ownerOf(request);
    await battery.send(read(bocSchema, request.body).boc, owner);
    return reply.type('text/plain').send('');
  });

  app.post('/battery/gasless/estimate-cost/:jetton', async (request) => {
    ownerOf(request);
    const { jetton } = read(jettonSchema, request.params);
    const { payload } = read(gaslessSchema, request.body);
    return { commission: String(await battery.commission(payload, jetton)) };
  });

  // Lives as long as this registration and belongs to one network, so the same code can be
  // redeemed separately on the other.
  const redeemed = new Set<string>();
  app.post('/battery/promo-code/purchase', async (request) => {
    const owner = ownerOf(request);
    const code = read(promoSchema, request.body).promo_code.trim();
    const credit = creditOf(code);
    if (credit === undefined) return { success: false, error: { msg: 'This code does not exist' } };
    // Upper case matches how codes are looked up; otherwise "welcome" and "WELCOME" would count as
    // two uses of one code.
    const use = `${owner.toRawString()} ${code.toUpperCase()}`;
    if (redeemed.has(use)) return { success: false, error: { msg: 'This code has been used' } };
    // Marked before the credit is awaited. A second request arriving during that wait finds the
    // mark; marking afterwards would let both be credited.
    redeemed.add(use);
    await battery.accounts.credit(owner, credit, `Promo code ${code}`);
    return { success: true };
  });

  app.get<{ Params: { promo: string } }>('/battery/purchase-promo/verify/:promo', (request) => {
    if (!isPurchaseCode(request.params.promo)) throw new RequestError(404, 'This code does not exist');
    return {};
  });

  app.post('/battery/purchase/ios', async (request) => {
    const owner = ownerOf(request);
    const { transactions } = read(iosSchema, request.body);
    const accepted: { transaction_id: string }[] = [];
    for (const { id, promo } of transactions) {
      // The product is whatever stands before the first colon: "small:17" gives "small", and an
      // identifier without a colon is taken whole. The full identifier still goes to `redeem`.
      const [product = ''] = id.split(':', 1);
      // Refused transactions are simply left out of the answer, whereas the Android route reports
      // a success flag for each purchase.
      if (await purchases.redeem(owner, product, id, promo)) accepted.push({ transaction_id: id });
    }
    return { transactions: accepted };
  });

  app.post('/battery/purchase/android', async (request) => {
    const owner = ownerOf(request);
    // Purchases are redeemed concurrently, unlike the iOS ones, which go one after another.
    // Results keep the order of the request, and a single rejection fails the whole answer.
    const results = read(androidSchema, request.body).purchases.map(async ({ token, product_id }) => ({
      product_id,
      token,
      success: await purchases.redeem(owner, product_id, token),
    }));
    return { purchases: await Promise.all(results) };
  });

  registerHistoryPage(app, network, battery.accounts);
}

function requireOwner(owner: TokenOwner | undefined, network: NetworkName) {
  // An undefined owner has no network, so this one comparison refuses both a missing token and one
  // of the other network, and leaves `owner` defined below.
  if (owner?.network !== network) throw new RequestError(401, 'No proof token of this network');
  return owner.address;
}
