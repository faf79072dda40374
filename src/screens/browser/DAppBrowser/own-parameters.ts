// What the browser adds to the addresses that it opens, and hides from those that it shows.

/** `parameters` is query text: "name=value&other=value". It goes before the fragment, where pages keep routes. */
export function addParameters(address: string, parameters: string): string {
  const [, page, fragment] = /^([^#]*)(.*)$/s.exec(address) ?? [];
  return `${page}${page?.includes('?') ? '&' : '?'}${parameters}${fragment}`;
}

const nameOf = (parameter: string) => parameter.split('=', 1)[0];

/** By name: pages change the order and the escapes. */
export function removeParameters(address: string, parameters: string): string {
  const names = parameters.split('&').map(nameOf);
  return address.replace(/\?([^#]*)/, (_, query: string) => {
    const others = query.split('&').filter((parameter) => !names.includes(nameOf(parameter)));
    return others.length > 0 ? `?${others.join('&')}` : '';
  });
}
