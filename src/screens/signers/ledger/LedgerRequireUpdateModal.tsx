/*
 * Tells the user which version is required, with a single button that goes back.
 */
import { Button, Modal, Spacer, Steezy, Text, TonIcon, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';

/**
 * Nothing is compared here: the version goes into the title as it comes, so the decision that an
 * update is needed lies with whoever opens this modal. The button and the modal start no update
 * themselves; the user is only told about it.
 */
export function LedgerRequireUpdateModal({ requiredVersion }: { requiredVersion: string }) {
  const nav = useNavigation();
  return (
    <Modal>
      <Modal.Header />
      <Modal.Content>
        <View style={styles.content}>
          <TonIcon size="large" />
          <Spacer y={20} />
          <Text role="heading" type="h2" textAlign="center">
            {t('ledger.min_required_version.title', { version: requiredVersion })}
          </Text>
          <Spacer y={4} />
          <Text type="body1" color="textSecondary" textAlign="center">
            {t('ledger.min_required_version.subtitle')}
          </Text>
        </View>
      </Modal.Content>
      <Modal.Footer>
        <View style={styles.button}>
          <Button title={t('ledger.min_required_version.button')} color="secondary" onPress={nav.goBack} />
        </View>
      </Modal.Footer>
    </Modal>
  );
}

const styles = Steezy.create({
  content: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, paddingBottom: 32 },
  button: { padding: 16 },
});
