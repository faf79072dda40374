import { jsonToUrl } from './query-string';

export interface NetworkOptions {
  /** The query of a GET, the JSON body of the other methods. */
  params?: object;
  headers?: Record<string, string>;
}

export interface NetworkReply {
  status: number;
  statusText: string;
  /** True for a status from 200 to 299. */
  ok: boolean;
  headers: Headers;
  data: unknown;
}

/** Requests that differ in what they make of a reply: `readData` gives its data, or fails the request. */
export function createNetwork(readData: (response: Response) => Promise<unknown>) {
  const createNetworkMethod = (method: string) => async (url: string, options: NetworkOptions) => {
    const { params } = options;
    const headers = new Headers(options.headers);
    const query = params && method === 'GET' ? jsonToUrl(params) : '';
    const body = params && method !== 'GET' ? JSON.stringify(params) : undefined;
    if (body) {
      headers.set('Content-Type', 'application/json');
    }

    const response = await fetch(query ? `${url}?${query}` : url, { method, headers, body });
    const { status, statusText, ok } = response;
    return {
      status,
      statusText,
      ok,
      headers: response.headers,
      data: await readData(response),
    } as NetworkReply;
  };

  return {
    get: createNetworkMethod('GET'),
    post: createNetworkMethod('POST'),
    put: createNetworkMethod('PUT'),
    delete: createNetworkMethod('DELETE'),
  };
}

/** Answers whatever the status: callers read `ok`. Data is empty where the body is no JSON. */
export const network = createNetwork(async (response) => {
  const body = await response.text();
  try {
    return JSON.parse(body);
  } catch {
    return {};
  }
});
