/** Draws every picture of the app from its SVG source: `npm run artwork`. */
import { mkdir, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';
import sharp from 'sharp';
import { composeIcon, fillShape, readDrawing } from './drawing';
import { kitIcons, legacyIconNames, legacyIcons, type Source } from './icons';

const root = path.join(__dirname, '../..');
const folders = {
  lucide: path.join(path.dirname(createRequire(__filename).resolve('lucide-static/package.json')), 'icons'),
  drawings: path.join(__dirname, 'drawings'),
};

/** Thickness of a line, by the size that the icon is drawn for. */
function lineWeight(size: number) {
  return size <= 16 ? 1.5 : size <= 34 ? 2 : size / 17;
}

async function drawIcon(size: number, source: Source) {
  const file = path.join(folders[source.from], `${source.file}.svg`);
  const drawing = readDrawing(await readFile(file, 'utf8'));
  const { fill, drawnAt = size, weight = lineWeight(drawnAt) } = source;
  return composeIcon(fill ? fillShape(drawing, fill.base, fill.others) : drawing, {
    size,
    // Small icons need every pixel; larger ones look calmer with some air around them.
    live: drawing.grid === 24 && drawnAt >= 24 ? drawnAt * 0.93 : drawnAt,
    weight,
  });
}

async function writeIcons(icons: Record<string, Source>, folder: string) {
  await mkdir(folder, { recursive: true });
  for (const old of await readdir(folder)) await rm(path.join(folder, old));
  for (const [name, source] of Object.entries(icons)) {
    const size = Number(name.slice(name.lastIndexOf('-') + 1));
    const svg = await drawIcon(size, source);
    for (const density of [1, 2, 3]) {
      const file = `${name}${density === 1 ? '' : `@${density}x`}.png`;
      await sharp(Buffer.from(svg), { density: 72 * density })
        .resize(size * density, size * density)
        .png({ palette: true, colours: 16, effort: 10 })
        .toFile(path.join(folder, file));
    }
  }
}

/** The bundler only finds pictures that stand in the code by their full names. */
async function writeIconList(file: string, constant: string, pictures: [name: string, folder: string][]) {
  const lines = pictures.map(([name, folder]) => `  '${name}': require('${folder}/${name}.png'),`);
  const text = `// Written by \`npm run artwork\`.
import type { ImageSourcePropType } from 'react-native';

export const ${constant} = {
${lines.join('\n')}
} satisfies Record<string, ImageSourcePropType>;
`;
  await writeFile(path.join(root, file), text);
}

async function main() {
  await writeIcons(kitIcons, path.join(root, 'uikit/assets/icons/png'));
  await writeIcons(legacyIcons, path.join(root, 'src/legacy-uikit/icons/png'));
  await writeIconList(
    'uikit/src/components/Icon/icon-list.ts',
    'IconList',
    Object.keys(kitIcons).map((name) => [name, '../../../assets/icons/png']),
  );
  await writeIconList(
    'src/legacy-uikit/icons/icon-list.ts',
    'MobileIconsList',
    legacyIconNames.map((name) => [name, name in kitIcons ? '@verdane/uikit/assets/icons/png' : './png']),
  );
}

main();
