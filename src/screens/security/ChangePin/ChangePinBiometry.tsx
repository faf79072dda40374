/*
 * Takes the passcode from the route and, if the user agrees, stores it for biometry. The screen
 * that changed the passcode replaced itself with this one, so going back, by the later button or
 * after success, returns to whatever came before the change.
 */
import { Lottie, ns, Screen, Spacer, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { getBiometryName } from '@/i18n/getBiometryName';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { Text } from '@/legacy-uikit/Text';
import { useNavigation } from '@/navigation/useNavigation';
import { usePendingSteps } from '@/shared/passcode/usePendingSteps';
import { BiometryType } from '@/utils/phone/biometry';
import type { RouteProps } from '@/utils/routes';
import { capitalizeFirstLetter } from '@/utils/texts/text';
import { useBiometrySettings } from '@/wallet/hooks/security';

/** Offers to turn biometry on again, for the new passcode. */
export function ChangePinBiometry({ passcode }: RouteProps<'ChangePinBiometry'>) {
  const nav = useNavigation();
  const { type, enableBiometry } = useBiometrySettings();
  const [isLoading, setLoading] = useState(false);
  const pending = usePendingSteps();

  const enable = () =>
    pending.run(async (wait) => {
      setLoading(true);
      // The finally hangs on the enabling itself, so the button stops loading on success and
      // failure alike. A failure skips goBack, which leaves the offer open for another try or for
      // the later button.
      await wait(enableBiometry(passcode).finally(() => setLoading(false)));
      nav.goBack();
    });

  // The only button that declines: the bar hides its back button, and the route turns the swipe
  // back off.
  const laterButton = (
    <Button size="navbar_small" mode="secondary" style={styles.later} onPress={nav.goBack}>
      {t('later')}
    </Button>
  );

  // Languages that inflect need the biometry's name in different forms: genitive in the title,
  // accusative on the button. Both texts are capitalized after translation, since the name may
  // come first in them. Any type other than face recognition gets the touchID animation.
  return (
    <Screen>
      <NavBar hideBackButton rightContent={laterButton} />
      <View style={styles.offer}>
        <Lottie
          name={type === BiometryType.FaceRecognition ? 'faceID' : 'touchID'}
          size={ns(160)}
          loop={false}
        />
        <Spacer y={16} />
        <Text variant="h2" role="heading" textAlign="center">
          {capitalizeFirstLetter(
            t('setup_biometry_title', { biometryType: getBiometryName(type, { genitive: true }) }),
          )}
        </Text>
        <Spacer y={4} />
        <Text variant="body1" color="foregroundSecondary" textAlign="center">
          {t('setup_biometry_caption', { biometryType: getBiometryName(type, { capitalized: true }) })}
        </Text>
      </View>
      <View style={styles.footer}>
        <Button isLoading={isLoading} onPress={enable}>
          {capitalizeFirstLetter(
            t('setup_biometry_enable_button', { biometryType: getBiometryName(type, { accusative: true }) }),
          )}
        </Button>
      </View>
    </Screen>
  );
}

/**
 * In the footer paddingTop overrides the general padding for that one side, so the button sits 16
 * below the offer.
 */
const styles = Steezy.create(({ safeArea }) => ({
  later: { marginRight: 16 },
  offer: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  footer: { padding: ns(32), paddingTop: 16, marginBottom: safeArea.bottom },
}));
