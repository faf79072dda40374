import { fetchReply, type HttpOptions, type HttpReply } from './http';
import { readJson, writeJson } from './json';
import { jsonToUrl } from './query-string';

export interface NetworkOptions extends Pick<HttpOptions, 'timeoutMs' | 'signal'> {
  /** The query of a GET, the JSON body of the other methods. */
  params?: object;
  headers?: Record<string, string>;
}

export interface NetworkReply extends Omit<HttpReply, 'text'> {
  data: unknown;
}

/** Requests that differ in what they make of a reply: `readData` gives its data, or fails the request. */
export function createNetwork(readData: (reply: HttpReply) => unknown) {
  const createNetworkMethod =
    (method: string) =>
    async (url: string, { params, timeoutMs, signal, ...options }: NetworkOptions): Promise<NetworkReply> => {
      const headers = new Headers(options.headers);
      const query = params && method === 'GET' ? jsonToUrl(params) : '';
      const body = params && method !== 'GET' ? writeJson(params) : undefined;
      if (body) {
        headers.set('Content-Type', 'application/json');
      }

      const reply = await fetchReply(query ? `${url}?${query}` : url, {
        method,
        headers,
        body,
        timeoutMs,
        signal,
      });
      const { status, statusText, ok } = reply;
      return { status, statusText, ok, headers: reply.headers, data: readData(reply) };
    };

  return {
    get: createNetworkMethod('GET'),
    post: createNetworkMethod('POST'),
    put: createNetworkMethod('PUT'),
    delete: createNetworkMethod('DELETE'),
  };
}

/**
 * Resolves whatever the status: callers read `ok`. Data is empty where the body is no JSON. Its twin in
 * `@/wallet/network` rejects in both cases.
 */
export const network = createNetwork(({ text }) => readJson(text) ?? {});
