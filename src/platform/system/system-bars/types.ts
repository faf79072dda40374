/** "light" is light content, for a dark background. */
export type BarStyle = 'light' | 'dark';

export interface SystemBarsLook {
  statusBar: BarStyle;
  /** Android only. */
  navigationBar: { color: string; buttons: BarStyle };
}

export interface SystemBars {
  /** The look that holds wherever no screen asks for another. */
  set(look: Partial<SystemBarsLook>): void;
  /** Another look until the returned function is called; the newest one wins. */
  override(look: Partial<SystemBarsLook>): () => void;
}
