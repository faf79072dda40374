/*
 * Shows the tabs in two setups: a full screen whose header collapses over its pages, and a low box
 * with a strip of tabs that scrolls sideways. In both, Tabs wraps the header and the pager, which
 * are not wired to each other here by any state or callback. A section is tied to its tab by
 * number alone, so the index has to follow the order of the items in the bar.
 */
import { Button, List, Steezy, Text, View } from '@verdane/uikit';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Screen, Tabs } from '@/legacy-uikit';

const rows = Array.from({ length: 60 }, (_, index) => `Token ${index + 1}`);
const tabs = [{ label: 'Tokens' }, { label: 'Collectibles', withDot: true }];
/**
 * Labels are also the React keys of the sections below, so they must differ.
 */
const manyTabs = [...tabs, { label: 'Inscriptions' }, { label: 'Hidden and spam' }];

export function CollapsingTabsSample({ onClose }: { onClose: () => void }) {
  // The wrapper with flex 1 gives the pages the height left under the screen header. Section 0 is
  // a recycled list of 60 rows and section 1 a plain scroll view with a single row, so both kinds
  // of content meet the same collapsing header.
  return (
    <GestureHandlerRootView>
      <Tabs>
        <Screen>
          <Screen.Header
            title="Tabs"
            backButton={false}
            rightContent={
              <View style={styles.close}>
                <Button size="header" color="secondary" title="Close" onPress={onClose} />
              </View>
            }
          />
          <View style={styles.pages}>
            <Tabs.Header>
              <View style={styles.balance}>
                <Text type="num3">$ 2,469</Text>
              </View>
              <Tabs.Bar items={tabs} />
            </Tabs.Header>
            <Tabs.PagerView>
              <Tabs.Section index={0}>
                <Tabs.FlashList data={rows} renderItem={({ item }) => <List.Item title={item} />} />
              </Tabs.Section>
              <Tabs.Section index={1}>
                <Tabs.ScrollView>
                  <List.Item title="The only collectible" />
                </Tabs.ScrollView>
              </Tabs.Section>
            </Tabs.PagerView>
          </View>
        </Screen>
      </Tabs>
    </GestureHandlerRootView>
  );
}

export function ScrollingTabsSample() {
  // Opens on page 1, Collectibles, rather than on the first. Scrolling inside the pages is off.
  return (
    <View style={styles.box}>
      <Tabs>
        <Tabs.Header withBackButton leftContentGradient>
          <Tabs.ScrollableBar
            items={manyTabs}
            indent={false}
            contentContainerStyle={styles.strip}
            itemStyle={styles.tab}
            indicatorStyle={styles.indicator}
          />
        </Tabs.Header>
        <Tabs.PagerView initialPage={1}>
          {manyTabs.map(({ label }, index) => (
            <Tabs.Section key={label} index={index}>
              <Tabs.ScrollView scrollEnabled={false}>
                <List.Item title={`Page of ${label}`} />
              </Tabs.ScrollView>
            </Tabs.Section>
          ))}
        </Tabs.PagerView>
      </Tabs>
    </View>
  );
}

/**
 * The box reaches 16 beyond its parent on both sides and clips what does not fit in its height of
 * 180.
 */
const styles = Steezy.create(({ safeArea }) => ({
  pages: { flex: 1 },
  close: { marginRight: 32 },
  balance: { height: 160, alignItems: 'center', justifyContent: 'center' },
  box: { height: 180, marginHorizontal: -16, overflow: 'hidden' },
  strip: { paddingLeft: 65, paddingTop: safeArea.top },
  tab: { paddingTop: 20, paddingBottom: 8 },
  indicator: { bottom: 0 },
}));
