/*
 * Checks the details of an action, which sit under a key named after its type. Each schema is
 * wrapped in `maybe`, so details that fail come out as undefined and don't fail the action around
 * them. Inside, the choice of wrapper decides how much is lost: `maybe` drops one field, whereas a
 * bare schema or `ifPresent` gives up the whole payload.
 */
import * as v from 'valibot';
import { accountReference, address, amount, ifPresent, jettonPreview, maybe, text } from './fields';
import { nftItem, price } from './nfts';

/**
 * An odd comment is dropped and the transfer stays.
 */
const notes = {
  comment: maybe(v.string()),
  encrypted_comment: maybe(v.object({ encryption_type: v.string(), cipher_text: v.string() })),
};
/**
 * A side may be absent or null, but an odd one discards the payload: a transfer to `{ address:
 * 'nobody' }` must not pass for one that names no recipient.
 */
const parties = { sender: ifPresent(accountReference), recipient: ifPresent(accountReference) };
/**
 * Both are needed, since an amount means nothing without the decimals of its token.
 */
const jettons = { amount, jetton: jettonPreview };
const election = { amount: maybe(amount) };
/**
 * Shared by deposits, withdrawals and requests to withdraw. All its fields may be absent, so even
 * an empty object passes.
 */
const stake = maybe(
  v.object({ ...election, pool: maybe(accountReference), implementation: maybe(v.string()) }),
);

/** What an action tells beside its preview, by the action's type. */
export const payloads = {
  TonTransfer: maybe(v.object({ ...parties, ...notes, amount })),
  JettonTransfer: maybe(v.object({ ...parties, ...notes, ...jettons })),
  JettonMint: maybe(v.object({ recipient: maybe(accountReference), ...jettons })),
  JettonBurn: maybe(v.object({ sender: maybe(accountReference), ...jettons })),
  JettonSwap: maybe(
    v.object({
      user_wallet: accountReference,
      /** Where TON is a side, these have its amount in place of the token and its amount. */
      ton_in: maybe(amount),
      ton_out: maybe(amount),
      amount_in: maybe(amount),
      amount_out: maybe(amount),
      jetton_master_in: maybe(jettonPreview),
      jetton_master_out: maybe(jettonPreview),
    }),
  ),
  NftItemTransfer: maybe(v.object({ ...parties, ...notes, nft: address })),
  NftPurchase: maybe(
    v.object({
      amount: price,
      nft: nftItem,
      seller: maybe(accountReference),
      buyer: maybe(accountReference),
    }),
  ),
  AuctionBid: maybe(v.object({ amount: price, nft: maybe(nftItem) })),
  ContractDeploy: maybe(v.object({ address })),
  SmartContractExec: maybe(
    v.object({
      contract: accountReference,
      ton_attached: amount,
      operation: text,
      payload: maybe(v.string()),
    }),
  ),
  Subscribe: maybe(v.object({ subscription: address, amount: maybe(amount) })),
  UnSubscribe: maybe(v.object({ subscription: address })),
  DepositStake: stake,
  WithdrawStake: stake,
  WithdrawStakeRequest: stake,
  ElectionsDepositStake: maybe(v.object(election)),
  ElectionsRecoverStake: maybe(v.object(election)),
};

export type ActionType = keyof typeof payloads;

/**
 * `maybe` adds undefined to each output; it is taken off here, for use once a payload is known to
 * be there.
 */
export type ActionPayloads = {
  [Type in ActionType]: NonNullable<v.InferOutput<(typeof payloads)[Type]>>;
};
