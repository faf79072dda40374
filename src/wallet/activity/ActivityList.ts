import type { KeyValueStorage } from '@/platform/system/storage';
import { Address } from '../address/Address';
import { config } from '../config/config';
import { Loader } from '../managers/Loader';
import { getCorrectedTime } from '../proof/chain-clock';
import type { ActivityLoader, ActivityPage, Cursor } from './ActivityLoader';
import { isJettonTransferAction } from './ActivityModel';
import { initialPaging, PagedActivity, type PagingState } from './PagedActivity';
import { toStoredSections } from './sections';
import type { ActivityAction, ActivitySection } from './types';

export interface ActivityListState extends PagingState {
  sections: ActivitySection[];
  /** The user has been greeted for the first Notcoin that arrived. */
  isNotCoinReceived: boolean;
  /** Until then, the action that brought it. */
  notCoinActionId: string | null;
}

const REFETCH_MS = 15_000;
/** What takes longer may never end, and would be asked for as long as the app is open. */
const MAX_PENDING_SEC = 60 * 60;
/** A balance that came together with the history may be from before its newest event. */
const SETTLING_SEC = 2 * 60;

const isYoung = ({ event }: ActivityAction, maxSec: number) => getCorrectedTime() - event.timestamp < maxSec;

const isFollowed = (action: ActivityAction) => action.event.in_progress && isYoung(action, MAX_PENDING_SEC);

const isIncomingNotCoin = (action: ActivityAction) =>
  isJettonTransferAction(action) &&
  action.destination === 'in' &&
  Address.compare(action.payload.jetton.address, config.get('notcoin_jetton_master'));

/** The wallet's whole history. */
export class ActivityList extends PagedActivity<ActivityListState> {
  static readonly INITIAL_STATE: ActivityListState = {
    ...initialPaging,
    sections: [],
    isNotCoinReceived: false,
    notCoinActionId: null,
  };

  protected readonly loader = new Loader('ActivityList', this.state, (status) => status);
  private refetchTimer?: ReturnType<typeof setTimeout>;

  constructor(
    persistPath: string,
    private readonly activityLoader: ActivityLoader,
    storage: KeyValueStorage,
  ) {
    super(ActivityList.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'ActivityList',
      storedFields: ['sections', 'isNotCoinReceived'],
      partialize: ({ sections, isNotCoinReceived }) => ({
        sections: toStoredSections(sections),
        isNotCoinReceived,
      }),
      rehydrated: ({ sections }) => activityLoader.setLoadedActions(sections.flatMap(({ data }) => data)),
    });
  }

  readonly load = () => this.loadFirstPage();
  readonly loadMore = () => this.loadNextPage();
  readonly reload = () => this.reloadFirstPage();

  /**
   * Asks for the newest event only. False if it isn't in the list, if one there was pending or so recent that the balance
   * may lack it, or on failure.
   */
  async isUpToDate(): Promise<boolean> {
    const shown = this.state.data.sections.flatMap(({ data }) => data);
    if (shown.some((action) => isFollowed(action) || isYoung(action, SETTLING_SEC))) return false;
    try {
      const { actions } = await this.activityLoader.loadTonActions({ limit: 1 });
      return actions.at(0)?.event.event_id === shown.at(0)?.event.event_id;
    } catch {
      return false;
    }
  }

  setNotCoinReceived() {
    this.state.set({ isNotCoinReceived: true });
  }

  /** The last steps of a transfer may not touch this account, and then no account event tells of them. */
  createTaskForReload() {
    this.clearReloadTask();
    this.refetchTimer = setTimeout(this.reload, REFETCH_MS);
  }

  clearReloadTask() {
    clearTimeout(this.refetchTimer);
  }

  destroy() {
    this.clear();
    this.clearReloadTask();
  }

  protected fetchPage(cursor: Cursor) {
    return this.activityLoader.loadTonActions({ cursor });
  }

  protected getSections() {
    return this.state.data.sections;
  }

  protected toChange(sections: ActivitySection[], { actions }: ActivityPage) {
    if (actions.some(isFollowed)) {
      this.createTaskForReload();
    }
    if (this.state.data.isNotCoinReceived) {
      return { sections };
    }
    return { sections, notCoinActionId: actions.find(isIncomingNotCoin)?.action_id ?? null };
  }
}
