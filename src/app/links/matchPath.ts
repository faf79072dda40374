import type { DeeplinkRequest } from '@/navigation/links';
import { parseQuery } from '@/utils/requests/query-string';

type Match = Pick<DeeplinkRequest, 'params' | 'query'>;

const WILDCARD = '/*';

/** In a pattern, ":name" is one non-empty segment, and a final "/*" is the rest of the link with its query. */
export function matchPath(pattern: string, pathname: string): Match | null {
  const [path] = pathname.split('?', 1);
  const params = pattern.endsWith(WILDCARD)
    ? matchRest(pattern.slice(0, -WILDCARD.length), path, pathname)
    : matchSegments(toSegments(pattern), toSegments(path));
  return params && { params, query: readQuery(pathname.slice(path.length)) };
}

function matchRest(start: string, path: string, pathname: string): Match['params'] | null {
  if (path !== start && !path.startsWith(`${start}/`)) return null;
  return { path: pathname.slice(start.length).replace(/^\//, '') };
}

const toSegments = (path: string) => path.replace(/\/$/, '').split('/');

function matchSegments(expected: string[], segments: string[]): Match['params'] | null {
  if (expected.length !== segments.length) return null;
  const params: Match['params'] = {};
  for (const [index, name] of expected.entries()) {
    const segment = segments[index];
    if (name.startsWith(':') && segment) params[name.slice(1)] = segment;
    else if (name !== segment) return null;
  }
  return params;
}

/** A name without a value is still present: "?jetton" must not read as a link without a jetton. */
function readQuery(search: string): Match['query'] {
  const entries = Object.entries(parseQuery(search));
  return Object.fromEntries(entries.map(([name, values]) => [name, [values].flat()[0] ?? '']));
}
