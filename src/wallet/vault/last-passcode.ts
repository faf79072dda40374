let lastEnteredPasscode = '';

/** The passcode last typed, released by biometry or saved with; empty until then. It lives in memory only. */
export const getLastEnteredPasscode = () => lastEnteredPasscode;

export function setLastEnteredPasscode(passcode: string): void {
  lastEnteredPasscode = passcode;
}
