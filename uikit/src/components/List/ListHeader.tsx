/*
 * Draws a heading row for a list, with an optional spacer above it and optional content at the
 * opposite end. `List` passes it a title and its own indent; used directly, it also takes a text
 * type, a top margin and a style, which comes last and so overrides the built-in ones.
 */
import type { ReactNode } from 'react';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { Spacer, type SpacerSizes } from '../Spacer/Spacer';
import { Text } from '../Text/Text';
import type { TextType } from '../Text/typography';
import { View } from '../View/View';

interface ListHeaderProps {
  title: string;
  titleTextType?: TextType;
  indentTop?: boolean;
  indent?: boolean;
  rightContent?: ReactNode;
  spacerY?: SpacerSizes;
  style?: StyleProp;
}

export function ListHeader(props: ListHeaderProps) {
  const { title, titleTextType = 'h3', indentTop, indent, rightContent, spacerY, style } = props;
  return (
    <>
      {spacerY && <Spacer y={spacerY} />}
      <View style={[styles.row, indentTop && styles.indentTop, indent && styles.indent, style]}>
        <Text type={titleTextType} role="heading">
          {title}
        </Text>
        {rightContent}
      </View>
    </>
  );
}

/**
 * `space-between` pushes `rightContent` to the far end; a title alone stays at the left.
 */
const styles = Steezy.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  indentTop: { marginTop: 16 },
  indent: { marginHorizontal: 16 },
});
