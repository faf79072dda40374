/*
 * Shows the wallet's stakes next to the providers it can still join, all derived on render from
 * store hooks. Pool entries with a balance become the active list, while getProviderRows sorts the
 * open providers into a recommended group and a plain one. A notice from the loading hook takes
 * the place of the whole scroll area, so no list shows beside it. Without an active stake, an
 * introduction replaces the active list and the header title is a single space.
 */
import { Button, Flash, Icon, List, RefreshControl, Screen, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openDAppBrowser } from '@/navigation/routes/open';
import { FlashCountKeys, useFlashCount } from '@/store/flash-count';
import { config } from '@/wallet/config/config';
import { useBalancesState, useStakingState } from '@/wallet/hooks/wallet-state';
import { PoolList } from '../PoolList';
import { useStakingLoad } from '../useLoadedStaking';
import { usePoolEntries } from '../usePoolEntries';
import { useStakingRefreshControl } from '../useStakingRefreshControl';
import { ProviderCell } from './ProviderCell';
import { getProviderRows } from './provider-rows';
import { RestakeBanner } from './RestakeBanner';

/** How many visits the recommendation shimmers for. */
const FLASHES = 2;

/** Where the user sees all stakes, and finds a pool for a new one. */
export function Staking() {
  const pools = usePoolEntries();
  const providers = useStakingState((state) => state.providers);
  const highestApyPool = useStakingState((state) => state.highestApyPool);
  const ton = useBalancesState((state) => state.ton);
  const refresh = useStakingRefreshControl();
  // The flag tells the hook that there are no entries to show yet. The lists below appear only
  // when the notice is null or undefined, because `??` lets just those two through.
  const notice = useStakingLoad(pools.length === 0);
  // With FLASHES at 2, counts of 0 and 1 leave the shimmer on, and a count of 2 or more disables
  // it.
  const [flashes] = useFlashCount(FlashCountKeys.Staking);

  // This is the same truthiness test that getProviderRows uses for its open pools, so keep the two
  // in step. A provider with one staked and one unstaked pool shows up in both parts of the
  // screen.
  const active = pools.filter(({ balance }) => balance);
  const { recommended, others } = getProviderRows({ providers, highestApyPool }, pools, ton);
  const infoUrl = config.get('stakingInfoUrl');
  // Left undefined when no URL is configured, which removes both the header button and the link in
  // the introduction.
  const openInfo = infoUrl ? () => openDAppBrowser(infoUrl) : undefined;

  return (
    <Screen>
      <Screen.Header
        title={active.length > 0 ? t('staking.title') : ' '}
        rightContent={active.length > 0 && openInfo && <InfoButton onPress={openInfo} />}
      />
      {notice ?? (
        <Screen.ScrollView withBottomInset refreshControl={<RefreshControl {...refresh} />}>
          <RestakeBanner pools={pools} />
          {active.length > 0 ? (
            <>
              <List.Header indent title={t('staking.active')} />
              <PoolList pools={active} />
              {recommended.length + others.length > 0 && <List.Header indent title={t('staking.other')} />}
            </>
          ) : (
            <Introduction onLearnMore={openInfo} />
          )}
          {recommended.map((row) => (
            <List key={row.id}>
              <Flash disabled={flashes >= FLASHES}>
                <ProviderCell {...row} />
              </Flash>
            </List>
          ))}
          {others.length > 0 && (
            <List>
              <View>
                {others.map((row) => (
                  <ProviderCell key={row.id} {...row} />
                ))}
              </View>
            </List>
          )}
        </Screen.ScrollView>
      )}
    </Screen>
  );
}

const InfoButton = ({ onPress }: { onPress(): void }) => (
  <Button
    size="icon"
    color="secondary"
    icon={<Icon name="ic-information-circle-16" color="iconPrimary" />}
    accessibilityLabel={t('staking.learn_more')}
    onPress={onPress}
  />
);

/**
 * The link is nested inside the paragraph so that it flows on after the description, and the
 * explicit space keeps the two apart.
 */
const Introduction = ({ onLearnMore }: { onLearnMore?(): void }) => (
  <View style={styles.introduction}>
    <Text type="h2" role="heading" textAlign="center">
      {t('staking.title_large')}
    </Text>
    <Text type="body1" color="textSecondary" textAlign="center">
      {t('staking.desc_large')}{' '}
      {onLearnMore && (
        <Text type="body1" color="accentBlue" role="link" onPress={onLearnMore}>
          {t('staking.learn_more')}
        </Text>
      )}
    </Text>
  </View>
);

const styles = Steezy.create({
  introduction: { gap: 4, paddingHorizontal: 32, paddingTop: 8, paddingBottom: 32 },
});
