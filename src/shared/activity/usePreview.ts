import type { ActivityAction } from '@/wallet/activity/types';
import { useAreAmountsHidden } from '../privacy/AlwaysShowAmounts';
import { STARS } from '../privacy/useHideableFormatter';

/** The indexer's words for an action. Where they are all that shows, they may name an amount, and are hidden like it. */
export function usePreview({ simple_preview: preview }: ActivityAction, isSimplePreview = false) {
  const isHidden = useAreAmountsHidden() && isSimplePreview;
  return isHidden
    ? { ...preview, value: preview.value && STARS, description: preview.description && STARS }
    : preview;
}
