import * as v from 'valibot';
import { readJson } from './readJson';

interface ErrorResponse {
  status: number;
  /** What the server says went wrong, if it does. */
  data: { error?: string };
}

/** A request that failed; without a response, if none came. */
export class HttpError extends Error {
  override name = 'HttpError';
  readonly status?: number;

  constructor(
    message: string,
    readonly response?: ErrorResponse,
  ) {
    super(message);
    this.status = response?.status;
  }
}

/** The server did as asked, but the app doesn't understand its answer. */
export class UnexpectedReplyError extends HttpError {
  override name = 'UnexpectedReplyError';
}

const errorBody = v.fallback(v.object({ error: v.optional(v.string()) }), {});

/** How long a question waits. An order waits on, since it may have been carried out already. */
const patience = 30_000;

/** Resolves with the body of a reply that tells of success. */
export async function fetchText(url: string, init: RequestInit) {
  const controller = new AbortController();
  const timer = init.method === 'GET' ? setTimeout(() => controller.abort(), patience) : undefined;
  let response: Response;
  let text: string;
  try {
    response = await fetch(url, { ...init, signal: controller.signal });
    text = await response.text();
  } catch {
    throw new HttpError('Network Error');
  } finally {
    clearTimeout(timer);
  }

  const { ok, status } = response;
  if (!ok) {
    const data = v.parse(errorBody, readJson(text));
    throw new HttpError(data.error ?? `Request failed with status code ${status}`, { status, data });
  }
  return text;
}
