import { useFocusEffect } from '@react-navigation/native';
import { Screen, Steezy, Text, View } from '@verdane/uikit';
import check from '@verdane/uikit/assets/lottie/check-large.lottie.json';
import { useCallback, useEffect, useRef } from 'react';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { backButton } from '@/platform/system/back-button';
import { AnimationPlayer } from '@/platform/views/animation';
import type { AnimationPlayerHandle } from '@/platform/views/animation/types';
import { useAppDispatch } from '@/store/hooks';
import { walletActions } from '@/store/wallet/slice';
import { ns } from '@/utils/appearance/scaling';
import type { RouteProps } from '@/utils/routes';

const START_DELAY_MS = 400;

/** Tells of the deletion, and carries it out when the animation has ended. */
export function DeleteAccountDone({ walletIdentifier }: RouteProps<'DeleteAccountDone'>) {
  const nav = useNavigation();
  const dispatch = useAppDispatch();
  const player = useRef<AnimationPlayerHandle>(null);

  useEffect(() => {
    const timer = setTimeout(() => player.current?.play(), START_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  // Whoever has read "Account deleted" must not go back to the account.
  useFocusEffect(useCallback(() => backButton.subscribe(() => true), []));

  // The screen has no way back of its own, so a failed removal must lead out of it.
  const remove = () => dispatch(walletActions.cleanWallet({ walletIdentifier, onFail: nav.goBack }));

  return (
    <Screen>
      <View style={styles.content}>
        <AnimationPlayer
          ref={player}
          source={check}
          loop={false}
          onFinish={remove}
          style={styles.check.static}
        />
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
