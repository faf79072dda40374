/*
 * Shows three tabbed pages under a shared header: a long list, a short one and a long text. They
 * differ in length so that scrolling and switching can be tried with content that overflows and
 * content that doesn't. The pager ties tabs, header and pages together, and the close button calls
 * onClose.
 */
import {
  Icon,
  ListItem,
  ListItemContainer,
  PagerView,
  Screen,
  Steezy,
  Text,
  TouchableOpacity,
  View,
} from '@verdane/uikit';
import { useSharedValue } from 'react-native-reanimated';

/**
 * Gives 40 distinct texts, which the long list also uses as keys. Its rows compare their index
 * with 0 and 39 to mark the first and last.
 */
const rows = Array.from({ length: 40 }, (_, index) => `Row ${index + 1}`);

/** Pages that share a header, of which only the tabs stay. */
export function TabsSample({ onClose }: { onClose: () => void }) {
  // A shared value rather than state, so that its changes don't render the page again. A tab and
  // its page are matched by index, so the numbers 0 to 2 in the tab bar and in the pages must be
  // changed together.
  const pageOffset = useSharedValue(0);
  return (
    <Screen>
      <Screen.LargeHeader
        title="Tabs"
        rightContent={
          <TouchableOpacity accessibilityLabel="Close" onPress={onClose}>
            <Icon name="ic-close-16" />
          </TouchableOpacity>
        }
      />
      <PagerView pageOffset={pageOffset} estimatedHeaderHeight={220}>
        <PagerView.Header>
          <View style={styles.intro}>
            <Text color="textSecondary">This leaves with the page that is scrolled; the tabs stay.</Text>
          </View>
          <PagerView.TabBar centered>
            <PagerView.TabBarItem label="Long" index={0} />
            <PagerView.TabBarItem label="Short" index={1} />
            <PagerView.TabBarItem label="Text" index={2} />
          </PagerView.TabBar>
        </PagerView.Header>
        <PagerView.Pages>
          <PagerView.Page index={0}>
            <PagerView.FlatList
              data={rows}
              keyExtractor={(title) => title}
              renderItem={({ item, index }) => (
                <ListItemContainer isFirst={index === 0} isLast={index === rows.length - 1}>
                  <ListItem title={item} />
                </ListItemContainer>
              )}
            />
          </PagerView.Page>
          <PagerView.Page index={1}>
            <PagerView.FlatList
              data={['One row', 'Another']}
              renderItem={({ item }) => <ListItem title={item} />}
            />
          </PagerView.Page>
          <PagerView.Page index={2}>
            <PagerView.ScrollView contentContainerStyle={text}>
              <Text>{'A page of text, which scrolls as well. '.repeat(60)}</Text>
            </PagerView.ScrollView>
          </PagerView.Page>
        </PagerView.Pages>
      </PagerView>
    </Screen>
  );
}

/**
 * Declared below the component but read only when it renders, by which time the module has
 * finished loading.
 */
const text = { paddingHorizontal: 16 };

const styles = Steezy.create({ intro: { height: 100, padding: 16, justifyContent: 'center' } });
