/** "undetermined": the system would still ask the user; "denied": only its settings can change that. */
export type Permission = 'granted' | 'undetermined' | 'denied';

export interface PermissionRequest {
  get(): Promise<Permission>;
  /** Asks the user if the system still does so. */
  request(): Promise<Permission>;
}

/** What the Expo packages answer, in our terms. */
export function readPermission(response: { granted: boolean; canAskAgain: boolean }): Permission {
  if (response.granted) {
    return 'granted';
  }
  return response.canAskAgain ? 'undetermined' : 'denied';
}
