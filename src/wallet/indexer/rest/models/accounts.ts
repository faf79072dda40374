/*
 * Maps account, lookup and subscription payloads between camel-case properties and the snake-case
 * keys of the JSON. Each `const` is a model that exists at run time, and the type of the same name
 * is derived from it, so a field is changed in one place. Small models go in as the second
 * argument of `field`, directly or through `listOf`, to build larger ones. That argument is
 * evaluated at load, so a nested model has to stand above its user.
 */
import { defineModel, field, type Int64, listOf, type ModelOf, optional } from '../defineModel';
import type { AccountStatus } from './enumerations';

export const AccountAddress = defineModel({
  address: field('address'),
  name: optional('name'),
  isScam: field<boolean>('is_scam'),
  icon: optional('icon'),
});
/**
 * The type can share its name with the `const` because TypeScript keeps types and values apart: in
 * an expression the name is the model, in an annotation it is the object shape.
 */
export type AccountAddress = ModelOf<typeof AccountAddress>;

export const AccountStorageInfo = defineModel({
  usedCells: field<Int64>('used_cells'),
  usedBits: field<Int64>('used_bits'),
  usedPublicCells: field<Int64>('used_public_cells'),
  lastPaid: field<number>('last_paid'),
  duePayment: field<Int64>('due_payment'),
});
export type AccountStorageInfo = ModelOf<typeof AccountStorageInfo>;

/**
 * `isScam` is optional here but not in `AccountAddress`, so readers of an account have to allow
 * for a missing flag. `AccountStatus` is only a type argument and is erased on compile, so it
 * checks nothing at run time.
 */
export const Account = defineModel({
  address: field('address'),
  balance: field<Int64>('balance'),
  lastActivity: field<number>('last_activity'),
  status: field<AccountStatus>('status'),
  interfaces: optional<string[]>('interfaces'),
  name: optional('name'),
  isScam: optional<boolean>('is_scam'),
  icon: optional('icon'),
  memoRequired: optional<boolean>('memo_required'),
  getMethods: field<string[]>('get_methods'),
});
export type Account = ModelOf<typeof Account>;

export const Accounts = defineModel({
  accounts: field('accounts', listOf(Account)),
});
export type Accounts = ModelOf<typeof Accounts>;

/**
 * `status` is declared without `AccountStatus` here, so comparing it with that enum gets no help
 * from the field's type.
 */
export const RawAccount = defineModel({
  address: field('address'),
  balance: field<Int64>('balance'),
  extraBalance: optional<Record<string, string>>('extra_balance'),
  code: optional('code'),
  data: optional('data'),
  lastTransactionLt: field<Int64>('last_transaction_lt'),
  status: field('status'),
  storage: field('storage', AccountStorageInfo),
});
export type RawAccount = ModelOf<typeof RawAccount>;

/**
 * The ids travel as one array, so a single account is still wrapped: `{ accountIds: [id] }`.
 */
export const GetAccountsRequest = defineModel({
  accountIds: field<string[]>('account_ids'),
});
export type GetAccountsRequest = ModelOf<typeof GetAccountsRequest>;

export const GetPublicKeyByAccountID200Response = defineModel({
  publicKey: field('public_key'),
});
export type GetPublicKeyByAccountID200Response = ModelOf<typeof GetPublicKeyByAccountID200Response>;

export const GetAccountInfoByStateInitRequest = defineModel({
  stateInit: field('state_init'),
});
export type GetAccountInfoByStateInitRequest = ModelOf<typeof GetAccountInfoByStateInitRequest>;

export const AccountInfoByStateInit = defineModel({
  publicKey: field('public_key'),
  address: field('address'),
});
export type AccountInfoByStateInit = ModelOf<typeof AccountInfoByStateInit>;

/**
 * A search hit has its own small shape rather than `AccountAddress`, so there is no scam flag or
 * icon to read from it.
 */
export const FoundAccountsAddressesInner = defineModel({
  address: field('address'),
  name: field('name'),
});
export type FoundAccountsAddressesInner = ModelOf<typeof FoundAccountsAddressesInner>;

export const FoundAccounts = defineModel({
  addresses: field('addresses', listOf(FoundAccountsAddressesInner)),
});
export type FoundAccounts = ModelOf<typeof FoundAccounts>;

/**
 * The three addresses are bare fields, not nested `AccountAddress` objects, so they bring no name
 * or scam flag with them.
 */
export const Subscription = defineModel({
  address: field('address'),
  walletAddress: field('wallet_address'),
  beneficiaryAddress: field('beneficiary_address'),
  amount: field<Int64>('amount'),
  period: field<number>('period'),
  startTime: field<number>('start_time'),
  timeout: field<number>('timeout'),
  lastPaymentTime: field<number>('last_payment_time'),
  lastRequestTime: field<number>('last_request_time'),
  subscriptionId: field('subscription_id'),
  failedAttempts: field<number>('failed_attempts'),
});
export type Subscription = ModelOf<typeof Subscription>;

export const Subscriptions = defineModel({
  subscriptions: field('subscriptions', listOf(Subscription)),
});
export type Subscriptions = ModelOf<typeof Subscriptions>;
