/*
 * Joins a plain scroll view to its screen. The container hook binds the ref, the scroll handler
 * and the size callbacks to the shared scroll state, which in turn supplies the height of the
 * spacer at the start of the content.
 */
import { memo, type Ref, useEffect } from 'react';
import { type ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ns } from '@/utils/appearance/scaling';
import { useBottomTabBarHeight } from '../../../ports/tab-bar';
import { Steezy } from '../../../steezy/steezy';
import type { StyleProp } from '../../../steezy/types';
import { useScreenScroll } from '../scroll/screen-scroll';
import { ScrollFrame } from './ScrollFrame';
import { useScrollContainer } from './useScrollContainer';

export type ScreenScrollViewRef = ScrollView;

export interface ScreenScrollViewProps extends Omit<ScrollViewProps, 'contentContainerStyle'> {
  /** Keeps the end of the content clear of the window's lower edge, instead of the tab bar. */
  withBottomInset?: boolean;
  indent?: boolean;
  hideBottomSeparator?: boolean;
  contentContainerStyle?: StyleProp;
  ref?: Ref<ScreenScrollViewRef>;
}

export const ScreenScrollView = memo(function ScreenScrollView(props: ScreenScrollViewProps) {
  const { ref, withBottomInset, indent, hideBottomSeparator, contentContainerStyle, children, ...rest } =
    props;
  const { scrollY, headerOffsetStyle } = useScreenScroll();
  // Given no way of its own to the top, the hook has the tab bar scroll this view through the
  // shared ref.
  const container = useScrollContainer(ref);
  const tabBarHeight = useBottomTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  // An inset of 34 gives a padding of 50 with `withBottomInset`; otherwise the tab bar's height is
  // used without an extra gap. Later entries override earlier ones, so the caller has the last
  // word.
  const contentStyle = [
    { paddingBottom: withBottomInset ? bottom + 16 : tabBarHeight },
    indent && styles.indent,
    Steezy.useStyle(contentContainerStyle),
  ];

  // Whatever takes the place of this content starts with the header expanded.
  useEffect(() => () => scrollY.set(0), [scrollY]);

  // The spacer is part of the content and scrolls away with it. Scroll and layout callbacks in
  // `rest` would replace those of `container`.
  return (
    <ScrollFrame hideBottomSeparator={hideBottomSeparator}>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        {...container}
        {...rest}
        contentContainerStyle={contentStyle}
      >
        <View style={headerOffsetStyle} />
        {children}
      </Animated.ScrollView>
    </ScrollFrame>
  );
});

const styles = StyleSheet.create({
  indent: { paddingHorizontal: ns(16) },
});
