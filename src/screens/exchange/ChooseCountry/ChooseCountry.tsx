/*
 * Lets the user pick a country from a searchable list, stores the choice and goes back. The typed
 * text and the focus are held here, and together they decide whether a search is on; the bar above
 * the list only reports changes to them. The scroll offset goes to that bar as a shared value, so
 * scrolling doesn't render the screen again.
 */
import { AnimatedFlashList, List, ListItemContainer, Steezy, Text, View } from '@verdane/uikit';
import { useMemo, useState } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { useMethodsToBuyStore } from '@/shared/exchange/fiat-methods';
import { ns } from '@/utils/appearance/scaling';
import { CountryRow } from './CountryRow';
import { type CountryEntry, getCountries, getLeadingEntries, searchCountries } from './countries';
import { SearchNavBar } from './SearchNavBar';

/** Sets the country whose providers and apps are shown. */
export function ChooseCountry() {
  const nav = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { selectedCountry, lastUsedCountries, actions } = useMethodsToBuyStore();
  // Built once per mount, so names keep the language that was set when the screen opened.
  const countries = useMemo(getCountries, []);
  const [value, setValue] = useState('');
  const [isFocused, setSearchFocused] = useState(false);
  // Text left in the field keeps the search on after the keyboard is gone; otherwise the title and
  // the leading rows would return above filtered results.
  const searchActive = isFocused || value !== '';
  const found = useMemo(() => searchCountries(countries, value), [countries, value]);

  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));

  // Serves the header and the list alike. The key matters in the header, where rows come from a
  // plain map. Codes are compared as they are, so with AUTO selected the phone's own country isn't
  // marked further down.
  const renderRow = (entry: CountryEntry) => (
    <CountryRow
      key={entry.code}
      entry={entry}
      isSelected={entry.code === selectedCountry}
      onPress={() => {
        actions.setSelectedCountry(entry.code);
        nav.goBack();
      }}
    />
  );

  // The leading rows aren't filtered by the text, so they go while a search is on. Taps persist so
  // that a row can be chosen while the keyboard is up, and extraData makes the list draw its rows
  // again when the selection changes.
  return (
    <View style={styles.screen}>
      <SearchNavBar
        scrollY={scrollY}
        value={value}
        onChangeText={setValue}
        searchActive={searchActive}
        setSearchFocused={setSearchFocused}
      />
      <AnimatedFlashList
        data={found}
        extraData={selectedCountry}
        keyExtractor={({ code }) => code}
        renderItem={({ item, index }) => (
          <ListItemContainer isFirst={index === 0} isLast={index === found.length - 1}>
            {renderRow(item)}
          </ListItemContainer>
        )}
        drawDistance={750}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={{ paddingBottom: bottom + ns(16) }}
        ListHeaderComponent={
          searchActive ? null : <List>{getLeadingEntries(countries, lastUsedCountries).map(renderRow)}</List>
        }
        ListEmptyComponent={
          <View style={styles.empty}>
            <Text color="textTertiary" textAlign="center">
              {t('choose_country.empty_placeholder')}
            </Text>
          </View>
        }
      />
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.backgroundPage },
  empty: { padding: 32 },
}));
