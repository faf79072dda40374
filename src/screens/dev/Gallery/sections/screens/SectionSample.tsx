/*
 * Draws 30 day sections of three rows each, under a header whose title is meant to overflow.
 */
import { List, ListItem, ListItemContainer, Screen } from '@verdane/uikit';

const days = Array.from({ length: 30 }, (_, index) => ({
  title: `${index + 1} June`,
  data: ['Sent', 'Received', 'Swapped'],
}));

/** A list in sections below a header with two lines. */
export function SectionSample({ onClose }: { onClose: () => void }) {
  // The container of a row is told its place in its own section, not in the whole list: with three
  // entries, index 0 is first and index 2, which is 3 - 1, is last.
  return (
    <Screen>
      <Screen.Header
        title="Sections under a title that is too long"
        subtitle="and a subtitle"
        backButtonIcon="down"
        onBackPress={onClose}
      />
      <Screen.SectionList
        sections={days}
        keyExtractor={(title) => title}
        renderSectionHeader={({ section }) => <List.Header title={section.title} indent />}
        renderItem={({ item, index, section }) => (
          <ListItemContainer isFirst={index === 0} isLast={index === section.data.length - 1}>
            <ListItem title={item} />
          </ListItemContainer>
        )}
      />
    </Screen>
  );
}
