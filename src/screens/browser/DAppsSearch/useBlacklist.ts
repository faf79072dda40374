/*
 * Fetches the list of blacklisted app addresses once for each mounted user of the hook, and checks
 * the reply's shape before it is used.
 */
import { useEffect, useState } from 'react';
import * as v from 'valibot';
import { config } from '@/wallet/config/config';
import { network } from '@/wallet/network';

const blacklistReply = v.object({ dapps: v.array(v.object({ url: v.string() })) });

async function fetchBlacklisted(): Promise<string[]> {
  const { data } = await network.get(`${config.get('scamEndpoint')}/v1/tonconnect/blacklisted`, {});
  // A reply of another shape throws here, which the hook treats like a failed request: the list
  // stays empty.
  return v.parse(blacklistReply, data).dapps.map(({ url }) => url);
}

/** Addresses of apps that the scam service warns of; empty until it has answered. */
export function useBlacklist(): readonly string[] {
  const [blacklist, setBlacklist] = useState<string[]>([]);
  useEffect(() => {
    fetchBlacklisted().then(setBlacklist, () => {});
  }, []);
  return blacklist;
}
