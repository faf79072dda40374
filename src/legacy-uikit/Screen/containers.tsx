/*
 * Provides the scroll view and the list that report their scrolling to the surrounding screen.
 * Both take the handler from the scroll context and pad their end by the tab bar's height, so the
 * last content can be scrolled clear of it. The list also hands over its instance and its sizes,
 * and draws a hairline at the tab bar's upper edge that follows `isEndReached`.
 */
import type { FlashListRef } from '@shopify/flash-list';
import {
  AnimatedFlashList,
  Steezy,
  type StyleProp,
  useBottomTabBarHeight,
  useMergeRefs,
  View,
} from '@verdane/uikit';
import { type ComponentPropsWithRef, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { AnimatedView } from '../primitives';
import { useScrollHandler } from '../scroll/useScrollHandler';
import { useTheme } from '../theme/ThemeProvider';
import { useScreenScroll } from './screen-scroll';

const scrolling = { showsVerticalScrollIndicator: false, scrollEventThrottle: 16 };

interface ScreenScrollViewProps
  extends Omit<ComponentPropsWithRef<typeof Animated.ScrollView>, 'contentContainerStyle'> {
  indent?: boolean;
  contentContainerStyle?: StyleProp;
}

/**
 * `props` are spread after the handler, so a caller's `onScroll` replaces the screen's and the
 * header stops following. The content style is taken out and merged instead, which keeps the
 * bottom padding unless the caller overrides it.
 */
export function ScreenScrollView({ indent = true, contentContainerStyle, ...props }: ScreenScrollViewProps) {
  const { scrollHandler } = useScreenScroll();
  const paddingBottom = useBottomTabBarHeight();
  const contentStyle = Steezy.useStyle([indent && styles.indent, { paddingBottom }, contentContainerStyle]);
  return (
    <Animated.ScrollView
      {...scrolling}
      onScroll={scrollHandler}
      {...props}
      contentContainerStyle={contentStyle}
    />
  );
}

type ListProps<Item> = Parameters<typeof AnimatedFlashList<Item>>[0];

interface ScreenScrollListProps<Item> extends Omit<ListProps<Item>, 'contentContainerStyle'> {
  contentContainerStyle?: StyleProp;
  hideBottomSeparator?: boolean;
}

/**
 * Here too a caller's `onScroll`, `onContentSizeChange` or `onLayout` takes the place of the
 * screen's own.
 */
export function ScreenScrollList<Item>(props: ScreenScrollListProps<Item>) {
  const { ref, contentContainerStyle, hideBottomSeparator, ...list } = props;
  const { scrollRef, scrollHandler, detectContentSize, detectLayoutSize } = useScreenScroll();
  const paddingBottom = useBottomTabBarHeight();
  // Hands the instance to the screen's ref, while `useMergeRefs` still serves the caller's.
  // `useCallback` keeps its identity stable between renders.
  const attach = useCallback(
    (instance: FlashListRef<Item> | null) => {
      scrollRef.current = instance;
    },
    [scrollRef],
  );

  // Turns the tab bar's hairline off: this list draws its own.
  useScrollHandler(undefined, true);

  return (
    <View style={styles.frame}>
      <AnimatedFlashList
        {...scrolling}
        onScroll={scrollHandler}
        onContentSizeChange={detectContentSize}
        onLayout={detectLayoutSize}
        {...list}
        ref={useMergeRefs(attach, ref)}
        contentContainerStyle={Steezy.useStyle([{ paddingBottom }, contentContainerStyle])}
      />
      {!hideBottomSeparator && <ScreenBottomSeparator />}
    </View>
  );
}

function ScreenBottomSeparator() {
  const { isEndReached } = useScreenScroll();
  const { border } = useTheme().colors;
  const bottom = useBottomTabBarHeight();
  // At 0 the line is transparent, at 1 it has the full border colour, and values between blend the
  // two.
  const color = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(isEndReached.value, [0, 1], ['transparent', border]),
  }));
  return (
    bottom > 0 && (
      <AnimatedView style={[styles.separator, { bottom, height: StyleSheet.hairlineWidth }, color]} />
    )
  );
}

const styles = Steezy.create({
  indent: { paddingHorizontal: 16 },
  frame: { flex: 1 },
  separator: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
});
