/** The colour that a picture has as a whole, as "#rrggbb". Rejects if the picture can't be read. */
export type ReadImageColor = (uri: string) => Promise<string>;
