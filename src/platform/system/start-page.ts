/** The page that a developer or a test wants to start with, by its route's name. */
export type StartPage = string | undefined;

/** A phone starts the app as its user knows it. */
export const startPage: StartPage = undefined;
