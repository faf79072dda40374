/**
 * Lowers the first UTF-16 unit alone; an empty text stays empty.
 */
export const toLowerCaseFirstLetter = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);
