import { useRef } from 'react';

/** Keeps a value for the component's life; setting it draws nothing anew. */
export function useValueRef<Value>(initial: Value) {
  const stored = useRef(initial);
  return {
    get value() {
      return stored.current;
    },
    setValue(value: Value) {
      stored.current = value;
    },
  };
}
