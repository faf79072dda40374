import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import type { PaymentSignal } from '@/wallet/send/build-boc';
import { getCurrentRoute } from './container';

/** `useUnmountSignal` for a page that signs. A sheet takes the plain one, since it opens others above itself. */
export function usePaymentSignal() {
  const untilClosed = useUnmountSignal();
  const key = useContext(NavigationRouteContext)?.key;

  useEffect(() => {
    const isCovered: PaymentSignal['isCovered'] = () => getCurrentRoute()?.key !== key;
    if (untilClosed.current) Object.assign(untilClosed.current, { isCovered });
  }, [untilClosed, key]);

  return untilClosed;
}
