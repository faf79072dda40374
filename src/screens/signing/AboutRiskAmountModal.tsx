/*
 * Explains the amount at risk in a sheet whose title comes from the caller. withNft chooses
 * between two descriptions, and the OK button goes back without reporting anything.
 */
import { Button, Modal, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import type { Routes } from '@/utils/routes';

/**
 * The title is shown as it is passed in, so the caller has to translate it; only the description
 * is looked up here.
 */
export function AboutRiskAmountModal({ title, withNft }: Routes['AboutRiskAmountModal']) {
  const nav = useNavigation();

  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>
        <View style={styles.texts}>
          <Text role="heading" type="h2" textAlign="center">
            {title}
          </Text>
          <Text type="body1" color="textSecondary" textAlign="center">
            {t(withNft ? 'about_risk_modal.description_with_nft' : 'about_risk_modal.description')}
          </Text>
        </View>
        <Button title="OK" color="secondary" indent onPress={() => nav.goBack()} />
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({
  texts: { gap: 4, paddingTop: 56, paddingHorizontal: 32, paddingBottom: 32 },
});
