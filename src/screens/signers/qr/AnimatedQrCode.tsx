import { corners, Steezy, View } from '@verdane/uikit';
import { useEffect, useMemo } from 'react';
import Animated, {
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { drawQRCode } from '@/legacy-uikit/QRCode/QRCode';
import { deviceWidth, ns } from '@/utils/appearance/scaling';

const QR_SIZE = deviceWidth - 2 * ns(16) - 2 * ns(24);

// A device has to read every part, whatever the phone's setting.
const reduceMotion = ReduceMotion.Never;

export interface AnimatedQrCodeProps {
  /** What is too long for one code, in parts that are shown in turns without end. */
  chunks: readonly string[];
  /** How long each of them shows. */
  frameMs: number;
  /** The colour of the card around the code. */
  paper: string;
  accessibilityLabel: string;
}

export function AnimatedQrCode({ chunks, frameMs, paper, accessibilityLabel }: AnimatedQrCodeProps) {
  const current = useSharedValue(0);

  useEffect(() => {
    current.set(0);
    if (chunks.length < 2) return;
    const steps = chunks.map((_, index) =>
      withDelay(frameMs, withTiming(index, { duration: 0, reduceMotion }), reduceMotion),
    );
    current.set(withRepeat(withSequence(reduceMotion, ...steps), -1, false, undefined, reduceMotion));
  }, [chunks, frameMs, current]);

  return (
    <View
      role="img"
      accessibilityLabel={accessibilityLabel}
      style={[styles.card, { backgroundColor: paper }]}
    >
      <View style={codes}>
        {chunks.map((data, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two parts may be equal
          <Frame key={index} data={data} index={index} current={current} />
        ))}
      </View>
    </View>
  );
}

interface FrameProps {
  data: string;
  index: number;
  current: SharedValue<number>;
}

/** Drawn once: only its opacity changes. */
function Frame({ data, index, current }: FrameProps) {
  const drawing = useMemo(() => drawQRCode(data, QR_SIZE), [data]);
  const visibility = useAnimatedStyle(() => ({ opacity: current.value === index ? 1 : 0 }));
  if (!drawing) return null;

  return (
    <Animated.View style={[styles.code.static, visibility]}>
      <Svg width={QR_SIZE} height={QR_SIZE} viewBox={`0 0 ${QR_SIZE} ${QR_SIZE}`}>
        <Path d={drawing.path} stroke="black" strokeWidth={drawing.cellSize} />
      </Svg>
    </Animated.View>
  );
}

/** Apart from the other styles, which would scale it once more. */
const codes = { width: QR_SIZE, height: QR_SIZE };

const styles = Steezy.create({
  card: { borderRadius: corners.medium, paddingVertical: 24, alignItems: 'center' },
  code: { position: 'absolute' },
});
