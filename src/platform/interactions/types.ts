/** Work that must wait until running animations and gestures are over. */
export interface Interactions {
  /** Marks an interaction as running until the returned function is called; calling it again does nothing. */
  begin(): () => void;
  /** Runs the task once no interaction runs; the returned function calls it off. */
  runAfter(task: () => void): () => void;
}
