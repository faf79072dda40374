/*
 * Lets the user pick one item from a list that opens at its trigger. Opening records the scroll
 * offset and has `usePopup` measure the trigger; picking closes the panel and reports the item
 * only afterwards. The same panel is hosted either in a modal window or, through a portal, in a
 * layer above the screens. With `autoWidth`, rows report their widths back and the panel widens to
 * the largest.
 */
import { Steezy, useBottomTabBarHeight, View } from '@verdane/uikit';
import { cloneElement, memo, type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { backButton } from '@/platform/system/back-button';
import { PortalOrigin } from '@/platform/views/portal';
import { TopLayer } from '@/platform/views/top-layer';
import { deviceWidth, isAndroid, ns } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { triggerSelection } from '@/utils/phone/haptics';
import { Highlight } from '../Highlight';
import { Icon } from '../icons/Icon';
import type { LegacyIconNames } from '../icons/icons';
import { Separator } from '../List/Separator';
import { PopupPanel, PopupTrigger, PopupWindow } from './PopupPanel';
import { POPUP_PORTAL } from './portal-name';
import { POPUP_ROW_HEIGHT, usePopup } from './usePopup';
import type { PopupAnchor } from './usePopupAnimation';

export interface PopupSelectProps<Item> {
  /** The trigger. Its own `onPress` runs before the panel opens. */
  children: ReactElement<{ onPress?: () => void }>;
  /** Compared with `selected` by identity. */
  items: readonly Item[];
  /**
   * Left out, no row is checked, unless `items` itself holds undefined.
   */
  selected?: Item;
  /** Called once the panel has closed. */
  onChange: (item: Item) => void;
  renderItem: (item: Item, index: number) => ReactNode;
  keyExtractor: (item: Item, index: number) => string;
  width?: number;
  /** The panel is as wide as its widest row, and at least `minWidth`. */
  autoWidth?: boolean;
  minWidth?: number;
  maxHeight?: number;
  /** The offset of the list that holds the trigger; the open panel follows it. */
  scrollY?: SharedValue<number>;
  anchor?: PopupAnchor;
  /** Added to the trigger's top. */
  top?: number;
  /** Draws above everything without a modal window, which would take the keyboard away. */
  asFullWindowOverlay?: boolean;
}

function PopupSelectComponent<Item>(props: PopupSelectProps<Item>) {
  const { children: trigger, items, selected, autoWidth, scrollY, asFullWindowOverlay } = props;
  const { width = 160, minWidth = 0, maxHeight, anchor = 'top-right', top = 0 } = props;
  const list = useRef<FlatList<Item>>(null);
  // Only grows: it starts at 0, so until the rows are laid out the panel has its minimum width,
  // and it is kept between openings.
  const [widestRow, setWidestRow] = useState(0);
  // The automatic width never exceeds the screen less `ns(32)`, which is the panel's margin of
  // `ns(16)` on both sides. With a scaled minimum of 140, a widest row of 120 gives 140, and one
  // of 200 gives 200 if the screen has room.
  const popup = usePopup({
    anchor,
    width: autoWidth ? Math.min(Math.max(widestRow, ns(minWidth)), deviceWidth - ns(32)) : ns(width),
    topOffset: top,
    rowCount: items.length,
    maxHeight,
    bottomInset: useBottomTabBarHeight(),
  });
  const offsetAtOpening = useSharedValue(0);
  // Moves the panel by as much as the list has scrolled since opening: opened at 100 and scrolled
  // to 130, it shifts by -30. Without `scrollY` it stays put.
  const shiftStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: offsetAtOpening.value - (scrollY?.value ?? 0) }],
  }));

  const handleBack = useEffectEvent(() => {
    popup.hide();
    return true;
  });
  // Listens only while the panel is visible. What `subscribe` returns serves as the effect's
  // clean-up.
  useEffect(
    () => (popup.isVisible ? backButton.subscribe(() => handleBack()) : undefined),
    [popup.isVisible],
  );

  // The offset is recorded along with the measuring of the trigger, since the shift is counted
  // from the place where the panel opened.
  const open = () => {
    trigger.props.onPress?.();
    offsetAtOpening.set(scrollY?.get() ?? 0);
    popup.show();
  };
  // `hide` ignores calls while the panel is closing, so a second pick can't replace the first or
  // call `onChange` twice.
  const pick = (item: Item) => {
    triggerSelection();
    popup.hide(() => props.onChange(item));
  };
  // Scrolls just far enough to put the selected row at the panel's lower edge. With rows of 47.5,
  // a panel 190.5 high and the tenth item selected, that is 475 - 190.5 = 284.5. No selection, or
  // one that isn't in `items`, counts as 0 rows, and the negative offset leaves the list at its
  // top.
  const revealSelected = () => {
    const rowsToShow = selected === undefined ? 0 : items.indexOf(selected) + 1;
    const offset = rowsToShow * POPUP_ROW_HEIGHT - popup.panel.height;
    if (asFullWindowOverlay && offset > 0) list.current?.scrollToOffset({ offset, animated: false });
  };

  const panel = (
    <PopupPanel popup={popup} shiftStyle={shiftStyle}>
      <FlatList
        ref={list}
        data={items}
        keyExtractor={props.keyExtractor}
        initialNumToRender={40}
        alwaysBounceVertical={false}
        showsVerticalScrollIndicator={false}
        keyboardDismissMode="none"
        keyboardShouldPersistTaps="always"
        ItemSeparatorComponent={() => <Separator />}
        onContentSizeChange={revealSelected}
        renderItem={({ item, index }) => (
          <PopupSelectItem
            value={item}
            checked={item === selected}
            autoWidth={autoWidth}
            onChangeWidth={(rowWidth) => setWidestRow((widest) => Math.max(widest, rowWidth))}
            onPress={pick}
          >
            {props.renderItem(item, index)}
          </PopupSelectItem>
        )}
      />
    </PopupPanel>
  );

  // The modal hides itself through `popup.isVisible`; the portal has no such switch, so its
  // content is mounted only while visible.
  return (
    <>
      <PopupTrigger popup={popup}>{cloneElement(trigger, { onPress: open })}</PopupTrigger>
      {asFullWindowOverlay ? (
        popup.isVisible && (
          <PortalOrigin destination={POPUP_PORTAL}>
            <TopLayer isModal>{panel}</TopLayer>
          </PortalOrigin>
        )
      ) : (
        <PopupWindow popup={popup} onRequestClose={() => popup.hide()}>
          {panel}
        </PopupWindow>
      )}
    </>
  );
}

