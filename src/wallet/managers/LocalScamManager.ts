import type { KeyValueStorage } from '@/platform/system/storage';
import { config } from '../config/config';
import { network } from '../network';
import { Manager } from './Manager';

/** By event id or transaction hash. False where the user took the mark back. */
export type LocalScamState = Partial<Record<string, boolean>>;

/** The events that the user marked as scam. */
export class LocalScamManager extends Manager<LocalScamState> {
  static readonly INITIAL_STATE: LocalScamState = {};

  constructor(
    persistPath: string,
    private readonly rawAddress: string,
    private readonly tonProof: { readonly tonProofToken: string | null },
    storage: KeyValueStorage,
  ) {
    super(LocalScamManager.INITIAL_STATE, { storage, persistPath, document: 'local-scam' });
  }

  /** Also reports the event; the mark holds whether or not the report arrives. */
  async add(eventId: string, comment?: string): Promise<void> {
    network
      .post(`${config.get('scamEndpoint')}/v1/report/tx/${encodeURIComponent(eventId)}`, {
        headers: { 'X-TonConnect-Auth': this.tonProof.tonProofToken ?? '' },
        params: { comment, recipient: this.rawAddress },
      })
      .catch(() => {});
    this.state.set({ [eventId]: true });
  }

  remove(eventId: string) {
    this.state.set({ [eventId]: false });
  }

  clear() {
    this.state.clear();
  }
}
