/*
 * Draws one local suggestion, an app or the typed address. An app row shows the name and icon it
 * was given, while an address row looks up the page's title and shows a general label until one is
 * known. The title is state of the row, so it survives typing only as long as the parent keeps the
 * row's key.
 */
import { Icon, List, Steezy, View } from '@verdane/uikit';
import { useEffect, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { getUrlTitle } from '@/utils/links/getUrlTitle';
import { getDomainFromURL } from '@/utils/links/urls';
import { AppIcon } from '../parts/AppIcon';
import { type SearchSuggest, SearchSuggestSource } from './suggest-apps';

interface SearchSuggestCellProps extends SearchSuggest {
  /** What the keyboard's button opens. */
  selected: boolean;
  onPress(): void;
}

export function SearchSuggestCell({ url, source, name, icon, selected, onPress }: SearchSuggestCellProps) {
  // The hook has to run for each row, so an app passes undefined, which makes it request nothing.
  const title = usePageTitle(source === SearchSuggestSource.DIRECT_LINK ? url : undefined);
  return (
    <View style={selected && styles.selected}>
      <List.Item
        leftContent={
          icon ? (
            <AppIcon uri={icon} />
          ) : (
            <View style={styles.link}>
              <Icon name="ic-link-bold-16" color="iconSecondary" />
            </View>
          )
        }
        title={title || name || t('browser.open_link')}
        subtitle={url}
        onPress={onPress}
      />
    </View>
  );
}

/** What the page calls itself. The title stays while the user types on behind the domain. */
function usePageTitle(url: string | undefined) {
  const [page, setPage] = useState<{ url: string; title: string }>();
  // The ref lets the effect read the current page without depending on it. As a dependency, each
  // title that arrives would start another request.
  const last = useRef(page);
  last.current = page;

  useEffect(() => {
    if (url === undefined) return;
    // From 'market.test' to 'market.test/lamps' the old title stays until the new one arrives;
    // 'other.test' clears it at once.
    if (last.current && getDomainFromURL(last.current.url) !== getDomainFromURL(url)) setPage(undefined);
    const request = new AbortController();
    // An answer may still come in after the abort, so it is checked again before it is stored. A
    // failed request leaves the row as it is.
    getUrlTitle(url, request.signal).then(
      (title) => request.signal.aborted || setPage({ url, title }),
      () => {},
    );
    return () => request.abort();
  }, [url]);

  return page?.title;
}

const styles = Steezy.create(({ colors, corners }) => ({
  selected: { backgroundColor: colors.backgroundContentTint },
  link: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.small,
    backgroundColor: colors.backgroundContentTint,
  },
}));
