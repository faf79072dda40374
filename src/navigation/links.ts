import { createPort } from '@/utils/createPort';
import type { Open } from './open-requests';

export enum DeeplinkOrigin {
  /** From the operating system, or from the app itself. */
  DEEPLINK = 'DEEPLINK',
  QR_CODE = 'QR_CODE',
  /** From a web page inside the app: there is no other app to return to. */
  PAGE = 'PAGE',
}

/** Without a path, it is a link of TON Connect. */
export const TON_CONNECT_PREFIX = 'tc://';

/** A link that has matched a pattern. All of its texts come from outside: check them. */
export interface DeeplinkRequest {
  prefix: string;
  origin: DeeplinkOrigin;
  /** The pattern's named segments as they stand in the link; what "/*" matched is `path`. */
  params: Record<string, string>;
  /** Decoded, with "+" as a blank. Of a repeated name the first value counts. */
  query: Record<string, string | undefined>;
  /** Whatever the link opens, opens by this. */
  open: Open;
  /** From whoever handed the link to the router. */
  resolveParams: {
    methodId?: string;
    redirectToActivity?: boolean;
    /** The address of the page inside the app that follows the link. */
    page?: Promise<string>;
  };
}

/** Reports its own failures; its result is not used. */
export type LinkHandler = (request: DeeplinkRequest) => unknown;

export interface DeeplinkResolveOptions {
  /** Milliseconds to wait before the link runs. */
  delay?: number;
  origin?: DeeplinkOrigin;
  params?: DeeplinkRequest['resolveParams'];
}

/** Null when no route matches the link. Nothing happens until the result is called; it ends with the handler. */
export type GetResolver = (link: string, options?: DeeplinkResolveOptions) => (() => unknown) | null;

export const linkResolverPort = createPort<GetResolver>('linkResolver', () => null);
