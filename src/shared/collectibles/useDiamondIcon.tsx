import type { DrawTonDiamond } from '@verdane/uikit';
import { TonDiamondIcon } from '@/legacy-uikit/TonDiamondIcon/TonDiamondIcon';
import { AccentKey } from '@/legacy-uikit/theme/accents';
import { useAppSelector } from '@/store/hooks';
import { accentSelector, accentTonIconSelector } from '@/store/selectors';

/** The diamond that the user chose for the current wallet. */
export function useDiamondIcon() {
  const accent = useAppSelector(accentSelector);
  const accentTonIcon = useAppSelector(accentTonIconSelector);
  return { accent, accentTonIcon, hasDiamond: accent !== AccentKey.default && !!accentTonIcon };
}

/** How the kit's Toncoin icon draws that diamond. */
export function useDrawTonDiamond(): DrawTonDiamond | null {
  const { accent, accentTonIcon, hasDiamond } = useDiamondIcon();
  return hasDiamond
    ? (size) => <TonDiamondIcon id={accent} size={size} nftIcon={{ uri: accentTonIcon }} />
    : null;
}
