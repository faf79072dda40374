/*
 * Draws the picture onto a single pixel and writes that pixel's colour as hex.
 */
import type { ReadImageColor } from './image-color';

export const readImageColor: ReadImageColor = async (uri) => {
  // `crossOrigin` is set before `src` starts the load; without it `getImageData` would throw for a
  // picture from another origin.
  const image = Object.assign(new Image(), { crossOrigin: 'anonymous', src: uri });
  await image.decode();
  const canvas = new OffscreenCanvas(1, 1).getContext('2d');
  if (!canvas) throw new Error('There is no canvas');
  canvas.imageSmoothingQuality = 'high';
  canvas.drawImage(image, 0, 0, 1, 1);
  const rgb = [...canvas.getImageData(0, 0, 1, 1).data.slice(0, 3)];
  return `#${rgb.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
};
