/*
 * Draws the line under the wallet's total. Connection state picks its first part, either an
 * address that copies on tap or the time of the last update, and the wallet's own flags add the
 * tags after it. Copies are counted in the persisted address counter, which in turn decides
 * whether the address still carries its label.
 */
import { copyText, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { memo } from 'react';
import { format } from '@/i18n/dates';
import { t } from '@/i18n/translator';
import { Tag } from '@/legacy-uikit/Tag';
import { useIsConnected } from '@/utils/hooks/useIsConnected';
import { useWalletStatus } from '@/wallet/hooks/wallet-state';
import type { Wallet } from '@/wallet/Wallet';
import { shouldShowLabelSelector, useAddressCounterStore } from './address-counter';

/** Under the total: the address, or offline how old the balances are; then what kind of wallet this is. */
export const AddressLine = memo(function AddressLine({ wallet }: { wallet: Wallet }) {
  // Compared with false on purpose: while the connection state is not yet known, the address is
  // shown as if online.
  const isOffline = useIsConnected() === false;
  return (
    <View style={styles.line}>
      {isOffline ? <UpdatedAt /> : <CopyableAddress wallet={wallet} />}
      {wallet.isW5Beta && <Tag type="positive">W5 Beta</Tag>}
      {wallet.isW5Final && <Tag type="positive">W5</Tag>}
      {wallet.isWatchOnly && <Tag type="warning">{t('watch_only')}</Tag>}
      {wallet.isSigner && <Tag type="purple">Signer</Tag>}
      {wallet.isKeystone && <Tag type="purple">Keystone</Tag>}
      {wallet.isLedger && <Tag type="positive">Ledger</Tag>}
      {wallet.isTestnet && <Tag type="warning">Testnet</Tag>}
    </View>
  );
});

function CopyableAddress({ wallet }: { wallet: Wallet }) {
  // Selects only the boolean, so a copy that leaves the answer unchanged brings no new render from
  // this selector.
  const hasLabel = useAddressCounterStore(shouldShowLabelSelector);
  const { decreaseRemainingCopies } = useAddressCounterStore(({ actions }) => actions);
  const { short, friendly } = wallet.address.ton;
  const label = t(wallet.isWatchOnly ? 'wallet.address_watchonly' : 'wallet.address');

  // The short form is only for display; the full friendly address is what gets copied. The counter
  // starts at 3, so the third copy brings it to 0 and the label goes. Later copies take it below
  // zero, which the selector's `> 0` test allows for.
  const copy = () => {
    void copyText(friendly)();
    decreaseRemainingCopies();
  };

  return (
    <TouchableOpacity hitSlop={8} onPress={copy}>
      <Text type="body2" color="textSecondary">
        {hasLabel ? `${label} ${short}` : short}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * Takes the first full stop out of the formatted time, so "5 Jan., 14:30" becomes "5 Jan, 14:30".
 */
function UpdatedAt() {
  const updatedAt = useWalletStatus((status) => status.updatedAt);
  // With no update time yet there is nothing to tell. The line's minimum height of 20 keeps its
  // place, so the content below does not jump.
  if (!updatedAt) return null;
  // Some languages shorten a month with a full stop.
  const value = format(updatedAt, 'd MMM, HH:mm').replace('.', '');
  return (
    <Text type="body2" color="textSecondary">
      {t('wallet.updated_at', { value })}
    </Text>
  );
}

const styles = Steezy.create({
  line: {
    minHeight: 20,
    marginTop: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 4,
  },
});
