/** The user called an action off, or was already told why it stopped: callers end quietly. */
export class CanceledActionError extends Error {
  override name = 'CanceledActionError';
}

/** An action ended without success in a way that the user has already seen. */
export class DismissedActionError extends Error {
  override name = 'DismissedActionError';
}
