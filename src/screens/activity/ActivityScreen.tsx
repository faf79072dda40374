/*
 * Shows the wallet's history under a large title, or a page with ways to get started when there is
 * nothing to list. The list's state comes from one hook, while loading more and reloading are
 * calls on the wallet's own activity list. Messages of connected apps sit on top as the list's
 * header.
 */
import { Button, Screen, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openRequireWalletModal } from '@/navigation/routes/open';
import { useLeaving } from '@/navigation/useLeaving';
import { useNavigation } from '@/navigation/useNavigation';
import { ActivityList } from '@/shared/activity/ActivityList';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useActivityList } from '@/wallet/hooks/wallet-state';
import { NewNotifications } from './notifications/NewNotifications';
import { useDAppsNotifications } from './notifications/useDAppsNotifications';
import { useReloadOnVisit } from './useReloadOnVisit';

export function ActivityScreen() {
  const wallet = useWallet();
  const { sections, isLoading, isReloading, hasMore, error } = useActivityList();
  // The hooks stand before the early return because React needs the same ones on each render;
  // hence the optional wallet here.
  useReloadOnVisit(wallet?.activityList);
  // Notifications count as new until the user has left this screen, or the wallet that it showed.
  useLeaving(useDAppsNotifications().updateLastSeenActivityScreen);

  // An empty list alone isn't enough: while it loads, or after an error, the list is rendered and
  // gets those flags. Without a wallet the empty page shows regardless.
  if (!wallet || (sections.length === 0 && !isLoading && !error)) return <EmptyHistory />;
  return (
    // The key is the screen's, so that its header starts afresh with the list.
    <Screen key={wallet.identifier}>
      <Screen.LargeHeader title={t('activity.screen_title')} />
      <ActivityList
        {...{ sections, isLoading, isReloading, hasMore, error }}
        ListHeaderComponent={<NewNotifications />}
        onLoadMore={wallet.activityList.loadMore}
        onReload={wallet.activityList.reload}
      />
    </Screen>
  );
}

/**
 * Serves both a wallet with no history and no wallet at all. A missing wallet is neither
 * watch-only nor testnet here, so both buttons show; a watch-only wallet gets none, and a testnet
 * one can receive but not buy.
 */
function EmptyHistory() {
  const wallet = useWallet();
  const nav = useNavigation();
  // Chooses the handler while rendering: without a wallet, either button asks for one instead of
  // navigating.
  const withWallet = (open: () => void) => (wallet ? open : openRequireWalletModal);

  return (
    <Screen alternateBackground>
      <Screen.Content style={styles.empty}>
        <Text role="heading" type="h2" textAlign="center">
          {t('activity.empty_transaction_title')}
        </Text>
        <Spacer y={4} />
        <Text color="textSecondary" textAlign="center">
          {t('activity.empty_transaction_caption')}
        </Text>
        {!wallet?.isWatchOnly && (
          <View style={styles.buttons}>
            {!wallet?.isTestnet && (
              <Button
                size="small"
                color="secondary"
                title={t('activity.buy_toncoin_btn')}
                onPress={withWallet(() => nav.navigate('Exchange', { category: 'buy' }))}
              />
            )}
            <Button
              size="small"
              color="secondary"
              title={t('activity.receive_btn')}
              onPress={withWallet(() => nav.navigate('ReceiveModal'))}
            />
          </View>
        )}
      </Screen.Content>
    </Screen>
  );
}

const styles = Steezy.create({
  empty: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
});
