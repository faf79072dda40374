/*
 * Describes three GET endpoints as data: the path, its parameters and the model of the reply. Each
 * class extends what `defineApi` makes of its table, so an endpoint is added as an entry, not as a
 * method body.
 */
import { defineApi, inPath } from './defineApi';
import { accountModel, publicKeyModel, rawAccountModel } from './models';

const accountId = inPath('account_id');

export class AccountsApi extends defineApi({
  getAccount: {
    method: 'GET',
    path: '/v2/accounts/{account_id}',
    parameters: { accountId },
    reply: accountModel,
  },
  getPublicKeyByAccountID: {
    method: 'GET',
    path: '/v2/accounts/{account_id}/publickey',
    parameters: { accountId },
    reply: publicKeyModel,
  },
}) {}

export class BlockchainApi extends defineApi({
  getRawAccount: {
    method: 'GET',
    path: '/v2/blockchain/accounts/{account_id}',
    parameters: { accountId },
    reply: rawAccountModel,
  },
}) {}
