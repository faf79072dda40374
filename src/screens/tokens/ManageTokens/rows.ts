/*
 * Flattens items that are already split into enabled, disabled and spam into the rows of one list.
 * Pressing a section's button marks it as expanded in state, and the rows are computed again. The
 * hooks at the end feed this with jettons, inscriptions or grouped NFTs. The memo compares `split`
 * and `toEntry` by identity, so callers should pass stable ones.
 */
import { useMemo, useState } from 'react';
import { t } from '@/i18n/translator';
import { useApprovedNfts } from '@/shared/collectibles/useApprovedNfts';
import { useJettonBalances } from '@/shared/tokens/useJettonBalances';
import { useInscriptionBalances } from '@/shared/tokens/useTonInscriptions';
import { type Entry, groupByCollection, toInscriptionEntry, toJettonEntry, toNftEntry } from './entries';

const FOLDED_LENGTH = 4;

/**
 * The order here is the order on screen. `as const` keeps the literals from which `Section` is
 * derived.
 */
const sections = [
  { section: 'enabled', title: 'approval.accepted' },
  { section: 'disabled', title: 'approval.declined' },
  { section: 'spam', title: 'approval.spam' },
] as const;

type Section = (typeof sections)[number]['section'];

export enum ContentType {
  Title,
  Cell,
  Spacer,
  ShowAllButton,
}

export interface CellRow extends Entry {
  type: ContentType.Cell;
  section: Section;
  isFirst: boolean;
  /**
   * Counted among the cells shown: of five folded items the fourth is last, and after unfolding
   * the fifth.
   */
  isLast: boolean;
}

export type ManageTokensRow = { id: string } & (
  | CellRow
  | { type: ContentType.Title; title: string }
  | { type: ContentType.ShowAllButton; onPress(): void }
  | { type: ContentType.Spacer }
);

/** The rows of the sections that have items. A long section is folded until its "Show all" is pressed. */
export function useRows<Item>(split: Partial<Record<Section, Item[]>>, toEntry: (item: Item) => Entry) {
  const [expanded, setExpanded] = useState<Partial<Record<Section, boolean>>>({});

  return useMemo(
    () =>
      sections.flatMap(({ section, title }): ManageTokensRow[] => {
        const items = split[section] ?? [];
        // An empty or absent section leaves no rows, so neither its title nor its spacer appears.
        if (items.length === 0) return [];

        const shown = expanded[section] ? items : items.slice(0, FOLDED_LENGTH);
        const cells = shown.map(toEntry).map(
          (entry, index): ManageTokensRow => ({
            ...entry,
            type: ContentType.Cell,
            // Items of one collection can stand in different sections.
            id: `${section}/${entry.token.tokenIdentifier}`,
            section,
            isFirst: index === 0,
            isLast: index === shown.length - 1,
          }),
        );
        const showAll: ManageTokensRow = {
          type: ContentType.ShowAllButton,
          id: `${section}/all`,
          // Merges into the earlier state, so sections that are already unfolded stay so. Nothing
          // here folds one again.
          onPress: () => setExpanded((others) => ({ ...others, [section]: true })),
        };

        // The button appears only when something was cut off: four items give none, five give four
        // cells and the button.
        return [
          { type: ContentType.Title, id: `${section}/title`, title: t(title) },
          ...cells,
          ...(shown.length < items.length ? [showAll] : []),
          { type: ContentType.Spacer, id: `${section}/spacer` },
        ];
      }),
    [split, toEntry, expanded],
  );
}

export const useJettonData = () => useRows(useJettonBalances(), toJettonEntry);

export const useInscriptionData = () => useRows(useInscriptionBalances(), toInscriptionEntry);

export function useNftData() {
  const nfts = useApprovedNfts();
  // Grouping creates new objects each time. Without this memo `useRows` would get a new `split` on
  // every render and rebuild all its rows.
  const groups = useMemo(
    () => ({
      enabled: groupByCollection(nfts.enabled),
      disabled: groupByCollection(nfts.disabled),
      spam: groupByCollection(nfts.spam),
    }),
    [nfts],
  );
  return useRows(groups, toNftEntry);
}
