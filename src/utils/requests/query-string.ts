/** A name without "=" has the value null, a repeated name the list of its values. */
export type Query = Partial<Record<string, string | null | (string | null)[]>>;

/** Malformed escapes stay as they are. */
function decode(text: string) {
  return text.replaceAll('+', ' ').replace(/(?:%[\da-f]{2})+/gi, (escapes) => {
    try {
      return decodeURIComponent(escapes);
    } catch {
      return escapes;
    }
  });
}

export function parseQuery(text: string): Query {
  const query = new Map<string, (string | null)[]>();

  for (const parameter of text
    .trim()
    .replace(/^[?#&]/, '')
    .split('&')) {
    if (parameter) {
      const [name, ...rest] = parameter.split('=');
      const value = rest.length > 0 ? decode(rest.join('=')) : null;
      const key = decode(name);
      const earlier = query.get(key);
      if (earlier) earlier.push(value);
      else query.set(key, [value]);
    }
  }
  return Object.fromEntries(
    [...query].map(([name, values]) => [name, values.length > 1 ? values : values[0]]),
  );
}

/** A record as a query, without "?". Absent values are left out, a list becomes its members with commas. */
export const jsonToUrl = (parameters: object) =>
  Object.entries(parameters)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
