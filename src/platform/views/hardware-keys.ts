/** Hands over the keys that are pressed while no text field has the focus. Returns how to stop. */
export type SubscribeToKeys = (listener: (key: string) => void) => () => void;

/** React Native tells of keys only in text fields. */
export const subscribeToKeys: SubscribeToKeys = () => () => {};
