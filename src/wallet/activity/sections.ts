import { keepIfEqual, keepIfSameItems } from '../state/keep-unchanged';
import type { ActivityPage } from './ActivityLoader';
import { ActivityModel } from './ActivityModel';
import type { ActivityAction, ActivitySection } from './types';

const getSectionKey = ({ timestamp }: ActivitySection) => ActivityModel.getGroupKey(timestamp / 1000);

/** A day or month that spans two pages stays one section. Sections that get nothing keep their identity. */
export function appendPage(sections: ActivitySection[], actions: ActivityAction[]): ActivitySection[] {
  const groups = new Map<string, ActivityAction[]>();
  for (const action of actions) {
    const key = ActivityModel.getGroupKey(action.event.timestamp);
    const group = groups.get(key) ?? [];
    groups.set(key, group);
    group.push(action);
  }

  // Several days share a month's key once it is over. What is older continues the last of them.
  const lastByKey = new Map(sections.map((section) => [getSectionKey(section), section]));
  const continued = sections.map((section) => {
    const key = getSectionKey(section);
    if (lastByKey.get(key) !== section) return section;
    const more = groups.get(key);
    groups.delete(key);
    return more ? { ...section, data: [...section.data, ...more] } : section;
  });
  const opened = [...groups.values()].map((data) => ({
    isFirst: data[0] === actions[0],
    timestamp: data[0].event.timestamp * 1000,
    data,
  }));
  return keepIfSameItems(sections, [...continued, ...opened]);
}

function indexNewest(sections: ActivitySection[], count: number) {
  const byId = new Map<string, ActivityAction>();
  for (const { data } of sections) {
    for (const action of data) {
      if (byId.size >= count) return byId;
      byId.set(action.action_id, action);
    }
  }
  return byId;
}

/** The shown actions that continue a new first page. None if so much has happened that a gap lies between. */
export function findOlderActions(shown: ActivitySection[], { actions, cursor }: ActivityPage) {
  const newest = shown.at(0)?.data.at(0);
  if (cursor === null || !newest || newest.event.lt < cursor) return [];
  const pageIds = new Set(actions.map(({ action_id }) => action_id));
  return shown.flatMap(({ data }) =>
    data.filter(({ event, action_id }) => event.lt < cursor && !pageIds.has(action_id)),
  );
}

/**
 * The sections of a first page and the `older` actions that stay. What is unchanged against `shown` keeps its
 * identity, so a new event renders one row and an identical reply none.
 */
export function replaceWithPage(
  shown: ActivitySection[],
  actions: ActivityAction[],
  older: ActivityAction[],
): ActivitySection[] {
  // Twice the page, since events may have lost actions or been replaced.
  const known = indexNewest(shown, actions.length * 2);
  const kept = actions.map((action) => keepIfEqual(known.get(action.action_id), action));

  const sections = appendPage([], [...kept, ...older]).map((section, _, all) => {
    const before = shown.slice(0, all.length).find(({ timestamp }) => timestamp === section.timestamp);
    const isSame =
      before?.isFirst === section.isFirst && keepIfSameItems(before.data, section.data) === before.data;
    return isSame ? before : section;
  });
  return keepIfSameItems(shown, sections);
}

/** Each action carries its whole event, and a start must not be slower for a history that was scrolled far. */
const STORED_ACTIONS = 100;

/** The top of a list, which shows after a restart until its first page has come. */
export function toStoredSections(sections: ActivitySection[]): ActivitySection[] {
  let room = STORED_ACTIONS;
  return sections.flatMap((section) => {
    const data = section.data.slice(0, room);
    room -= data.length;
    return data.length > 0 ? [{ ...section, data }] : [];
  });
}
