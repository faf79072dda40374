import {
  HeaderButtonHitSlop,
  Icon,
  ListItem,
  ListItemContainer,
  Screen,
  TouchableOpacity,
} from '@verdane/uikit';
import { memo, useRef } from 'react';

const rows = Array.from({ length: 1000 }, (_, index) => `Row ${index + 1}`);

/** Tells how often it was drawn: scrolling must not draw what stays on the screen. */
const Row = memo(function Row({ title }: { title: string }) {
  const draws = useRef(0);
  draws.current += 1;
  return (
    <ListItemContainer isFirst={title === rows[0]} isLast={title === rows.at(-1)}>
      <ListItem title={title} value={`drawn ${draws.current}×`} />
    </ListItemContainer>
  );
});

/** A large title that collapses over a long list. */
export function ListSample({ onClose }: { onClose: () => void }) {
  return (
    <Screen>
      <Screen.LargeHeader
        title="A long list"
        rightContent={
          <TouchableOpacity accessibilityLabel="Close" hitSlop={HeaderButtonHitSlop} onPress={onClose}>
            <Icon name="ic-close-16" />
          </TouchableOpacity>
        }
      />
      <Screen.FlashList data={rows} keyExtractor={keyOf} renderItem={renderRow} />
    </Screen>
  );
}

const keyOf = (title: string) => title;
const renderRow = ({ item }: { item: string }) => <Row title={item} />;
