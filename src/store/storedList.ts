import * as v from 'valibot';
import type { SharedKey } from '@/platform/system/document-owners';
import { storage } from '@/platform/system/storage';

/** A JSON array under one key. Both operations reject when storage refuses. */
export function storedList<Item>(key: SharedKey, item: v.GenericSchema<unknown, Item>) {
  const schema = v.pipe(v.string(), v.parseJson(), v.array(item));
  return {
    /** A text that isn't such a list moves to a key of its own, and the list starts empty. */
    async read(): Promise<Item[]> {
      const text = (await storage.getItem(key)) ?? '[]';
      const { success, output } = v.safeParse(schema, text);
      if (success) return output;
      await storage.setItem(`${key}/unread/${Date.now()}`, text);
      await storage.removeItem(key);
      return [];
    },
    write: (list: readonly Item[]) => storage.setItem(key, JSON.stringify(list)),
  };
}
