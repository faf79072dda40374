import { type ReactNode, useEffect, useState } from 'react';
import { LoadNotice } from '@/shared/components/LoadNotice';
import { useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';

/** Fetches the providers while there are none. Returns what to show meanwhile, null once they are there. */
export function useCatalogue(isMissing: boolean): ReactNode {
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (!isMissing || hasFailed) return;
    let isCurrent = true;
    const { fetchMethodsToBuy } = useMethodsToBuyStore.getState().actions;
    // An empty catalogue is a failure too: it would be waited for without end.
    const endWaiting = () => isCurrent && setFailed(true);
    fetchMethodsToBuy().then(endWaiting, endWaiting);
    return () => {
      isCurrent = false;
    };
  }, [isMissing, hasFailed]);

  return isMissing ? <LoadNotice hasFailed={hasFailed} onRetry={() => setFailed(false)} /> : null;
}
