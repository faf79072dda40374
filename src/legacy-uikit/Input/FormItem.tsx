/*
 * Stacks an optional title row, the field passed as `children` and an optional description. The
 * title row appears when there is a title or an indicator, and it is padded at the sides whatever
 * the skip flags say.
 */
import { isString, Steezy, View } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { SText, Text } from '../Text';

interface FormItemProps {
  title?: string;
  /** At the right end of the title's row. */
  indicator?: ReactNode;
  description?: string;
  /** For the content and the description. */
  skipHorizontalPadding?: boolean;
  skipHorizontalContentPadding?: boolean;
  children?: ReactNode;
}

/** Frames a field with a title and a description. */
export function FormItem(props: FormItemProps) {
  const { title, indicator, description, children } = props;
  // `skipHorizontalPadding` clears this for both the content and the description.
  // `skipHorizontalContentPadding` then takes it from the content alone, so a field can run to the
  // edges above a description that stays 16 in.
  const padding = !props.skipHorizontalPadding && styles.padding;
  return (
    <View style={styles.item}>
      {!!(title || indicator) && (
        <View style={[styles.header, styles.padding]}>
          <SText variant="label1" style={styles.title}>
            {title}
          </SText>
          {isString(indicator) ? <Text color="foregroundSecondary">{indicator}</Text> : indicator}
        </View>
      )}
      <View style={!props.skipHorizontalContentPadding && padding}>{children}</View>
      {!!description && (
        <SText variant="body2" color="foregroundSecondary" style={[styles.description, padding]}>
          {description}
        </SText>
      )}
    </View>
  );
}

const styles = Steezy.create({
  item: { paddingVertical: 8 },
  padding: { paddingHorizontal: 16 },
  header: { height: 48, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  description: { marginTop: 12 },
});
