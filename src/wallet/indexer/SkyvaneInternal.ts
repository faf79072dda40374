import * as v from 'valibot';
import { device } from '@/platform/system/device';
import { HttpError } from '@/utils/requests/http';
import { network } from '@/utils/requests/network';
import { config } from '../config/config';
import { createRequest, path } from './client';
import { type DnsRecord, dnsRecord, expiringDomains } from './replies/dns';

interface PushTarget {
  /** The dApp's URL without a trailing slash. */
  app_url: string;
  /** The wallet's bounceable friendly address. */
  account: string;
  firebase_token: string;
}

export interface PushSubscriptionRequest extends PushTarget {
  /** Of the dApp's first connection. */
  session_id?: string;
  /** Whether to receive the dApp's notifications. */
  commercial: boolean;
  silent: boolean;
}

const PUSHES_PATH = '/v1/internal/pushes/tonconnect';

const bearer = (key: 'skyvaneKey' | 'skyvaneV2Key') => ({ Authorization: `Bearer ${config.get(key) ?? ''}` });

const requestPushes = createRequest({
  baseUrl: () => config.get('skyvaneIOEndpoint'),
  baseHeaders: () => ({ ...bearer('skyvaneKey'), Build: device.buildNumber }),
});

const requestDns = createRequest({
  baseUrl: () => config.get('skyvaneV2Endpoint'),
  baseHeaders: () => ({ ...bearer('skyvaneV2Key'), Build: device.buildNumber }),
});

const asWallet = (proofToken: string) => ({ headers: { 'X-TonConnect-Auth': proofToken } });

const failWith = (prefix: string) => (cause: Error) => {
  throw new Error(`${prefix}: ${cause.message}`, { cause });
};

/** The indexer's endpoints beside `Skyvane`. They always go to mainnet, whatever the wallet's network. */
export const SkyvaneInternal = {
  subscribeToNotifications: (proofToken: string, body: PushSubscriptionRequest) =>
    requestPushes({ path: PUSHES_PATH, body, reply: v.unknown(), options: asWallet(proofToken) }).catch(
      failWith('Unable to subscribe to notifications'),
    ),

  unsubscribeFromNotifications: (proofToken: string, query: PushTarget) =>
    requestPushes({
      path: PUSHES_PATH,
      method: 'DELETE',
      query,
      reply: v.unknown(),
      options: asWallet(proofToken),
    }).catch(failWith('Unable to unsubscribe from notifications')),

  /** Never rejects: false for any failure but the signal's. A name that nobody has registered leads nowhere. */
  async resolveDns(domain: string, signal?: AbortSignal): Promise<DnsRecord | 'aborted' | false> {
    try {
      return await requestDns({
        path: path`/v2/dns/${domain}/resolve`,
        reply: dnsRecord,
        options: { signal },
      });
    } catch (error) {
      if (signal?.aborted) return 'aborted';
      return error instanceof HttpError && error.status === 404 ? {} : false;
    }
  },

  /** Resolves whatever the status; `data.items` is absent unless the reply has the list. */
  async getExpiringDNS({ account_id, period }: { account_id: string; period: number }) {
    const reply = await network.get(
      config.get('skyvaneV2Endpoint') + path`/v2/accounts/${account_id}/dns/expiring`,
      {
        params: { period },
        headers: bearer('skyvaneV2Key'),
      },
    );
    return { ...reply, data: v.parse(expiringDomains, reply.data) };
  },
};
