import { device } from '@/platform/system/device';

/** The frame on which every screen is designed. */
const design = { width: 390, height: 844 };

export type ScaleAxis = 'w' | 'h';

export interface Frame {
  width: number;
  height: number;
  pixelRatio: number;
}

/** Functions that fit design sizes to a window: smaller on a smaller one, never larger than designed. */
export function createScaling({ width, height, pixelRatio }: Frame) {
  const toPixel = (size: number) => Math.round(size * pixelRatio) / pixelRatio;
  const w = (percent: number) => toPixel((width * percent) / 100);
  const h = (percent: number) => toPixel((height * percent) / 100);

  // The detour over percent decides which way an exact half of a pixel is rounded: keep it.
  function ns(size: number, axis?: ScaleAxis): number;
  function ns<Other>(size: Other, axis?: ScaleAxis): Other;
  function ns(size: unknown, axis: ScaleAxis = 'w') {
    if (typeof size !== 'number') return size;
    const scaled = axis === 'h' ? h((size / design.height) * 100) : w((size / design.width) * 100);
    return size < 0 ? Math.max(scaled, size) : Math.min(scaled, size);
  }
  const nfs = (size: number) => ns(size);

  return { w, h, ns, nfs };
}

/** What the shape of the window tells about the phone. */
export function describeWindow(os: 'android' | 'ios', { width, height }: Omit<Frame, 'pixelRatio'>) {
  const ratio = (width / height).toFixed(2);
  return {
    isIphoneX: os === 'ios' && Math.max(width, height) >= 812,
    SCREEN_RATIO: ratio,
    NOTCHED_DEVICE: Number(ratio) < 0.56,
  };
}

export const { w, h, ns, nfs } = createScaling(device.window);

export const isIOS = device.os === 'ios';
export const isAndroid = device.os === 'android';
export const deviceWidth = device.window.width;
export const deviceHeight = device.window.height;
/** Only Android draws the app's window below its status bar. */
export const StatusBarHeight = isAndroid ? device.statusBarHeight : 0;
export const { isIphoneX, SCREEN_RATIO, NOTCHED_DEVICE } = describeWindow(device.os, device.window);

/** Height of a line between rows: half a point, but never so thin that it vanishes. */
export const hairline = Math.max(ns(0.5), 1 / device.window.pixelRatio);
