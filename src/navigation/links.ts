import { createPort } from '@/utils/createPort';

export enum DeeplinkOrigin {
  /** From the operating system, or from inside the app. */
  DEEPLINK = 'DEEPLINK',
  QR_CODE = 'QR_CODE',
}

/** A link that has matched a pattern. All of its texts come from outside: check them. */
export interface DeeplinkRequest {
  prefix: string;
  origin: DeeplinkOrigin;
  /** The pattern's named segments as they stand in the link; what "/*" matched is `path`. */
  params: Record<string, string>;
  /** Percent escapes are decoded. */
  query: Record<string, string | undefined>;
  /** From whoever handed the link to the router. */
  resolveParams: { methodId?: string; redirectToActivity?: boolean };
}

/** Reports its own failures; its result is not used. */
export type LinkHandler = (request: DeeplinkRequest) => unknown;

/** Null when no route matches the link; else a function that waits `delay` milliseconds and runs the route. */
type GetResolver = (
  link: string,
  options?: { delay?: number; origin?: DeeplinkOrigin },
) => (() => unknown) | null;

export const linkResolverPort = createPort<GetResolver>('linkResolver', () => null);
