/*
 * Describes the endpoints that foretell what a message would do, and the one that reads a trace by
 * its id. The four emulations take the same required body and differ in the view they give: one
 * account's event, the whole event, the trace or the consequences for a wallet.
 */
import { defineApi, inBody, inHeader, inPath, required } from '../defineApi';
import { AccountEvent, Event, MessageConsequences } from '../models/events';
import { SendMessageRequest } from '../models/services';
import { Trace } from '../models/transactions';

const sendMessageRequest = required(inBody(SendMessageRequest));
/**
 * Goes with the emulations that give events or consequences; the one that gives a trace doesn't
 * take it.
 */
const acceptLanguage = inHeader('Accept-Language');

/** Runs an external message without sending it. */
export class EmulationApi extends defineApi({
  emulateMessageToAccountEvent: {
    method: 'POST',
    path: '/v2/accounts/{account_id}/events/emulate',
    parameters: { accountId: inPath('account_id'), sendMessageRequest, acceptLanguage },
    reply: AccountEvent,
  },
  emulateMessageToEvent: {
    method: 'POST',
    path: '/v2/events/emulate',
    parameters: { sendMessageRequest, acceptLanguage },
    reply: Event,
  },
  emulateMessageToTrace: {
    method: 'POST',
    path: '/v2/traces/emulate',
    parameters: { sendMessageRequest },
    reply: Trace,
  },
  emulateWalletMessage: {
    method: 'POST',
    path: '/v2/wallet/emulate',
    parameters: { sendMessageRequest, acceptLanguage },
    reply: MessageConsequences,
  },
}) {}

/**
 * Gives the same `Trace` model as `emulateMessageToTrace`, so one reader can serve both.
 */
export class TracesApi extends defineApi({
  getTrace: {
    method: 'GET',
    path: '/v2/traces/{trace_id}',
    parameters: { traceId: inPath('trace_id') },
    reply: Trace,
  },
}) {}
