/*
 * Loads the wallet's inscriptions through a shared loader and keeps those with a balance. The
 * loader takes one function that fetches and one that turns the reply into a state update; callers
 * choose between a load that swallows failures and one that passes them on.
 */
import type { KeyValueStorage } from '@/platform/system/storage';
import type { Inscription } from '../indexer/replies/jettons';
import type { Skyvane } from '../indexer/Skyvane';
import { keepUnchangedItems } from '../state/keep-unchanged';
import { Loader } from './Loader';
import { Manager } from './Manager';
import { getInscriptionKey } from './token-visibility';

export interface TonInscriptionsState {
  isLoading: boolean;
  items: Inscription[];
}

/** The inscriptions of which the wallet has a balance. */
export class TonInscriptions extends Manager<TonInscriptionsState> {
  static readonly INITIAL_STATE: TonInscriptionsState = { isLoading: false, items: [] };

  private readonly loader = new Loader('TonInscriptions', this.state, ({ isLoading }) => ({ isLoading }));

  constructor(
    persistPath: string,
    private readonly tonRawAddress: string,
    private readonly skyvane: Pick<Skyvane, 'experimental'>,
    storage: KeyValueStorage,
  ) {
    // Only the items are stored, so a restart can't bring back isLoading as true.
    super(TonInscriptions.INITIAL_STATE, {
      storage,
      persistPath,
      document: 'inscriptions',
      storedFields: ['items'],
    });
  }

  /** Never rejects: after a failure the last items stay. */
  load(): Promise<void> {
    return this.loadOrThrow().catch(() => {});
  }

  loadOrThrow(): Promise<void> {
    return this.loader.loadOrThrow(
      () => this.skyvane.experimental.getAccountInscriptions({ accountId: this.tonRawAddress }),
      ({ inscriptions }) => {
        // Balances are strings, so this is a text comparison: '5' is kept and '0' is dropped.
        const held = inscriptions.filter(({ balance }) => balance !== '0');
        // Old and new items are matched by the key built from ticker and type.
        return { items: keepUnchangedItems(this.state.data.items, held, getInscriptionKey) };
      },
    );
  }
}
