/*
 * Draws the item's traits as a row of cards that scrolls sideways under a heading, or nothing if
 * there are no traits.
 */
import { Steezy, View } from '@verdane/uikit';
import { ScrollView } from 'react-native';
import { t } from '@/i18n/translator';
import { Text } from '@/legacy-uikit/Text';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';

/** What the item's maker says of it, as cards that run to the screen's edges. */
export function Properties({ properties = [] }: { properties?: OldNftItem['attributes'] }) {
  // Stays above the early return, since a hook has to run on every render, even when the list is
  // empty.
  const content = Steezy.useStyle(styles.content);
  if (properties.length === 0) return null;
  return (
    <View style={styles.container}>
      <Text role="heading" variant="h3">
        {t('nft_properties')}
      </Text>
      <View style={styles.strip}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={content}>
          {properties.map(({ trait_type, value }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an item may name a trait twice
            <View key={index} style={styles.card}>
              <Text variant="body2" color="foregroundSecondary">
                {trait_type}
              </Text>
              <Text variant="body1">{value}</Text>
            </View>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

/**
 * The strip's -16 cancels the side padding of the screen, and the content's 16 puts it back inside
 * the scroll view. So the first card lines up with the heading, yet cards slide to the very edge.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  container: { marginBottom: 24, gap: 14 },
  strip: { marginHorizontal: -16 },
  content: { paddingHorizontal: 16, gap: 12 },
  card: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
}));
