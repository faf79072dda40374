/*
 * Draws the round button that swaps the two currencies. A press calls the caller's handler and
 * then plays the arrows, which share `progress` with the animation that `play` starts. The swap
 * itself is up to the caller; the button keeps no record of which currency is on.
 */
import { ns, Steezy, View } from '@verdane/uikit';
import { memo } from 'react';
import { Pressable } from 'react-native';
import { t } from '@/i18n/translator';
import { SwapArrows, useSwapArrows } from '@/legacy-uikit/SwapArrows/SwapArrows';
import { useTheme } from '@/legacy-uikit/theme/ThemeProvider';

export const SwapButton = memo(function SwapButton({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme();
  const { progress, play } = useSwapArrows();

  const handlePress = () => {
    // The swap comes first, so it doesn't wait for the animation.
    onPress();
    play();
  };

  return (
    <Pressable
      role="button"
      aria-label={t('accessibility.swap_currencies')}
      hitSlop={16}
      onPress={handlePress}
    >
      {({ pressed }) => (
        <View
          style={[
            styles.circle,
            { backgroundColor: pressed ? colors.backgroundQuaternary : colors.backgroundTertiary },
          ]}
        >
          <SwapArrows progress={progress} travel={24} />
        </View>
      )}
    </Pressable>
  );
});

const styles = Steezy.create({
  circle: {
    width: 40,
    height: 40,
    borderRadius: ns(20),
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
