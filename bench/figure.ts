export interface Figure {
  name: string;
  value: number;
  /** What we hold ourselves to: the value may not be greater. */
  target: number;
  detail: string;
}

export const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} KB`;
