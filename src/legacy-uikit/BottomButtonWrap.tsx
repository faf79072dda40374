import { Steezy, View } from '@verdane/uikit';
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { ns } from '@/utils/appearance/scaling';
import { useTheme } from './theme/ThemeProvider';

/** Holds a screen's main button over the end of its content, which fades out towards it. */
export function BottomButtonWrap({ children }: { children: ReactNode }) {
  const { backgroundPrimary } = useTheme().colors;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.wrap, { paddingBottom: bottom + ns(16) }]}>
      <LinearGradient
        colors={[convertHexToRGBA(backgroundPrimary, 0), backgroundPrimary]}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
      {children}
    </View>
  );
}

/** Ends scroll content, so that it can scroll clear of `BottomButtonWrap`. */
export function BottomButtonWrapHelper({ safeArea = true }: { safeArea?: boolean }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ width: '100%', height: ns(72) + (safeArea ? bottom : 0) + ns(16) }} />;
}

/** Keeps its content clear of the tab bar. */
export function TabBarSpacer({ style, ...props }: ComponentProps<typeof View>) {
  const { bottom } = useSafeAreaInsets();
  return <View {...props} style={[{ marginBottom: bottom + ns(64) }, style]} />;
}

const styles = Steezy.create({
  wrap: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: 16, paddingTop: 16 },
});
