import { useMemo, useState } from 'react';

/**
 * The wallet's lists drop a token whose last units have left. Its open screen goes on with the last record, as
 * `empty` leaves it. Undefined for a token that the screen has never seen.
 */
export function useHeldOrEmptied<Token>(held: Token | undefined, key: string, empty: (last: Token) => Token) {
  const [last, setLast] = useState({ key, token: held });
  if (key !== last.key || (held && held !== last.token)) setLast({ key, token: held });
  return useMemo(() => held ?? (last.token && empty(last.token)), [held, last, empty]);
}
