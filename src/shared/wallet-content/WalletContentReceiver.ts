import { useMemo, useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';
import { toBN } from '@/utils/amounts/amount';
import type { WalletCurrency } from '@/utils/amounts/currencies';
import { keepUnchangedItems } from '@/wallet/state/keep-unchanged';
import type { Wallet } from '@/wallet/Wallet';
import type { CellItem } from './cell-item';
import { createDependencies, type Dependencies } from './dependencies';
import { type ContentProvider, providersList } from './providers';

/** Published as one record, so that the rows and the total never show different currencies. */
export interface WalletContent {
  cellItems: CellItem[];
  currency: WalletCurrency;
  /** Toncoin and tokens have been loaded at least once, in this run or an earlier one. */
  isLoaded: boolean;
}

/** A reload changes many states one after another. */
const DEBOUNCE_MS = 50;

function compareCells(a: CellItem, b: CellItem) {
  if (a.renderPriority !== b.renderPriority) return b.renderPriority - a.renderPriority;
  if (a.fiatRate && b.fiatRate) return toBN(b.fiatRate.total.raw).comparedTo(a.fiatRate.total.raw) ?? 0;
  return Number(!a.fiatRate) - Number(!b.fiatRate);
}

export const sortCellItems = (cells: CellItem[]): CellItem[] =>
  [...cells]
    .sort(compareCells)
    .map((cell, index) => ({ ...cell, isFirst: index === 0, isLast: index === cells.length - 1 }));

/**
 * Joins the providers' rows into one wallet's sorted list. It has content from its construction on, but watches the
 * engine only while it has its listener, so it is safe to construct during a render.
 */
export class WalletContentReceiver {
  private readonly dependencies: Dependencies;
  private readonly memoizedCells = new Map<ContentProvider, CellItem[]>();
  private content: WalletContent;

  constructor(wallet: Wallet) {
    this.dependencies = createDependencies(wallet);
    this.content = this.build([]);
  }

  readonly getSnapshot = () => this.content;

  readonly subscribe = (listener: () => void) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const publish = () => {
      if (this.update()) listener();
    };
    const subscriptions = providersList.flatMap((provider) =>
      provider.dependsOn.map((role) =>
        this.dependencies[role].subscribe(() => {
          this.memoizedCells.delete(provider);
          clearTimeout(timer);
          timer = setTimeout(publish, DEBOUNCE_MS);
        }),
      ),
    );
    const depsList = Object.values(this.dependencies);
    for (const dependency of depsList) dependency.subscribeToDataProvider();

    return () => {
      clearTimeout(timer);
      for (const unsubscribe of subscriptions) unsubscribe();
      for (const dependency of depsList) dependency.destroy();
    };
  };

  /** Whether anything that shows has changed. */
  private update() {
    const previous = this.content;
    const next = this.build(previous.cellItems);
    if (!shallowEqual(previous, next)) this.content = next;
    return this.content !== previous;
  }

  /** A row that looks as before keeps its identity, and so isn't rendered again. */
  private build(previous: CellItem[]): WalletContent {
    const { tonPrice, tonBalances, jettonBalances } = this.dependencies;
    const cells = sortCellItems(providersList.flatMap((provider) => this.getCells(provider)));
    return {
      cellItems: keepUnchangedItems(previous, cells, ({ key }) => key),
      currency: tonPrice.state.currency,
      isLoaded: tonBalances.state.isLoaded && jettonBalances.state.isLoaded,
    };
  }

  private getCells(provider: ContentProvider) {
    const cells = this.memoizedCells.get(provider) ?? provider.getCellItems(this.dependencies);
    this.memoizedCells.set(provider, cells);
    return cells;
  }
}

/** The wallet's rows, from the first render after a switch on. */
export function usePreparedWalletContent(wallet: Wallet): WalletContent {
  const receiver = useMemo(() => new WalletContentReceiver(wallet), [wallet]);
  return useSyncExternalStore(receiver.subscribe, receiver.getSnapshot);
}
