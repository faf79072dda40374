/*
 * Draws 1,000 rows under a large title and shows on each how many times it was rendered. Adding a
 * row puts a new array in state, and the counts then tell which rows that rendered again. The
 * counts live outside React, keyed by title.
 */
import {
  Icon,
  type IconNames,
  ListItem,
  ListItemContainer,
  Screen,
  Steezy,
  TouchableOpacity,
  View,
} from '@verdane/uikit';
import { useState } from 'react';

const firstRows = Array.from({ length: 1000 }, (_, index) => `Row ${index + 1}`);

/**
 * Outlives the component: opening the sample again goes on counting.
 */
const draws = new Map<string, number>();

/** Tells how often it was drawn: scrolling must not draw what stays on the screen. */
function Row({ title }: { title: string }) {
  const count = (draws.get(title) ?? 0) + 1;
  draws.set(title, count);
  return (
    <ListItemContainer>
      <ListItem title={title} value={`drawn ${count}×`} />
    </ListItemContainer>
  );
}

/** A large title that collapses over a long list, to which rows can be added at the top. */
export function ListSample({ onClose }: { onClose: () => void }) {
  const [rows, setRows] = useState(firstRows);
  // The number falls with each row added, 1000 - 1000 = 0, then 1000 - 1001 = -1, so titles stay
  // unique, as keys and counts need.
  const addRow = () => setRows([`Row ${firstRows.length - rows.length}`, ...rows]);
  return (
    <Screen>
      <Screen.LargeHeader
        title="A long list"
        rightContent={
          <View style={styles.buttons}>
            <HeaderButton label="Add a row" icon="ic-plus-16" onPress={addRow} />
            <HeaderButton label="Close" icon="ic-close-16" onPress={onClose} />
          </View>
        }
      />
      <Screen.FlashList data={rows} keyExtractor={keyOf} renderItem={renderRow} />
    </Screen>
  );
}

/**
 * Kept outside the component, so the list gets the same functions on every render.
 */
const keyOf = (title: string) => title;
const renderRow = ({ item }: { item: string }) => <Row title={item} />;

function HeaderButton({ label, icon, onPress }: { label: string; icon: IconNames; onPress: () => void }) {
  return (
    <TouchableOpacity accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <Icon name={icon} />
    </TouchableOpacity>
  );
}

const styles = Steezy.create({
  buttons: { flexDirection: 'row', marginRight: -12 },
  button: { padding: 12 },
});
