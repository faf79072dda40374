/** Work that must wait until running animations and gestures are over. */
export interface Interactions {
  /** Marks an interaction as running until the returned function is called; calling it again does nothing. */
  begin(): () => void;
  /** Runs the task once no interaction runs; the returned function calls it off. */
  runAfter(task: () => void): () => void;
}

const running = new Set<symbol>();
const waiting = new Set<{ task: () => void }>();
let scheduled = false;

function schedule(): void {
  if (!scheduled && running.size === 0 && waiting.size > 0) {
    scheduled = true;
    // A moment later, so that an interaction begun in the same turn still goes first.
    setTimeout(runWaiting, 0);
  }
}

function runWaiting(): void {
  scheduled = false;
  try {
    for (const entry of [...waiting]) {
      if (running.size > 0) {
        return;
      }
      if (waiting.delete(entry)) {
        entry.task();
      }
    }
  } finally {
    schedule();
  }
}

export const interactions: Interactions = {
  begin() {
    const handle = Symbol('interaction');
    running.add(handle);
    return () => {
      running.delete(handle);
      schedule();
    };
  },
  runAfter(task) {
    const entry = { task };
    waiting.add(entry);
    schedule();
    return () => {
      waiting.delete(entry);
    };
  },
};
