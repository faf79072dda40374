/** Both ends are included. */
export function getRandomInt(min: number, max: number) {
  const first = Math.ceil(min);
  return first + Math.floor(Math.random() * (Math.floor(max) - first + 1));
}

export const bytesToMegabytes = (bytes: number) => (bytes / 1024 / 1024).toFixed(2);

/** Blurs an amount for analytics: at most twice or half of it, in two significant digits. */
export const fuzzifyNumber = (value: number | string) =>
  Number((Number(value) * 2 ** (Math.random() * 2 - 1)).toPrecision(2));
