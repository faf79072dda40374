/** An address as texts: for people, for comparing and storing, and for people where there is little room. */
export interface AddressForms {
  friendly: string;
  raw: string;
  short: string;
}

/** The first and last characters of a text. */
export function shorten(text: string | null | undefined, length = 4) {
  const whole = text ?? '';
  return `${whole.slice(0, length)}...${whole.slice(-length)}`;
}
