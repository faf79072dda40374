import { useFocusEffect } from '@verdane/uikit';
import { useCallback, useEffect, useMemo, useState } from 'react';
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
  const { goBack } = useNavigation();
  const [failed, setFailed] = useState('');

  const giveUp = useEffectEvent((asked: string) => {
    if (item || asked !== raw) return;
    Toast.fail('Error load nft');
    setFailed(asked);
  });
  useEffect(() => {
    wallet.nfts.fetchByAddress(raw).catch(() => giveUp(raw));
  }, [wallet, raw]);

  // Beneath another screen it may come yet, with the wallet's list.
  const isMissing = !item && failed === raw;
  useFocusEffect(
    useCallback(() => {
      if (isMissing) goBack();
    }, [isMissing, goBack]),
  );

  return useMemo(
    () => (item ? mapNewNftToOldNftData(item, wallet.address.ton.friendly) : null),
    [item, wallet],
  );
}
