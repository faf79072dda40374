/*
 * Describes the endpoints for the chain's own records: blocks, transactions, raw accounts,
 * contract methods, configuration and validators, with storage providers in a class of their own.
 * Entries that give the same kind of record share a model, such as `Block` for a block by its id
 * and for the masterchain's head.
 */
import { defineApi, inBody, inPath, inQuery, required } from '../defineApi';
import { RawAccount } from '../models/accounts';
import { Block, Config, Validators } from '../models/blocks';
import { GetStorageProviders200Response, SendMessageRequest } from '../models/services';
import { MethodExecutionResult, Transaction, Transactions } from '../models/transactions';

const accountId = inPath('account_id');
/**
 * Shared by a block and the list of its transactions, whose paths differ only in their ending.
 */
const blockId = inPath('block_id');

/**
 * A transaction is found either by its own id or by the hash of a message, and both give a
 * `Transaction`. An account's transactions can be bounded on both sides by logical time, with
 * `after_lt` and `before_lt`. The arguments of a contract method are a list of texts in the query,
 * so numbers have to be written out. `sendMessage` needs its body and declares no reply.
 */
export class BlockchainApi extends defineApi({
  execGetMethod: {
    method: 'GET',
    path: '/v2/blockchain/accounts/{account_id}/methods/{method_name}',
    parameters: { accountId, methodName: inPath('method_name'), args: inQuery<string[]>('args') },
    reply: MethodExecutionResult,
  },
  getAccountTransactions: {
    method: 'GET',
    path: '/v2/blockchain/accounts/{account_id}/transactions',
    parameters: {
      accountId,
      afterLt: inQuery<number>('after_lt'),
      beforeLt: inQuery<number>('before_lt'),
      limit: inQuery<number>('limit'),
    },
    reply: Transactions,
  },
  getBlock: {
    method: 'GET',
    path: '/v2/blockchain/blocks/{block_id}',
    parameters: { blockId },
    reply: Block,
  },
  getBlockTransactions: {
    method: 'GET',
    path: '/v2/blockchain/blocks/{block_id}/transactions',
    parameters: { blockId },
    reply: Transactions,
  },
  getConfig: { method: 'GET', path: '/v2/blockchain/config', reply: Config },
  getMasterchainHead: { method: 'GET', path: '/v2/blockchain/masterchain-head', reply: Block },
  getRawAccount: {
    method: 'GET',
    path: '/v2/blockchain/accounts/{account_id}',
    parameters: { accountId },
    reply: RawAccount,
  },
  getTransaction: {
    method: 'GET',
    path: '/v2/blockchain/transactions/{transaction_id}',
    parameters: { transactionId: inPath('transaction_id') },
    reply: Transaction,
  },
  getTransactionByMessageHash: {
    method: 'GET',
    path: '/v2/blockchain/messages/{msg_id}/transaction',
    parameters: { msgId: inPath('msg_id') },
    reply: Transaction,
  },
  getValidators: { method: 'GET', path: '/v2/blockchain/validators', reply: Validators },
  sendMessage: {
    method: 'POST',
    path: '/v2/blockchain/message',
    parameters: { sendMessageRequest: required(inBody(SendMessageRequest)) },
  },
}) {}

/**
 * The entry has no `parameters`, since the path is fixed and nothing narrows the list.
 */
export class StorageApi extends defineApi({
  getStorageProviders: {
    method: 'GET',
    path: '/v2/storage/providers',
    reply: GetStorageProviders200Response,
  },
}) {}
