/*
 * Turns one query into two lists, local suggestions (the typed address and known apps) and web
 * suggestions, and opens whichever the user picks. The query lives here: the bar edits it, both
 * lists follow from it, and the keyboard's button opens the first entry. The row marked as
 * selected and the one that `submit` opens are chosen by separate code, and the two must agree. A
 * blacklisted best suggestion hides both lists and stops the keyboard's button.
 */
import { Button, KeyboardSpacer, List, Screen, Steezy, Text, View } from '@verdane/uikit';
import { useMemo, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { openDAppBrowser } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { trackEvent } from '@/store/analytics';
import { useBrowserStore } from '@/store/browser';
import { useConnectedAppsList } from '@/tonconnect/connected-apps/lookups';
import { TabletMaxWidth } from '@/utils/appearance/layout';
import type { Routes } from '@/utils/routes';
import { useAppsListStore } from '../apps-list';
import { SearchBar } from './SearchBar';
import { SearchSuggestCell } from './SearchSuggestCell';
import { isBlocked, type SearchSuggest, SearchSuggestSource, suggestApps } from './suggest-apps';
import { useBlacklist } from './useBlacklist';
import { useWebSearchSuggests } from './useWebSearchSuggests';
import { WebSearchSuggestCell } from './WebSearchSuggestCell';

/**
 * Connected apps go first because `suggestApps` keeps the first of two entries for the same page.
 * An app that is both connected and in the catalogue is shown as its connected entry.
 */
function useSearchSuggests(query: string): SearchSuggest[] {
  const connectedApps = useConnectedAppsList();
  const popularApps = useAppsListStore(({ appsList }) => appsList);
  return useMemo(
    () => suggestApps(query, [...connectedApps, ...popularApps]),
    [query, connectedApps, popularApps],
  );
}

/** Finds apps, addresses and pages, and opens them in the browser: in `onOpenUrl`'s, if that is open already. */
export function DAppsSearch({ initialQuery = '', onOpenUrl }: Routes['DAppsSearch']) {
  const nav = useNavigation();
  // `initialQuery` only seeds the state, so a later change of the parameter does not overwrite
  // what the user typed.
  const [query, setQuery] = useState(initialQuery);
  const searchSuggests = useSearchSuggests(query);
  const webSuggests = useWebSearchSuggests(query);
  const searchEngine = useBrowserStore((state) => state.searchEngine);
  const blocked = isBlocked(searchSuggests, useBlacklist());
  // Blocking hides the web suggestions as well, and the screen then shows the same message as for
  // an empty search.
  const hasResults = !blocked && searchSuggests.length + webSuggests.length > 0;

  const open = (url: string) => {
    // With no browser to hand the address to, a new one is opened. Otherwise the address goes to
    // the caller first, and then this screen leaves to reveal it.
    if (!onOpenUrl) return openDAppBrowser(url);
    onOpenUrl(url);
    nav.goBack();
  };
  const openSuggest = ({ url, name, source }: SearchSuggest) => {
    // Only known apps are reported; an address that the user typed is not.
    if (source === SearchSuggestSource.APP) trackEvent('click_dapp', { url, name });
    open(url);
  };
  const submit = () => {
    const [suggest] = searchSuggests;
    const [webSuggest] = webSuggests;
    // The keyboard's button still works while the results are hidden, so the block has to be
    // checked here too.
    if (blocked) return;
    // Local suggestions come before web ones. If 'lamps' matches no app and is no address, the
    // first web suggestion opens, and with no suggestions at all nothing happens.
    if (suggest) openSuggest(suggest);
    else if (webSuggest) open(webSuggest.url);
  };

  return (
    <Screen alternateBackground>
      <Screen.Header
        alternateBackground
        hideBackButton
        title={t('browser.title')}
        rightContent={
          <View style={styles.cancel}>
            <Button size="header" color="secondary" title={t('cancel')} onPress={() => nav.goBack()} />
          </View>
        }
      />
      <View style={styles.content}>
        <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={() => nav.goBack()} />
        {hasResults ? (
          <ScrollView
            keyboardShouldPersistTaps="always"
            keyboardDismissMode="none"
            style={{ flexGrow: 0 }}
            showsVerticalScrollIndicator={false}
          >
            {searchSuggests.length > 0 && (
              <List>
                {searchSuggests.map((suggest, index) => (
                  <SearchSuggestCell
                    // One row for the typed address, whatever it becomes: it remembers the page's title.
                    key={suggest.source === SearchSuggestSource.DIRECT_LINK ? 'link' : suggest.url}
                    {...suggest}
                    selected={index === 0}
                    onPress={() => openSuggest(suggest)}
                  />
                ))}
              </List>
            )}
            <List.Header indent title={t('browser.web_search_title', { searchEngine })} />
            <List>
              {webSuggests.map(({ url, title }, index) => (
                <WebSearchSuggestCell
                  key={title}
                  title={title}
                  selected={index === 0 && searchSuggests.length === 0}
                  onPress={() => open(url)}
                />
              ))}
            </List>
          </ScrollView>
        ) : (
          <View style={styles.message}>
            <Text color="textSecondary" textAlign="center">
              {t(query.trim() ? 'browser.empty_search' : 'browser.start_typing')}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.bar}>
        <SearchBar query={query} setQuery={setQuery} onSubmit={submit} />
      </View>
      <KeyboardSpacer />
    </Screen>
  );
}

/**
 * Shared by the results and the bar, so that both keep the same width on a tablet.
 */
const column = { width: '100%', maxWidth: TabletMaxWidth, alignSelf: 'center' } as const;

const styles = Steezy.create(({ safeArea }) => ({
  content: { ...column, flex: 1 },
  cancel: { paddingHorizontal: 16 },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, pointerEvents: 'none' },
  bar: { ...column, paddingBottom: safeArea.bottom },
}));
