export interface Round {
  /** From the accepted passcode to the signed message. */
  signingMs: number;
  /** One scrypt and one PBKDF2, and nothing else. */
  derivationMs: number;
  /** How many of those the signing ran. */
  scrypts: number;
  pbkdf2s: number;
}

/** What the page offers. The rounds are keyed by the kind of transfer. */
export interface SigningPage {
  measureSigning(passcode: string, recipient: string, rounds: number): Promise<Record<string, Round[]>>;
}
