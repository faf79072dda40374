/** This build can't get a token: it was made without Firebase's file or Apple's entitlement. */
export class NoPushServiceError extends Error {
  override readonly name = 'NoPushServiceError';

  constructor(options?: ErrorOptions) {
    super('This build has no push service', options);
  }
}
