/*
 * Turns what is typed or picked in an address field into a recipient and passes just its address
 * up. The recipient itself lives here; useRecipientReader fills it, and an effect reports each
 * change to the parent.
 */
import { Steezy, View } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { AddressInput } from '@/shared/recipient/AddressInput';
import { useSuggestedAddresses } from '@/shared/recipient/suggestions/useSuggestedAddresses';
import type { SendRecipient } from '@/shared/recipient/types';
import { useRecipientReader } from '@/shared/recipient/useRecipientReader';
import { Toast } from '@/store/toast';
import { useWallet } from '@/wallet/hooks/WalletContext';

/**
 * One shared function for the reader's callbacks that have no use in a gift.
 */
const ignore = () => {};

/** Whose battery a gift charges. Reports no address while there is none to be seen. */
export function GiftRecipient({ onChange }: { onChange(address?: string): void }) {
  const isTestnet = useWallet()?.isTestnet ?? false;
  const { favoriteAddresses: favorites } = useSuggestedAddresses();
  const [recipient, setRecipient] = useState<SendRecipient | null>(null);
  const { dnsLoading, updateRecipient } = useRecipientReader({
    recipient,
    setRecipient,
    favorites,
    isTestnet,
    showError: (message) => Toast.fail(message),
    // Of a transfer link only the address counts.
    setRecipientAccountInfo: ignore,
    setComment: ignore,
    setAmount: ignore,
    setLink: ignore,
    onAddressMoved: ignore,
  });

  // Also runs on mount, reporting undefined first. `onChange` should keep its identity between
  // renders, as a state setter does, or the effect runs again each time. Its result becomes the
  // effect's cleanup, so it must return nothing.
  useEffect(() => onChange(recipient?.address), [recipient, onChange]);

  return (
    <View style={styles.field}>
      <AddressInput
        recipient={recipient}
        updateRecipient={updateRecipient}
        dnsLoading={dnsLoading}
        editable
        shouldFocus
      />
    </View>
  );
}

const styles = Steezy.create({ field: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 } });
