import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import type { ListRowComponent } from './list-row';

interface ListRowProps extends ViewProps {
  index: number;
  ref: RefObject<(View & HTMLElement) | null>;
}

/** Rows are reused wherever one is needed, but the Tab key and screen readers follow the document. */
export const ListRow: ListRowComponent = ({ index, ref, ...props }: ListRowProps) => {
  useLayoutEffect(() => {
    if (ref.current?.parentElement) keepSorted(ref.current.parentElement);
  }, [ref]);
  const mark: object = { dataSet: { index } };
  return <View {...props} {...mark} ref={ref} />;
};

const sorted = new WeakSet<Element>();

/** Keeps a list's elements in the order of their `data-index`, also when React moves them. */
function keepSorted(list: Element): void {
  if (sorted.has(list)) return;
  sorted.add(list);
  const observer = new MutationObserver(() => sort(list));
  observer.observe(list, { childList: true, subtree: true, attributeFilter: ['data-index'] });
}

type Row = Element & HTMLOrSVGElement;

const indexOf = (row: Row) => Number(row.dataset.index);

/** The rows that stand behind one which belongs after them. The other direction is -1, with the rows reversed. */
function findMisplaced(rows: Row[], direction: 1 | -1): Row[] {
  let last = Number.NEGATIVE_INFINITY;
  return rows.filter((row) => {
    const place = direction * indexOf(row);
    if (place < last) return true;
    last = place;
    return false;
  });
}

/** Moves as few rows as it can: one with the focus would lose it. */
function sort(list: Element): void {
  const rows = [...list.children] as Row[];
  const [some, others] = [findMisplaced(rows, 1), findMisplaced(rows.toReversed(), -1)];
  const misplaced = some.length < others.length ? some : others;
  let next: Row | null = null;
  for (const row of rows.sort((a, b) => indexOf(b) - indexOf(a))) {
    if (misplaced.includes(row)) list.insertBefore(row, next);
    next = row;
  }
}
