import { useEffect, useMemo } from 'react';
import { useNavigation } from '@/navigation/useNavigation';
import { mapNewNftToOldNftData, type OldNftItem } from '@/shared/collectibles/OldNftItem';
import { Toast } from '@/store/toast';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { Address } from '@/wallet/address/Address';
import { useNftsState } from '@/wallet/hooks/wallet-state';
import type { Wallet } from '@/wallet/Wallet';

/** An item of any owner: as it was last known, and soon as it is now. The screen closes if there is none. */
export function useNft(wallet: Wallet, address: string): OldNftItem | null {
  const raw = Address.parse(address).toRaw();
  const item = useNftsState(({ accountNfts, nfts }) => nfts[raw] ?? accountNfts[raw], [raw]);
  const nav = useNavigation();

  const giveUp = useEffectEvent(() => {
    if (item) return;
    Toast.fail('Error load nft');
    nav.goBack();
  });
  useEffect(() => {
    wallet.nfts.fetchByAddress(raw).catch(giveUp);
  }, [wallet, raw]);

  return useMemo(
    () => (item ? mapNewNftToOldNftData(item, wallet.address.ton.friendly) : null),
    [item, wallet],
  );
}
