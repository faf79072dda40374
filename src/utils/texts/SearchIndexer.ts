const PREFIX_LENGTH = 6;

function wordPrefixes(text: string) {
  const words = text.toLowerCase().split(/[\s,-]+/);
  return words.filter(Boolean).map((word) => word.slice(0, PREFIX_LENGTH));
}

/** Finds, while somebody types, the items with a word that begins like the first word typed. */
export class SearchIndexer<Item> {
  private readonly itemsByPrefix = new Map<string, Item[]>();

  constructor(
    list: readonly Item[] = [],
    private readonly keyExtractor: (item: Item) => string = String,
  ) {
    for (const item of list) {
      this.add(item);
    }
  }

  add(item: Item) {
    for (const prefix of new Set(wordPrefixes(this.keyExtractor(item)))) {
      const items = this.itemsByPrefix.get(prefix);
      if (items) {
        items.push(item);
      } else {
        this.itemsByPrefix.set(prefix, [item]);
      }
    }
  }

  /** Items of one prefix stay together, so there may be more of them than the limit. */
  search(text: string, limit = 0) {
    const [typed] = wordPrefixes(text);
    const found: Item[] = [];
    for (const [prefix, items] of this.itemsByPrefix) {
      if (limit && found.length >= limit) {
        break;
      }
      if (typed && prefix.startsWith(typed)) {
        found.push(...items);
      }
    }
    return found.filter((item, index) => item !== found[index - 1]);
  }
}
