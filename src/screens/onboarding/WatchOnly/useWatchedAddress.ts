import { useEffect, useState } from 'react';
import { createDomainLookup, type LookupOptions } from '@/shared/recipient/domain-lookup';
import { readTransferLink } from '@/shared/recipient/transfer-link';
import { isValidAddress } from '@/wallet/address/helpers';

export interface WatchedAddress {
  address: string;
  /** As typed, in lower case. */
  domain?: string;
}

/** Reads an address, a transfer link or a name, "alice" being short for "alice.ton". The last text always wins. */
export function useWatchedAddress() {
  const [watched, setWatched] = useState<WatchedAddress | null>(null);
  const [isLookingUp, setLookingUp] = useState(false);
  const [lookup] = useState(createDomainLookup);
  useEffect(() => lookup.cancel, [lookup]);

  /** False when the text names no address. */
  async function read(text: string, options?: LookupOptions): Promise<boolean> {
    lookup.cancel();
    setLookingUp(false);
    setWatched(null);
    const link = readTransferLink(text);
    if (!text || link?.hasPayload) return false;

    const target = link?.address ?? text;
    if (isValidAddress(target)) {
      setWatched({ address: target });
      return true;
    }

    const domain = target.toLowerCase();
    setLookingUp(true);
    const result = await lookup.resolve(domain.includes('.') ? domain : `${domain}.ton`, options);
    if (result === 'aborted') return true;
    setLookingUp(false);
    if (result.address) setWatched({ address: result.address, domain });
    return result.address !== null;
  }

  return { watched, isLookingUp, read };
}
