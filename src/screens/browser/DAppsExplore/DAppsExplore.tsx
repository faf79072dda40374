/*
 * Shows the browser tab with two segments, the catalogue and the connected apps, under one header
 * and in one scroll view. Mounting starts the fetch of the catalogue into the shared store, and
 * the catalogue segment draws from there, arranged for the selected country. A failed first fetch
 * can be started again from a notice in its place.
 */
import { Screen, SegmentedControl, View } from '@verdane/uikit';
import { useEffect, useMemo, useState } from 'react';
import { t } from '@/i18n/translator';
import { useScrollHandler } from '@/legacy-uikit/scroll/useScrollHandler';
import { openChooseCountry } from '@/navigation/routes/open';
import { useTabPress } from '@/navigation/tab-bar';
import { inert } from '@/platform/views/inert';
import { LoadNotice } from '@/shared/components/LoadNotice';
import { CountryButton } from '@/shared/exchange/CountryButton';
import { useSelectedCountry } from '@/shared/exchange/fiat-methods';
import { useConnectedAppsList } from '@/tonconnect/connected-apps/lookups';
import { useFlags } from '@/wallet/config/flags';
import { useAppsListStore } from '../apps-list';
import { SearchButton } from '../parts/SearchButton';
import { AboutDApps } from './AboutDApps';
import { AppsCategory } from './AppsCategory';
import { arrangeCatalogue } from './arrange-catalogue';
import { ConnectedApps } from './ConnectedApps';
import { FeaturedApps } from './FeaturedApps';
import { NotcoinBot } from './NotcoinBot';

/**
 * These are positions in the segmented control's items, so the order there must match.
 */
const EXPLORE = 0;
const CONNECTED = 1;

/** The browser tab: the catalogue of apps, and those that the wallet is connected to. */
export function DAppsExplore() {
  const [segment, setSegment] = useState(EXPLORE);
  const country = useSelectedCountry();
  const connectedApps = useConnectedAppsList();
  const { fetchPopularApps } = useAppsListStore(({ actions }) => actions);
  const isConnected = segment === CONNECTED;

  useEffect(() => {
    fetchPopularApps();
  }, [fetchPopularApps]);
  // Pressing the tab leads back to the catalogue from the connected apps.
  useTabPress(() => setSegment(EXPLORE));
  // The search button has its own edge: no hairline above the tab bar.
  useScrollHandler(undefined, true);

  // Scrolling stops for an empty list of connected apps: there is just a centred message. flexGrow
  // lets the content fill the screen, which that message needs to stand in the middle.
  return (
    <Screen alternateBackground={isConnected}>
      <Screen.Header
        alternateBackground={isConnected}
        hideBackButton
        title={
          <SegmentedControl
            items={[t('browser.explore'), t('browser.connected')]}
            index={segment}
            onChange={setSegment}
          />
        }
        rightContent={<CountryButton selectedCountry={country} onPress={openChooseCountry} />}
      />
      <Screen.ScrollView
        hideBottomSeparator
        scrollEnabled={!isConnected || connectedApps.length > 0}
        contentContainerStyle={{ paddingBottom: 0, flexGrow: 1 }}
      >
        <Segment isSelected={!isConnected}>
          <Catalogue country={country} />
        </Segment>
        <Segment isSelected={isConnected}>
          <ConnectedApps connectedApps={connectedApps} />
        </Segment>
      </Screen.ScrollView>
      <SearchButton />
    </Screen>
  );
}

/** Both stay drawn: the one out of sight takes no room. */
function Segment({ isSelected, children }: { isSelected: boolean; children: React.ReactNode }) {
  // Hiding instead of unmounting keeps the state of a segment, such as the current featured slide.
  // The height of 0 keeps a long catalogue from stretching the scroll area of the other segment,
  // and the inert props go to the hidden one alone.
  return (
    <View
      {...(!isSelected && inert)}
      style={isSelected ? { flexGrow: 1 } : { height: 0, overflow: 'hidden' }}
    >
      {children}
    </View>
  );
}

function Catalogue({ country }: { country: string }) {
  const { disable_dapps: isDisabled } = useFlags(['disable_dapps']);
  const catalogue = useAppsListStore((state) => state.categories);
  // Arranged again when the catalogue or the country changes, not when the user switches segments.
  const { featured, categories } = useMemo(() => arrangeCatalogue(catalogue, country), [catalogue, country]);

  // Stands after the hooks, which React needs in the same order on every render, whatever the flag
  // says.
  if (isDisabled) return <AboutDApps />;
  return (
    <>
      <FeaturedApps items={featured} />
      <NotcoinBot />
      {catalogue.length === 0 && <FirstFetch />}
      {categories.map((category) => (
        <AppsCategory key={category.id} category={category} />
      ))}
    </>
  );
}

function FirstFetch() {
  const { fetching: isFetching, hasFailed, actions } = useAppsListStore();
  // Before the effect has started the first fetch, neither flag is set. Drawing nothing then
  // avoids showing a failure that has not happened.
  if (!isFetching && !hasFailed) return null;
  return <LoadNotice hasFailed={hasFailed} onRetry={actions.fetchPopularApps} />;
}
