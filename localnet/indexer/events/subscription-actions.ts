/*
 * Recognises two messages between a wallet and its plugin, the payment and the order to destruct,
 * by the operation in the body. In both the sender is taken as the subscriber and the receiver, by
 * its raw address, as the subscription. Other steps, and those without a source, give null.
 */
import { formatTon } from '../format';
import { operationOf } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Recogniser } from './action';
import { cameBack, follow, hasFailed, spent } from './covering';

/** A wallet pays its plugin: when it installs it, and whenever the plugin asks. */
export const subscribe: Recogniser = async (step, { refer }) => {
  const { source, destination, value, body, init } = step;
  if (!source || operationOf(body) !== operations.pluginPayment) return null;
  const subscriber = await refer(source);
  // `initial` is false when init is null. Money that came back leaves `moved` empty, but the
  // payment remains an action.
  return {
    covers: [step],
    action: {
      type: 'Subscribe',
      failed: hasFailed(step),
      payload: { subscriber, subscription: destination.toRawString(), amount: value, initial: init !== null },
      preview: {
        name: 'Subscription',
        description: `Paying ${formatTon(value)} for a subscription`,
        value: formatTon(value),
        accounts: [subscriber],
      },
      parties: [source],
      moved: cameBack(step) ? [] : spent(step),
    },
  };
};

export const unsubscribe: Recogniser = async (step, { refer }) => {
  const { source, destination, body } = step;
  if (!source || operationOf(body) !== operations.pluginDestruct) return null;
  const subscriber = await refer(source);
  // Whatever value the message carries, no amount and no `moved` are reported.
  return {
    covers: follow(step, [operations.pluginDestruct]),
    action: {
      type: 'UnSubscribe',
      failed: hasFailed(step),
      payload: { subscriber, subscription: destination.toRawString() },
      preview: { name: 'Unsubscription', description: 'Cancelling a subscription', accounts: [subscriber] },
      parties: [source],
    },
  };
};
