/*
 * Reloads every wallet when the connection returns. The effect subscribes once per dispatch and
 * hands the unsubscribe function back as its cleanup.
 */
import { useEffect } from 'react';
import { reachability } from '@/platform/system/reachability';
import { useAppDispatch } from '@/store/hooks';
import { mainActions } from '@/store/main/slice';
import { vd } from '@/wallet/vd';

/** Every wallet may have missed something while the phone was offline. */
export function useReloadOnReconnect(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let previous = reachability.current;
    return reachability.subscribe((isConnected) => {
      // Only a step from `false` to `true` counts: a repeated `true` reloads nothing, nor does a
      // first `true` after a state that wasn't `false`.
      if (isConnected && previous === false) {
        dispatch(mainActions.dismissBadHosts());
        for (const wallet of vd.wallets.values()) void wallet.reload();
      }
      previous = isConnected;
    });
  }, [dispatch]);
}
