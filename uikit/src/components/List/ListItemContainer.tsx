/*
 * Gives a separately rendered row its background, side margins and separator, so that consecutive
 * rows look like one block. The caller has to say which rows are first and last, as a row can't
 * see its neighbours.
 */
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { ns } from '@/utils/appearance/scaling';
import { corners } from '../../steezy/corners';
import { useTheme } from '../../theme/ThemeProvider';
import { ListSeparator } from './ListSeparator';

interface ListItemContainerProps {
  isFirst?: boolean;
  isLast?: boolean;
  children?: ReactNode;
}

/** Draws one row's share of a block, for long lists that render their rows one at a time. */
export const ListItemContainer = memo(function ListItemContainer(props: ListItemContainerProps) {
  // A single row needs both flags: it then has four round corners and no separator. With neither,
  // the corners are square and a separator follows.
  const { isFirst, isLast, children } = props;
  const { backgroundContent } = useTheme();
  return (
    <View
      style={[
        styles.row,
        { backgroundColor: backgroundContent },
        isFirst && styles.first,
        isLast && styles.last,
      ]}
    >
      {children}
      {!isLast && <ListSeparator />}
    </View>
  );
});

/**
 * A plain object rather than a Steezy sheet, so the side margin goes through `ns` by hand.
 */
const styles = {
  row: { marginHorizontal: ns(16), overflow: 'hidden' },
  first: { borderTopLeftRadius: corners.medium, borderTopRightRadius: corners.medium },
  last: {
    borderBottomLeftRadius: corners.medium,
    borderBottomRightRadius: corners.medium,
    marginBottom: 8,
  },
} as const;
