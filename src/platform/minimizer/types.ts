export interface Minimizer {
  /** Sends the app to the background, which uncovers the app that opened it. */
  goBack(): void;
}
