/*
 * Lays out a one-line heading with optional content at its far end, which comes as a function
 * called during render.
 */
import { Steezy, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { SText } from './Text';

interface ListHeaderProps {
  title: string;
  indentTop?: boolean;
  rightContent?: () => ReactNode;
}

/** A title row above anything; not the `Header` of `List`. */
export function ListHeader({ title, indentTop, rightContent }: ListHeaderProps) {
  return (
    <View style={[styles.row, unscaled, indentTop && { marginTop: 16 }]}>
      <SText variant="label1" role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </SText>
      {rightContent?.()}
    </View>
  );
}

const unscaled = { height: 48, paddingHorizontal: 16 };

/**
 * `flexShrink` lets a long title give up width and be cut, in place of pushing the right content
 * out.
 */
const styles = Steezy.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1 },
});
