/*
 * Draws all sections of the chosen kit beneath three segmented controls, for theme, kit and
 * accent. Each control works by position, so the state holds indexes into the arrays below, and
 * every change renders the page again through the ThemeProvider around it.
 */
import { List, Screen, SegmentedControl, Steezy, ThemeName, View } from '@verdane/uikit';
import { useState } from 'react';
import { AccentKey } from '@/legacy-uikit/theme/accents';
import { ThemeProvider } from '@/legacy-uikit/theme/ThemeProvider';
import { sections } from './sections';
import { legacySections } from './sections/legacy/sections';
import { sharedSections } from './sections/shared/sections';

/**
 * The labels of the control and the lookup by index both use this array, so they cannot drift
 * apart.
 */
const themeNames = Object.values(ThemeName);
const accents = [AccentKey.default, AccentKey.flamingo];
/**
 * A section brings a title and a Content component. The title is its React key, so it must be
 * unique within its kit.
 */
const kits = [
  { name: 'Current kit', sections },
  { name: 'Legacy kit', sections: legacySections },
  { name: 'Shared', sections: sharedSections },
];

/** Every component of a kit on one page, in any theme. */
export function Gallery() {
  // Starts at the position of Blue, wherever the enum lists it.
  const [theme, setTheme] = useState(themeNames.indexOf(ThemeName.Blue));
  const [accent, setAccent] = useState(0);
  const [kit, setKit] = useState(0);
  // The provider encloses the header as well, so the controls themselves take on the chosen theme.
  return (
    <ThemeProvider name={themeNames[theme]} accent={accents[accent]}>
      <View style={styles.page}>
        <Screen>
          <Screen.Header title={<SegmentedControl items={themeNames} index={theme} onChange={setTheme} />} />
          <Screen.ScrollView>
            <View style={styles.choices}>
              <SegmentedControl items={kits.map(({ name }) => name)} index={kit} onChange={setKit} />
              <SegmentedControl items={accents} index={accent} onChange={setAccent} />
            </View>
            {kits[kit].sections.map(({ title, Content }) => (
              <View key={title} style={styles.section}>
                <List.Header title={title} />
                <Content />
              </View>
            ))}
          </Screen.ScrollView>
        </Screen>
      </View>
    </ThemeProvider>
  );
}

/**
 * The function form receives the theme's colors, which the page background needs.
 */
const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.backgroundPage },
  choices: { alignItems: 'center', gap: 8 },
  section: { paddingHorizontal: 16, paddingBottom: 32 },
}));
