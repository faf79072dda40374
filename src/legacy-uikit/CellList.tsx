/*
 * Lays out rows in a rounded block with separators between them, and offers a ready-made row of a
 * label with its value. The list clones its rows to hand them the alignment, so a custom row has
 * to read the align prop itself for it to have an effect.
 */
import { Steezy, View } from '@verdane/uikit';
import { Children, type ComponentProps, cloneElement, isValidElement, type ReactNode } from 'react';
import { ns } from '@/utils/appearance/scaling';
import { Highlight } from './Highlight';
import { Separator } from './List/Separator';
import { SText, Text } from './Text';
import { RADIUS } from './theme/themes';

type Align = 'left' | 'right';

interface ListProps extends ComponentProps<typeof View> {
  /** Handed to every row. */
  align?: Align;
  separator?: boolean;
}

/** A rounded block of any rows. The kit's index has another `List`, the one with `List.Item`. */
export function List({ align = 'right', separator = true, children, style, ...props }: ListProps) {
  // toArray drops null and booleans and gives the elements keys, and the filter drops bare text.
  // With the children A, false and B, two rows remain with one separator between them.
  const rows = Children.toArray(children).filter(isValidElement<{ align?: Align }>);
  // A fragment's type is a symbol and it takes no align prop, so it is left uncloned. It counts as
  // a single row, with no separators between its own children. For other rows the list's align
  // replaces one set on the row.
  return (
    <View {...props} style={[styles.block, style]}>
      {rows.map((row, position) => (
        <View key={row.key}>
          {separator && position > 0 && <Separator />}
          {typeof row.type === 'symbol' ? row : cloneElement(row, { align })}
        </View>
      ))}
    </View>
  );
}

interface ListCellProps {
  label: ReactNode;
  /** The value. */
  children?: ReactNode;
  onPress?: () => void;
}

/**
 * Without onPress the highlight is disabled, so the row is plain text that doesn't react to touch.
 */
export function ListCell({ label, children, onPress }: ListCellProps) {
  return (
    <Highlight isDisabled={!onPress} onPress={onPress}>
      <View style={styles.cell}>
        <Text color="foregroundSecondary">{label}</Text>
        <SText variant="label1" textAlign="right" style={styles.value}>
          {children}
        </SText>
      </View>
    </Highlight>
  );
}

/**
 * Clipping the block keeps the pressed colour of the first and last rows inside the rounded
 * corners.
 */
const styles = Steezy.create(({ colors }) => ({
  block: { borderRadius: ns(RADIUS.normal), overflow: 'hidden', backgroundColor: colors.backgroundContent },
  cell: { flexDirection: 'row', padding: ns(16), overflow: 'hidden' },
  value: { flex: 1, marginLeft: 16 },
}));
