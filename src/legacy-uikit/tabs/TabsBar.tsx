/*
 * Draws the tabs of a collapsing header, either centred or in a row that scrolls sideways. Both
 * variants collect the measured rectangle of each tab in state and hand them to the row, whose
 * indicator slides between the tabs' centres. Label colours, indicator and row position follow the
 * pager's fractional `pageOffset`, while the accessible selection follows the settled
 * `activeIndex`. A press goes to the caller's `onChange` first and then to the container, which
 * moves the pager.
 */
import { Steezy, type StyleProp, TouchableOpacity, View } from '@verdane/uikit';
import { memo, type ReactNode, useMemo, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView } from 'react-native';
import {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { hairline, ns } from '@/utils/appearance/scaling';
import { AnimatedView } from '../primitives';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';
import { useTabCtx } from './TabsContainer';

const INDICATOR_WIDTH = 24;

export interface TabItem {
  /**
   * Also serves as the tab's React key, so it has to be unique within a bar.
   */
  label: string;
  withDot?: boolean;
}

interface TabsBarProps<Item extends TabItem> {
  items: Item[];
  onChange?: (item: Item, index: number) => void;
  /** The caller's own record of the choice; the pager decides which tab is marked. */
  value?: unknown;
  /**
   * Side padding of the bar; on unless it is set to false.
   */
  indent?: boolean;
  /** The offset of a page that doesn't report to the container; it only shows the border. */
  scrollY?: SharedValue<number>;
  containerStyle?: StyleProp;
  itemStyle?: StyleProp;
  indicatorStyle?: StyleProp;
}

function TabsBarComponent<Item extends TabItem>(props: TabsBarProps<Item>) {
  const [layouts, onItemLayout] = useItemLayouts();
  return (
    <PinnedBar {...props}>
      <View style={styles.centered} pointerEvents="box-none">
        <TabsRow {...props} layouts={layouts} onItemLayout={onItemLayout} />
      </View>
    </PinnedBar>
  );
}

function ScrollableTabsBarComponent<Item extends TabItem>(
  props: TabsBarProps<Item> & { contentContainerStyle?: StyleProp },
) {
  const { pageOffset } = useTabCtx();
  const [layouts, onItemLayout] = useItemLayouts();
  const row = useRef<ScrollView>(null);
  const contentStyle = Steezy.useStyle(props.contentContainerStyle);

  const lastIndex = props.items.length - 1;
  const scrollToTab = (x: number) => row.current?.scrollTo({ x, animated: true });
  // Brings the tab nearest to the pager's position to where the first one stands at rest. With
  // tabs at x = 16, 96 and 190, a pager at 1.6 rounds to tab 2, and the row scrolls to 190 - 16 =
  // 174. The ref can only be used on the JS side, so the scroll is scheduled there.
  useAnimatedReaction(
    () => {
      // The clamp keeps an overshooting pager within the tabs. Without items `lastIndex` is -1 and
      // the index still comes out as 0; a tab that isn't measured yet counts as x = 0.
      const current = layouts[Math.max(0, Math.min(Math.round(pageOffset.get()), lastIndex))];
      return (current?.x ?? 0) - (layouts[0]?.x ?? 0);
    },
    (x, previous) => {
      if (x !== previous) scheduleOnRN(scrollToTab, x);
    },
  );

  return (
    <PinnedBar {...props}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={contentStyle}
      >
        <TabsRow {...props} layouts={layouts} onItemLayout={onItemLayout} />
      </ScrollView>
    </PinnedBar>
  );
}

// `memo` forgets the type parameter.
export const TabsBar = memo(TabsBarComponent) as typeof TabsBarComponent;
export const ScrollableTabsBar = memo(ScrollableTabsBarComponent) as typeof ScrollableTabsBarComponent;

/**
 * Rectangles by tab index; a tab that hasn't been laid out yet has no entry.
 */
type Layouts = Partial<Record<number, LayoutRectangle>>;

function useItemLayouts() {
  const [layouts, setLayouts] = useState<Layouts>({});
  // Several tabs report in the same pass, so each update builds on the latest state; a copy taken
  // at render would lose the entries of the others. Entries of removed tabs stay, which is why
  // readers bound their index by the number of items.
  const onItemLayout = (index: number, { x, y, width, height }: LayoutRectangle) =>
    setLayouts((known) => ({ ...known, [index]: { x, y, width, height } }));
  return [layouts, onItemLayout] as const;
}

type PinnedBarProps = Pick<TabsBarProps<TabItem>, 'indent' | 'scrollY' | 'containerStyle'> & {
  children: ReactNode;
};

/** Stays behind once the header around it has scrolled by its whole height. */
function PinnedBar({ indent = true, scrollY: ownScrollY, containerStyle, children }: PinnedBarProps) {
  const { scrollY, headerHeight } = useTabCtx();
  const { border, backgroundPrimary } = useTheme().colors;
  // Inside the header, which moves up by `scrollY`, the bar adds back what goes beyond the
  // header's height. With a height of 293 and an offset of 400, the header stands at -400 and the
  // bar shifts by 107, so it stops at -293 however far the page scrolls on.
  const pinned = useAnimatedStyle(() => {
    const isScrolledPast = Math.max(scrollY.get(), ownScrollY?.get() ?? 0) > headerHeight.get();
    return {
      borderBottomColor: isScrolledPast ? border : 'transparent',
      transform: [{ translateY: Math.max(scrollY.get() - headerHeight.get(), 0) }],
    };
  });
  return (
    <AnimatedView
      pointerEvents="box-none"
      style={[
        styles.bar,
        { backgroundColor: backgroundPrimary },
        indent && styles.indent,
        pinned,
        containerStyle,
      ]}
    >
      {children}
    </AnimatedView>
  );
}

interface TabsRowProps<Item extends TabItem> extends TabsBarProps<Item> {
  layouts: Layouts;
  onItemLayout: (index: number, layout: LayoutRectangle) => void;
}

function TabsRow<Item extends TabItem>(props: TabsRowProps<Item>) {
  const { items, layouts, onItemLayout, onChange, itemStyle, indicatorStyle } = props;
  const { activeIndex, setActiveIndex, isScrollInMomentum } = useTabCtx();
  // A browser reports a new size, but not a new place: other labels have to be laid out afresh.
  const labels = items.map(({ label }) => label).join();

  const select = (index: number) => {
    // While the active list still glides, a press is dropped as a whole: neither the caller nor
    // the pager hears of it. The flag clears when the fling ends or the pager selects a page.
    if (isScrollInMomentum.get()) return;
    // Also runs for the tab that is already shown, where the container may scroll the page back to
    // its top.
    onChange?.(items[index], index);
    setActiveIndex(index);
  };

  // The key mounts the row anew when the labels change, so that each tab reports its layout again.
  // A change of `withDot` alone keeps the row.
  return (
    <View key={labels} role="tablist" style={styles.row} pointerEvents="box-none">
      {items.map(({ label, withDot }, index) => (
        <TouchableOpacity
          key={label}
          accessibilityRole="tab"
          aria-selected={index === activeIndex}
          onPress={() => select(index)}
          onLayout={({ nativeEvent }) => onItemLayout(index, nativeEvent.layout)}
          style={[styles.item, itemStyle]}
        >
          <TabLabel index={index}>{label}</TabLabel>
          {withDot && (
            <View style={styles.dotColumn}>
              <View style={styles.dot} />
            </View>
          )}
        </TouchableOpacity>
      ))}
      <Indicator count={items.length} layouts={layouts} style={indicatorStyle} />
    </View>
  );
}

function TabLabel({ index, children }: { index: number; children: string }) {
  const { pageOffset } = useTabCtx();
  const { textPrimary, textSecondary } = useTheme().colors;
  // The distance from the pager to this tab, capped at 1, mixes the two colours. With the pager at
  // 1.25, tab 1 is a quarter of the way to the secondary colour, tab 2 three quarters, and tab 0
  // has it in full.
  const fade = useAnimatedStyle(() => ({
    color: interpolateColor(
      Math.min(Math.abs(pageOffset.get() - index), 1),
      [0, 1],
      [textPrimary, textSecondary],
    ),
  }));
  return (
    <Text animated variant="label1" style={fade}>
      {children}
    </Text>
  );
}

function Indicator({ count, layouts, style }: { count: number; layouts: Layouts; style?: StyleProp }) {
  const { pageOffset } = useTabCtx();
  const { accentPrimary } = useTheme().colors;
  // The indicator's left edge under each tab, so that their centres meet: for a tab at x = 10 with
  // a width of 104, and `ns` yielding 24, it is 10 + 80 / 2 = 50. Tabs without a layout are left
  // out, so an array shorter than `count` means that measuring isn't finished.
  const indicatorRange = useMemo(
    () =>
      Array.from({ length: count }, (_, index) => layouts[index]).flatMap((layout) =>
        layout ? layout.x + (layout.width - ns(INDICATOR_WIDTH)) / 2 : [],
      ),
    [count, layouts],
  );

  const slide = useAnimatedStyle(() => {
    // Hidden until the last tab is measured, because a gap would pair positions with the wrong
    // pages; then it fades in.
    const isMeasured = count > 0 && indicatorRange.length === count;
    const pages = indicatorRange.map((_, index) => index);
    // Interpolation needs two points at least, so a single tab uses its position directly, and no
    // tab at all ends up at 0. The clamp holds the indicator at the outer tabs when the pager
    // overshoots.
    const x =
      pages.length > 1 ? interpolate(pageOffset.get(), pages, indicatorRange, 'clamp') : indicatorRange[0];
    return { opacity: isMeasured ? withTiming(1) : 0, transform: [{ translateX: x ?? 0 }] };
  });
  return (
    <AnimatedView
      pointerEvents="none"
      style={[styles.indicator, { backgroundColor: accentPrimary }, slide, style]}
    />
  );
}

const styles = Steezy.create(({ colors }) => ({
  bar: { borderBottomWidth: hairline },
  indent: { paddingHorizontal: 16 },
  centered: { alignItems: 'center' },
  row: { flexDirection: 'row', zIndex: 3 },
  item: { paddingTop: 4, paddingBottom: 24, paddingHorizontal: 16 },
  dotColumn: { position: 'absolute', top: 10, bottom: 0, right: 2, justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.accentRed },
  indicator: {
    position: 'absolute',
    left: 0,
    bottom: ns(16),
    width: INDICATOR_WIDTH,
    height: 3,
    borderRadius: 3,
  },
}));
