/*
 * Shows the logo, name and version at the end of the settings, and doubles as the hidden way into
 * the developer menu. One press handler feeds two independent helpers: a throttled replay of the
 * logo and a tap counter.
 */
import { Steezy, Text, View } from '@verdane/uikit';
import logo from '@verdane/uikit/assets/lottie/logo.lottie.json';
import { useRef, useState } from 'react';
import { Pressable } from 'react-native';
import { t } from '@/i18n/translator';
import { openDevMenu } from '@/navigation/routes/open';
import { device } from '@/platform/system/device';
import { AnimationPlayer } from '@/platform/views/animation';
import type { AnimationPlayerHandle } from '@/platform/views/animation/types';
import { APP_NAME } from '@/utils/release';
import { createTapCounter } from '@/utils/timing/createTapCounter';
import { throttle } from '@/utils/timing/throttle';

/** The app's name and version. Five taps on it open the developer menu. */
export function AppFooter() {
  // Null until the player has mounted, hence the optional call in `playLogo`.
  const player = useRef<AnimationPlayerHandle>(null);
  // Kept in state so that one counter lives as long as the component. A new one on each render
  // would forget the taps so far.
  const [countTap] = useState(() => createTapCounter(5, openDevMenu));
  const [playLogo] = useState(() => throttle(() => player.current?.play(), 500));

  // Quick taps within 500 ms don't each restart the animation, but every one of them is counted.
  const handleTap = () => {
    playLogo();
    countTap();
  };

  // The negative tab index keeps the footer out of keyboard navigation, and the logo is hidden
  // from screen readers.
  return (
    <Pressable tabIndex={-1} style={styles.footer.static} onPress={handleTap}>
      <View aria-hidden>
        {/* Its first frame is empty, so it plays once by itself. */}
        <AnimationPlayer ref={player} source={logo} autoPlay loop={false} style={styles.logo.static} />
      </View>
      <Text type="label2" fontWeight={700}>
        {APP_NAME}
      </Text>
      <Text type="body3" color="textSecondary">
        {`${t('settings_version')} ${device.appVersion}`}
      </Text>
    </Pressable>
  );
}

const styles = Steezy.create({
  footer: { alignSelf: 'center', alignItems: 'center', paddingHorizontal: 32, paddingBottom: 16 },
  logo: { width: 54, height: 54 },
});
