/*
 * Draws one web suggestion as a plain row with a magnifying glass. The parent decides which row is
 * tinted as `selected` and what a press opens.
 */
import { Icon, List, Steezy, View } from '@verdane/uikit';

interface WebSearchSuggestCellProps {
  title: string;
  selected: boolean;
  onPress(): void;
}

export function WebSearchSuggestCell({ title, selected, onPress }: WebSearchSuggestCellProps) {
  return (
    <View style={selected && styles.selected}>
      <List.Item
        leftContent={<Icon name="ic-magnifying-glass-16" color="iconSecondary" />}
        title={title}
        titleTextType="body1"
        onPress={onPress}
      />
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  selected: { backgroundColor: colors.backgroundContentTint },
}));
