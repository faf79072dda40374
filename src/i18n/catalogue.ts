export interface StringTable {
  readonly [component: string]: string | StringTable;
}

export type TextValues = Readonly<Record<string, string | number | null | undefined>>;

export type PluralCategory = 'zero' | 'one' | 'few' | 'many' | 'other';

/** Turns a count into the categories to try, in order. */
export type PluralRule = (catalogue: Catalogue, count: number) => PluralCategory[];

const defaultPluralRule: PluralRule = (_catalogue, count) => [count === 1 ? 'one' : 'other'];

const PLACEHOLDER = /%\{(\w+)\}|\{\{(\w+)\}\}/g;

function interpolate(text: string, values: TextValues) {
  return text.replace(PLACEHOLDER, (_placeholder, percentName, braceName) =>
    String(values[percentName ?? braceName] ?? ''),
  );
}

function find(table: StringTable | undefined, key: string) {
  let entry: string | StringTable | undefined = table;
  for (const component of key.split('.')) {
    if (typeof entry !== 'object' || !Object.hasOwn(entry, component)) {
      return undefined;
    }
    entry = entry[component];
  }
  return entry;
}

/** Texts in several languages; what the current one lacks is taken from the fallback. */
export class Catalogue {
  readonly pluralRules: Partial<Record<string, PluralRule>> = {};

  constructor(
    /** By locale. One that comes late is put in here. */
    readonly tables: Partial<Record<string, StringTable>>,
    private readonly fallbackLocale: string,
    public locale = fallbackLocale,
  ) {}

  translate(key: string, values: TextValues = {}) {
    const text =
      this.choose(find(this.tables[this.locale], key), values) ??
      this.choose(find(this.tables[this.fallbackLocale], key), values) ??
      key;

    return interpolate(text, values);
  }

  private choose(entry: string | StringTable | undefined, { count }: TextValues) {
    if (typeof entry !== 'object') {
      return entry;
    }
    if (typeof count !== 'number') {
      return undefined;
    }
    const rule = this.pluralRules[this.locale] ?? defaultPluralRule;
    // English objects lack categories that the rule of another language may ask for.
    const forms = [...rule(this, count), 'other'].map((category) => entry[category]);
    return forms.find((form) => typeof form === 'string');
  }
}
