import type { SendRouteParams } from './feature';
import { estimateLegacy, sendLegacy } from './legacy-transfer';
import { SendFlow } from './SendFlow';
import type { SendRoad } from './useSendCore';

const road: SendRoad = { estimate: estimateLegacy, send: sendLegacy };

/** The older send screen. It alone sends USDT on Tron. Only developers and tests reach it. */
export const Send = (params: SendRouteParams) => <SendFlow params={params} road={road} withTron />;
