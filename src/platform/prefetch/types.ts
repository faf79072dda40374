/**
 * Makes a module ready for a later `import()`. `importModule` is `() => import('…')`, with nothing awaited before it
 * and nothing chained to it. Resolves to the module if it has been run.
 */
export type Prefetch = <Module>(importModule: () => Promise<Module>) => Promise<Module | undefined>;
