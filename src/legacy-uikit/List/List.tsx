/*
 * Lays its children out as rows of one rounded block, with an optional header above. Each row is
 * cloned with its place in the list, which `ListItem` uses to choose its look, while the wrapper
 * around the row draws the separator or the outer padding. The header and the row components are
 * also attached to `List`, so callers need a single import.
 */
import { ListSeparator, Steezy, type StyleProp, View } from '@verdane/uikit';
import { Children, cloneElement, Fragment, isValidElement, memo, type ReactNode } from 'react';
import { Text } from '../Text';
import { ListItem } from './ListItem';
import { ListItemWithCheckbox } from './ListItemWithCheckbox';

interface ListProps {
  children?: ReactNode;
  /** Rows are parted by hairlines; off, they stand close together, each a quiet title over a strong subtitle. */
  compact?: boolean;
  indent?: boolean;
  headerTitle?: string;
  style?: StyleProp;
}

/** What a list tells each of its rows. */
export interface RowPlace {
  compact?: boolean;
  isFirst?: boolean;
  isLast?: boolean;
}

const ListBlock = memo(function List({
  children,
  compact = true,
  indent = true,
  headerTitle,
  style,
}: ListProps) {
  // `Children.toArray` drops null and false before the rows are counted: for A, false, B the list
  // sees two rows, and B at index 1 is the last. It also gives each element the key used below.
  const rows = Children.toArray(children).map((row, index, all) => {
    if (!isValidElement<RowPlace>(row)) return row;
    // These win over the same props set on the row itself. A fragment can't take them and is left
    // as it is, so the items inside it keep their own defaults.
    const place = { compact, isFirst: index === 0, isLast: index === all.length - 1 };
    return (
      <View key={row.key} style={!compact && [place.isFirst && styles.first, place.isLast && styles.last]}>
        {compact && !place.isFirst && <ListSeparator />}
        {row.type === Fragment ? row : cloneElement(row, place)}
      </View>
    );
  });

  return (
    <>
      {!!headerTitle && <ListHeader title={headerTitle} />}
      <View style={[styles.block, style, indent && styles.indent]}>{rows}</View>
    </>
  );
});

interface ListHeaderProps {
  title?: string;
  indentTop?: boolean;
  rightContent?: () => ReactNode;
}

function ListHeader({ title, indentTop, rightContent }: ListHeaderProps) {
  return (
    <View style={[styles.header, indentTop && styles.indentTop]}>
      <Text role="heading" variant="h3">
        {title}
      </Text>
      {rightContent?.()}
    </View>
  );
}

/**
 * The parts are added to the memoised component itself, which makes `List.Item` and the others
 * usable as tags.
 */
export const List = Object.assign(ListBlock, {
  Header: ListHeader,
  Item: ListItem,
  ItemWithCheckbox: ListItemWithCheckbox,
});

const styles = Steezy.create(({ colors, corners }) => ({
  block: {
    marginBottom: 16,
    overflow: 'hidden',
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  indent: { marginHorizontal: 16 },
  first: { paddingTop: 8 },
  last: { paddingBottom: 8 },
  header: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  indentTop: { marginTop: 16 },
}));
