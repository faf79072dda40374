import { useEffect, useMemo } from 'react';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useNftsState } from '@/wallet/hooks/wallet-state';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { makeCustomNftItem } from '@/wallet/managers/CustomNftItem';
import type { Wallet } from '@/wallet/Wallet';

const requestsUnderWay = new Set<string>();

/** Several rows may show one item. A failure leaves them without it until one is drawn again. */
async function fetchOnce(wallet: Wallet, address: string) {
  const request = `${wallet.identifier}/${address}`;
  if (requestsUnderWay.has(request)) return;
  requestsUnderWay.add(request);
  await wallet.nfts.fetchByAddress(address).catch(() => {});
  requestsUnderWay.delete(request);
}

/** Any NFT, whoever owns it. It is fetched only if the wallet's NFT manager doesn't have it yet, and stays there. */
export function useNftItemByAddress(address?: string, { existingNft }: { existingNft?: NftItem } = {}) {
  const wallet = useWallet();
  const raw = address && Address.parse(address).toRaw();
  const cached = useNftsState(
    ({ accountNfts, nfts }) => (raw ? (accountNfts[raw] ?? nfts[raw]) : undefined),
    [raw],
  );
  const item = existingNft ?? cached;

  useEffect(() => {
    if (wallet && raw && !item) void fetchOnce(wallet, raw);
  }, [wallet, raw, item]);

  return useMemo(() => ({ data: item && makeCustomNftItem(item) }), [item]);
}
