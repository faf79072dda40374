import {
  DeeplinkOrigin,
  type DeeplinkRequest,
  type DeeplinkResolveOptions,
  type GetResolver,
  type LinkHandler,
} from '@/navigation/links';
import { debugLog } from '@/store/debugLog';
import { delay } from '@/utils/timing/delay';
import { matchPath } from './matchPath';

export interface MiddlewareRequest extends DeeplinkRequest {
  /** The link without its prefix: starts with "/", and includes the query. */
  pathname: string;
}

/** Calls `next` to let the link run, or returns without it to drop the link. */
export type Middleware = (next: () => unknown, request: MiddlewareRequest) => unknown;

export type DeeplinkRouter = ReturnType<typeof createDeeplinkRouter>;

function applyMiddleware(
  [first, ...rest]: Middleware[],
  request: MiddlewareRequest,
  final: () => unknown,
): unknown {
  return first ? first(() => applyMiddleware(rest, request, final), request) : final();
}

/** Turns a link into the call of one handler. Of the prefixes and of the patterns, the first that fits wins. */
export function createDeeplinkRouter() {
  let prefixes: readonly string[] = [];
  let middlewares: Middleware[] = [];
  const handlers = new Map<string, LinkHandler>();

  function findRoute(url: string) {
    const prefix = prefixes.find((start) => url.startsWith(start));
    if (!prefix) return null;
    const pathname = url.slice(prefix.length).replace(/^\/?/, '/');
    for (const [pattern, handler] of handlers) {
      const match = matchPath(pattern, pathname);
      if (match) return { prefix, pathname, handler, ...match };
    }
    return null;
  }

  const getResolver: GetResolver = (url, options = {}) => {
    try {
      const route = findRoute(url);
      if (!route) return null;
      const { handler, pathname, ...match } = route;
      const { origin = DeeplinkOrigin.DEEPLINK, params: resolveParams = {} } = options;
      const request = { ...match, origin, resolveParams };
      return async () => {
        if (options.delay) await delay(options.delay);
        await applyMiddleware(middlewares, { ...request, pathname }, () => handler(request));
      };
    } catch (error) {
      debugLog('[Deeplinking]: error parse', url, error);
      return null;
    }
  };

  return {
    getResolver,
    resolve(url: string, options?: DeeplinkResolveOptions): void {
      Promise.resolve(getResolver(url, options)?.()).catch((error) =>
        debugLog('[Deeplinking]: error resolve', url, error),
      );
    },
    setPrefixes(list: readonly string[]): void {
      prefixes = list;
    },
    /** Takes the place of the one before. */
    addMiddleware(middleware: Middleware): void {
      middlewares = [middleware];
    },
    /** A pattern keeps its first handler. */
    add(pattern: string, handler: LinkHandler): void {
      if (!handlers.has(pattern)) handlers.set(pattern, handler);
    },
  };
}
