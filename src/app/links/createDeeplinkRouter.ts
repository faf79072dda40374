import {
  DeeplinkOrigin,
  type DeeplinkRequest,
  type DeeplinkResolveOptions,
  type GetResolver,
  type LinkHandler,
} from '@/navigation/links';
import { createLinkOpen, type Open, openAnyway } from '@/navigation/open-requests';
import { debugLog } from '@/store/debugLog';
import { showLoading } from '@/store/toast';
import { delay } from '@/utils/timing/delay';
import { leadsBack } from './link-kinds';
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

const DUPLICATE_WINDOW_MS = 1000;

/** Turns a link into the call of one handler. Of the prefixes and of the patterns, the first that fits wins. */
export function createDeeplinkRouter() {
  let prefixes: readonly string[] = [];
  let middlewares: Middleware[] = [];
  const handlers = new Map<string, LinkHandler>();
  let newest = { url: '', endedAt: 0 };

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

  /** Runs a link that opens something. A spinner shows until it has, or its user has gone on. */
  async function follow(url: string, isFromPage: boolean, run: (open: Open) => unknown): Promise<void> {
    // A web view and the system may both hand over the same link.
    if (url === newest.url && performance.now() < newest.endedAt + DUPLICATE_WINDOW_MS) return;
    const link = { url, endedAt: Number.POSITIVE_INFINITY };
    newest = link;

    const open = createLinkOpen(isFromPage);
    const hideLoading = showLoading(open.signal);
    const end = () => {
      link.endedAt = Math.min(link.endedAt, performance.now());
    };
    open.signal.addEventListener('abort', end);
    try {
      await run(open);
    } finally {
      hideLoading();
      end();
    }
  }

  const getResolver: GetResolver = (url, options = {}) => {
    try {
      const route = findRoute(url);
      if (!route) return null;
      const { handler, pathname, ...match } = route;
      const { origin = DeeplinkOrigin.DEEPLINK, params: resolveParams = {} } = options;
      const run = async (open: Open) => {
        if (options.delay) await delay(options.delay);
        const request = { ...match, origin, resolveParams, open };
        await applyMiddleware(middlewares, { ...request, pathname }, () => handler(request));
      };
      const opensNothing = leadsBack(route);
      return () => (opensNothing ? run(openAnyway) : follow(url, origin === DeeplinkOrigin.PAGE, run));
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
