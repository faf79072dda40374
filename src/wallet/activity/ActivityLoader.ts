/*
 * Turns requests for history into pages of actions and remembers the actions by id. Each page
 * request goes to the indexer, passes through `toPage`, which works out the cursor of the next
 * page, and has `ActivityModel` build the rows, each of which is cached as it is made. Callers
 * page by handing the returned cursor back until it is null. The synchronous getters read only the
 * cache, which can also be filled with stored actions through `setLoadedActions`.
 */
import type { AccountEvent } from '../indexer/replies/events';
import type { Skyvane } from '../indexer/Skyvane';
import { ActivityModel } from './ActivityModel';
import { ActionSource, type ActivityAction } from './types';

/** The logical time before which the next older page begins; null where there is none. */
export type Cursor = number | null;

export interface ActivityPage {
  cursor: Cursor;
  /** The newest first. */
  actions: ActivityAction[];
}

interface PageRequest {
  /**
   * Null and undefined both ask for the newest page.
   */
  cursor?: Cursor;
  limit?: number;
}

type EventFilter = (events: AccountEvent[]) => AccountEvent[];

const PAGE_SIZE = 50;

/**
 * Keeps the first event of each id and the order of the rest: ids a, b, a become a, b. `add`
 * returns the set, which is truthy, so one expression both records and accepts an event.
 */
function withoutRepeats(events: AccountEvent[]) {
  const seen = new Set<string>();
  return events.filter(({ event_id }) => !seen.has(event_id) && seen.add(event_id));
}

/** Fetches one wallet's history, and caches every action so that its details open without a request. */
export class ActivityLoader {
  private readonly tonActions = new Map<string, ActivityAction>();
  private readonly tronActions = new Map<string, ActivityAction>();

  constructor(
    readonly tonRawAddress: string,
    private readonly skyvane: Pick<Skyvane, 'accounts'>,
  ) {}

  async loadTonActions(request: PageRequest & { filter?: EventFilter } = {}): Promise<ActivityPage> {
    const { cursor, limit = PAGE_SIZE, filter = (events) => events } = request;
    const reply = await this.skyvane.accounts.getAccountEvents({
      accountId: this.tonRawAddress,
      before_lt: cursor ?? undefined,
      subject_only: true,
      limit,
    });
    // The filter and the removal of repeats shorten only the events. The cursor is worked out from
    // the reply's own count, so a page that was filtered down to nothing can still lead to an
    // older one.
    return this.toPage(reply, limit, withoutRepeats(filter(reply.events)));
  }

  async loadJettonActions(request: PageRequest & { jettonId: string }): Promise<ActivityPage> {
    const { jettonId, cursor, limit = PAGE_SIZE } = request;
    const reply = await this.skyvane.accounts.getAccountJettonHistoryById({
      accountId: this.tonRawAddress,
      jettonId,
      before_lt: cursor ?? undefined,
      limit,
    });
    return this.toPage(reply, limit, reply.events);
  }

  /** Null when the indexer has no such event. */
  async loadTonAction(actionId: string): Promise<ActivityAction | null> {
    const { eventId, actionIndex } = this.splitActionId(actionId);
    const event = await this.skyvane.accounts.getAccountEvent({ accountId: this.tonRawAddress, eventId });
    if (!event) {
      return null;
    }
    // Throws a RangeError when the event exists but has no action at that index, so null stands
    // only for a missing event.
    const action = ActivityModel.createAction({ ...this.origin, event, actionIndex });
    this.cache(action);
    return action;
  }

  /** No service supplies a Tron history. */
  async loadTronAction(_actionId: string): Promise<ActivityAction | null> {
    return null;
  }

  getTonAction(actionId: string): ActivityAction | null {
    return this.tonActions.get(actionId) ?? null;
  }

  getTronAction(actionId: string): ActivityAction | null {
    return this.tronActions.get(actionId) ?? null;
  }

  getLoadedActions(): ActivityAction[] {
    return [...this.tonActions.values(), ...this.tronActions.values()];
  }

  /**
   * Goes through the same check as fetched actions, so a stored pending action can't replace a
   * finished one.
   */
  setLoadedActions(actions: ActivityAction[]) {
    for (const action of actions) this.cache(action);
  }

  splitActionId(actionId: string) {
    // Undoes the id that `ActivityModel` builds: "e1_2" gives event "e1" and index 2, and a bare
    // "e1" means its first action.
    const [eventId, index = '0'] = actionId.split('_');
    return { eventId, actionIndex: Number(index) };
  }

  private get origin() {
    return { ownerAddress: this.tonRawAddress, source: ActionSource.Ton };
  }

  private toPage(
    reply: { receivedCount: number; next_from?: number },
    limit: number,
    events: AccountEvent[],
  ) {
    // Fewer events than asked for mean that the history has ended. With a limit of 50, 50 received
    // events pass `next_from` on, and 49 give null; so does a `next_from` that is missing or 0.
    return {
      cursor: (reply.receivedCount === limit && reply.next_from) || null,
      actions: ActivityModel.createActions({ ...this.origin, events }, (action) => this.cache(action)),
    };
  }

  private cache(action: ActivityAction) {
    // A source outside this table finds no map, and its action is then skipped without an error.
    const cache = { [ActionSource.Ton]: this.tonActions, [ActionSource.Tron]: this.tronActions }[
      action.source
    ];
    // A late reply may still show as pending what has finished since.
    const isOutdated = action.event.in_progress && cache?.get(action.action_id)?.event.in_progress === false;
    if (!isOutdated) cache?.set(action.action_id, action);
  }
}
