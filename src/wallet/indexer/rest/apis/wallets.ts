/*
 * Declares the indexer's backup, account lookup and TON Connect calls as tables, from which
 * `defineApi` builds a class with a plain and a Raw method per row. A proof has to come before
 * either backup call, since both reject without a request when the token is missing.
 */
import { asBody, defineApi, inBody, inHeader, inPath, required } from '../defineApi';
import { AccountInfoByStateInit, Accounts, GetAccountInfoByStateInitRequest } from '../models/accounts';
import {
  GetTonConnectPayload200Response,
  GetWalletBackup200Response,
  Seqno,
  TonConnectProof200Response,
  TonConnectProofRequest,
} from '../models/services';

/** The wallet's proof token, which `tonConnectProof` gives. */
const xTonConnectAuth = required(inHeader('X-TonConnect-Auth'));

/**
 * The backup goes up as raw bytes but comes down as JSON. `setWalletBackup` names no reply, so its
 * promise resolves to undefined.
 */
export class WalletApi extends defineApi({
  getWalletBackup: {
    method: 'GET',
    path: '/v2/wallet/backup',
    parameters: { xTonConnectAuth },
    reply: GetWalletBackup200Response,
  },
  setWalletBackup: {
    method: 'PUT',
    path: '/v2/wallet/backup',
    parameters: { xTonConnectAuth, body: required(asBody()) },
  },
  tonConnectProof: {
    method: 'POST',
    path: '/v2/wallet/auth/proof',
    parameters: { tonConnectProofRequest: required(inBody(TonConnectProofRequest)) },
    reply: TonConnectProof200Response,
  },
}) {}

/**
 * Path values are percent-encoded: the account `0:ab` is asked for as `0%3Aab`.
 */
export class WalletsApi extends defineApi({
  getAccountSeqno: {
    method: 'GET',
    path: '/v2/wallet/{account_id}/seqno',
    parameters: { accountId: inPath('account_id') },
    reply: Seqno,
  },
  getWalletsByPublicKey: {
    method: 'GET',
    path: '/v2/pubkeys/{public_key}/wallets',
    parameters: { publicKey: inPath('public_key') },
    reply: Accounts,
  },
}) {}

/**
 * `getTonConnectPayload` has no parameters, so call options are its first argument, not its
 * second.
 */
export class ConnectApi extends defineApi({
  getAccountInfoByStateInit: {
    method: 'POST',
    path: '/v2/tonconnect/stateinit',
    parameters: { getAccountInfoByStateInitRequest: required(inBody(GetAccountInfoByStateInitRequest)) },
    reply: AccountInfoByStateInit,
  },
  getTonConnectPayload: {
    method: 'GET',
    path: '/v2/tonconnect/payload',
    reply: GetTonConnectPayload200Response,
  },
}) {}
