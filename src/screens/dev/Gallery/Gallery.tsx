import {
  getThemeByName,
  List,
  Screen,
  SegmentedControl,
  Steezy,
  ThemeName,
  ThemeProvider,
  View,
} from '@verdane/uikit';
import { useState } from 'react';
import { sections } from './sections';

const themeNames = Object.values(ThemeName);

/** Every component of the kit on one page, in any theme. */
export function Gallery() {
  const [chosen, setChosen] = useState(themeNames.indexOf(ThemeName.Blue));
  return (
    <ThemeProvider theme={getThemeByName(themeNames[chosen])}>
      <View style={styles.page}>
        <Screen>
          <Screen.Header
            title={<SegmentedControl items={themeNames} index={chosen} onChange={setChosen} />}
          />
          <Screen.ScrollView>
            {sections.map(({ title, Content }) => (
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

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.backgroundPage },
  section: { paddingHorizontal: 16, paddingBottom: 32 },
}));
