/** Keeps the screens beneath another laid out, so that their lists stay where they were scrolled to. */
export type KeepCoveredScreens = () => void;

/** A phone keeps them by itself. */
export const keepCoveredScreens: KeepCoveredScreens = () => {};
