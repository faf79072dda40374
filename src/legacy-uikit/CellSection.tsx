/*
 * Groups tappable rows in a rounded block with a line between neighbours. The section decides
 * which row goes without a line by cloning its children with skipSeparator, and the item draws its
 * own line above itself unless told not to. A component that wraps an item must therefore pass
 * that prop on.
 */
import { Steezy, type StyleProp, View } from '@verdane/uikit';
import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { ns } from '@/utils/appearance/scaling';
import { Highlight, type HighlightProps } from './Highlight';
import { Icon } from './icons/Icon';
import type { LegacyIconNames } from './icons/icons';
import { Separator } from './List/Separator';
import { SText } from './Text';
import { useTheme } from './theme/ThemeProvider';
import { RADIUS } from './theme/themes';

/** A rounded block of cells. */
export function CellSection({ children, sectionStyle }: { children: ReactNode; sectionStyle?: StyleProp }) {
  const { colors } = useTheme();
  // toArray removes null and false before positions are counted, so when a conditional first item
  // is absent the next one becomes position 0 and loses its line. Fragments and bare text are
  // passed through unchanged, but they still take up a position. Items inside a fragment don't get
  // the flag and draw their line wherever they stand.
  return (
    <View style={[styles.section, { backgroundColor: colors.backgroundSecondary }, sectionStyle]}>
      {Children.toArray(children).map((child, position) =>
        isValidElement<CellSectionItemProps>(child) && typeof child.type !== 'symbol'
          ? cloneElement(child, { skipSeparator: position === 0 })
          : child,
      )}
    </View>
  );
}

interface CellSectionItemProps extends Pick<HighlightProps, 'onPress' | 'ref'> {
  /** The title. */
  children?: ReactNode;
  /** The children are no text. */
  unwrapChildren?: boolean;
  /** Follows the title. */
  inlineContent?: ReactNode;
  /** Replaces the title. */
  content?: ReactNode;
  /** A switch or a value at the end. */
  indicator?: ReactNode;
  icon?: LegacyIconNames;
  /** Set by the section. */
  skipSeparator?: boolean;
}

export function CellSectionItem(props: CellSectionItemProps) {
  // skipSeparator is overwritten by the section for its direct children, so setting it by hand
  // matters just for items placed elsewhere.
  const { children, unwrapChildren, inlineContent, content, indicator, icon, skipSeparator, onPress, ref } =
    props;
  // Text children get wrapped for the title style and the two-line limit. Other elements skip the
  // wrapper, because a view nested in text lays out differently.
  const title = unwrapChildren ? (
    children
  ) : (
    <SText variant="label1" numberOfLines={2} style={styles.text}>
      {children}
    </SText>
  );
  // The separator stays outside the highlight, so it isn't part of the touchable area. A null
  // content falls back to the title, and inlineContent follows whichever was used.
  return (
    <>
      {!skipSeparator && <Separator />}
      <Highlight ref={ref} onPress={onPress}>
        <View style={styles.row}>
          <View style={styles.title}>
            {content ?? title}
            {inlineContent}
          </View>
          {indicator}
          {icon && <Icon name={icon} color="accentPrimary" />}
        </View>
      </Highlight>
    </>
  );
}

/**
 * The row's height is fixed at 56, so longer content doesn't make it grow.
 */
const styles = Steezy.create({
  section: { borderRadius: ns(RADIUS.normal), overflow: 'hidden', marginBottom: 32 },
  row: { height: 56, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: ns(8) },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
});
