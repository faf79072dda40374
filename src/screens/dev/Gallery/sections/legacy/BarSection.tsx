/*
 * Shows the legacy navigation bars in place, and opens three full pages that pair a bar with a
 * section list, a long list or a scroll view. The pages go through SampleItem, which hands each an
 * onClose; each passes it on to a Done button. The three draw on the same generated rows.
 */
import { List } from '@verdane/uikit';
import {
  Button,
  DevSeparator,
  Icon,
  List as LegacyList,
  NavBar,
  PopupMenu,
  PopupMenuItem,
  RoundedSectionList,
  Screen,
  ScrollHandler,
  SText,
  Steezy,
  View,
} from '@/legacy-uikit';
import { Toast } from '@/store/toast';
import { SampleItem } from '../SampleItem';

/**
 * The bars drawn in place have nowhere to lead, so their back and close buttons get this empty
 * handler.
 */
const stay = () => {};
/**
 * Gives Row 1 to Row 30, enough to scroll under a bar. The key is both the React key and the text
 * shown.
 */
const rows = Array.from({ length: 30 }, (_, index) => ({ key: `Row ${index + 1}` }));
/**
 * Splits the rows without overlap: Active holds Row 1 to Row 3, and Expired the other 27.
 */
const sections = [
  { title: 'Active', data: rows.slice(0, 3) },
  { title: 'Expired', data: rows.slice(3) },
];

export function BarSection() {
  return (
    <>
      <View style={styles.fullWidth}>
        <NavBar subtitle="With a subtitle" onBackPress={stay} rightContent={<Menu />}>
          Toncoin
        </NavBar>
        <NavBar isModal isClosedButton onBackPress={stay} onClosePress={stay}>
          A title that is far too long for any bar
        </NavBar>
      </View>
      <DevSeparator />
      <List indent={false}>
        <SampleItem title="A large bar over sections" Sample={SectionSample} />
        <SampleItem title="A plain bar over a long list" Sample={ListSample} />
        <SampleItem title="A large bar over a scroll view" Sample={ScrollSample} />
      </List>
    </>
  );
}

/**
 * Builds the pop-up of the first bar. Each text serves as key, label and toast, so choosing Share
 * shows "Share chosen".
 */
function Menu() {
  const items = (['Share', 'View details'] as const).map((text) => (
    <PopupMenuItem
      key={text}
      shouldCloseMenu
      waitForAnimationEnd
      text={text}
      icon={<Icon name="ic-globe-16" color="accentPrimary" />}
      onPress={() => Toast.show(`${text} chosen`)}
    />
  ));
  return (
    <PopupMenu width={200} items={items}>
      <Button
        size="navbar_icon"
        mode="secondary"
        accessibilityLabel="More"
        before={<Icon name="ic-ellipsis-16" color="foregroundPrimary" />}
      />
    </PopupMenu>
  );
}

interface SampleProps {
  onClose: () => void;
}

/**
 * The way out that each sample page offers, placed in the bar or in the content.
 */
function DoneButton({ onClose }: SampleProps) {
  return (
    <Button size="navbar_small" mode="secondary" onPress={onClose}>
      Done
    </Button>
  );
}

function SectionSample(props: SampleProps) {
  return (
    <ScrollHandler navBarTitle="Subscriptions" navBarRight={<DoneButton {...props} />}>
      <RoundedSectionList
        sections={sections}
        contentContainerStyle={styles.belowLargeBar}
        onItemPress={({ key }) => Toast.show(key)}
        renderItem={({ key }) => <SText style={styles.row}>{key}</SText>}
      />
    </ScrollHandler>
  );
}

/**
 * The header's own back button is turned off, which leaves Done on the right to close the page.
 */
function ListSample(props: SampleProps) {
  return (
    <Screen>
      <Screen.Header
        title="Currency"
        backButton={false}
        rightContent={
          <View style={styles.right}>
            <DoneButton {...props} />
          </View>
        }
      />
      <Screen.FlashList data={rows} renderItem={({ item }) => <LegacyList.Item title={item.key} />} />
    </Screen>
  );
}

/**
 * The large header gets no button here, so Done sits at the top of the content and scrolls away
 * with it.
 */
function ScrollSample(props: SampleProps) {
  return (
    <Screen>
      <Screen.Header large title="Settings" />
      <Screen.ScrollView contentContainerStyle={styles.belowLargeTitle}>
        <DoneButton {...props} />
        <LegacyList indent={false} headerTitle="Rows">
          {rows.map(({ key }) => (
            <LegacyList.Item key={key} title={key} />
          ))}
        </LegacyList>
      </Screen.ScrollView>
    </Screen>
  );
}

/**
 * The negative margin lets the bars reach 16 further out than their container on both sides. The
 * two top paddings push the content down below the large bar and the large title.
 */
const styles = Steezy.create({
  fullWidth: { marginHorizontal: -16 },
  belowLargeBar: { paddingTop: 88 },
  belowLargeTitle: { paddingTop: 24 },
  right: { marginRight: 16 },
  row: { padding: 16 },
});
