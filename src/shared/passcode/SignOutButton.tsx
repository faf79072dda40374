import { Steezy } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';

/** For the bar of a passcode screen that leaves no other way out. */
export function SignOutButton({ onPress }: { onPress(): void }) {
  return (
    <Button size="navbar_small" mode="secondary" style={styles.button} onPress={onPress}>
      {t('access_confirmation_logout')}
    </Button>
  );
}

const styles = Steezy.create({ button: { marginRight: 16 } });
