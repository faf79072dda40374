/** Draws every picture of the app from its SVG source: `npm run artwork`. */
import { copyFile, mkdir, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';
import sharp from 'sharp';
import { animations } from './animations';
import { writeAppPictures } from './app-pictures';
import { composeIcon, fillShape, readDrawing } from './drawing';
import { kitIcons, legacyIconNames, legacyIcons, type Source } from './icons';

const root = path.join(__dirname, '../..');
/**
 * Resolving package.json finds the package wherever npm put it; its icons and its licence are then
 * read as plain files.
 */
const lucide = path.dirname(createRequire(__filename).resolve('lucide-static/package.json'));
const folders = { lucide: path.join(lucide, 'icons'), drawings: path.join(__dirname, 'drawings') };

/** One file serves every screen; browsers would only take the plain one of several. */
const iconDensity = 3;

/**
 * Each name stands for pictures/pool-<name>.svg, which becomes <name>.png in the staking folder,
 * so a new entry needs a drawing of that name.
 */
const poolLogos = [
  'whales',
  'tf',
  'tonstakers',
  'ton',
  'vd-pool',
  'epn_2',
  'whales_team_1',
  'whales_team_2',
  'whales_club_1',
  'whales_club_2',
];

/** Thickness of a line, by the size that the icon is drawn for. */
function lineWeight(size: number) {
  // 16 gives 1.5, 24 gives 2 and 68 gives 4. At 34 both rules give 2, so the thickness doesn't
  // jump there.
  return size <= 16 ? 1.5 : size <= 34 ? 2 : size / 17;
}

/**
 * The picture's side is size, while line and margin follow drawnAt. A 24-grid drawing with drawnAt
 * 24 in a picture of 28 gets lines of 2, fills 22.32 and keeps a margin of 2.84 on each side.
 */
async function drawIcon(size: number, source: Source) {
  const file = path.join(folders[source.from], `${source.file}.svg`);
  const drawing = readDrawing(await readFile(file, 'utf8'));
  // The order matters: the default of weight reads drawnAt, which has to be settled before it.
  const { fill, drawnAt = size, weight = lineWeight(drawnAt) } = source;
  return composeIcon(fill ? fillShape(drawing, fill.base, fill.others) : drawing, {
    size,
    // Small icons need every pixel; larger ones look calmer with some air around them.
    live: drawing.grid === 24 && drawnAt >= 24 ? drawnAt * 0.93 : drawnAt,
    weight,
  });
}

/**
 * At 72 dots per inch one SVG unit becomes one pixel, so density 3 draws a 24-unit icon at 72
 * pixels straight from its shapes, without enlarging pixels. The palette holds at most the given
 * number of colours.
 */
async function writePicture(svg: string, file: string, density: number, colours: number) {
  await sharp(Buffer.from(svg), { density: 72 * density })
    .png({ palette: true, colours, effort: 10 })
    .toFile(file);
}

/**
 * Makes the folder mirror the list: icons are written first, then whatever the list doesn't name
 * is deleted. Keep nothing else in that folder.
 */
async function writeIcons(icons: Record<string, Source>, folder: string) {
  await mkdir(folder, { recursive: true });
  for (const [name, source] of Object.entries(icons)) {
    // The size is what follows the last hyphen, so a name ending in "-16" gives 16. A name without
    // such an ending gives NaN.
    const size = Number(name.slice(name.lastIndexOf('-') + 1));
    await writePicture(await drawIcon(size, source), path.join(folder, `${name}.png`), iconDensity, 16);
  }
  for (const file of await readdir(folder)) {
    // Compares names without their extension, so the picture of a renamed or dropped icon goes on
    // the next run.
    if (!(path.parse(file).name in icons)) await rm(path.join(folder, file));
  }
  // Wherever drawings of lucide go, its notice goes with them.
  await copyFile(path.join(lucide, 'LICENSE'), path.join(folder, '../LICENSE'));
}

/** The bundler only finds pictures that stand in the code by their full names. */
async function writeIconList(file: string, constant: string, pictures: [name: string, folder: string][]) {
  // Names and folders go between single quotes unescaped, so they must not contain one. The folder
  // is relative to the written file, or a package path.
  const lines = pictures.map(([name, folder]) => `  '${name}': require('${folder}/${name}.png'),`);
  const text = `// Written by \`npm run artwork\`.
import type { ImageSourcePropType } from 'react-native';

export const ${constant} = {
${lines.join('\n')}
} satisfies Record<string, ImageSourcePropType>;
`;
  await writeFile(path.join(root, file), text);
}

/** Soft pictures need many shades, but no sharper versions. */
async function writeGradient(source: string, file: string) {
  // Density 1 keeps the SVG's own size; 128 colours keep the shades from showing as bands.
  const svg = await readFile(path.join(__dirname, 'pictures', `${source}.svg`), 'utf8');
  await writePicture(svg, path.join(root, file), 1, 128);
}

async function writeSharpPicture(source: string, file: string) {
  const svg = await readFile(path.join(__dirname, 'pictures', `${source}.svg`), 'utf8');
  await writePicture(svg, path.join(root, file), iconDensity, 32);
}

/**
 * The key in animations becomes the file's name. Unlike with icons, the file of a removed
 * animation stays until someone deletes it.
 */
async function writeAnimations(folder: string) {
  await mkdir(folder, { recursive: true });
  for (const [name, document] of Object.entries(animations)) {
    await writeFile(path.join(folder, `${name}.lottie.json`), JSON.stringify(document));
  }
}

async function main() {
  await writeIcons(kitIcons, path.join(root, 'uikit/assets/icons/png'));
  await writeIcons(legacyIcons, path.join(root, 'src/legacy-uikit/icons/png'));
  await writeIconList(
    'uikit/src/components/Icon/icon-list.ts',
    'IconList',
    Object.keys(kitIcons).map((name) => [name, '../../../assets/icons/png']),
  );
  // The legacy list also covers names that the kit draws. Those point to the kit's picture, the
  // others to the folder beside the list, so each name here must be in one of the two sets.
  await writeIconList(
    'src/legacy-uikit/icons/icon-list.ts',
    'MobileIconsList',
    legacyIconNames.map((name) => [name, name in kitIcons ? '@verdane/uikit/assets/icons/png' : './png']),
  );

  await writeGradient('shimmer', 'uikit/assets/shimmer.png');
  await writeGradient('glow', 'src/legacy-uikit/TonDiamondIcon/blur.png');
  await writeSharpPicture('arrow', 'src/legacy-uikit/SwapArrows/icon-arrow.png');
  for (const pool of poolLogos) {
    await writeSharpPicture(`pool-${pool}`, `uikit/assets/staking/${pool}.png`);
  }
  for (const story of ['usdt', 'messages', 'phrase']) {
    await writeSharpPicture(`story-${story}`, `uikit/assets/stories/${story}.png`);
  }
  await writeAnimations(path.join(root, 'uikit/assets/lottie'));
  await writeAppPictures(path.join(folders.drawings, 'logo.svg'), path.join(root, 'assets/images'));
}

// Nothing catches a rejection here, so a missing drawing ends the run with an error, leaving the
// pictures written until then.
void main();
