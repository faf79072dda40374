/*
 * Groups rows into one rounded block with an optional header above it, and puts a separator before
 * each row that follows another. `List` also carries the row, container, separator and header
 * components, so one import is enough to build a list.
 */
import { Children, Fragment, isValidElement, memo, type ReactNode } from 'react';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { View } from '../View/View';
import { ListHeader } from './ListHeader';
import { ListItem } from './ListItem';
import { ListItemContainer } from './ListItemContainer';
import { ListSeparator } from './ListSeparator';

interface ListProps {
  headerTitle?: string;
  /** Keeps the block off the screen's edges. */
  indent?: boolean;
  style?: StyleProp;
  children?: ReactNode;
}

/**
 * Children that aren't elements, such as `false` from a condition, are left out. A fragment counts
 * as a single row and gets no separators inside. `indent` is listed after `style`, so its side
 * margin wins.
 */
const ListBlock = memo(function List({ headerTitle, indent = true, style, children }: ListProps) {
  return (
    <>
      {headerTitle && <ListHeader title={headerTitle} indent={indent} />}
      <View style={[styles.block, style, indent && styles.indent]}>
        {Children.map(children, (child, position) =>
          isValidElement(child) ? (
            <Fragment>
              {position > 0 && <ListSeparator />}
              {child}
            </Fragment>
          ) : null,
        )}
      </View>
    </>
  );
});

export const List = Object.assign(ListBlock, {
  Item: ListItem,
  ItemContainer: ListItemContainer,
  Separator: ListSeparator,
  Header: ListHeader,
});

/**
 * Clipping makes the first and last rows follow the rounded corners.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  block: {
    marginBottom: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
    overflow: 'hidden',
  },
  indent: { marginHorizontal: 16 },
}));
