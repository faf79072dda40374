/*
 * Gives a step one `RecipientReader` for its whole life and lets it see the newest options through
 * a ref. The first layout effect refreshes that ref after a render, so the reader's callback
 * returns current options though it was created once. The second passes changed favourites on to
 * the recipient, unless the step is locked.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { followFavorites, type RecipientForm, RecipientReader } from './RecipientReader';
import type { SendRecipient } from './types';

interface ReaderOptions extends Omit<RecipientForm, 'setDnsLoading'> {
  recipient: SendRecipient | null;
  isLocked?: boolean;
  onAddressMoved(): void;
}

/** Binds a `RecipientReader` to a step, and keeps the step's recipient in line with the favourites. */
export function useRecipientReader(options: ReaderOptions) {
  const { recipient, favorites, isLocked } = options;
  const [dnsLoading, setDnsLoading] = useState(false);
  const latest = useRef(options);
  useLayoutEffect(() => {
    latest.current = options;
  });
  const [reader] = useState(() => new RecipientReader(() => ({ ...latest.current, setDnsLoading })));
  useEffect(() => reader.cancel, [reader]);

  const follow = useEffectEvent((current: ReaderOptions['favorites']) => {
    if (!recipient) return;
    // An untouched recipient must come back as the same object: the comparison below is by
    // identity, and a fresh copy would set the state needlessly.
    const next = followFavorites(recipient, current);
    if (next !== recipient) options.setRecipient(next);
    if (next.address !== recipient.address) options.onAddressMoved();
  });
  useLayoutEffect(() => {
    if (!isLocked) follow(favorites);
  }, [favorites, isLocked]);

  return { dnsLoading, updateRecipient: reader.read, pickSuggestion: reader.pick };
}
