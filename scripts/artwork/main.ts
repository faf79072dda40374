/** Draws every picture of the app from its SVG source: `npm run artwork`. */
import { mkdir, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';
import sharp from 'sharp';
import { composeIcon, fillDrawing, readDrawing } from './drawing';
import { kitIcons, legacyIcons, type Source } from './icons';

const root = path.join(__dirname, '../..');
const folders = {
  lucide: path.join(path.dirname(createRequire(__filename).resolve('lucide-static/package.json')), 'icons'),
  drawings: path.join(__dirname, 'drawings'),
};

/** Thickness of a line, by the size that the icon is drawn for. */
function lineWeight(size: number) {
  return size <= 16 ? 1.5 : size <= 32 ? 2 : size / 16;
}

async function drawIcon(name: string, source: Source) {
  const size = Number(name.slice(name.lastIndexOf('-') + 1));
  const svg = await readFile(path.join(folders[source.from], `${source.file}.svg`), 'utf8');
  const drawing = readDrawing(svg);
  const finished = source.fill === undefined ? drawing : fillDrawing(drawing, source.fill);
  return { size, svg: composeIcon(finished, { size, scale: size / 24, weight: lineWeight(size) }) };
}

async function writeIcons(icons: Record<string, Source>, folder: string) {
  await mkdir(folder, { recursive: true });
  for (const old of await readdir(folder)) await rm(path.join(folder, old));
  for (const [name, source] of Object.entries(icons)) {
    const { size, svg } = await drawIcon(name, source);
    for (const density of [1, 2, 3]) {
      const file = `${name}${density === 1 ? '' : `@${density}x`}.png`;
      await sharp(Buffer.from(svg), { density: 72 * density })
        .resize(size * density, size * density)
        .png({ palette: true, colours: 32, effort: 10 })
        .toFile(path.join(folder, file));
    }
  }
}

/** The bundler only finds pictures that stand in the code by their full names. */
async function writeIconList(names: string[]) {
  const lines = names.map((name) => `  '${name}': require('../../../assets/icons/png/${name}.png'),`);
  const text = `// Written by \`npm run artwork\`.
import type { ImageSourcePropType } from 'react-native';

export const IconList = {
${lines.join('\n')}
} satisfies Record<string, ImageSourcePropType>;
`;
  await writeFile(path.join(root, 'uikit/src/components/Icon/icon-list.ts'), text);
}

async function main() {
  await writeIcons(kitIcons, path.join(root, 'uikit/assets/icons/png'));
  await writeIcons(legacyIcons, path.join(root, 'src/legacy-uikit/icons/png'));
  await writeIconList(Object.keys(kitIcons));
}

main();
