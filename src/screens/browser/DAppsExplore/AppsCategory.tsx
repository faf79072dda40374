/*
 * Draws one category as a titled strip that scrolls sideways and snaps from column to column. The
 * apps are first split into columns, whose number then decides the column width and whether the
 * header has a button to the full category.
 */
import { List, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { ScrollView, useWindowDimensions } from 'react-native';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { IsTablet } from '@/utils/appearance/layout';
import type { PopularAppsCategory } from '../apps-list';
import { PopularAppCell } from '../parts/PopularAppCell';
import { toColumns } from './arrange-catalogue';

/**
 * Used both between the columns and in the snap interval. If the two differed, each snap would
 * land a little further off.
 */
const GAP = 8;
const hitSlop = { top: 26, right: 26, bottom: 26, left: 26 };

/** Leaves the edge of the next column in sight. */
function getColumnWidth(windowWidth: number, columns: number) {
  // Two columns per screen. The 40 is two edges of 16 and one gap of 8, so two columns fit
  // exactly; with more, 56 leaves 24 of the third in sight.
  if (IsTablet) return (windowWidth - (columns > 2 ? 56 : 40)) / 2;
  // In a window of 390, a lone column is 358 wide and fills it between the edges. With more, each
  // is 334, and the next one starts at 16 + 334 + 8 = 358, leaving 32 in sight.
  return windowWidth - (columns > 1 ? 56 : 32);
}

/** A category's apps in columns, side by side. */
export function AppsCategory({ category }: { category: PopularAppsCategory }) {
  const nav = useNavigation();
  const { width: windowWidth } = useWindowDimensions();
  const columns = toColumns(category.apps);
  const width = getColumnWidth(windowWidth, columns.length);

  return (
    <View>
      <List.Header
        indent
        title={category.title}
        rightContent={
          columns.length > 1 && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={`${t('browser.apps_all')}, ${category.title}`}
              hitSlop={hitSlop}
              onPress={() => nav.push('Category', { categoryId: category.id })}
            >
              <Text type="label1" color="accentBlue">
                {t('browser.apps_all')}
              </Text>
            </TouchableOpacity>
          )
        }
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToInterval={width + GAP}
        contentContainerStyle={styles.columns.static}
      >
        {columns.map((apps) => (
          <List key={apps[0]?.url} indent={false} style={{ width }}>
            {apps.map((app) => (
              <PopularAppCell key={app.url} app={app} />
            ))}
          </List>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = Steezy.create({
  columns: { gap: GAP, paddingHorizontal: 16, alignItems: 'flex-start' },
});
