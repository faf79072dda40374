import { estimateClassic, sendClassic } from './classic-transfer';
import type { SendRouteParams } from './feature';
import { SendFlow } from './SendFlow';
import type { SendRoad } from './useSendCore';

const road: SendRoad = { estimate: estimateClassic, send: sendClassic };

/** The older send screen. It alone sends USDT on Tron. Only developers and tests reach it. */
export const Send = (params: SendRouteParams) => <SendFlow params={params} road={road} withTron />;
