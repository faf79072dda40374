/** What a layer needs of the layers above it. `src/app/wirePorts.ts` lists every port with its answer. */
export interface Port<Answer> {
  provide(answer: Answer): void;
  /** Call it when the answer is needed, not while modules load: nobody has answered by then. */
  get(): Answer;
}

/** Without a fallback, a port that nothing answers throws when it is used. */
export function createPort<Answer extends object>(name: string, fallback?: Answer): Port<Answer> {
  let current = fallback;
  return {
    provide(answer) {
      current = answer;
    },
    get() {
      if (!current) throw new Error(`Nothing answers the port "${name}".`);
      return current;
    },
  };
}
