import * as v from 'valibot';
import { jsonToUrl } from '@/utils/query-string';
import { fetchText, UnexpectedReplyError } from './http';
import { readJson } from './readJson';
import { ContentType } from './words';

/** Both are asked for every request, since the configuration may change at any time. */
export interface ClientOptions {
  baseUrl: () => string;
  baseHeaders: () => Record<string, string>;
}

export interface RequestOptions {
  headers?: Record<string, string>;
  cache?: 'no-cache';
  /** Of the request's body. */
  type?: ContentType;
  /** Takes the reply as it comes, which may be empty. */
  format?: 'text';
}

export interface Question<Reply> {
  path: string;
  /** A list where names repeat. */
  query?: object | readonly object[];
  /** Makes it a POST. */
  body?: object;
  reply: v.GenericSchema<unknown, Reply>;
  format?: 'text';
}

/** Puts values into a path, where they can't become parts of it. */
export const path = (parts: TemplateStringsArray, ...values: string[]) =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

export type Operation = ReturnType<typeof createOperation>;

/** Makes operations out of what they ask. Each takes its own arguments and then, if wanted, options. */
export const createOperation =
  ({ baseUrl, baseHeaders }: ClientOptions) =>
  <Arguments extends unknown[], Reply>(describe: (...args: Arguments) => Question<Reply>) =>
  async (...args: [...Arguments, options?: RequestOptions]): Promise<Reply> => {
    const question = describe(...(args as unknown as Arguments));
    const options = args[describe.length] as RequestOptions | undefined;
    const {
      query = [],
      body,
      reply,
      headers,
      cache,
      type = ContentType.Json,
      format,
    } = { ...question, ...options };

    const search = [query].flat().map(jsonToUrl).join('&');
    const text = await fetchText(baseUrl() + question.path + (search && `?${search}`), {
      method: body ? 'POST' : 'GET',
      headers: { ...baseHeaders(), ...(body && { 'Content-Type': type }), ...headers },
      body: body && JSON.stringify(body),
      cache,
    });

    const result = v.safeParse(reply, format === 'text' ? text : readJson(text));
    if (!result.success) {
      const place = v.getDotPath(result.issues[0]) ?? 'all of it';
      throw new UnexpectedReplyError(`Unexpected reply from ${question.path}: ${place}`, {
        status: 200,
        data: {},
      });
    }
    return result.output;
  };
