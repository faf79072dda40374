/*
 * Renders the warning about an inactive recipient address as one pressable card, and the sheet
 * that explains it. Pressing the card opens the sheet through the navigation helper, and the
 * sheet's button goes back to the screen below. Neither part decides whether the address is
 * inactive; the caller mounts the card when it applies.
 */
import { Button, Icon, Modal, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openSheet } from '@/navigation/navigation';
import { useNavigation } from '@/navigation/useNavigation';

/**
 * The sheet needs no params, so this can serve directly as a press handler. InfoAboutInactive is
 * declared further down, which works because function declarations are hoisted.
 */
export const openInactiveInfo = () =>
  openSheet({ path: 'INFO_ABOUT_INACTIVE', component: InfoAboutInactive, params: {} });

/**
 * The whole card is the press target, not just its last line. With disabled set the text stays
 * readable, but the sheet cannot be opened, as during sending.
 */
export function InactiveWarning({ disabled }: { disabled?: boolean }) {
  return (
    <TouchableOpacity style={styles.warning} disabled={disabled} onPress={openInactiveInfo}>
      <Text type="label1">{t('confirm_sending_inactive_warn_title')}</Text>
      <Text type="body2" color="textSecondary">
        {t('confirm_sending_inactive_warn_description')}
      </Text>
      <View style={styles.more}>
        <Text type="label2">{t('confirm_sending_inactive_warn_about')}</Text>
        <Icon name="ic-chevron-right-12" color="iconPrimary" />
      </View>
    </TouchableOpacity>
  );
}

/**
 * The third paragraph is put together from three strings so that the middle one can be bold; the
 * translations have to bring their own spaces around it.
 */
function InfoAboutInactive() {
  const nav = useNavigation();
  return (
    <Modal>
      <Modal.Header title={t('info_about_inactive_title')} />
      <Modal.Content safeArea>
        <View style={styles.sheet}>
          <Text color="textSecondary">{t('info_about_inactive_desc1')}</Text>
          <Text color="textSecondary">{t('info_about_inactive_desc2')}</Text>
          <Text color="textSecondary">
            {t('info_about_inactive_desc3_1')}
            <Text type="label1">{t('info_about_inactive_desc3_bold')}</Text>
            {t('info_about_inactive_desc3_2')}
          </Text>
          <Button color="secondary" title={t('info_about_inactive_back')} onPress={nav.goBack} />
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  warning: {
    marginHorizontal: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContentTint,
  },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2, marginTop: 4 },
  sheet: { padding: 16, paddingTop: 0, gap: 16 },
}));
