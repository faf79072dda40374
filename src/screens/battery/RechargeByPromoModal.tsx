/*
 * Shows a sheet with a single field for a promo code and applies the code to the current wallet's
 * battery. Success shows a toast and closes the sheet; failure shows the service's message, or a
 * general one, and leaves the sheet open for another try.
 */
import { Button, Input, type InputRef, Modal, Steezy, useCloseModal, View } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { Toast } from '@/store/toast';
import { useWallet } from '@/wallet/hooks/WalletContext';

/** Takes a code that charges the battery at once. */
export function RechargeByPromoModal() {
  return (
    <Modal>
      <Modal.Header title={t('battery.promocode.title')} />
      <Modal.Content safeArea>
        <PromoForm />
      </Modal.Content>
    </Modal>
  );
}

function PromoForm() {
  const wallet = useWallet();
  const close = useCloseModal();
  // The input keeps its own text, which is read through this ref when the button is pressed.
  const field = useRef<InputRef>(null);
  const [isApplying, setApplying] = useState(false);

  const apply = async () => {
    if (!wallet) return;
    setApplying(true);
    const { success, error } = await wallet.battery.applyPromo(field.current?.getValue() ?? '');
    // Reset before the result is looked at, so that a refused code leaves the button usable again.
    setApplying(false);
    if (!success) return Toast.fail(error?.msg ?? t('error_occurred'));
    Toast.success(t('battery.promocode.success'));
    close?.();
  };

  return (
    <View style={styles.form}>
      <Input
        ref={field}
        component={Modal.Input}
        label={t('battery.promocode.placeholder')}
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus
        withPasteButton
        withClearButton
        indentBottom
      />
      <Button title={t('battery.promocode.apply')} loading={isApplying} onPress={apply} />
    </View>
  );
}

const styles = Steezy.create({ form: { padding: 16, paddingTop: 0 } });
