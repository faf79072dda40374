/*
 * Offers a menu of rows that open sheets and screens, raise toasts, switch the theme or make the
 * screen fail. Rows whose target takes params call nav.navigate with them, while the others only
 * name their target in the navigate prop. The theme comes from the store and is written back
 * there, so the radio rows follow the store and hold no state of their own.
 */
import { List, ListItem, Radio, Screen } from '@verdane/uikit';
import { useState } from 'react';
import { DevComponents } from '@/navigation/routes/names';
import { useNavigation } from '@/navigation/useNavigation';
import { ThemeOptions, useAppThemeStore } from '@/store/app-theme';
import { Toast } from '@/store/toast';
import { DevSheetPaths } from './routes';

/** Sheets, pages, toasts and themes to try by hand. */
export function DevSheets() {
  const nav = useNavigation();
  const { selectedTheme, actions } = useAppThemeStore();
  // Set by the row An error. The handler can't throw by itself to the same effect, because React
  // error boundaries catch what is thrown while rendering, not in event handlers.
  const [hasFailed, setFailed] = useState(false);
  // Stands after the hooks, and fails every render until the screen is mounted anew.
  if (hasFailed) {
    throw new Error('A screen that can not be drawn');
  }
  // The forms ask for 1, 12 and 0 fields: one that is short, one that is long and one without
  // content. A page draws the same component as A sheet, but under a path registered as a page.
  // The theme rows come from the values of ThemeOptions, so a new option gets its row without a
  // change here.
  return (
    <Screen>
      <Screen.Header title="Sheets" />
      <Screen.ScrollView>
        <List>
          <ListItem title="A sheet" onPress={() => nav.navigate(DevSheetPaths.Short, { title: 'A sheet' })} />
          <ListItem title="A long sheet" navigate={DevSheetPaths.Long} />
          <ListItem
            title="A short form"
            onPress={() => nav.navigate(DevSheetPaths.Form, { fieldCount: 1 })}
          />
          <ListItem
            title="A long form"
            onPress={() => nav.navigate(DevSheetPaths.Form, { fieldCount: 12 })}
          />
          <ListItem
            title="An empty form"
            onPress={() => nav.navigate(DevSheetPaths.Form, { fieldCount: 0 })}
          />
          <ListItem title="A page" onPress={() => nav.navigate(DevSheetPaths.Page, { title: 'A page' })} />
        </List>
        <List headerTitle="Where nothing else leads">
          <ListItem title="Subscriptions" navigate="Subscriptions" />
          <ListItem title="A code for the battery" navigate="/recharge-by-promo" />
          <ListItem title="Every provider" navigate="OldExchange" />
        </List>
        <List>
          <ListItem title="A toast" onPress={() => Toast.success('Saved')} />
          <ListItem
            title="A warning"
            onPress={() => Toast.warning('A warning of two words, and then some more')}
          />
          <ListItem title="A loading toast" onPress={() => Toast.loading()} />
          <ListItem title="An error" onPress={() => setFailed(true)} />
        </List>
        <List>
          <ListItem title="Gallery of the component kit" navigate={DevComponents.DevGallery} chevron />
        </List>
        <List>
          {Object.values(ThemeOptions).map((theme) => (
            <ListItem
              key={theme}
              role="radio"
              checked={theme === selectedTheme}
              title={`Theme: ${theme}`}
              rightContent={<Radio isSelected={theme === selectedTheme} />}
              onPress={() => actions.setSelectedTheme(theme)}
            />
          ))}
        </List>
      </Screen.ScrollView>
    </Screen>
  );
}
