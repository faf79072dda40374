/*
 * Lays out the send and receive buttons of a token, plus swap when the caller passes it. Icons and
 * titles are fixed here, while the caller's `Action` objects bring the handlers and flags.
 */
import { ActionButtons, Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';

interface Action {
  onPress(): void;
  disabled?: boolean;
  visible?: boolean;
}

/**
 * Without `swap` the third entry of the array is undefined, not left out.
 */
export function TokenActions({ send, receive, swap }: { send: Action; receive: Action; swap?: Action }) {
  return (
    <View style={styles.actions}>
      <ActionButtons
        buttons={[
          { id: 'send', icon: 'ic-arrow-up-outline-28', title: t('wallet.send_btn'), ...send },
          { id: 'receive', icon: 'ic-arrow-down-outline-28', title: t('wallet.receive_btn'), ...receive },
          swap && { id: 'swap', icon: 'ic-swap-horizontal-outline-28', title: t('wallet.swap_btn'), ...swap },
        ]}
      />
    </View>
  );
}

const styles = Steezy.create({ actions: { paddingHorizontal: 16 } });
