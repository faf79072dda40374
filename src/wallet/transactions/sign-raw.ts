import { Address, internal, loadStateInit } from '@ton/core';
import * as v from 'valibot';
import { type NanoAmount, parseNanoAmount } from '@/utils/amounts/amount';
import { omissible } from '@/utils/requests/omissible';
import { cellFromBase64 } from '../contracts/cellFromBase64';
import { rebuildBodyWithCustomExcessesAccount } from './rebuild-body';

/** A message that a connected app, a link or one of our own screens asks the wallet to send. */
export const signRawMessage = v.object({
  address: v.pipe(v.string(), v.nonEmpty()),
  amount: v.pipe(
    v.unknown(),
    v.transform(parseNanoAmount),
    v.custom<NanoAmount>((amount) => amount !== null),
  ),
  /** Both are bags of cells in Base64. */
  payload: omissible(v.string()),
  stateInit: omissible(v.string()),
});
export type SignRawMessage = v.InferOutput<typeof signRawMessage>;

/** Only a friendly address can ask for money to stay where nobody takes it. */
export function getBounceFlagFromAddress(address: string) {
  try {
    return !Address.isFriendly(address) || Address.parseFriendly(address).isBounceable;
  } catch {
    return true;
  }
}

/** All of it: an account's address is the hash of its whole state. */
export const parseStateInit = (stateInit: string | undefined) =>
  stateInit ? loadStateInit(cellFromBase64(stateInit).beginParse()) : undefined;

/** An exotic cell stands for another, such as an order that a library on the chain holds: nobody could read it here. */
function parseBody(payload: string | undefined) {
  const body = payload ? cellFromBase64(payload) : undefined;
  if (body?.isExotic) throw new TypeError('The payload is an exotic cell');
  return body;
}

/** Throws for an address, payload or state that can't be read. */
export function parseSignRawMessages(messages: readonly SignRawMessage[], excessesAccount?: string | null) {
  return messages.map(({ address, amount, payload, stateInit }) => {
    const body = parseBody(payload);
    return internal({
      to: address,
      value: BigInt(amount),
      bounce: getBounceFlagFromAddress(address),
      init: parseStateInit(stateInit),
      body: body && excessesAccount ? rebuildBodyWithCustomExcessesAccount(body, excessesAccount) : body,
    });
  });
}
