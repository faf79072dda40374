import { useRef } from 'react';

/** Keeps the first value that the component gives, or that its factory makes, for the component's life. */
export function useInstance<Value>(source: Value | (() => Value)) {
  const instance = useRef<Value>(undefined);
  if (!instance.current && source) {
    instance.current = source instanceof Function ? source() : source;
  }
  return instance.current;
}
