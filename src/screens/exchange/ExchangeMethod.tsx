/*
 * Introduces a provider before the user leaves for its page, with a warning, links and a box that
 * turns this step off. Continuing closes the sheet, waits, and then opens either the caller's own
 * target or the page for buying with this method. The box's state lives in the sheet and is stored
 * only on continuing.
 */
import {
  Button,
  FastImage,
  Modal,
  Steezy,
  Text,
  TouchableOpacity,
  useCloseModal,
  View,
} from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { CheckboxView } from '@/legacy-uikit/Checkbox';
import { openBuyFiat, openRequireWalletModal } from '@/navigation/routes/open';
import { type FiatMethod, useExchangeMethodInfo } from '@/shared/exchange/fiat-methods';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { trackEvent } from '@/store/analytics';
import { delay } from '@/utils/timing/delay';
import { vd } from '@/wallet/vd';
import { ExchangeDB } from './ExchangeDB';

/**
 * The wait between asking the sheet to close and opening whatever comes next.
 */
const CLOSING_MS = 800;

interface ExchangeMethodProps {
  methodId: string;
  /** Takes the place of the provider's page. */
  onContinue?(): void;
}

/** Says that what follows isn't the wallet's own. */
export function ExchangeMethod({ methodId, onContinue }: ExchangeMethodProps) {
  // Nothing is drawn inside the sheet until the method is found, so the part below can rely on
  // having one.
  const method = useExchangeMethodInfo(methodId);
  return (
    <Modal>
      <Modal.Header />
      <Modal.Content safeArea>{method && <Details method={method} onContinue={onContinue} />}</Modal.Content>
    </Modal>
  );
}

function Details({ method, onContinue }: { method: FiatMethod; onContinue?(): void }) {
  const close = useCloseModal();
  // Ticking the box and then dismissing the sheet changes nothing.
  const [isLast, setLast] = useState(false);

  // The order matters: the sheet is told to close before the wait, so the next screen doesn't open
  // at the same moment.
  const proceed = async () => {
    close?.();
    // Not awaited, and a failure is swallowed: a choice that couldn't be stored mustn't keep the
    // user from the provider. It is stored even if no wallet turns up below.
    if (isLast) ExchangeDB.dontShowDetails(method.id).catch(() => {});
    await delay(CLOSING_MS);
    // Read after the wait, so it is the wallet of that moment that counts. Without one, neither
    // the event nor the provider's page follows.
    if (!vd.wallet) return openRequireWalletModal();
    trackEvent('exchange_open', { internal_id: method.id });
    // A given onContinue replaces the page entirely.
    if (onContinue) onContinue();
    else openBuyFiat('ton', method.id);
  };

  // The links are keyed by title, so two buttons of one method need different titles. The whole
  // row with the box is pressable and carries the checkbox role, since the box itself is given no
  // handler.
  return (
    <View style={styles.content}>
      <FastImage source={method.icon_url} alt="" style={styles.icon} />
      <Text role="heading" type="h3" textAlign="center">
        {method.title}
      </Text>
      <Text color="textSecondary" textAlign="center" style={styles.description.static}>
        {method.description}
      </Text>
      <View style={styles.warning}>
        <Text>{t('exchange_method_open_warning')}</Text>
        <View style={styles.links}>
          {method.info_buttons?.map(({ title, url }) => (
            <Text key={title} color="textSecondary" role="link" onPress={() => openOutsideLink(url)}>
              {title}
            </Text>
          ))}
        </View>
      </View>
      <Button stretch title={method.action_button.title} style={styles.button.static} onPress={proceed} />
      <TouchableOpacity
        style={styles.choice}
        accessibilityRole="checkbox"
        aria-checked={isLast}
        activeOpacity={0.6}
        onPress={() => setLast(!isLast)}
      >
        <CheckboxView checked={isLast} />
        <Text color="textSecondary">{t('exchange_method_dont_show_again')}</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  content: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 16, paddingBottom: 16 },
  icon: { width: 72, height: 72, marginBottom: 20, borderRadius: 18 },
  description: { marginTop: 4, marginBottom: 32 },
  warning: {
    alignSelf: 'stretch',
    gap: 8,
    padding: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  button: { alignSelf: 'stretch', marginVertical: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8 },
}));
