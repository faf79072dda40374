/*
 * Pages through the histories of several jettons with one cursor and one loader. `load`,
 * `loadMore` and `reload` go through `select`, which sets `jettonId`; `fetchPage`, `getSections`
 * and `toChange` then read that field to know whose history they serve. Switching to another
 * jetton cancels the request under way, so a reply is written under the jetton it was asked for.
 * The sections of the other jettons stay in the state.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import { Loader } from '../managers/Loader';
import type { ActivityLoader, Cursor } from './ActivityLoader';
import { initialPaging, PagedActivity, type PagingState } from './PagedActivity';
import { toStoredSections } from './sections';
import type { ActivitySection } from './types';

export interface JettonActivityListState extends PagingState {
  /** By the jetton's address, as the caller wrote it. */
  sections: Partial<Record<string, ActivitySection[]>>;
}

/** The histories of single jettons. One is paged at a time: the flags and the error are those of the last asked for. */
export class JettonActivityList extends PagedActivity<JettonActivityListState> {
  static readonly INITIAL_STATE: JettonActivityListState = { ...initialPaging, sections: {} };

  protected readonly loader = new Loader('JettonActivityList', this.state, (status) => status);
  private jettonId = '';

  constructor(
    persistPath: string,
    private readonly activityLoader: ActivityLoader,
    storage: KeyValueStorage,
  ) {
    super(JettonActivityList.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'JettonActivityList',
      storedFields: ['sections'],
      // Each jetton is cut down by itself: of three histories with 150 actions each, 300 actions
      // are stored.
      partialize: ({ sections }) => ({
        sections: Object.fromEntries(
          Object.entries(sections).map(([jetton, own = []]) => [jetton, toStoredSections(own)]),
        ),
      }),
    });
  }

  readonly load = (jettonAddress: string) => this.select(jettonAddress).loadFirstPage();
  readonly loadMore = (jettonAddress: string) => this.select(jettonAddress).loadNextPage();
  readonly reload = (jettonAddress: string) => this.select(jettonAddress).reloadFirstPage();

  override clear() {
    super.clear();
    // `loadNextPage` does nothing while `hasMore` is false. Without this, a jetton opened after
    // one that was paged to its end could not be loaded by `loadMore`.
    this.state.set({ hasMore: true });
  }

  protected fetchPage(cursor: Cursor) {
    return this.activityLoader.loadJettonActions({ jettonId: this.jettonId, cursor });
  }

  protected getSections() {
    return this.state.data.sections[this.jettonId] ?? [];
  }

  protected toChange(sections: ActivitySection[]) {
    const all = this.state.data.sections;
    // An unchanged history leaves the state as it is. A first reply without actions still makes an
    // entry, since the empty array from `getSections` is not the missing entry.
    return sections === all[this.jettonId] ? {} : { sections: { ...all, [this.jettonId]: sections } };
  }

  /** Drops the pages of another jetton that are still on their way. */
  private select(jettonAddress: string) {
    // Compared as text, so two spellings of one address are two histories.
    if (jettonAddress !== this.jettonId) {
      this.jettonId = jettonAddress;
      this.clear();
    }
    return this;
  }
}
