import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

const icons = join(dirname(require.resolve('lucide-static/package.json')), 'icons');

const sizes = { tile: [200, 200], poster: [1200, 600], story: [900, 1100] } as const;

/** How far down the icon's centre is, as a part of the height. The app writes over the lower third of a poster. */
const iconHeights = { tile: 0.5, poster: 0.36, story: 0.5 };

export type DrawingKind = keyof typeof sizes;

/** Name of a drawn picture: an icon in white on a colour, given as its hue in degrees. */
export function drawing(kind: DrawingKind, icon: string, hue: number): string {
  return `${kind}-${icon}-${hue}.svg`;
}

/** The picture of that name, or undefined when the name is none of a drawing. */
export async function draw(name: string): Promise<string | undefined> {
  const [, kind, icon, hueText] = /^(tile|poster|story)-([a-z0-9-]+)-(\d{1,3})\.svg$/.exec(name) ?? [];
  if (kind === undefined) return undefined;
  const source = await readFile(join(icons, `${icon}.svg`), 'utf8').catch(() => undefined);
  const shapes = source?.match(/<svg[^>]*>([\s\S]*)<\/svg>/)?.[1];
  if (shapes === undefined) return undefined;

  const [width, height] = sizes[kind as DrawingKind];
  const scale = (Math.min(width, height) * 0.5) / 24;
  const hue = Number(hueText);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs><linearGradient id="ground" x2="1" y2="1">
<stop stop-color="hsl(${hue} 80% 62%)"/><stop offset="1" stop-color="hsl(${hue + 30} 75% 40%)"/>
</linearGradient></defs>
<rect width="100%" height="100%" fill="url(#ground)"/>
<g transform="translate(${width / 2 - 12 * scale} ${height * iconHeights[kind as DrawingKind] - 12 * scale}) scale(${scale})" fill="none"
 stroke="#fff" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>
</svg>`;
}
