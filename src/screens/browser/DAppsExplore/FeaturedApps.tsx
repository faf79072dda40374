/*
 * Plays the featured apps as an endless strip that moves by timer or by finger. Everything turns
 * on one shared number, position, counted in slides: the timer and the pan gesture write it, and
 * each slide works out its own place from it. It may grow or fall without limit, since the slides
 * wrap it around the count. While a drag lasts, isDragged holds the timer off.
 */
import { FastImage, SText, Steezy, Text, TouchableOpacity, useFocusEffect, View } from '@verdane/uikit';
import { useCallback, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { swallowClick } from '@/platform/views/swallow-click';
import { config } from '@/wallet/config/config';
import type { PopularApp } from '../apps-list';
import { AppIcon } from '../parts/AppIcon';
import { openApp } from '../parts/openApp';

const DEFAULT_INTERVAL_MS = 3000;
const PAN_THRESHOLD = 10;

/** Featured apps, one after the other in a circle. */
export function FeaturedApps({ items }: { items: PopularApp[] }) {
  // The 24 leaves 12 on each side. In a window of 390 a slide takes 366, of which 358 show inside
  // its padding, and the strip's height of (366 - 8) / 2 = 179 makes that twice as wide as high.
  const width = useWindowDimensions().width - 24;
  const count = items.length;
  /** In slides, and beyond the last one from the first. */
  const [first] = useState(() => Math.floor(Math.random() * count));
  const position = useSharedValue(first);
  const start = useSharedValue(0);
  const isDragged = useSharedValue(false);

  useFocusEffect(
    useCallback(() => {
      // Runs while the screen has focus; the cleanup below stops it when focus goes or the count
      // changes.
      const timer = setInterval(() => {
        // Rounding first makes each move end on a whole slide, even if the last one was cut short:
        // from 2.6 it goes to 4.
        if (count > 1 && !isDragged.get()) position.set(withTiming(Math.round(position.get()) + 1));
      }, config.get('featured_play_interval') ?? DEFAULT_INTERVAL_MS);
      return () => clearInterval(timer);
    }, [count, position, isDragged]),
  );

  // Waits for 10 points of sideways travel, so taps still reach the slides. On release, 0.4 is
  // added in the direction of the flick before rounding: from 2.15, a flick to the left gives
  // round(2.55) = 3, while a finger at rest gives 2.
  const pan = Gesture.Pan()
    .enabled(count > 1)
    .activeOffsetX([-PAN_THRESHOLD, PAN_THRESHOLD])
    .onStart(() => {
      // Stops a running slide change, which would otherwise go on writing position against the
      // finger.
      cancelAnimation(position);
      start.value = position.value;
      isDragged.value = true;
    })
    .onUpdate(({ translationX }) => {
      // A drag to the left has a negative translation and so moves forward: -183 at a width of 366
      // adds half a slide.
      position.value = start.value - translationX / width;
    })
    .onFinalize(({ velocityX }) => {
      // onFinalize also runs for a gesture that never became a drag, such as a tap. That one must
      // neither move the strip nor swallow its own click.
      if (!isDragged.value) return;
      isDragged.value = false;
      swallowClick();
      // A flick goes on to the next slide, however short it was.
      position.value = withTiming(Math.round(position.value - Math.sign(velocityX) * 0.4));
    });

  if (count === 0) return null;
  return (
    <GestureDetector gesture={pan}>
      <View style={[styles.strip, { height: (width - 8) / 2 }]}>
        {items.map((app, index) => (
          <Slide key={app.url} app={app} index={index} count={count} width={width} position={position} />
        ))}
      </View>
    </GestureDetector>
  );
}

interface SlideProps {
  app: PopularApp;
  index: number;
  count: number;
  width: number;
  /**
   * A shared value, so the slides move without a React render for each frame.
   */
  position: SharedValue<number>;
}

function Slide({ app, index, count, width, position }: SlideProps) {
  const place = useAnimatedStyle(() => {
    // Finds the shortest way round the circle, from -half up to half. With 5 slides, index 0 at
    // position 4 gives -1.5, wrapped to 3.5, less 2.5 is 1: one width to the right. The second
    // modulo is needed because % keeps the minus sign.
    const half = count / 2;
    const distance = (((index - position.value + half) % count) + count) % count;
    return { transform: [{ translateX: (distance - half) * width }] };
  });
  const color = app.textColor ?? '#FFFFFF';
  return (
    <Animated.View
      style={[{ position: 'absolute', top: 0, bottom: 0, left: 12, width, paddingHorizontal: 4 }, place]}
    >
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.72}
        style={styles.slide}
        onPress={() => openApp(app)}
      >
        {!!app.poster && <FastImage source={app.poster} style={styles.poster} />}
        <View style={styles.row}>
          <AppIcon uri={app.icon} />
          <View style={styles.texts}>
            <Text type="label2" numberOfLines={1} style={{ color }}>
              {app.name}
            </Text>
            <SText type="body3" numberOfLines={2} style={[styles.description, { color }]}>
              {app.description}
            </SText>
          </View>
        </View>
      </TouchableOpacity>
    </Animated.View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  strip: { overflow: 'hidden', marginBottom: 16 },
  slide: {
    flex: 1,
    justifyContent: 'flex-end',
    borderRadius: corners.medium,
    overflow: 'hidden',
    backgroundColor: colors.backgroundContent,
  },
  poster: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1 },
  description: { opacity: 0.76 },
}));
