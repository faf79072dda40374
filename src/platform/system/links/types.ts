export interface Links {
  /** The link that launched the app, if one did. */
  getInitialUrl(): Promise<string | null>;
  /** Links that the system hands over while the app runs. */
  subscribe(listener: (url: string) => void): () => void;
  canOpen(url: string): Promise<boolean>;
  /** Rejects when no app takes the link. */
  open(url: string): Promise<void>;
  openSettings(): Promise<void>;
}
