import { reachability } from '@/platform/system/reachability';
import { delay } from '@/utils/timing/delay';
import { Address } from '@/wallet/address/Address';
import { DNS } from '@/wallet/address/DNS';
import { SkyvaneInternal } from '@/wallet/indexer/SkyvaneInternal';

export const LOOKUP_DEBOUNCE_MS = 1000;
const OFFLINE_RETRY_MS = 1000;

/** The address is null when the name points to no wallet. After a failure nothing is known of it. */
export type LookupResult = { address: string | null; hasFailed?: boolean } | 'aborted';

export interface LookupOptions {
  /** The name is complete, and the scanner behind it can't read another code until it gets an answer. */
  isScanned?: boolean;
}

const isOffline = () => reachability.current === false;

async function lookUp(domain: string, signal: AbortSignal, options: LookupOptions): Promise<LookupResult> {
  const wasOffline = isOffline();
  if (wasOffline && options.isScanned) return { address: null, hasFailed: true };
  const record = await SkyvaneInternal.resolveDns(domain, signal);
  if (record === 'aborted') return record;
  if (!record && !options.isScanned && (wasOffline || isOffline())) {
    // Nothing is known about the name yet, so the lookup goes on until the network is back.
    await delay(OFFLINE_RETRY_MS);
    return lookUp(domain, signal, options);
  }
  if (!record) return { address: null, hasFailed: true };
  const { wallet } = record;
  if (!wallet) return { address: null };
  return { address: Address.parse(wallet.address).toFriendly({ bounceable: !wallet.account?.is_wallet }) };
}

/** Resolves a name while it is being typed: debounced, and a newer lookup or `cancel` aborts the one before. */
export function createDomainLookup() {
  let cancel = () => {};

  return {
    cancel: () => cancel(),
    resolve(domain: string, options: LookupOptions = {}) {
      cancel();
      if (!DNS.mayBeName(domain)) return Promise.resolve<LookupResult>({ address: null });
      return new Promise<LookupResult>((resolve) => {
        const request = new AbortController();
        const timer = setTimeout(
          () => lookUp(domain, request.signal, options).then(resolve),
          options.isScanned ? 0 : LOOKUP_DEBOUNCE_MS,
        );
        cancel = () => {
          clearTimeout(timer);
          request.abort();
          resolve('aborted');
        };
      });
    },
  };
}
