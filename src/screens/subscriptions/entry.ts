export { CreateSubscription } from './CreateSubscription/CreateSubscription';
export { openSubscribeLink } from './openSubscribeLink';
export { Subscriptions } from './Subscriptions';
