/*
 * Runs the send flow on a road that turns each raw estimate into a fee quote and sends with
 * `sendTransfer` as it is.
 */
import type { SendRouteParams } from './feature';
import { toFeeQuote } from './fee-quote';
import { SendFlow } from './SendFlow';
import { estimateTransfer, sendTransfer } from './transfer';
import type { SendRoad } from './useSendCore';

const road: SendRoad = {
  estimate: async (...transfer) => toFeeQuote(await estimateTransfer(...transfer)),
  send: sendTransfer,
};

export const SendNew = (params: SendRouteParams) => <SendFlow params={params} road={road} />;
