import type { PluralCategory } from './catalogue';

type PluralForms = Partial<Record<PluralCategory, string>>;

/** A part of the English table in another language, where any text may be missing or have plural forms. */
export type Translation<English> = {
  [Key in keyof English]?: English[Key] extends string | PluralForms
    ? string | PluralForms
    : Translation<English[Key]>;
};
