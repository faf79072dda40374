export interface SplashScreen {
  /** Keeps the splash screen up until it is hidden; call it while the first modules load. */
  hold(): void;
  hide(): void;
}
