import { readReplyText } from '@/platform/system/reply-text';

interface ErrorResponse {
  status: number;
  /** The server's own account of the error, if it gives one. */
  data: { error?: string };
}

/** A failed request; without `response` if no reply came. */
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

/** The status says success, but the body isn't what was asked for. */
export class UnexpectedReplyError extends HttpError {
  override name = 'UnexpectedReplyError';
}

export interface HttpOptions extends RequestInit {
  /** For the whole request, the reply's body included. */
  timeoutMs?: number;
}

export interface HttpReply extends Pick<Response, 'status' | 'statusText' | 'ok' | 'headers'> {
  text: string;
}

const TIMEOUT_MS = 30_000;

/** Escaping doesn't help against "..": URL parsers resolve "%2E%2E" as well. */
const hasDotSegment = (url: string) => /\/(\.|%2e){1,2}(\/|$)/i.test(url.split(/[?#]/)[0]);

/**
 * Resolves with the reply, whatever its status. Rejects with "Network Error" when the connection fails, the time is
 * up or the signal aborts; the server may still have carried out such a request.
 */
export async function fetchReply(url: string, options: HttpOptions): Promise<HttpReply> {
  const { timeoutMs = TIMEOUT_MS, signal, ...init } = options;
  if (hasDotSegment(url)) {
    throw new HttpError('Invalid path');
  }

  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(abort, timeoutMs);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();
  try {
    const response = await fetch(url, { ...init, signal: controller.signal });
    const { status, statusText, ok, headers } = response;
    const text = await readReplyText(response);
    // Android takes what has come by then for a whole reply.
    if (controller.signal.aborted) throw new Error('Aborted');
    return { status, statusText, ok, headers, text };
  } catch {
    throw new HttpError('Network Error');
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
}
