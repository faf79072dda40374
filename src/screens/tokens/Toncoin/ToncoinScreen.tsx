/*
 * Draws the Toncoin page: the activity list, with the balance, actions, chart and, for a lockup
 * wallet, the deploy button as its header. It works without a wallet too: the actions then ask for
 * one, and the explorer menu gets the configured address. The header is memoized and takes no
 * props, so a new page of history doesn't redraw it through its parent.
 */
import { Screen, Spacer, TonIcon } from '@verdane/uikit';
import { memo, useEffect, useState } from 'react';
import { openRequireWalletModal, openSend } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { ActivityList } from '@/shared/activity/ActivityList';
import { ExplorerMenu } from '@/shared/outside-links/ExplorerMenu';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { BalanceLines, TokenBalance } from '@/shared/tokens/TokenBalance';
import { formatter } from '@/utils/amounts/formatter';
import { config } from '@/wallet/config/config';
import { useFlag } from '@/wallet/config/flags';
import { useWallet, useWalletCurrency } from '@/wallet/hooks';
import { Chart } from '../Chart/Chart';
import { TokenActions } from '../parts/TokenActions';
import { DeployButton } from './DeployButton';
import { useTonActivityList } from './useTonActivityList';
import { useWalletInfo } from './useWalletInfo';

export const ToncoinScreen = memo(function ToncoinScreen() {
  const wallet = useWallet();
  const { loadMore, reload, ...history } = useTonActivityList();

  // The transition starts before the chart and the list are drawn.
  const [isReady, setReady] = useState(false);
  // A timeout without a delay fires after the first, empty render. The cleanup cancels it if the
  // screen is left before that.
  useEffect(() => {
    const timer = setTimeout(() => setReady(true));
    return () => clearTimeout(timer);
  }, []);
  // This return must stay below the hooks, which React needs in the same order on each render. The
  // history is already requested while the screen is empty.
  if (!isReady) return null;

  const explorerUrl = wallet
    ? getAccountUrl(wallet.address.ton.raw, wallet.isTestnet)
    : config.get('explorerUrl');
  return (
    <Screen>
      <Screen.Header title="Toncoin" rightContent={<ExplorerMenu url={explorerUrl} />} />
      <ActivityList
        {...history}
        safeArea
        onLoadMore={loadMore}
        onReload={reload}
        ListHeaderComponent={<Overview />}
      />
    </Screen>
  );
});

const Overview = memo(function Overview() {
  const wallet = useWallet();
  const currency = useWalletCurrency();
  const { amount, tokenPrice, isLoaded } = useWalletInfo();
  const isSwapOff = useFlag('disable_swap');
  const nav = useNavigation();

  // Chooses the handler during rendering: without a wallet, pressing Receive opens the modal that
  // asks for one, and the action isn't run.
  const withWallet = (action: () => void) => (wallet ? action : openRequireWalletModal);
  // Toncoin has nine decimal places, so the balance is shown to its smallest unit.
  const balance = formatter.format(amount, { currency: 'TON', currencySeparator: 'wide', decimals: 9 });

  // The amount waits for the balances, the fiat value for the price as well. Swap is hidden on
  // testnet or by the flag, but only disabled for a watch-only wallet. The key remounts the deploy
  // button when the wallet changes, so one wallet's state doesn't carry over to the next.
  return (
    <>
      <TokenBalance logo={<TonIcon size="medium" showDiamond />}>
        <BalanceLines
          amount={isLoaded ? balance : undefined}
          fiat={isLoaded && !tokenPrice.isFiatPending ? tokenPrice.formatted.totalFiat : undefined}
        />
      </TokenBalance>
      <TokenActions
        send={{ onPress: withWallet(() => openSend({ currency: 'ton' })), disabled: wallet?.isWatchOnly }}
        receive={{ onPress: withWallet(() => nav.go('ReceiveModal')) }}
        swap={{
          onPress: withWallet(() => nav.openModal('Swap')),
          disabled: wallet?.isWatchOnly,
          visible: !wallet?.isTestnet && !isSwapOff,
        }}
      />
      <Spacer y={24} />
      {currency !== 'ton' && <Chart token="ton" currency={currency} />}
      {wallet?.isLockup && <DeployButton key={wallet.identifier} wallet={wallet} />}
    </>
  );
});
