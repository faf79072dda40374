/*
 * Puts labels, cells, token rows and a spoiler in one column to show how they cope with short and
 * very long content. One long name is reused across several components, so that their ways of
 * cutting or wrapping it can be compared. The only state is whether the spoiler is on. The kit's
 * List is imported as KitList because the older cell list has the same name.
 */
import { List as KitList, Steezy, TonIcon, View } from '@verdane/uikit';
import { useState } from 'react';
import {
  Badge,
  CellSection,
  CellSectionItem,
  ListButton,
  ListHeader,
  ShowMore,
  SpoilerView,
  StatelessHighlight,
  Tag,
  Text,
  TokenListItem,
} from '@/legacy-uikit';
import { List, ListCell } from '@/legacy-uikit/CellList';

const LONG_NAME = 'A token with a name much longer than any row is wide';
/**
 * Without as const the entries would widen to string and no longer fit the type prop of Tag. Each
 * entry is also the key and the text of its tag.
 */
const tagTypes = ['default', 'accent', 'warning', 'warningLight', 'positive', 'purple'] as const;

export function SharedRowSection() {
  // Starts covered; each press on the highlighted row flips it, so a second press covers the text
  // again.
  const [isSpoiled, setSpoiled] = useState(true);
  // Tags give up their own left spacing because the row already puts a gap of 8 between them. The
  // empty handlers make cells pressable without doing anything. The two token rows switch off the
  // borders that face each other: the end of the first and the start of the second.
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        {tagTypes.map((type) => (
          <Tag key={type} type={type} withLeftSpacing={false}>
            {type}
          </Tag>
        ))}
        <Badge>ON SALE</Badge>
      </View>
      <List>
        <ListCell label="Name">{LONG_NAME}</ListCell>
        <ListCell label="Address" onPress={() => {}}>
          UQCc…9ZLD
        </ListCell>
      </List>
      <CellSection sectionStyle={styles.last}>
        <CellSectionItem icon="ic-key-28" onPress={() => {}}>
          {LONG_NAME}
        </CellSectionItem>
        <CellSectionItem
          indicator={
            <Text variant="label1" color="accentPrimary">
              USD
            </Text>
          }
        >
          Currency
        </CellSectionItem>
        <CellSectionItem unwrapChildren inlineContent={<Tag>Beta</Tag>}>
          <Text variant="label1">Battery</Text>
        </CellSectionItem>
      </CellSection>
      <View>
        <ListHeader
          title={LONG_NAME}
          rightContent={() => (
            <>
              <ListButton type="add" />
              <ListButton type="remove" />
            </>
          )}
        />
        <TokenListItem name="Toncoin" balance="12.5 TON" icon={<TonIcon />} borderEnd={false} />
        <TokenListItem
          name={LONG_NAME}
          balance="1,234,567,890,123,456.123456789 LONGEST"
          icon={<TonIcon />}
          borderStart={false}
        />
      </View>
      <KitList indent={false}>
        <View style={styles.card}>
          <ShowMore maxLines={2} text={`${LONG_NAME}. `.repeat(4)} />
        </View>
        <StatelessHighlight accessibilityLabel="Spoiler" onPress={() => setSpoiled(!isSpoiled)}>
          <View style={styles.card}>
            <Text color="foregroundSecondary">Press for the spoiler:</Text>
            <SpoilerView isOn={isSpoiled}>
              <Text>Thanks for the coffee</Text>
            </SpoilerView>
          </View>
        </StatelessHighlight>
      </KitList>
    </View>
  );
}

/**
 * Passed to the cell section as its style to set the bottom margin to 0, so the column gap of 16
 * alone separates it from what follows.
 */
const styles = Steezy.create({
  column: { gap: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  last: { marginBottom: 0 },
  card: { padding: 16 },
});
