import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { type DeeplinkRequest, TON_CONNECT_PREFIX } from '@/navigation/links';
import type { ConnectReplyBuilder } from '@/tonconnect/ConnectReplyBuilder';
import type { ConnectAnswer } from '@/tonconnect/connectApp';
import type { AppManifest } from '@/tonconnect/protocol';
import { setReturn } from '@/tonconnect/return-strategy';
import { useRemoteBridge } from './useRemoteBridge';

declare module '@/utils/routes' {
  interface Routes {
    TonConnect: {
      manifest: AppManifest;
      replyBuilder: ConnectReplyBuilder;
      /** The request comes from a page in the built-in browser, which speaks to the current wallet. */
      isInternalBrowser: boolean;
      /** Aborts when that page has gone. */
      signal?: AbortSignal;
      onConnect(answer: ConnectAnswer): void;
      onClose(): void;
    };
  }
}

/** Such a link brings a request, or only leads back to one that waits: the official "Open wallet" button. */
async function openConnectLink({ query, origin, open, resolveParams }: DeeplinkRequest) {
  const pageUrl = await resolveParams.page;
  setReturn(origin, query.ret);
  if (!query.r || !query.v || !query.id) return;
  const { TonConnectRemoteBridge } = await import('@/tonconnect/bridge/TonConnectRemoteBridge');
  await TonConnectRemoteBridge.handleConnectDeeplink(query, open, pageUrl);
}

export const connectFeature: Feature = {
  sheets: {
    TonConnect: { component: late(() => import('./TonConnectModal/TonConnectModal'), 'TonConnectModal') },
  },
  links: {
    '/': (request) => request.prefix === TON_CONNECT_PREFIX && openConnectLink(request),
    '/ton-connect/*': openConnectLink,
  },
  tasks: { Tabs: [useRemoteBridge] },
};
