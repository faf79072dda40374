import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { ConnectReplyBuilder } from '@/tonconnect/ConnectReplyBuilder';
import type { ConnectAnswer } from '@/tonconnect/connectApp';
import type { AppManifest } from '@/tonconnect/protocol';

declare module '@/utils/routes' {
  interface Routes {
    TonConnect: {
      manifest: AppManifest;
      replyBuilder: ConnectReplyBuilder;
      /** The request comes from a page in the built-in browser, which speaks to the current wallet. */
      isInternalBrowser: boolean;
      onConnect(answer: ConnectAnswer): void;
      onClose(): void;
    };
  }
}

export const connectFeature: Feature = {
  sheets: {
    TonConnect: { component: late(() => import('./TonConnectModal/TonConnectModal'), 'TonConnectModal') },
  },
};
