/*
 * Offers a found update in a sheet with its version and size. Each way out that is wired here ends
 * in the updates store: one button starts the update, while the other button and the header's
 * close decline it. The sheet only reads `meta` and calls the store's actions, and keeps no state
 * of its own.
 */
import { Button, Modal, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { useNavigation } from '@/navigation/useNavigation';
import { useUpdatesStore } from '@/shared/updates/useUpdatesStore';
import { bytesToMegabytes } from '@/utils/numbers';
import { delay } from '@/utils/timing/delay';

/** The sheet is gone by then. */
const CLOSING_MS = 400;

export function UpdateAppModal() {
  const nav = useNavigation();
  const { meta, actions } = useUpdatesStore();

  // The sheet leaves first and the update starts 400 ms later, so the update's start does not fall
  // into the closing animation.
  async function download() {
    nav.goBack();
    await delay(CLOSING_MS);
    await actions.startUpdate();
  }

  function remindLater() {
    // At once: the app may be closed with the sheet.
    actions.declineUpdate();
    nav.goBack();
  }

  // `meta` may be absent, and the size then falls back to 0 instead of breaking the conversion to
  // megabytes.
  return (
    <Modal>
      <Modal.Header onClose={actions.declineUpdate} />
      <Modal.Content safeArea>
        <View style={styles.texts}>
          <Icon name="ic-verdane-update-128" colorless />
          <Spacer y={16} />
          <Text role="heading" type="h2" textAlign="center">
            {t('update.title')}
          </Text>
          <Spacer y={4} />
          <Text textAlign="center">
            {t('update.version', { version: meta?.version })}
            <Text color="textTertiary"> · </Text>
            {t('update.mb', { size: bytesToMegabytes(meta?.size ?? 0) })}
          </Text>
          <Spacer y={4} />
          <Text color="textSecondary" textAlign="center">
            {t('update.description')}
          </Text>
        </View>
        <View style={styles.buttons}>
          <Button title={t('update.download')} onPress={download} />
          <Button title={t('update.remindLater')} color="secondary" onPress={remindLater} />
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({
  texts: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, paddingBottom: 16 },
  buttons: { gap: 16, padding: 16 },
});
