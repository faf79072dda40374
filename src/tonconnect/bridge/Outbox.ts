import * as v from 'valibot';
import { storage } from '@/platform/system/storage';
import { StoredDocument } from '@/wallet/state/StoredDocument';

/** An app that has heard nothing for so long waits no more. Until then every run tries anew. */
const LIFETIME_MS = 7 * 24 * 3_600_000;

const letter = v.object({
  /** Session ids. */
  from: v.string(),
  to: v.string(),
  /** Sealed. */
  body: v.string(),
  /** By `Date.now()`. Earlier versions didn't note it. */
  writtenAt: v.optional(v.number(), Date.now),
});
export type Letter = v.InferOutput<typeof letter>;

/** Keeps what apps haven't been told yet, also when the wallet is ended. */
export class Outbox {
  readonly storeKey = 'ton-connect-http-bridge-outbox';

  private letters: Letter[] = [];
  /** Those of earlier runs. */
  private leftovers: Letter[] = [];
  private readonly document = new StoredDocument({
    storage,
    key: this.storeKey,
    take: ({ letters }) => {
      this.leftovers = v
        .parse(v.array(letter), letters)
        .filter(({ writtenAt }) => Date.now() - writtenAt < LIFETIME_MS);
    },
  });
  private readonly loaded = this.document.read();

  add(added: Letter, instead?: Letter): void {
    this.letters = [...this.letters.filter((other) => other !== instead), added];
    this.save();
  }

  remove(removed: Letter): void {
    this.letters = this.letters.filter((other) => other !== removed);
    this.save();
  }

  /** Each is handed out once, and kept until it is removed. */
  async takeLeftovers(): Promise<Letter[]> {
    await this.loaded;
    const taken = this.leftovers;
    this.leftovers = [];
    this.letters = [...taken, ...this.letters];
    return taken;
  }

  private save() {
    this.document.write(() => ({ letters: [...this.leftovers, ...this.letters] })).catch(() => {});
  }
}
