/*
 * Offers to deploy the wallet's contract and shows how far that has come. The status read on mount
 * leads from 'loading' to 'deploy' or 'deployed'; a press returns to 'loading' until one of the
 * store's callbacks settles it.
 */
import { Steezy } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { Button } from '@/legacy-uikit/Button';
import { useAppDispatch } from '@/store/hooks';
import { Toast } from '@/store/toast';
import { walletActions } from '@/store/wallet/slice';
import { toError } from '@/utils/errors/toError';
import type { Wallet } from '@/wallet/Wallet';

/**
 * A status outside this list counts as deployed and disables the button.
 */
const undeployedStatuses = ['empty', 'uninit', 'nonexist'];

/** A lockup wallet's balances can be read only once its contract is deployed. */
export function DeployButton({ wallet }: { wallet: Wallet }) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<'loading' | 'deploy' | 'deployed'>('loading');

  useEffect(() => {
    wallet.getWalletInfo().then(
      ({ status }) => setState(undeployedStatuses.includes(status) ? 'deploy' : 'deployed'),
      (error) => Toast.fail(toError(error).message),
    );
  }, [wallet]);

  const deploy = () => {
    // Set before the dispatch, so that a callback which fires at once isn't overwritten.
    setState('loading');
    dispatch(
      walletActions.deployWallet({ onDone: () => setState('deployed'), onFail: () => setState('deploy') }),
    );
  };

  return (
    <Button
      isLoading={state === 'loading'}
      disabled={state === 'deployed'}
      onPress={deploy}
      style={styles.button}
    >
      {state === 'deployed' ? 'Deployed' : 'Deploy Wallet'}
    </Button>
  );
}

const styles = Steezy.create({ button: { margin: 16 } });
