/*
 * Keeps the account's history narrowed to events that consist of the action types listed here. The
 * public methods hand over to `PagedActivity`, which asks `fetchPage` for a page, merges it with
 * what `getSections` returns and writes the result through `toChange`. The filter goes along with
 * the request, so the merge sees nothing but matching events.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import type { AccountEvent } from '../indexer/replies/events';
import { ActionTypeEnum } from '../indexer/words';
import { Loader } from '../managers/Loader';
import type { ActivityLoader, Cursor } from './ActivityLoader';
import { initialPaging, PagedActivity, type PagingState } from './PagedActivity';
import { toStoredSections } from './sections';
import type { ActivitySection } from './types';

export interface TonActivityListState extends PagingState {
  sections: ActivitySection[];
}

const tonActionTypes = new Set<string>([
  ActionTypeEnum.TonTransfer,
  ActionTypeEnum.SmartContractExec,
  ActionTypeEnum.ContractDeploy,
  ActionTypeEnum.JettonSwap,
  ActionTypeEnum.NftPurchase,
  ActionTypeEnum.DepositStake,
  ActionTypeEnum.WithdrawStake,
  ActionTypeEnum.WithdrawStakeRequest,
  ActionTypeEnum.ElectionsRecoverStake,
  ActionTypeEnum.ElectionsDepositStake,
]);

/**
 * One action of another type, also of a type unknown to the app, leaves out the whole event: a
 * Toncoin transfer bundled with a jetton transfer is not shown. An event without actions passes,
 * as `every` is true for an empty array.
 */
const isTonEvent = ({ actions }: AccountEvent) => actions.every(({ type }) => tonActionTypes.has(type));

/** The events whose actions all move Toncoin. */
export class TonActivityList extends PagedActivity<TonActivityListState> {
  static readonly INITIAL_STATE: TonActivityListState = { ...initialPaging, sections: [] };

  protected readonly loader = new Loader('TonActivityList', this.state, (status) => status);

  constructor(
    persistPath: string,
    private readonly activityLoader: ActivityLoader,
    storage: KeyValueStorage,
  ) {
    super(TonActivityList.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'TonActivityList',
      storedFields: ['sections'],
      partialize: ({ sections }) => ({ sections: toStoredSections(sections) }),
    });
  }

  readonly load = () => this.loadFirstPage();
  readonly loadMore = () => this.loadNextPage();
  readonly reload = () => this.reloadFirstPage();

  protected fetchPage(cursor: Cursor) {
    // A page can come back empty although older ones exist: after 50 jetton events the list shows
    // nothing, yet `hasMore` stays true.
    return this.activityLoader.loadTonActions({ cursor, filter: (events) => events.filter(isTonEvent) });
  }

  protected getSections() {
    return this.state.data.sections;
  }

  protected toChange(sections: ActivitySection[]) {
    return { sections };
  }
}
