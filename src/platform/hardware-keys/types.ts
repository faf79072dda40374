/** Hands over the keys that are pressed while no text field has the focus. Returns how to stop. */
export type SubscribeToKeys = (listener: (key: string) => void) => () => void;
