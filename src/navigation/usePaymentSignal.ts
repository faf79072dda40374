import { useEffect } from 'react';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import type { PaymentSignal } from '@/wallet/send/build-boc';
import { usePageIsBare } from './open-requests';

/** `useUnmountSignal` for a page that signs. A sheet takes the plain one, since it opens others above itself. */
export function usePaymentSignal() {
  const untilClosed = useUnmountSignal();
  const isBare = usePageIsBare();
  const isCovered: PaymentSignal['isCovered'] = useEffectEvent(() => !isBare());

  useEffect(() => {
    if (untilClosed.current) Object.assign(untilClosed.current, { isCovered });
  }, [untilClosed]);

  return untilClosed;
}
