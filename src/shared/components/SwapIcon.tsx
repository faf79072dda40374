import { memo, useEffect } from 'react';
import { SwapArrows, useSwapArrows } from '@/legacy-uikit/SwapArrows/SwapArrows';
import { getSwapShownCount, setSwapShownCount } from '@/store/main/storage';

const HINT_DELAY_MS = 2000;
const MAX_HINTS = 2;

/** Two arrows that, if `animated`, draw attention to themselves the first two times they are shown. */
export const SwapIcon = memo(function SwapIcon({ animated }: { animated?: boolean }) {
  const { progress, play } = useSwapArrows();

  useEffect(() => {
    if (!animated) return;
    const timer = setTimeout(async () => {
      // A hint is not worth an error.
      const count = await getSwapShownCount().catch(() => MAX_HINTS);
      if (count < MAX_HINTS) play(() => setSwapShownCount(count + 1).catch(() => {}));
    }, HINT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [animated, play]);

  return <SwapArrows progress={progress} travel={30} />;
});
