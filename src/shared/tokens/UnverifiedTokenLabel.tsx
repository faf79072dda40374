import { Icon, Steezy, Text, TouchableOpacity } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openUnverifiedTokenDetailsModal } from '@/navigation/routes/open';

/** Stands beside every token that the wallet doesn't vouch for. A press explains it. */
export const UnverifiedTokenLabel = ({ disabled }: { disabled?: boolean }) => (
  <TouchableOpacity
    hitSlop={4}
    disabled={disabled}
    onPress={openUnverifiedTokenDetailsModal}
    style={styles.label}
  >
    <Text type="body2" color="accentOrange">
      {t('approval.unverified_token')}
    </Text>
    <Icon name="ic-information-circle-12" color="accentOrange" />
  </TouchableOpacity>
);

const styles = Steezy.create({ label: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
