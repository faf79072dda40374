/*
 * Records the user's verdict on a token under a key and keeps it in stored state. Creating a
 * manager also starts moving the old device-wide document into this wallet's state, without making
 * the caller wait. That document is deleted only after the merged state has been stored, so a
 * failed move can be tried again by a later manager.
 */
import * as v from 'valibot';
import type { KeyValueStorage } from '@/platform/system/storage';
import { Address } from '../address/Address';
import { entries } from '../indexer/replies/fields';
import { Manager } from './Manager';

export enum TokenApprovalStatus {
  Approved = 'approved',
  Declined = 'declined',
  Spam = 'spam',
}

export enum TokenApprovalType {
  Collection = 'collection',
  Token = 'token',
  Inscription = 'inscription',
}

/**
 * An unknown type or status makes the record invalid, while a bad number falls back to 0.
 */
const approvalRecord = v.object({
  type: v.enum(TokenApprovalType),
  current: v.enum(TokenApprovalStatus),
  /** In milliseconds since 1970. */
  updated_at: v.fallback(v.number(), 0),
  approved_meta_revision: v.fallback(v.number(), 0),
});
export type TokenApprovalRecord = v.InferOutput<typeof approvalRecord>;

/** By the raw address of a jetton master, of a collection or of an NFT without one, or by `getInscriptionKey`. */
export type TokenVerdicts = Partial<Record<string, TokenApprovalRecord>>;

export interface TokenApprovalState {
  tokens: TokenVerdicts;
  hasWatchedCollectiblesTab: boolean;
}

/** Older versions of the app kept one set of verdicts for the device. */
const LEGACY_KEY = 'tokenApproval';
/**
 * The old document wraps its fields in an extra state level. Missing fields count as no verdicts
 * and an unwatched tab.
 */
const legacyDocument = v.object({
  state: v.object({
    tokens: v.optional(entries(approvalRecord), {}),
    hasWatchedCollectiblesTab: v.optional(v.boolean(), false),
  }),
});

/** The user's verdicts on jettons, NFTs and inscriptions. `token-visibility.ts` says what follows from them. */
export class TokenApprovalManager extends Manager<TokenApprovalState> {
  static readonly INITIAL_STATE: TokenApprovalState = { tokens: {}, hasWatchedCollectiblesTab: false };

  constructor(persistPath: string, storage: KeyValueStorage) {
    super(TokenApprovalManager.INITIAL_STATE, { storage, persistPath, document: 'tokenApproval' });
    // Failures are swallowed: bad JSON or a failed write leaves the old document where it is.
    this.migrate(storage).catch(() => {});
  }

  updateTokenStatus(key: string, status: TokenApprovalStatus, type: TokenApprovalType) {
    const verdict = { current: status, updated_at: Date.now() };
    // The order of the spreads decides what survives. Type and revision are defaults that an
    // existing record overrides, while status and time are replaced. A collection approved first
    // and then marked spam as a token stays of type collection, now with status spam.
    this.state.set(({ tokens }) => ({
      tokens: { ...tokens, [key]: { type, approved_meta_revision: 0, ...tokens[key], ...verdict } },
    }));
  }

  removeTokenStatus(address: string) {
    const key = Address.parse(address).toRaw();
    this.state.set(({ tokens }) => {
      const { [key]: removed, ...others } = tokens;
      // An unknown key gives an empty update, so the tokens object is not replaced for nothing.
      return removed ? { tokens: others } : {};
    });
  }

  setHasWatchedCollectiblesTab(hasWatchedCollectiblesTab: boolean) {
    this.state.set({ hasWatchedCollectiblesTab });
  }

  reset(): Promise<void> {
    return this.erase();
  }

  private async migrate(storage: KeyValueStorage) {
    const text = await storage.getItem(LEGACY_KEY);
    if (!text) {
      return;
    }
    const legacy = v.parse(legacyDocument, JSON.parse(text)).state;
    // The wallet's own verdicts are spread last and win over old ones for the same key. The tab
    // counts as watched if either side says so.
    const isStored = await this.state.setAsync((own) => ({
      tokens: { ...legacy.tokens, ...own.tokens },
      hasWatchedCollectiblesTab: legacy.hasWatchedCollectiblesTab || own.hasWatchedCollectiblesTab,
    }));
    // Deleting earlier would lose the verdicts if the write failed.
    if (isStored) await storage.removeItem(LEGACY_KEY);
  }
}
