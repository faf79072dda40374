/*
 * Describes four account payloads once each and gets a compile-time type and four standalone
 * functions out of every description. A property is paired with its wire key, so `lastActivity`
 * belongs to `last_activity`, and `required` marks the fields that must be there. `ModelOf`
 * derives the type from the same description, so the two can't drift apart. The descriptions are
 * built while the module loads, so a model that nests another has to come after it.
 */
import { defineModel, field, type ModelOf, required } from './defineModel';

/** Text above 2^53. Read an amount with `asNanoAmount`. */
type Int64 = number | string;

export const accountModel = defineModel({
  address: required(field('address')),
  balance: required(field<Int64>('balance')),
  lastActivity: required(field<number>('last_activity')),
  status: required(field('status')),
  interfaces: field<string[]>('interfaces'),
  name: field('name'),
  isScam: field<boolean>('is_scam'),
  icon: field('icon'),
  memoRequired: field<boolean>('memo_required'),
  getMethods: required(field<string[]>('get_methods')),
});
export type Account = ModelOf<typeof accountModel>;
/**
 * Destructuring detaches these functions from the model, so they run without it as `this`. A model
 * function that relied on `this` would fail when called under these names.
 */
export const {
  fromJSON: AccountFromJSON,
  fromJSONTyped: AccountFromJSONTyped,
  toJSON: AccountToJSON,
  instanceOf: instanceOfAccount,
} = accountModel;

export const publicKeyModel = defineModel({
  publicKey: required(field('public_key')),
});
export type GetPublicKeyByAccountID200Response = ModelOf<typeof publicKeyModel>;
export const {
  fromJSON: GetPublicKeyByAccountID200ResponseFromJSON,
  fromJSONTyped: GetPublicKeyByAccountID200ResponseFromJSONTyped,
  toJSON: GetPublicKeyByAccountID200ResponseToJSON,
  instanceOf: instanceOfGetPublicKeyByAccountID200Response,
} = publicKeyModel;

/**
 * The `Int64` fields may hold text, and then `+` joins instead of adding: '5' + 1 gives '51'.
 */
export const accountStorageInfoModel = defineModel({
  usedCells: required(field<Int64>('used_cells')),
  usedBits: required(field<Int64>('used_bits')),
  usedPublicCells: required(field<Int64>('used_public_cells')),
  lastPaid: required(field<number>('last_paid')),
  duePayment: required(field<Int64>('due_payment')),
});
export type AccountStorageInfo = ModelOf<typeof accountStorageInfoModel>;
export const {
  fromJSON: AccountStorageInfoFromJSON,
  fromJSONTyped: AccountStorageInfoFromJSONTyped,
  toJSON: AccountStorageInfoToJSON,
  instanceOf: instanceOfAccountStorageInfo,
} = accountStorageInfoModel;

/**
 * `storage` takes the model object, not its `fromJSON`. Above `accountStorageInfoModel` this would
 * throw a ReferenceError at load, since a `const` can't be read before it is initialised.
 */
export const rawAccountModel = defineModel({
  address: required(field('address')),
  balance: required(field<Int64>('balance')),
  extraBalance: field<Record<string, string>>('extra_balance'),
  code: field('code'),
  data: field('data'),
  lastTransactionLt: required(field<Int64>('last_transaction_lt')),
  status: required(field('status')),
  storage: required(field('storage', accountStorageInfoModel)),
});
export type RawAccount = ModelOf<typeof rawAccountModel>;
export const {
  fromJSON: RawAccountFromJSON,
  fromJSONTyped: RawAccountFromJSONTyped,
  toJSON: RawAccountToJSON,
  instanceOf: instanceOfRawAccount,
} = rawAccountModel;
