/*
 * Puts the home screen together for the current wallet. The prepared content feeds two paths: its
 * cells go to the list, and its sums go through `useBalance` to the total and the danger level in
 * the header. The header scrolls as part of the list, while the wallet selector and settings
 * button sit in the screen's own bar.
 */
import { useIsFocused } from '@react-navigation/native';
import { Screen, Steezy, View } from '@verdane/uikit';
import { memo, useMemo } from 'react';
import { formatTotal, sumWorth } from '@/shared/wallet-content/total';
import { usePreparedWalletContent, type WalletContent } from '@/shared/wallet-content/WalletContentReceiver';
import { useDangerLevel } from '@/wallet/hooks/useDangerLevel';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useWalletStatus } from '@/wallet/hooks/wallet-state';
import type { Wallet } from '@/wallet/Wallet';
import { ExpiringDomainCell } from '../notices/ExpiringDomainCell';
import { FinishSetupList } from '../notices/FinishSetupList';
import { InternalNotifications } from '../notices/InternalNotifications';
import { UpdateNotice } from '../notices/UpdateNotice';
import { AddressLine } from './AddressLine';
import { SettingsButton } from './SettingsButton';
import { ShowBalance } from './ShowBalance';
import { WalletActionButtons } from './WalletActionButtons';
import { WalletContentList } from './WalletContentList';
import { WalletSelector } from './WalletSelector';

/**
 * Renders nothing without a wallet. The split lets `WalletHome` and its hooks rely on a wallet
 * being there.
 */
export const WalletScreen = memo(function WalletScreen() {
  const wallet = useWallet();
  return wallet && <WalletHome wallet={wallet} />;
});

function WalletHome({ wallet }: { wallet: Wallet }) {
  const content = usePreparedWalletContent(wallet);
  const { inSelectedCurrency, dangerLevel } = useBalance(content);
  // Selects one flag, so other changes of the status do not render the whole screen through this
  // hook.
  const isReloading = useWalletStatus((status) => status.isReloading);
  const isFocused = useIsFocused();

  // Memoised so that a reload or a change of focus, which render this component, leaves the header
  // element as it is. Whatever the header reads from this scope must be in the dependencies.
  // `ShowBalance` gets `isWatchOnly` for any wallet without a mnemonic, so the battery icon is
  // left out for those as well. The key on `FinishSetupList` mounts it afresh for another wallet,
  // so no local state carries over.
  const header = useMemo(
    () => (
      <View style={styles.header}>
        <InternalNotifications />
        <UpdateNotice />
        <View style={styles.balance}>
          <ShowBalance
            amount={inSelectedCurrency}
            dangerLevel={dangerLevel}
            isWatchOnly={!wallet.isMnemonic}
          />
          <AddressLine wallet={wallet} />
        </View>
        <WalletActionButtons wallet={wallet} />
        {!wallet.isWatchOnly && <ExpiringDomainCell canRenewAll={wallet.isMnemonic} />}
        {wallet.isMnemonic && <FinishSetupList key={wallet.identifier} wallet={wallet} />}
      </View>
    ),
    [wallet, inSelectedCurrency, dangerLevel],
  );

  // `canBackUp` follows `isMnemonic`, so the backup dot can appear only for wallets with a
  // mnemonic.
  return (
    <Screen>
      <Screen.Header
        hideBackButton
        title={<WalletSelector />}
        rightContent={<SettingsButton canBackUp={wallet.isMnemonic} />}
      />
      <WalletContentList
        identifier={wallet.identifier}
        walletContent={content.cellItems}
        ListHeaderComponent={header}
        handleRefresh={() => wallet.reload()}
        isRefreshing={isReloading}
        isFocused={isFocused}
      />
    </Screen>
  );
}

/**
 * Sums the content twice: once formatted for display in the selected currency, and once in TON for
 * `useDangerLevel`. The danger level thus does not get the figure the user sees. Both sums are
 * redone only when `content` is a new object.
 */
function useBalance(content: WalletContent) {
  const inSelectedCurrency = useMemo(() => formatTotal(content), [content]);
  const inTon = useMemo(() => sumWorth(content, 'in_ton'), [content]);
  return { inSelectedCurrency, dangerLevel: useDangerLevel(inTon) };
}

const styles = Steezy.create({
  header: { paddingHorizontal: 16 },
  balance: { alignItems: 'center', paddingTop: 28, paddingBottom: 20 },
});
