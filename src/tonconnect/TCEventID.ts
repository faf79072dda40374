import { storage } from '@/platform/system/storage';

/** Numbers the wallet's events. The ids rise across restarts, since an app drops an event whose id it has passed. */
export class EventIdService {
  readonly eventIdStoreKey = 'ton-connect-service-event-id';
  /** Ids taken before this resolves count from 1; later ones continue above the stored counter. */
  readonly loaded: Promise<void>;
  private eventId = 0;

  constructor() {
    this.loaded = this.load().catch(() => {});
  }

  getId(): number {
    this.eventId += 1;
    // Not before the read: a low number would replace the stored one.
    this.loaded.then(() => storage.setItem(this.eventIdStoreKey, String(this.eventId))).catch(() => {});
    return this.eventId;
  }

  private async load() {
    const stored = Number(await storage.getItem(this.eventIdStoreKey));
    if (Number.isSafeInteger(stored)) this.eventId += stored;
  }
}

export const TCEventID = new EventIdService();
