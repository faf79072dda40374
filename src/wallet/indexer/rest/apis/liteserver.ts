/*
 * Describes the endpoints that pass on a liteserver's own calls, at a lower level than the indexed
 * records. Most work on one block or account named in the path, and each has a reply model of its
 * own. The descriptors shared by several calls stand at the top; those with a different place or
 * strictness in a single call are written out there.
 */
import { defineApi, inBody, inPath, inQuery, required } from '../defineApi';
import {
  GetAccountStateLiteServer200Response,
  GetAllShardsInfoLiteServer200Response,
  GetBlockHeaderLiteServer200Response,
  GetBlockLiteServer200Response,
  GetBlockProofLiteServer200Response,
  GetConfigAllLiteServer200Response,
  GetListBlockTransactionsLiteServer200Response,
  GetMasterchainInfoExtLiteServer200Response,
  GetMasterchainInfoLiteServer200Response,
  GetShardBlockProofLiteServer200Response,
  GetShardInfoLiteServer200Response,
  GetStateLiteServer200Response,
  GetTimeLiteServer200Response,
  GetTransactionsLiteServer200Response,
  SendMessageLiteServer200Response,
  SendMessageLiteServerRequest,
} from '../models/liteserver';

/**
 * For the path only. The list of a block's transactions also takes an `account_id`, but in the
 * query and optional, so it declares its own.
 */
const accountId = inPath('account_id');
const blockId = inPath('block_id');
/**
 * Required by each of the five calls that take it: the block header, the block proof, the whole
 * configuration, the list of a block's transactions and the extended masterchain info.
 */
const mode = required(inQuery<number>('mode'));
/**
 * How many transactions to give, required both for a block's list and for an account's.
 */
const count = required(inQuery<number>('count'));

/**
 * `lt` differs between two calls: in a block's list it is an optional place to go on from,
 * together with `account_id`, while an account's transactions need both `lt` and `hash` to name
 * where to start. A block proof has no block in its path; it goes from `known_block` to a
 * `target_block` that may be left out. A shard's id has 64 bits, more than a JavaScript number
 * holds exactly, so `shard` isn't typed as a number, unlike `workchain`. `sendMessageLiteServer`
 * declares a reply.
 */
export class LiteServerApi extends defineApi({
  getAccountStateLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_account_state/{account_id}',
    parameters: { accountId },
    reply: GetAccountStateLiteServer200Response,
  },
  getAllShardsInfoLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_all_shards_info/{block_id}',
    parameters: { blockId },
    reply: GetAllShardsInfoLiteServer200Response,
  },
  getBlockHeaderLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_block_header/{block_id}',
    parameters: { blockId, mode },
    reply: GetBlockHeaderLiteServer200Response,
  },
  getBlockLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_block/{block_id}',
    parameters: { blockId },
    reply: GetBlockLiteServer200Response,
  },
  getBlockProofLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_block_proof',
    parameters: {
      knownBlock: required(inQuery('known_block')),
      targetBlock: inQuery('target_block'),
      mode,
    },
    reply: GetBlockProofLiteServer200Response,
  },
  getConfigAllLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_config_all/{block_id}',
    parameters: { blockId, mode },
    reply: GetConfigAllLiteServer200Response,
  },
  getListBlockTransactionsLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/list_block_transactions/{block_id}',
    parameters: { blockId, mode, count, accountId: inQuery('account_id'), lt: inQuery<number>('lt') },
    reply: GetListBlockTransactionsLiteServer200Response,
  },
  getMasterchainInfoExtLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_masterchain_info_ext',
    parameters: { mode },
    reply: GetMasterchainInfoExtLiteServer200Response,
  },
  getMasterchainInfoLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_masterchain_info',
    reply: GetMasterchainInfoLiteServer200Response,
  },
  getShardBlockProofLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_shard_block_proof/{block_id}',
    parameters: { blockId },
    reply: GetShardBlockProofLiteServer200Response,
  },
  getShardInfoLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_shard_info/{block_id}',
    parameters: {
      blockId,
      workchain: required(inQuery<number>('workchain')),
      shard: required(inQuery('shard')),
      exact: required(inQuery<boolean>('exact')),
    },
    reply: GetShardInfoLiteServer200Response,
  },
  getStateLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_state/{block_id}',
    parameters: { blockId },
    reply: GetStateLiteServer200Response,
  },
  getTimeLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_time',
    reply: GetTimeLiteServer200Response,
  },
  getTransactionsLiteServer: {
    method: 'GET',
    path: '/v2/liteserver/get_transactions/{account_id}',
    parameters: {
      accountId,
      count,
      lt: required(inQuery<number>('lt')),
      hash: required(inQuery('hash')),
    },
    reply: GetTransactionsLiteServer200Response,
  },
  sendMessageLiteServer: {
    method: 'POST',
    path: '/v2/liteserver/send_message',
    parameters: { sendMessageLiteServerRequest: required(inBody(SendMessageLiteServerRequest)) },
    reply: SendMessageLiteServer200Response,
  },
}) {}
