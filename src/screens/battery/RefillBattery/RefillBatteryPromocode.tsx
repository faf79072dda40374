/*
 * Shows the promo code input once the saved code has been read, and applies what the user enters
 * when they paste, clear or leave the field. The promo store holds the applied code; the field
 * keeps the typed one, and the done mark shows while the two are equal.
 */
import { Input, type InputRef, Steezy, View } from '@verdane/uikit';
import { useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { useIsHydrated } from '@/store/createPersistedStore';
import { Toast } from '@/store/toast';
import { usePromoStore } from '../promo';

/** Takes a code that makes later purchases and recharges bring more. */
export const RefillBatteryPromocode = () => useIsHydrated(usePromoStore) && <PromoField />;

/**
 * Must mount after hydration: useState and defaultValue take the applied code once, so one that
 * arrived later would never reach the input.
 */
function PromoField() {
  const appliedPromo = usePromoStore((state) => state.appliedPromo);
  const { applyPromo } = usePromoStore((state) => state.actions);
  const field = useRef<InputRef>(null);
  const [entered, setEntered] = useState(appliedPromo);

  // A missing code becomes '', which applyPromo stores as no code at all, without asking the
  // service. A failure is shown only if the field still holds the code that failed.
  const apply = async (code = '') => {
    try {
      await applyPromo(code);
    } catch {
      // The user may have gone on typing.
      if (field.current?.getValue() !== code) return;
      field.current.markAsInvalid();
      Toast.fail(t('battery.invalid_promocode'));
    }
  };

  return (
    <View style={styles.field}>
      <Input
        ref={field}
        label={t('battery.promocode.placeholder')}
        defaultValue={appliedPromo}
        autoCapitalize="none"
        autoCorrect={false}
        withNewPasteButton
        withClearButton
        withDonemark={Boolean(appliedPromo) && entered === appliedPromo}
        onChangeText={setEntered}
        onPaste={apply}
        onClear={apply}
        onBlur={() => apply(field.current?.getValue())}
      />
    </View>
  );
}

const styles = Steezy.create({ field: { paddingHorizontal: 16, paddingBottom: 16 } });
