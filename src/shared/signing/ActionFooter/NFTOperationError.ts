/** Thrown by a footer's task to show a text of its own. */
export class NFTOperationError extends Error {
  override name = 'NFTOperationError';
}
