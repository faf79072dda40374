/*
 * Asks for consent before an encrypted comment is decrypted, and lets the user turn this question
 * off for later. The work itself is the callback from the route; the sheet waits for it with a
 * loading button and then closes. The tick is held locally until the button is pressed, so leaving
 * the sheet discards it.
 */
import { Button, Icon, Steezy, Text, TouchableOpacity } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { CheckboxView } from '@/legacy-uikit/Checkbox';
import { useNavigation } from '@/navigation/useNavigation';
import { NoticeSheet } from '@/shared/components/NoticeSheet';
import { useEncryptedCommentsStore } from '@/store/encrypted-comments/store';
import type { RouteProps } from '@/utils/routes';

/** Warns of scams before a comment is decrypted. */
export function EncryptedCommentModal({ callback }: RouteProps<'EncryptedMessageModal'>) {
  const nav = useNavigation();
  const actions = useEncryptedCommentsStore((state) => state.actions);
  const [isLastTime, setLastTime] = useState(false);
  const [isDecrypting, setDecrypting] = useState(false);

  async function decrypt() {
    // Saved before decryption starts, so the choice stands whatever comes of the callback.
    if (isLastTime) actions.setShouldOpenEncryptedCommentModal(false);
    // Not set back to false, since the sheet closes once the callback is done.
    setDecrypting(true);
    // A callback that reports its own failure still resolves, so the sheet closes then too.
    await callback();
    nav.goBack();
  }

  return (
    <NoticeSheet
      alternateBackground
      icon={<Icon name="ic-lock-128" color="accentGreen" />}
      title={t('encryptedComments.encryptedCommentModal.title')}
      description={t('encryptedComments.encryptedCommentModal.description')}
    >
      <Button
        color="secondary"
        title={t('encryptedComments.encryptedCommentModal.button')}
        loading={isDecrypting}
        onPress={decrypt}
      />
      <TouchableOpacity
        accessibilityRole="checkbox"
        aria-checked={isLastTime}
        style={styles.choice}
        onPress={() => setLastTime(!isLastTime)}
      >
        <CheckboxView checked={isLastTime} />
        <Text color="textSecondary">{t('encryptedComments.encryptedCommentModal.checkboxLabel')}</Text>
      </TouchableOpacity>
    </NoticeSheet>
  );
}

const styles = Steezy.create({
  choice: { flexDirection: 'row', alignSelf: 'center', alignItems: 'center', gap: 8, paddingVertical: 4 },
});
