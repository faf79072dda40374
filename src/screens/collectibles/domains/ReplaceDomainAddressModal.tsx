/*
 * Asks for another address for a domain and hands it to the opener. The typed text is the only
 * state: the trimmed address and its validity are derived from it on each render, and they steer
 * the field, the button and the saving. Nothing is sent from here.
 */
import { Modal, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Input } from '@/legacy-uikit/Input/Input';
import { Text } from '@/legacy-uikit/Text';
import { openSheet } from '@/navigation/navigation';
import { useNavigation } from '@/navigation/useNavigation';
import { isValidAddress } from '@/wallet/address/helpers';

interface ReplaceDomainAddressParams {
  domain: string;
  onReplace(address: string): void;
}

export const openReplaceDomainAddress = (params: ReplaceDomainAddressParams) =>
  openSheet({ path: 'LINKING_REPLACE', component: ReplaceDomainAddressModal, params });

function ReplaceDomainAddressModal({ domain, onReplace }: ReplaceDomainAddressParams) {
  const nav = useNavigation();
  const [text, setText] = useState('');
  // Spaces around a pasted address don't make it invalid, and the opener gets it without them. The
  // field itself keeps the text as typed.
  const address = text.trim();
  const isValid = isValidAddress(address);

  const save = () => {
    // The keyboard's submit key also leads here, and the disabled button doesn't stop that.
    if (!isValid) return;
    nav.goBack();
    onReplace(address);
  };

  return (
    <Modal>
      <Modal.Header title={t('dns_wallet_address')} />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Text color="foregroundSecondary">{t('dns_replace_description', { domain })}</Text>
          <Input
            component={Modal.Input}
            autoFocus
            placeholder={t('dns_wallet_address')}
            value={text}
            onChangeText={setText}
            onSubmitEditing={save}
            isFailed={address !== '' && !isValid}
          />
          <Button disabled={!isValid} onPress={save}>
            {t('dns_replace_save')}
          </Button>
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({
  content: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
});
