const hexColor = /^#(?:[0-9a-f]{3}|[0-9a-f]{6})$/i;

/** Turns "#RGB" or "#RRGGBB" into "rgba(r,g,b,alpha)". */
export function convertHexToRGBA(hex: string, alpha = 1): string {
  if (!hexColor.test(hex)) throw new Error('Bad Hex');
  const digits = hex.length === 4 ? hex.slice(1).replace(/./g, '$&$&') : hex.slice(1);
  const channels = [0, 2, 4].map((start) => Number.parseInt(digits.slice(start, start + 2), 16));
  return `rgba(${channels.join(',')},${alpha})`;
}

/** Gives an "rgba(…)" colour another opacity. */
export function changeAlphaValue(rgba: string, alpha: number): string {
  return rgba.replace(/^((?:[^,]*,){3})[^)]*\)/, `$1 ${alpha})`);
}
