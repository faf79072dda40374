/*
 * Shows the centred title of a bar, with an optional subtitle that slides open below it. Strings
 * get the bar's text styling, while other nodes are rendered as they stand. The subtitle's
 * measured height travels from `onLayout` through a shared value to the animated holder.
 */
import { isString, useFade } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { hNs, NavBarHeight } from '@/utils/appearance/layout';
import { Text, type TextProps } from '../Text';

/**
 * A string of 18 characters keeps `h3` and one of 19 drops to `label1`, unless `titleProps` names
 * a variant, which wins because it is spread last.
 */
const LONGEST_BIG_TITLE = 18;

export interface NavBarTitleProps {
  children?: ReactNode;
  subtitle?: ReactNode;
  titleProps?: TextProps;
  subtitleProps?: TextProps;
  hideTitle?: boolean;
  /** Keeps a long title from getting smaller. */
  forceBigTitle?: boolean;
}

export function NavBarTitle(props: NavBarTitleProps) {
  const { children: title, subtitle, forceBigTitle } = props;
  const isVisible = !!title && !props.hideTitle;
  const hasSubtitle = !!subtitle;
  const fade = useFade(isVisible);
  // Stays 0 until `onLayout` reports. The subtitle is absolutely positioned, so it is measured at
  // its natural height even while the holder around it is still closed. When the subtitle goes,
  // its text unmounts at once and the holder closes over 100 ms.
  const subtitleHeight = useSharedValue(0);
  const holder = useAnimatedStyle(() => ({
    height: withTiming(hasSubtitle ? subtitleHeight.value : 0, { duration: 100 }),
  }));

  return (
    <Animated.View style={[styles.block, fade]} aria-hidden={!isVisible}>
      {isString(title) ? (
        <Text
          role="heading"
          variant={title.length > LONGEST_BIG_TITLE && !forceBigTitle ? 'label1' : 'h3'}
          textAlign="center"
          numberOfLines={1}
          {...props.titleProps}
        >
          {title}
        </Text>
      ) : (
        title
      )}
      <Animated.View style={holder}>
        {hasSubtitle && (
          <View
            style={styles.subtitle}
            onLayout={(event) => subtitleHeight.set(event.nativeEvent.layout.height)}
          >
            {isString(subtitle) ? (
              <Text
                variant="body2"
                color="textSecondary"
                textAlign="center"
                numberOfLines={1}
                {...props.subtitleProps}
              >
                {subtitle}
              </Text>
            ) : (
              subtitle
            )}
          </View>
        )}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, marginHorizontal: hNs(NavBarHeight - 24) },
  subtitle: { position: 'absolute', top: 0, left: 0, right: 0 },
});
