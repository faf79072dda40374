import { type Cell, loadMessageRelaxed, loadOutList, type MessageRelaxed } from '@ton/core';
import { attempt } from './bodies';

/**
 * The messages that a wallet was asked to send. Wallets up to version 4 hold them as references of the
 * request itself, later ones in a list of actions; both are told by what can be read from them.
 */
export function readRequestedMessages(request: Cell): MessageRelaxed[] {
  return request.refs.flatMap((reference) => {
    const message = attempt(() => loadMessageRelaxed(reference.beginParse()));
    if (message) return [message];
    const actions = attempt(() => loadOutList(reference.beginParse())) ?? [];
    return actions.flatMap((action) => (action.type === 'sendMsg' ? [action.outMsg] : []));
  });
}
