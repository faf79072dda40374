import { formatTransactionsGroupDate } from '@/i18n/transaction-dates';
import type { ActivityAction, ActivitySection } from '@/wallet/activity/types';

interface SectionTitle {
  title: string;
  key: string;
}

/** The list is flat: a section's title, then its actions. */
export type ListEntry = SectionTitle | ActivityAction;

export const isTitle = (entry: ListEntry): entry is SectionTitle => !('action_id' in entry);

/** Days that were sections of their own come under one title once their month is over. */
export function toEntries(sections: ActivitySection[]): ListEntry[] {
  let current = '';
  return sections.flatMap(({ timestamp, data }) => {
    const title = formatTransactionsGroupDate(timestamp);
    if (title === current) return data;
    current = title;
    // A section's oldest action stays when newer ones arrive, unlike its timestamp.
    return [{ title, key: `title-${data.at(-1)?.action_id}` }, ...data];
  });
}

export const getEntryKey = (entry: ListEntry) => (isTitle(entry) ? entry.key : entry.action_id);

export const getEntryType = (entry: ListEntry) => (isTitle(entry) ? 'title' : 'action');
