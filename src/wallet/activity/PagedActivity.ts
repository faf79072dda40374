import { idleStatus, type Loader, type LoadStatus } from '../managers/Loader';
import { Manager } from '../managers/Manager';
import type { ActivityPage, Cursor } from './ActivityLoader';
import { appendPage, findOlderActions, replaceWithPage } from './sections';
import type { ActivitySection } from './types';

export interface PagingState extends LoadStatus {
  hasMore: boolean;
}

export const initialPaging: PagingState = { ...idleStatus, hasMore: true };

/** What the three history lists share: a first page replaces the top of what is shown, and older pages continue it. */
export abstract class PagedActivity<Data extends PagingState> extends Manager<Data> {
  protected abstract readonly loader: Loader<Data>;
  /** Undefined until a first page has arrived: stored sections are shown, but never continued. */
  private cursor?: Cursor;

  protected abstract fetchPage(cursor: Cursor): Promise<ActivityPage>;
  protected abstract getSections(): ActivitySection[];
  protected abstract toChange(sections: ActivitySection[], page: ActivityPage): Partial<Data>;

  /** Forgets how far the list was paged, and drops the replies under way. The sections stay. */
  clear() {
    this.cursor = undefined;
    this.loader.cancel();
  }

  /** Forgets the history itself, too, also the stored one. */
  reset(): Promise<void> {
    this.clear();
    return this.erase();
  }

  protected loadFirstPage() {
    return this.loadPage(null);
  }

  protected reloadFirstPage() {
    return this.loader.reload(() => this.loadFirstPage());
  }

  /** After a failure nothing more is loaded until the first page is loaded again. */
  protected async loadNextPage() {
    const { isLoading, hasMore, error } = this.state.data;
    if (!isLoading && hasMore && !error) {
      await this.loadPage(this.cursor ?? null);
    }
  }

  private loadPage(cursor: Cursor) {
    return this.loader.load(
      () => this.fetchPage(cursor),
      (page) => {
        const sections = cursor === null ? this.takeFirstPage(page) : this.takeOlderPage(page);
        return { ...this.toChange(sections, page), hasMore: this.cursor !== null };
      },
    );
  }

  /** The older pages stay: someone may be reading them when an account event comes. */
  private takeFirstPage(page: ActivityPage) {
    const shown = this.getSections();
    const older = this.cursor === undefined ? [] : findOlderActions(shown, page);
    if (older.length === 0) this.cursor = page.cursor;
    return replaceWithPage(shown, page.actions, older);
  }

  private takeOlderPage(page: ActivityPage) {
    this.cursor = page.cursor;
    return appendPage(this.getSections(), page.actions);
  }
}
