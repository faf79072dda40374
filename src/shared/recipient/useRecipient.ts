/*
 * Holds a flow's recipient together with the facts loaded about its account. Choosing a recipient
 * changes the state, an effect then asks for the facts of a TON address, and the answer is stored
 * only if that very recipient object is still the chosen one. A Tron recipient gets no lookup
 * here.
 */
import { useCallback, useEffect, useState } from 'react';
import { isValidAddress } from '@/wallet/address/helpers';
import type { Wallet } from '@/wallet/Wallet';
import { loadAccountInfo } from './account-info';
import type { RecipientAccountInfo, SendRecipient } from './types';

interface Choice {
  recipient: SendRecipient | null;
  info: RecipientAccountInfo | null;
}

/** The recipient of a flow and the facts about its account. They are one state, so the facts are never another's. */
export function useRecipient(wallet: Wallet, presetAddress = '') {
  const [{ recipient, info }, setChoice] = useState<Choice>({
    recipient: isValidAddress(presetAddress) ? { blockchain: 'ton', address: presetAddress } : null,
    info: null,
  });

  const setRecipient = useCallback((next: SendRecipient | null) => {
    // A new object with the same address, such as one that gains a name, keeps the facts while
    // they are loaded again. Another address or null clears them at once.
    setChoice((choice) => ({
      recipient: next,
      info: next && next.address === choice.recipient?.address ? choice.info : null,
    }));
  }, []);
  const setRecipientAccountInfo = useCallback((next: RecipientAccountInfo | null) => {
    setChoice((choice) => ({ ...choice, info: next }));
  }, []);

  useEffect(() => {
    if (recipient?.blockchain !== 'ton') return;
    void loadAccountInfo(wallet, recipient.address).then((loaded) => {
      if (loaded)
        setChoice((choice) => (choice.recipient === recipient ? { recipient, info: loaded } : choice));
    });
  }, [wallet, recipient]);

  return { recipient, setRecipient, recipientAccountInfo: info, setRecipientAccountInfo };
}
