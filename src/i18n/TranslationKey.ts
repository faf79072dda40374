import type { PluralCategory } from './catalogue';
import type { en } from './en';

type Leaves<Table> = {
  [Key in keyof Table & (string | number)]: Table[Key] extends string
    ? `${Key}`
    : keyof Table[Key] extends PluralCategory
      ? `${Key}`
      : `${Key}.${Leaves<Table[Key]>}`;
}[keyof Table & (string | number)];

/** The path of a text, or of a text with plural forms, in the English table. */
export type TranslationKey = Leaves<typeof en>;
