import { useFocusEffect } from '@react-navigation/native';
import { Screen, Steezy, Text, View } from '@verdane/uikit';
import check from '@verdane/uikit/assets/lottie/check-large.lottie.json';
import { useCallback, useEffect, useRef } from 'react';
import { t } from '@/i18n/translator';
import { backButton } from '@/platform/system/back-button';
import { AnimationPlayer } from '@/platform/views/animation';
import type { AnimationPlayerHandle } from '@/platform/views/animation/types';
import { leaveRemovedWallet } from '@/store/wallet/workflows';
import { ns } from '@/utils/appearance/scaling';

const START_DELAY_MS = 400;
const ANIMATION_MS = 2400;

/** Tells of a deletion that is done, and goes on by itself. */
export function DeleteAccountDone() {
  const player = useRef<AnimationPlayerHandle>(null);

  // By time, since an animation that is cancelled never tells its end.
  useEffect(() => {
    const timers = [
      setTimeout(() => player.current?.play(), START_DELAY_MS),
      setTimeout(leaveRemovedWallet, START_DELAY_MS + ANIMATION_MS),
    ];
    return () => timers.forEach(clearTimeout);
  }, []);

  // Whoever has read "Account deleted" must not go back to the account.
  useFocusEffect(useCallback(() => backButton.subscribe(() => true), []));

  return (
    <Screen>
      <View style={styles.content}>
        <AnimationPlayer ref={player} source={check} loop={false} style={styles.check.static} />
        <Text type="h2" role="heading" textAlign="center">
          {t('account_deleted')}
        </Text>
      </View>
    </Screen>
  );
}

const styles = Steezy.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  check: { width: ns(160), height: ns(160) },
});