/**
 * `memo` would lose the type parameter, and with it the link between `items` and `onChange`; the
 * cast restores it.
 */
export const PopupSelect = memo(PopupSelectComponent) as typeof PopupSelectComponent;

interface PopupSelectItemProps<Item> {
  children?: ReactNode;
  value: Item;
  onPress: (value: Item) => void;
  icon?: LegacyIconNames;
  checked?: boolean;
  autoWidth?: boolean;
  /** With `autoWidth`: reports the width that the row needs. */
  onChangeWidth?: (width: number) => void;
}

/**
 * Slack added to each reported width: most on Android, less on other phones up to 375 wide, and
 * none on wider ones.
 */
const spareWidth = isAndroid ? ns(14) : deviceWidth <= 375 ? ns(6) : 0;

export function PopupSelectItem<Item>(props: PopupSelectItemProps<Item>) {
  const { children, value, icon, checked = false, autoWidth } = props;
  // The measured width includes the content's padding but not the icons, which are positioned
  // absolutely. Each icon therefore adds `ns(32)`, its own 16 and a gap of 16; a checked row with
  // an icon adds `ns(64)`.
  const reportWidth = ({ nativeEvent }: LayoutChangeEvent) => {
    const iconsWidth = (checked ? ns(32) : 0) + (icon ? ns(32) : 0);
    props.onChangeWidth?.(nativeEvent.layout.width + spareWidth + iconsWidth);
  };

  return (
    <Highlight
      accessibilityRole="menuitem"
      aria-current={checked}
      accessibilityState={{ selected: checked }}
      background="backgroundQuaternary"
      onPress={() => props.onPress(value)}
    >
      <View style={styles.row}>
        <View style={autoWidth && styles.unbounded}>
          <View style={styles.content} onLayout={autoWidth ? reportWidth : undefined}>
            {children}
          </View>
        </View>
        <View style={styles.icons}>
          {checked && <Icon name="ic-done-16" color="accentPrimary" />}
          {icon && <Icon name={icon} color="accentPrimary" />}
        </View>
      </View>
    </Highlight>
  );
}

/**
 * The row height belongs with `POPUP_ROW_HEIGHT`: the panel's height and the scroll to the
 * selected row are computed from that constant, not measured.
 */
const styles = Steezy.create({
  row: { height: 48, justifyContent: 'center', overflow: 'hidden' },
  // Lets the content take its natural width, whatever the panel's is.
  unbounded: { width: 1000, alignItems: 'flex-start' },
  content: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  icons: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: ns(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ns(16),
  },
});
