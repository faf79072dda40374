/*
 * Shows the connect button, a spinner or a success mark, depending on the state that the parent
 * passes in. It keeps no progress of its own: a press calls `onConnect`, and the next `state`
 * decides which layer becomes visible. The layers lie on top of each other in a footer of fixed
 * height, so the sheet doesn't jump between them.
 */
import { Button, Icon, Loader, Steezy, Text, TransitionOpacity, View } from '@verdane/uikit';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { faint, useTapGuard } from '@/shared/signing/useTapGuard';
import { useAnnouncement } from '@/utils/hooks/useAnnouncement';
import { States } from './useConnect';

/** Three layers that cross-fade. */
export function ConnectFooter({ state, onConnect }: { state: States; onConnect(): void }) {
  // Stays undefined until the connection has succeeded, so there is no text to announce before
  // that.
  useAnnouncement(state === States.SUCCESS ? t('ton_login_success') : undefined);

  // While the guard waits, the button is both disabled and faint.
  const isWaiting = useTapGuard();
  return (
    <View style={styles.footer}>
      <TransitionOpacity isVisible={state === States.INITIAL} entranceAnimation={false} style={layer}>
        <Button
          title={t('ton_login_connect_button')}
          disabled={isWaiting}
          style={isWaiting && faint}
          onPress={onConnect}
        />
        <Text type="body2" color="textTertiary" textAlign="center" style={styles.notice.static}>
          {t('ton_login_notice')}
        </Text>
      </TransitionOpacity>
      <TransitionOpacity isVisible={state === States.LOADING} delay={0} style={layer}>
        <View role="status" style={styles.display}>
          <Loader size="medium" />
        </View>
      </TransitionOpacity>
      <TransitionOpacity isVisible={state === States.SUCCESS} delay={0} style={layer}>
        <View role="status" style={styles.display}>
          <Icon name="ic-checkmark-circle-32" color="accentGreen" />
          <Text type="label2" color="accentGreen">
            {t('ton_login_success')}
          </Text>
        </View>
      </TransitionOpacity>
    </View>
  );
}

/**
 * Absolute layers give their parent no height, which is why `footer` sets its own.
 */
const { layer } = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, justifyContent: 'center', paddingHorizontal: 16 },
});

const styles = Steezy.create({
  footer: { height: 112, marginBottom: 16 },
  notice: { marginTop: 12 },
  display: { alignItems: 'center', gap: 4 },
});
