import type { PermissionRequest } from '../permission';

export type PushData = Readonly<Record<string, string>>;

export interface PushMessage {
  /** What the system shows by itself; data messages have none. */
  notification?: { body?: string };
  data: PushData;
}

export interface Push {
  /** False on Android phones without Google's services. */
  readonly isAvailable: boolean;
  readonly permission: PermissionRequest;
  /** Rejects with a `NoPushServiceError` in a build that can't have one. iOS gives an APNs token, Android Firebase's. */
  getToken(): Promise<string>;
  /**
   * Hands over every message, in the foreground and in the background. Set it while the entry module loads: the
   * system also starts the app without a screen to deliver a message.
   */
  handleMessages(handler: (message: PushMessage) => Promise<void>): void;
  /** The notification whose tap launched the app; it is given out once. */
  takeLaunchNotification(): Promise<PushData | null>;
  /** Takes away those notifications that the system still shows. */
  dismissShown(isMeant: (data: PushData) => boolean): Promise<void>;
  /** Notifications that the user taps while the app runs. */
  subscribeToOpened(listener: (data: PushData) => void): () => void;
}
