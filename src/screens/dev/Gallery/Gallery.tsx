import {
  getThemeByName,
  List,
  SegmentedControl,
  Spacer,
  Steezy,
  ThemeName,
  ThemeProvider,
  View,
} from '@verdane/uikit';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { sections } from './sections';

const themeNames = Object.values(ThemeName);

/** Every component of the kit on one page, in any theme. */
export function Gallery() {
  const [chosen, setChosen] = useState(themeNames.indexOf(ThemeName.Blue));
  return (
    <ThemeProvider theme={getThemeByName(themeNames[chosen])}>
      <View style={styles.page}>
        <SegmentedControl items={themeNames} index={chosen} onChange={setChosen} />
        <Spacer y={8} />
        <ScrollView>
          {sections.map(({ title, Content }) => (
            <View key={title} style={styles.section}>
              <List.Header title={title} />
              <Content />
            </View>
          ))}
        </ScrollView>
      </View>
    </ThemeProvider>
  );
}

const styles = Steezy.create(({ colors, safeArea }) => ({
  page: { flex: 1, paddingTop: safeArea.top, backgroundColor: colors.backgroundPage },
  section: { paddingHorizontal: 16, paddingBottom: 32 },
}));
