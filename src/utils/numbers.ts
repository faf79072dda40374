/** Both ends are included. */
export function getRandomInt(min: number, max: number) {
  const first = Math.ceil(min);
  return first + Math.floor(Math.random() * (Math.floor(max) - first + 1));
}

export const bytesToMegabytes = (bytes: number) => (bytes / 1024 / 1024).toFixed(2);
