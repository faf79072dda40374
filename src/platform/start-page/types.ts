/** The page that a developer or a test wants to start with, by its route's name. */
export type StartPage = string | undefined;
