import { getOrigin } from './getOrigin';
import type { PageMessage } from './types';

/** An advertisement's frame may post without end. */
const MAX_EARLY = 20;

/**
 * Android names only a message's origin. The page that is open sent it if it has that origin; another frame's message
 * goes nowhere. One that overtakes the report of its own page waits for it.
 */
export function createSenders(deliver: (message: PageMessage) => void) {
  let current = '';
  let early: PageMessage[] = [];

  const isFromCurrent = ({ url }: PageMessage) => {
    const origin = getOrigin(current);
    return origin !== null && getOrigin(url) === origin;
  };

  return {
    open(url: string) {
      current = url;
      const waiting = early.filter(isFromCurrent);
      early = [];
      for (const { text } of waiting) deliver({ text, url });
    },
    receive(message: PageMessage) {
      if (isFromCurrent(message)) deliver({ text: message.text, url: current });
      else early = [...early, message].slice(-MAX_EARLY);
    },
  };
}
