import * as v from 'valibot';
import {
  fetchReply,
  HttpError,
  type HttpOptions,
  type HttpReply,
  UnexpectedReplyError,
} from '@/utils/requests/http';
import { readJson, writeJson } from '@/utils/requests/json';
import { jsonToUrl } from '@/utils/requests/query-string';
import { ContentType } from './words';

/** Both are called for every request, since the configuration may change at any time. */
export interface ClientOptions {
  baseUrl: () => string;
  baseHeaders: () => Record<string, string>;
}

export interface RequestOptions {
  headers?: Record<string, string>;
  cache?: 'no-cache';
  /** Of the request's body. */
  type?: ContentType;
  /** Takes the reply as text, which may be empty. */
  format?: 'text';
  signal?: AbortSignal;
  timeoutMs?: number;
}

interface Call<Reply> {
  path: string;
  /** POST if there is a body, else GET. */
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  query?: object;
  body?: object;
  reply: v.GenericSchema<unknown, Reply>;
  options?: RequestOptions;
}

/** A template tag that escapes each value as one path segment. */
export const path = (parts: TemplateStringsArray, ...values: string[]) =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

const errorReply = v.object({ error: v.nonNullish(v.unknown()) });
const errorBody = v.fallback(v.object({ error: v.optional(v.string()) }), {});

/** Rejects with an HttpError unless the status says success. A list in the query repeats its name. */
export async function send(url: string, query: object, options: HttpOptions): Promise<HttpReply> {
  const search = Object.entries(query)
    .flatMap(([name, values]) => [values].flat().map((value) => jsonToUrl({ [name]: value })))
    .filter(Boolean)
    .join('&');
  const reply = await fetchReply(search ? `${url}?${search}` : url, options);
  const { ok, status, text } = reply;
  if (!ok) {
    const data = v.parse(errorBody, readJson(text));
    throw new HttpError(data.error ?? `Request failed with status code ${status}`, { status, data });
  }
  return reply;
}

/** A captive portal answers anything with a page, and some services tell an error, both with status 200. */
function readText(text: string) {
  const isPage = /^\s*</.test(text);
  return isPage || v.is(errorReply, readJson(text)) ? undefined : text;
}

export type Requester = ReturnType<typeof createRequest>;

/** The `request` of a typed client: it sends a call and checks the reply against the call's schema. */
export function createRequest({ baseUrl, baseHeaders }: ClientOptions) {
  async function withHeaders<Reply>({ path, method, query = {}, body, reply, options = {} }: Call<Reply>) {
    const { type = ContentType.Json, format, cache, signal, timeoutMs } = options;
    const { status, headers, text } = await send(baseUrl() + path, query, {
      method: method ?? (body ? 'POST' : 'GET'),
      headers: { ...baseHeaders(), ...(body && { 'Content-Type': type }), ...options.headers },
      body: body && writeJson(body),
      cache,
      signal,
      timeoutMs,
    });

    const result = v.safeParse(reply, format === 'text' ? readText(text) : readJson(text));
    if (!result.success) {
      const place = v.getDotPath(result.issues[0]) ?? 'all of it';
      throw new UnexpectedReplyError(`Unexpected reply from ${path}: ${place}`, { status, data: {} });
    }
    return { data: result.output, headers };
  }

  const request = async <Reply>(call: Call<Reply>) => (await withHeaders(call)).data;
  return Object.assign(request, { withHeaders });
}
