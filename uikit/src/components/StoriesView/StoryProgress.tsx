/*
 * Shows how far the viewer has come: bars before `index` are full, the one at `index` follows
 * `timeline`, and later ones stay empty. The clock that moves `timeline` lives with the caller;
 * here it is only read.
 */
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Steezy } from '../../steezy/steezy';
import { View } from '../View/View';

interface StoryProgressProps {
  count: number;
  index: number;
  timeline: SharedValue<number>;
}

/** A bar for each story, full for those that were shown. */
export function StoryProgress({ count, index, timeline }: StoryProgressProps) {
  return (
    <View pointerEvents="none" style={styles.row}>
      {Array.from({ length: count }, (_, position) => (
        <View key={position} style={styles.track}>
          {position === index ? (
            <RunningBar timeline={timeline} />
          ) : (
            position < index && <View style={fill} />
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * A component of its own, so that just the current bar subscribes to the clock. A timeline of 0.25
 * gives a width of 25%.
 */
function RunningBar({ timeline }: Pick<StoryProgressProps, 'timeline'>) {
  const width = useAnimatedStyle(() => ({ width: `${timeline.value * 100}%` }));
  return <Animated.View style={[fill, width]} />;
}

/**
 * `RunningBar` lays its animated width over the full one given here.
 */
const fill = { width: '100%', height: '100%', borderRadius: 2, backgroundColor: '#FFF' } as const;

const styles = Steezy.create({
  row: { position: 'absolute', top: 16, left: 16, right: 16, flexDirection: 'row', gap: 4 },
  track: {
    flex: 1,
    height: 4,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.24)',
  },
});
