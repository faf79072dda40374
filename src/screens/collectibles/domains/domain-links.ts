import { useEffect, useState } from 'react';
import { HttpError } from '@/utils/requests/http';
import { Address } from '@/wallet/address/Address';
import type { Wallet } from '@/wallet/Wallet';

/** Where a name leads: to a wallet's friendly address, or nowhere. Without an answer it isn't known. */
export type DomainLink = { status: 'loading' | 'failed' } | { status: 'known'; walletAddress: string | null };

const unlinked: DomainLink = { status: 'known', walletAddress: null };

const RESOLVED_MS = 10_000;
/** The indexer may tell the old address for a while. */
const CHANGED_MS = 20_000;

const domainLinkCache = new Map<string, { walletAddress: string | null; expiresAt: number }>();

function readCache(domain: string): DomainLink | undefined {
  const entry = domainLinkCache.get(domain);
  if (entry && entry.expiresAt > Date.now()) return { status: 'known', walletAddress: entry.walletAddress };
  domainLinkCache.delete(domain);
  return undefined;
}

const writeCache = (domain: string, walletAddress: string | null, lifetimeMs: number) =>
  domainLinkCache.set(domain, { walletAddress, expiresAt: Date.now() + lifetimeMs });

async function resolveLink({ skyvane }: Wallet, domain: string): Promise<DomainLink> {
  try {
    const { wallet } = await skyvane.dns.dnsResolve(domain);
    return { status: 'known', walletAddress: wallet ? Address.parse(wallet.address).toFriendly() : null };
  } catch (error) {
    // Whoever took a failure for "not linked" would write over a link.
    const isUnlinked = error instanceof HttpError && error.status === 404;
    return isUnlinked ? { status: 'known', walletAddress: null } : { status: 'failed' };
  }
}

/** A name isn't looked up before its owner is known. */
export function useDomainLink(wallet: Wallet, domain: string, hasOwner: boolean) {
  const [link, setLink] = useState<DomainLink>(() => readCache(domain) ?? { status: 'loading' });

  useEffect(() => {
    if (!hasOwner || link.status !== 'loading') return;
    let isCurrent = true;
    void resolveLink(wallet, domain).then((resolved) => {
      if (resolved.status === 'known') writeCache(domain, resolved.walletAddress, RESOLVED_MS);
      if (isCurrent) setLink(resolved);
    });
    return () => {
      isCurrent = false;
    };
  }, [wallet, domain, hasOwner, link.status]);

  return {
    link: hasOwner || link.status === 'known' ? link : unlinked,
    resolveAgain: () => setLink({ status: 'loading' }),
    /** After the chain has been told. */
    changeLink(walletAddress: string | null) {
      writeCache(domain, walletAddress, CHANGED_MS);
      setLink({ status: 'known', walletAddress });
    },
  };
}
