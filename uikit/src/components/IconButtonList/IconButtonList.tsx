/*
 * Lays its children in a centred row and, when asked for the large indent, hands that indent to
 * each child component. With 'small' the children are left alone and keep whatever they set
 * themselves.
 */
import { Children, cloneElement, isValidElement, memo, type ReactNode } from 'react';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import type { HorizontalIndent } from '../IconButton/IconButton';
import { View } from '../View/View';

interface IconButtonListProps {
  children?: ReactNode;
  horizontalIndent?: HorizontalIndent;
  style?: StyleProp;
}

/**
 * Elements of a plain host type or a fragment, texts and `null` come back unchanged. `memo`
 * components such as `IconButton` have an object as their type, hence the second check.
 */
function widen(child: ReactNode) {
  const isComponent =
    isValidElement<{ horizontalIndent?: HorizontalIndent }>(child) &&
    (typeof child.type === 'function' || typeof child.type === 'object');
  return isComponent ? cloneElement(child, { horizontalIndent: 'large' }) : child;
}

/** A centred row of icon buttons; touches between them reach what lies beneath. */
export const IconButtonList = memo(function IconButtonList(props: IconButtonListProps) {
  const { children, horizontalIndent = 'small', style } = props;
  return (
    <View style={[styles.container, style]} pointerEvents="box-none">
      <View style={styles.row} pointerEvents="box-none">
        {horizontalIndent === 'large' ? Children.map(children, widen) : children}
      </View>
    </View>
  );
});

const styles = Steezy.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', marginHorizontal: 16 },
});
