import { mkdir, readFile } from 'node:fs/promises';
import path from 'node:path';
import sharp from 'sharp';

const ground = '#10161F';
const light = '#45AEF5';
const dark = '#2A6C9A';

interface AppPicture {
  size: number;
  /** How much of the picture the logo takes. */
  logo: number;
  hasGround: boolean;
  /** Android takes no more of the picture than how opaque it is. */
  isWhite?: boolean;
}

const pictures: Record<string, AppPicture> = {
  icon: { size: 1024, logo: 0.8, hasGround: true },
  // Android cuts its own shape out of this one and keeps only the middle two thirds.
  'icon-foreground': { size: 1024, logo: 0.56, hasGround: false },
  splash: { size: 640, logo: 1, hasGround: false },
  notification: { size: 96, logo: 0.9, hasGround: false, isWhite: true },
  favicon: { size: 48, logo: 0.9, hasGround: false },
};

/** The pictures that a system shows of the app before and beside it. */
export async function writeAppPictures(drawing: string, folder: string) {
  const logo = await readFile(drawing, 'utf8');
  const shape = logo.match(/class="solid" d="([^"]+)"/)?.[1];
  if (!shape) throw new Error(`${drawing} has no solid shape.`);
  await mkdir(folder, { recursive: true });
  for (const [name, picture] of Object.entries(pictures)) {
    await sharp(Buffer.from(drawPicture(shape, picture)))
      .png({ palette: true, colours: 64, effort: 10 })
      .toFile(path.join(folder, `${name}.png`));
  }
}

function drawPicture(shape: string, { size, logo, hasGround, isWhite }: AppPicture) {
  const scale = (size * logo) / 24;
  const offset = (size * (1 - logo)) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">
    <clipPath id="right"><path d="M12 0h12v24H12z" /></clipPath>
    ${hasGround ? `<path fill="${ground}" d="M0 0h${size}v${size}H0z" />` : ''}
    <g transform="translate(${offset} ${offset}) scale(${scale})">
      <path fill="${isWhite ? 'white' : light}" d="${shape}" />
      ${isWhite ? '' : `<path fill="${dark}" clip-path="url(#right)" d="${shape}" />`}
    </g>
  </svg>`;
}
