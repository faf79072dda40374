import { owners, type SharedKey } from '@/platform/system/document-owners';
import type { KeyValueStorage } from '@/platform/system/storage';
import { isRecord } from './StoredDocument';

/** A shared document that a store holds in memory, and would write back. */
interface OpenDocument {
  /** Stores it again, `withoutErasedAccounts`. Resolves to whether that is stored. */
  dropErased(): Promise<boolean>;
  /** Forgets everything, and removes the document. Rejects if that stays. */
  erase(): Promise<void>;
}

const openDocuments = new Map<SharedKey, OpenDocument>();

/** Each store calls it for its document, so that an erasure reaches what it holds. */
export const registerOpenDocument = (key: SharedKey, document: OpenDocument) =>
  openDocuments.set(key, document);

/** Of accounts that have no wallet any more: what still runs for them must not bring their entries back. */
const erasedAddresses = new Set<string>();

/** For accounts that have a wallet, maybe again. */
export function keepAccounts(addresses: readonly string[]): void {
  for (const address of addresses) erasedAddresses.delete(address);
}

const isErased = (name: string) => erasedAddresses.has(name.split('/', 1)[0] ?? name);

/** Drops every entry, at whatever depth, that is named by the address of an erased account. */
export function withoutErasedAccounts<Value>(value: Value): Value {
  if (erasedAddresses.size === 0 || !isRecord(value)) return value;
  const kept = Object.entries(value)
    .filter(([name]) => !isErased(name))
    .map(([name, part]) => [name, withoutErasedAccounts(part)] as const);
  const isSame =
    kept.length === Object.keys(value).length && kept.every(([name, part]) => part === value[name]);
  // Fewer entries of the same kind.
  return isSame ? value : (Object.fromEntries(kept) as Value);
}

/** For a document whose store isn't loaded. */
async function dropErasedFrom(storage: KeyValueStorage, key: SharedKey) {
  const text = await storage.getItem(key);
  if (!text) return;
  const stored: unknown = JSON.parse(text);
  const kept = withoutErasedAccounts(stored);
  if (kept !== stored) await storage.setItem(key, JSON.stringify(kept));
}

/** Erases the entries of accounts in the documents that wallets share. Rejects if one may be left. */
export async function eraseAccounts(storage: KeyValueStorage, addresses: readonly string[]): Promise<void> {
  for (const address of addresses) erasedAddresses.add(address);
  for (const key of keysOf('accounts')) {
    const document = openDocuments.get(key);
    if (!document) await dropErasedFrom(storage, key);
    else if (!(await document.dropErased())) throw new Error(`"${key}" can't be stored`);
  }
}

const ownDocument = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}\//;

/** Erases a wallet's own documents, also what of them was damaged; without an identifier, those of all wallets. */
export async function eraseWalletDocuments(storage: KeyValueStorage, identifier?: string): Promise<void> {
  for (const key of await storage.getKeys()) {
    if (identifier ? key.startsWith(`${identifier}/`) : ownDocument.test(key)) await storage.removeItem(key);
  }
}

/**
 * Erases what the user has gathered, also what of it was damaged, for when the last wallet has gone. Rejects if
 * something may be left.
 */
export async function eraseGathered(storage: KeyValueStorage): Promise<void> {
  const gathered = [...keysOf('accounts'), ...keysOf('person')];
  for (const key of gathered) await (openDocuments.get(key)?.erase() ?? storage.removeItem(key));
  for (const key of await storage.getKeys()) {
    if (gathered.some((document) => key.startsWith(`${document}/`))) await storage.removeItem(key);
  }
}

const keysOf = (owner: string) => (Object.keys(owners) as SharedKey[]).filter((key) => owners[key] === owner);
