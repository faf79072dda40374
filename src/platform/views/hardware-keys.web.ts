/*
 * Listens to the whole document for `keydown` and passes on the key's name, unless a field is
 * being typed in or Ctrl, Meta or Alt is held.
 */
import type { SubscribeToKeys } from './hardware-keys';

export const subscribeToKeys: SubscribeToKeys = (listener) => {
  const handleKey = ({ key, target, ctrlKey, metaKey, altKey }: KeyboardEvent) => {
    const isTyping = target instanceof Element && target.matches('input, textarea');
    if (!isTyping && !ctrlKey && !metaKey && !altKey) listener(key);
  };
  document.addEventListener('keydown', handleKey);
  return () => document.removeEventListener('keydown', handleKey);
};
