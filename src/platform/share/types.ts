/** Opens the system's share sheet; resolves once it is closed, whatever the user did. */
export type ShareText = (text: string) => Promise<void>;
