/*
 * Models the steps an event is made of, from transfers and swaps to stakes and contract calls.
 * `Action` is the envelope that ties them together: a `type` tag, a `status`, one optional slot
 * for each kind of detail, and a `simplePreview` that doesn't depend on the kind. The detail
 * models reuse `AccountAddress`, `JettonPreview`, `NftItem` and `Price` as run-time values, so
 * those modules must have finished loading first. An import cycle back to this module could leave
 * them uninitialised when `defineModel` runs.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';
import { AccountAddress } from './accounts';
import { JettonPreview, NftItem, Price } from './assets';

/**
 * Sits beside the plain `comment` in the TON, jetton and NFT transfers. Both are optional there,
 * so a reader has to test for each one separately.
 */
export const EncryptedComment = defineModel({
  encryptionType: field('encryption_type'),
  cipherText: field('cipher_text'),
});
export type EncryptedComment = ModelOf<typeof EncryptedComment>;

/**
 * Texts are compared by exact case: 'GetGems' here is not the 'getgems' of the auction enums.
 * TypeScript also treats the enums as unrelated types, even where two members have the same text.
 */
export enum RefundTypeEnum {
  DnsTon = 'DNS.ton',
  DnsTg = 'DNS.tg',
  GetGems = 'GetGems',
}

/**
 * The enum is passed to `field` only as a type argument, so the list of allowed texts isn't
 * available to it at run time.
 */
export const Refund = defineModel({
  type: field<RefundTypeEnum>('type'),
  origin: field('origin'),
});
export type Refund = ModelOf<typeof Refund>;

export const TonTransferAction = defineModel({
  sender: field('sender', AccountAddress),
  recipient: field('recipient', AccountAddress),
  amount: field<Int64>('amount'),
  comment: optional('comment'),
  encryptedComment: optional('encrypted_comment', EncryptedComment),
  refund: optional('refund', Refund),
});
export type TonTransferAction = ModelOf<typeof TonTransferAction>;

export const ContractDeployAction = defineModel({
  address: field('address'),
  interfaces: field<string[]>('interfaces'),
});
export type ContractDeployAction = ModelOf<typeof ContractDeployAction>;

/**
 * Unlike in `TonTransferAction`, both parties are optional, so code shared by the two has to cope
 * with a missing sender or recipient. `sendersWallet` and `recipientsWallet` are separate bare
 * fields and don't replace the nested addresses.
 */
export const JettonTransferAction = defineModel({
  sender: optional('sender', AccountAddress),
  recipient: optional('recipient', AccountAddress),
  sendersWallet: field('senders_wallet'),
  recipientsWallet: field('recipients_wallet'),
  amount: field('amount'),
  comment: optional('comment'),
  encryptedComment: optional('encrypted_comment', EncryptedComment),
  refund: optional('refund', Refund),
  jetton: field('jetton', JettonPreview),
});
export type JettonTransferAction = ModelOf<typeof JettonTransferAction>;

/**
 * `nft` is a bare field here, while `AuctionBidAction` and `NftPurchaseAction` nest a whole
 * `NftItem` under the same name. Reading `nft.metadata` works only for those two.
 */
export const NftItemTransferAction = defineModel({
  sender: optional('sender', AccountAddress),
  recipient: optional('recipient', AccountAddress),
  nft: field('nft'),
  comment: optional('comment'),
  encryptedComment: optional('encrypted_comment', EncryptedComment),
  payload: optional('payload'),
  refund: optional('refund', Refund),
});
export type NftItemTransferAction = ModelOf<typeof NftItemTransferAction>;

export const SubscriptionAction = defineModel({
  subscriber: field('subscriber', AccountAddress),
  subscription: field('subscription'),
  beneficiary: field('beneficiary', AccountAddress),
  amount: field<Int64>('amount'),
  initial: field<boolean>('initial'),
});
export type SubscriptionAction = ModelOf<typeof SubscriptionAction>;

/**
 * Has the same three parties and keys as `SubscriptionAction` but no `amount` or `initial`, so the
 * two can't share code that reads a sum.
 */
export const UnSubscriptionAction = defineModel({
  subscriber: field('subscriber', AccountAddress),
  subscription: field('subscription'),
  beneficiary: field('beneficiary', AccountAddress),
});
export type UnSubscriptionAction = ModelOf<typeof UnSubscriptionAction>;

/**
 * This set differs from the one for purchases: 'DNS.ton' and 'NUMBER.tg' occur only for bids,
 * 'basic' only for purchases.
 */
export enum AuctionBidActionAuctionTypeEnum {
  DnsTon = 'DNS.ton',
  DnsTg = 'DNS.tg',
  NumberTg = 'NUMBER.tg',
  Getgems = 'getgems',
}

/**
 * `amount` is a nested `Price`, not a bare number as its name suggests: the figure is
 * `amount.value` and its unit `amount.tokenName`. `nft` may be absent, though `NftPurchaseAction`
 * doesn't mark it optional.
 */
export const AuctionBidAction = defineModel({
  auctionType: field<AuctionBidActionAuctionTypeEnum>('auction_type'),
  amount: field('amount', Price),
  nft: optional('nft', NftItem),
  bidder: field('bidder', AccountAddress),
  auction: field('auction', AccountAddress),
});
export type AuctionBidAction = ModelOf<typeof AuctionBidAction>;

