export interface Clipboard {
  getText(): Promise<string>;
  /** Rejects when the system didn't take the text. */
  setText(text: string): Promise<void>;
}
