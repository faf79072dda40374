import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';

// The app's own fonts, so that texts are as wide as on a phone.

const folder = join(__dirname, '../../node_modules/@expo-google-fonts');

/** Each font's file, by the name that styles give it: "Montserrat-Bold". */
export const fonts = new Map(
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ttf'))
    .map((file) => [parse(file).name.replace(/_\d+/, '-'), join(folder, file)]),
);

/** Stands in for the systems' fonts. */
export const chooseFont = (family: unknown) =>
  fonts.has(String(family))
    ? String(family)
    : /mono|menlo/i.test(String(family))
      ? 'RobotoMono-Regular'
      : 'Montserrat-Medium';

/** Returns how wide a letter of the font is, in parts of its size. */
export function findWidths(family: string) {
  const widthOf = widths.get(family) ?? readWidths(readFileSync(fonts.get(family) ?? family));
  widths.set(family, widthOf);
  return widthOf;
}

const widths = new Map<string, (letter: string) => number>();

/** Reads what a TrueType file says of its letters. */
function readWidths(font: Buffer) {
  const read = (offset: number) => font.readUInt16BE(offset);
  const entries = (start: number, count: number, size: number) =>
    Array.from({ length: count }, (_, index) => start + index * size);
  const tables = new Map(
    entries(12, read(4), 16).map((at) => [font.toString('latin1', at, at + 4), font.readUInt32BE(at + 8)]),
  );
  const [head = 0, hhea = 0, hmtx = 0, cmap = 0] = ['head', 'hhea', 'hmtx', 'cmap'].map((name) =>
    tables.get(name),
  );
  const lastWidth = read(hhea + 34) - 1;
  const [unicode = 0] = entries(cmap + 4, read(cmap + 2), 8)
    .map((at) => cmap + font.readUInt32BE(at + 4))
    .filter((at) => read(at) === 4);
  const ranges = read(unicode + 6);

  function glyphOf(code: number) {
    for (let at = unicode + 14; at < unicode + 14 + ranges; at += 2) {
      if (code > read(at)) continue;
      const [start, shift, offsetAt] = [at + 2 + ranges, at + 2 + 2 * ranges, at + 2 + 3 * ranges];
      if (code < read(start)) return 0;
      const offset = read(offsetAt);
      const glyph = offset ? read(offsetAt + offset + 2 * (code - read(start))) : code;
      return (glyph + read(shift)) & 0xffff;
    }
    return 0;
  }

  const known = new Map<string, number>();
  return (letter: string) => {
    const width =
      known.get(letter) ??
      read(hmtx + 4 * Math.min(glyphOf(letter.codePointAt(0) ?? 0), lastWidth)) / read(head + 18);
    known.set(letter, width);
    return width;
  };
}