export enum NftPurchaseActionAuctionTypeEnum {
  DnsTg = 'DNS.tg',
  Getgems = 'getgems',
  Basic = 'basic',
}

export const NftPurchaseAction = defineModel({
  auctionType: field<NftPurchaseActionAuctionTypeEnum>('auction_type'),
  amount: field('amount', Price),
  nft: field('nft', NftItem),
  seller: field('seller', AccountAddress),
  buyer: field('buyer', AccountAddress),
});
export type NftPurchaseAction = ModelOf<typeof NftPurchaseAction>;

export const DepositStakeAction = defineModel({
  amount: field<Int64>('amount'),
  staker: field('staker', AccountAddress),
});
export type DepositStakeAction = ModelOf<typeof DepositStakeAction>;

export const RecoverStakeAction = defineModel({
  amount: field<Int64>('amount'),
  staker: field('staker', AccountAddress),
});
export type RecoverStakeAction = ModelOf<typeof RecoverStakeAction>;

export enum JettonSwapActionDexEnum {
  Stonfi = 'stonfi',
  Dedust = 'dedust',
}

/**
 * Each side of the swap is spread over three fields with the same ending: `amountIn`,
 * `jettonWalletIn` and `jettonMasterIn` belong together, as do the three ending in `Out`. The
 * masters are previews with their own `decimals`, so one side's decimals must not be used for the
 * other side's amount.
 */
export const JettonSwapAction = defineModel({
  dex: field<JettonSwapActionDexEnum>('dex'),
  amountIn: field('amount_in'),
  amountOut: field('amount_out'),
  userWallet: field('user_wallet', AccountAddress),
  router: field('router', AccountAddress),
  jettonWalletIn: field('jetton_wallet_in'),
  jettonMasterIn: field('jetton_master_in', JettonPreview),
  jettonWalletOut: field('jetton_wallet_out'),
  jettonMasterOut: field('jetton_master_out', JettonPreview),
});
export type JettonSwapAction = ModelOf<typeof JettonSwapAction>;

export const SmartContractAction = defineModel({
  executor: field('executor', AccountAddress),
  contract: field('contract', AccountAddress),
  tonAttached: field<Int64>('ton_attached'),
  operation: field('operation'),
  payload: optional('payload'),
  refund: optional('refund', Refund),
});
export type SmartContractAction = ModelOf<typeof SmartContractAction>;

/**
 * `value` and both images are optional, while `accounts` is a list of nested addresses, so a
 * generic row can be drawn from this without looking at the detail slots.
 */
export const ActionSimplePreview = defineModel({
  name: field('name'),
  description: field('description'),
  actionImage: optional('action_image'),
  value: optional('value'),
  valueImage: optional('value_image'),
  accounts: field('accounts', listOf(AccountAddress)),
});
export type ActionSimplePreview = ModelOf<typeof ActionSimplePreview>;

/**
 * Apart from `Unknown`, each text is also the wire key of the matching slot in `Action`, capitals
 * included. A new kind needs both a member here and a slot there.
 */
export enum ActionTypeEnum {
  TonTransfer = 'TonTransfer',
  JettonTransfer = 'JettonTransfer',
  NftItemTransfer = 'NftItemTransfer',
  ContractDeploy = 'ContractDeploy',
  Subscribe = 'Subscribe',
  UnSubscribe = 'UnSubscribe',
  AuctionBid = 'AuctionBid',
  NftPurchase = 'NftPurchase',
  DepositStake = 'DepositStake',
  RecoverStake = 'RecoverStake',
  JettonSwap = 'JettonSwap',
  SmartContractExec = 'SmartContractExec',
  Unknown = 'Unknown',
}

export enum ActionStatusEnum {
  Ok = 'ok',
  Failed = 'failed',
}

/**
 * The detail keys are in Pascal case on the wire, unlike the snake-case `simple_preview`. With
 * `type` 'JettonSwap', the detail is under the key 'JettonSwap' and is read as `jettonSwap`. The
 * slots are all optional and the type doesn't link them to the tag, so checking `type` doesn't
 * narrow them: test the slot too. 'Unknown' has no slot, which leaves `simplePreview` to show.
 */
export const Action = defineModel({
  type: field<ActionTypeEnum>('type'),
  status: field<ActionStatusEnum>('status'),
  tonTransfer: optional('TonTransfer', TonTransferAction),
  contractDeploy: optional('ContractDeploy', ContractDeployAction),
  jettonTransfer: optional('JettonTransfer', JettonTransferAction),
  nftItemTransfer: optional('NftItemTransfer', NftItemTransferAction),
  subscribe: optional('Subscribe', SubscriptionAction),
  unSubscribe: optional('UnSubscribe', UnSubscriptionAction),
  auctionBid: optional('AuctionBid', AuctionBidAction),
  nftPurchase: optional('NftPurchase', NftPurchaseAction),
  depositStake: optional('DepositStake', DepositStakeAction),
  recoverStake: optional('RecoverStake', RecoverStakeAction),
  jettonSwap: optional('JettonSwap', JettonSwapAction),
  smartContractExec: optional('SmartContractExec', SmartContractAction),
  simplePreview: field('simple_preview', ActionSimplePreview),
});
export type Action = ModelOf<typeof Action>;
