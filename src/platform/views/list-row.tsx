import type { FlashListProps } from '@shopify/flash-list';

/** Holds each row of a recycled list; undefined where the list's own view does. */
export type ListRowComponent = FlashListProps<unknown>['CellRendererComponent'];

/** A phone's screen reader goes by where the rows stand. */
export const ListRow: ListRowComponent = undefined;
