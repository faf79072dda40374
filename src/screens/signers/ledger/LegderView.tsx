/*
 * Draws a Ledger next to a Bluetooth sign and animates both as the connection changes. The current
 * step is reduced to connected or not, and that drives three animated styles, for the sign, the
 * device and its screen. What the screen says depends on the step itself, so it can change without
 * any movement.
 */
import { Icon, Steezy, Text, useTheme, View } from '@verdane/uikit';
import { useFonts } from 'expo-font';
import Animated, { useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { monoFonts } from '@/shared/components/mono-fonts';
import { isIOS, ns } from '@/utils/appearance/scaling';
import type { LedgerConnectionStep } from './LedgerConnectionSteps';

/**
 * Horizontal shifts of the device, before scaling: 24 to the right while it isn't connected, 42 to
 * the left once it is, over the place the sign leaves free.
 */
const LEDGER_POS = ns(24);
const LEDGER_CONNECTED_POS = ns(-42);

interface LegderViewProps {
  currentStep: LedgerConnectionStep;
  showConfirmTxStep: boolean;
}

/** The device comes closer once it is connected, and its screen lights up. */
export function LegderView({ currentStep, showConfirmTxStep }: LegderViewProps) {
  // Each step after 'connect' counts as connected, so going on from 'open-ton' to 'confirm-tx'
  // moves nothing.
  const isConnected = currentStep !== 'connect';
  // The sign fades at once on connecting. When the connection is lost it waits 200 ms, as long as
  // the device waits before it slides back.
  const sign = useAnimatedStyle(() => ({
    opacity: isConnected ? withTiming(0) : withDelay(200, withTiming(1)),
  }));
  const device = useAnimatedStyle(() => ({
    transform: [
      {
        translateX: isConnected
          ? withTiming(LEDGER_CONNECTED_POS, { duration: 350 })
          : withDelay(200, withTiming(LEDGER_POS)),
      },
    ],
  }));
  // Starts 150 ms into the device's 350 ms slide, so the screen lights up on the way. On a loss it
  // begins to go dark at once, before the device moves.
  const screen = useAnimatedStyle(() => ({
    opacity: isConnected ? withDelay(150, withTiming(1)) : withTiming(0),
  }));

  return (
    <View style={styles.row} aria-hidden>
      <Animated.View style={sign}>
        <BluetoothIcon />
      </Animated.View>
      <Animated.View style={device}>
        <LedgerPicture />
        <Animated.View style={[styles.screen.static, screen]}>
          <ScreenContent currentStep={currentStep} showConfirmTxStep={showConfirmTxStep} />
        </Animated.View>
      </Animated.View>
    </View>
  );
}

/**
 * The tick needs both conditions: pairing also ends at 'all-completed', but confirms nothing
 * there, so its screen stays at 'TON ready'.
 */
function ScreenContent({ currentStep, showConfirmTxStep }: LegderViewProps) {
  useFonts(monoFonts);
  if (showConfirmTxStep && currentStep === 'all-completed') {
    return <Icon name="ic-done-16" color="iconSecondary" />;
  }
  return (
    <Text type="body3" color="textSecondary" style={styles.mono.static}>
      {currentStep === 'confirm-tx' ? 'Review' : 'TON ready'}
    </Text>
  );
}

const BluetoothIcon = () => (
  <Svg width={ns(42)} height={ns(56)} viewBox="0 0 42 56">
    <Rect width={42} height={56} rx={21} fill="#0A66F0" />
    <Path
      d="M12 19.5 30 36.5 21 45V11l9 8.5-18 17"
      stroke="#FFFFFF"
      strokeWidth={3}
      strokeLinejoin="round"
      strokeLinecap="round"
      fill="none"
    />
  </Svg>
);

/**
 * The rectangle at x 52 and y 8 is the display. The screen style uses the same two offsets to lie
 * over it, so change them together.
 */
function LedgerPicture() {
  const { iconTertiary, iconSecondary, backgroundContent } = useTheme();
  return (
    <Svg width={ns(353)} height={ns(56)} viewBox="0 0 353 56">
      <Rect width={330} height={56} rx={8} fill={iconTertiary} />
      <Circle cx={26} cy={28} r={12} fill={iconSecondary} />
      <Rect x={52} y={8} width={89} height={40} rx={2} fill={backgroundContent} />
      <Rect x={158} width={195} height={56} rx={28} fill={iconSecondary} />
      <Circle cx={186} cy={28} r={15} fill={backgroundContent} />
      <Circle cx={186} cy={28} r={11} fill={iconTertiary} />
    </Svg>
  );
}

/**
 * The row clips its content, because the device's picture may reach past the edge.
 */
const styles = Steezy.create(({ colors }) => ({
  row: { flexDirection: 'row', paddingLeft: 24, paddingVertical: 32, overflow: 'hidden' },
  screen: {
    position: 'absolute',
    top: ns(8),
    left: ns(52),
    width: 89,
    height: 40,
    borderRadius: 2,
    backgroundColor: colors.backgroundContent,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mono: { fontFamily: isIOS ? 'SFMono-Medium' : 'RobotoMono-Medium' },
}));
