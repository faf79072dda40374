/*
 * Lays out bulleted paragraphs on a rounded background.
 */
import { isValidElement, memo, type ReactNode } from 'react';
import { Steezy } from '../../steezy/steezy';
import { Text } from '../Text/Text';
import { View } from '../View/View';

interface TableProps {
  children?: ReactNode;
}

/**
 * `Table` is this very component with `Paragraph` attached, so both names draw the same.
 */
export const TableContainer = memo(function TableContainer({ children }: TableProps) {
  return <View style={styles.container}>{children}</View>;
});

/**
 * A single element is drawn as it is and must bring its own text style and flex. Strings, numbers
 * and mixed lists aren't elements, so they are wrapped in `Text`.
 */
export const Paragraph = memo(function Paragraph({ children }: TableProps) {
  return (
    <View style={styles.paragraph}>
      <View style={styles.bullet} />
      {isValidElement(children) ? (
        children
      ) : (
        <Text type="body2" style={styles.text.static}>
          {children}
        </Text>
      )}
    </View>
  );
});

/** A block of bulleted paragraphs. */
export const Table = Object.assign(TableContainer, { Paragraph });

/**
 * The bullet's centre lies 9.8 + 1.4 = 11.2 below the top of the text, close to the middle of a
 * `body2` line of 20.
 */
const styles = Steezy.create(({ colors }) => ({
  container: {
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: colors.backgroundContent,
  },
  paragraph: { flexDirection: 'row', paddingVertical: 8, paddingLeft: 12, paddingRight: 16 },
  bullet: {
    width: 2.8,
    height: 2.8,
    borderRadius: 1.4,
    marginTop: 9.8,
    marginRight: 9.5,
    marginLeft: 9,
    backgroundColor: colors.textPrimary,
  },
  text: { flex: 1 },
}));
