import { useRoute } from '@react-navigation/native';
import { Steezy } from '@verdane/uikit';
import type { ReactNode } from 'react';
import { Button } from '@/legacy-uikit/Button';
import { Screen } from '@/legacy-uikit/Screen/Screen';
import { useAttachScreen } from '../AttachScreenProvider';

/** A developers' page. Its texts are English in every language. */
export function DevScreen({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Screen>
      <Screen.Header title={title} rightContent={<AttachScreenButton />} />
      {children}
    </Screen>
  );
}

/** Has the app start at this screen, for whoever works on it. */
function AttachScreenButton() {
  const { name } = useRoute();
  const { attach, pathname } = useAttachScreen();
  const isAttached = name === pathname;
  return (
    <Button
      size="navbar_small"
      mode="secondary"
      style={styles.attach}
      onPress={() => attach(isAttached ? null : name)}
    >
      {isAttached ? 'Detach' : 'Attach'}
    </Button>
  );
}

const styles = Steezy.create({ attach: { marginRight: 16 } });
