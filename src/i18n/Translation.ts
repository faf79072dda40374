import type { PluralCategory } from './catalogue';

type Text = string | Partial<Record<PluralCategory, string>>;

/** A part of the English table in another language, where any text may be missing or have plural forms. */
export type Translation<English> = {
  [Key in keyof English]?: English[Key] extends string
    ? Text
    : keyof English[Key] extends PluralCategory
      ? Text
      : Translation<English[Key]>;
};
