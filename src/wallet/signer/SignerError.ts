/** Its message is meant for the user: flows show it as it stands. */
export class SignerError extends Error {
  override name = 'SignerError';
}
