/*
 * Carries a described request to the shared HTTP client and wraps what comes back. A Configuration
 * supplies the base path and common headers, BaseAPI merges them with a RequestContext and calls
 * send, and the response classes hold the raw reply until value() is asked for.
 */
import type { HttpOptions, HttpReply } from '@/utils/requests/http';
import { parseJson, writeJson } from '@/utils/requests/json';
import { config } from '../../config/config';
import { send } from '../client';

export class Configuration {
  readonly basePath: string;
  readonly headers: Record<string, string>;

  constructor({ basePath, headers = {} }: { basePath: string; headers?: Record<string, string> }) {
    this.basePath = basePath;
    this.headers = headers;
  }
}

/** Reads the endpoint and the key once: later changes reach only a new configuration. */
export const createRestConfiguration = (isTestnet = false) =>
  new Configuration({
    basePath: config.get('skyvaneV2Endpoint', isTestnet),
    headers: { Authorization: `Bearer ${config.get('skyvaneV2Key', isTestnet) ?? ''}` },
  });

export interface RequestContext {
  path: string;
  method: 'GET' | 'POST' | 'PUT';
  headers: Record<string, string>;
  query: Record<string, unknown>;
  /** Bytes go out as they are, anything else as JSON. */
  body?: Uint8Array<ArrayBuffer> | object;
}

export type CallOptions = Pick<HttpOptions, 'signal' | 'timeoutMs'>;

export class BaseAPI {
  constructor(protected readonly configuration: Configuration) {}

  /** Rejects with an HttpError unless the status says success. */
  protected request({ path, method, headers, query, body }: RequestContext, options?: CallOptions) {
    // The paths are simply joined, so basePath must not end with a slash when path begins with
    // one. The later spread wins: a request's header replaces a configured one of the same
    // spelling. A missing body stays undefined instead of being written as JSON.
    return send(this.configuration.basePath + path, query, {
      ...options,
      method,
      headers: { ...this.configuration.headers, ...headers },
      body: body instanceof Uint8Array ? body : body && writeJson(body),
    });
  }
}

export class RequiredError extends Error {
  override name = 'RequiredError';

  constructor(
    readonly field: string,
    message: string,
  ) {
    super(message);
  }
}

export class JSONApiResponse<Value> {
  constructor(
    readonly raw: HttpReply,
    private readonly transformer: (json: unknown) => Value,
  ) {}

  async value(): Promise<Value> {
    // Parsing happens here, so malformed JSON rejects value() and not the request; a second call
    // parses again.
    return this.transformer(parseJson(this.raw.text));
  }
}

export class VoidApiResponse {
  constructor(readonly raw: HttpReply) {}

  async value(): Promise<void> {}
}
