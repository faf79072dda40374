const messages = {
  cancelled: 'User canceled the authentication (-127)',
  failed: 'Authentication failed (-25293)',
};

/** The user didn't pass the prompt of a protected item; the codes in the message are the keychain's. */
export class SecureStoreError extends Error {
  override readonly name = 'SecureStoreError';

  constructor(
    readonly reason: keyof typeof messages,
    options?: ErrorOptions,
  ) {
    super(messages[reason], options);
  }
}
