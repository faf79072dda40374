import { useEffect } from 'react';
import { AccentKey, getAccentIdByDiamondsNFT } from '@/legacy-uikit/theme/accents';
import { useAppDispatch } from '@/store/hooks';
import { mainActions } from '@/store/main/slice';
import { useNftsState } from '@/wallet/hooks/wallet-state';

/** Keeps the accent and the Toncoin icon in step with the current wallet's selected diamond. */
export function useDiamondsChecker(): void {
  const diamond = useNftsState(({ selectedDiamond }) => selectedDiamond);
  const dispatch = useAppDispatch();

  useEffect(() => {
    dispatch(mainActions.setAccent(diamond ? getAccentIdByDiamondsNFT(diamond) : AccentKey.default));
    dispatch(mainActions.setTonCustomIcon(diamond?.metadata.image_diamond ?? null));
  }, [diamond, dispatch]);
}
