import type { ActivityAction, ActivitySection } from '@/wallet/activity/types';

/** The list is flat: a section stands for its own title, and its actions follow it. */
export type ListEntry = ActivitySection | ActivityAction;

export const isSection = (entry: ListEntry): entry is ActivitySection => 'data' in entry;

export const toEntries = (sections: ActivitySection[]) =>
  sections.flatMap((section): ListEntry[] => [section, ...section.data]);

/** A section's oldest action stays when newer ones arrive, unlike its timestamp. */
export const getEntryKey = (entry: ListEntry) =>
  isSection(entry) ? `title-${entry.data.at(-1)?.action_id}` : entry.action_id;

export const getEntryType = (entry: ListEntry) => (isSection(entry) ? 'title' : 'action');
