export const isString = (value: unknown): value is string => typeof value === 'string';

export const isNil = (value: unknown): value is undefined => value === undefined;

export const isMedia = (property: string) => property.startsWith('@media');

export const isPseudo = (property: string) => property.startsWith(':');

export const isMediaOrPseudo = (property: string) => isMedia(property) || isPseudo(property);

/** Whether the value refers to a variable and is only known at render time. */
export const isDynamicStyle = (value: unknown): value is string => isString(value) && value.startsWith('var');
