/*
 * Turns a table of operations into an API class. A call runs through `createContext`, which checks
 * the arguments and sorts them into path, query, headers and body; `request` of `BaseAPI` then
 * sends the result, and the reply is wrapped in a response that converts its body when `value()`
 * is called. The types derive the arguments and result of each method from the same table, so a
 * row is the single place to change an operation.
 */
import { type Converter, exists, type Field, optional, type RecordOf } from './defineModel';
import {
  BaseAPI,
  type CallOptions,
  type Configuration,
  JSONApiResponse,
  type RequestContext,
  RequiredError,
  VoidApiResponse,
} from './runtime';

/**
 * `body` is sent as JSON through a model, `bytes` untouched.
 */
type Place = 'path' | 'query' | 'header' | 'body' | 'bytes';
type Parameter<Value = unknown> = Field<Value> & { place: Place };

/** Parameters are optional unless wrapped in this; those in the path always are required. */
export const required = <Row extends Parameter>(row: Row) => ({ ...row, isRequired: true as const });

/** Fills the placeholder "{wireKey}". */
export const inPath = (wireKey: string) => required({ ...optional(wireKey), place: 'path' });
export const inQuery = <Value = string>(wireKey: string): Parameter<NoInfer<Value>> => ({
  ...optional<Value>(wireKey),
  place: 'query',
});
export const inHeader = (name: string): Parameter<string> => ({ ...optional(name), place: 'header' });
export const inBody = <Value>(model: Converter<Value>): Parameter<Value> => ({
  ...optional('', model),
  place: 'body',
});
/** The body's bytes as they are. */
export const asBody = (): Parameter<Uint8Array<ArrayBuffer>> => ({
  ...optional<Uint8Array<ArrayBuffer>>(''),
  place: 'bytes',
});

interface Operation {
  method: RequestContext['method'];
  path: string;
  /** In the order in which they are checked, and written into the query. */
  parameters?: Record<string, Parameter>;
  /** Absent where the reply's body means nothing. */
  reply?: Converter<unknown>;
}

/**
 * `object extends RecordOf<Table>` holds when no parameter is required, and then the whole
 * argument may be left out. One required parameter makes it mandatory. A row without parameters
 * takes the options first.
 */
type Arguments<Row> = Row extends { parameters: infer Table }
  ? object extends RecordOf<Table>
    ? [requestParameters?: RecordOf<Table>, options?: CallOptions]
    : [requestParameters: RecordOf<Table>, options?: CallOptions]
  : [options?: CallOptions];

type ResponseOf<Row> = Row extends { reply: Converter<infer Value> }
  ? JSONApiResponse<Value>
  : VoidApiResponse;

type Methods<Table> = {
  [Name in keyof Table]: (...args: Arguments<Table[Name]>) => ReturnType<ResponseOf<Table[Name]>['value']>;
} & {
  [Name in keyof Table & string as `${Name}Raw`]: (
    ...args: Arguments<Table[Name]>
  ) => Promise<ResponseOf<Table[Name]>>;
};

function createContext(name: string, operation: Operation, values: Record<string, unknown>) {
  const context: RequestContext = { path: operation.path, method: operation.method, headers: {}, query: {} };

  for (const [key, { place, wireKey, converter, isRequired }] of Object.entries(operation.parameters ?? {})) {
    // Runs before anything is sent. Null counts as missing, but 0, false and an empty string pass.
    if (isRequired && !exists(values, key)) {
      const message = `Required parameter requestParameters.${key} was null or undefined when calling ${name}.`;
      throw new RequiredError(key, message);
    }
    const value = converter.toJSON(values[key]);
    if (place === 'path') {
      // Encoding keeps a value within its path segment: `0:ab` becomes `0%3Aab`, and a slash can't
      // start a new one. It also encodes "$", which `replace` would otherwise treat as special in
      // the replacement.
      context.path = context.path.replace(`{${wireKey}}`, encodeURIComponent(String(value)));
    } else if (place === 'query' && value !== undefined) {
      context.query[wireKey] = value;
    } else if (place === 'header' && exists(values, key)) {
      context.headers[wireKey] = String(value);
    } else if (place === 'body') {
      // Set even if an optional body is absent, so such a call still announces JSON.
      context.headers['Content-Type'] = 'application/json';
      context.body = value ?? undefined;
    } else if (place === 'bytes') {
      context.headers['Content-Type'] = 'application/octet-stream';
      context.body = value ?? undefined;
    }
  }
  return context;
}

/** The class of an API group: for each row of the table a method, and one with "Raw" that gives the response. */
export function defineApi<Table extends Record<string, Operation>>(table: Table) {
  class Api extends BaseAPI {
    constructor(configuration: Configuration) {
      super(configuration);
      for (const [name, operation] of Object.entries(table)) {
        // An async arrow function: a missing parameter thrown by `createContext` becomes a
        // rejected promise, and `this` stays the instance even when the method is passed around by
        // itself.
        const raw = async (first?: object, second?: CallOptions) => {
          const [values, options] = operation.parameters ? [first, second] : [{}, first];
          const reply = await this.request(createContext(name, operation, { ...values }), options);
          return operation.reply
            ? new JSONApiResponse(reply, operation.reply.fromJSON)
            : new VoidApiResponse(reply);
        };
        const plain = async (...args: Parameters<typeof raw>) => (await raw(...args)).value();
        // The methods belong to the instance, not the prototype, so they would hide a method of
        // the same name written in a subclass body.
        Object.assign(this, { [name]: plain, [`${name}Raw`]: raw });
      }
    }
  }
  // The compiler can't follow methods that are added by name.
  return Api as new (
    configuration: Configuration,
  ) => BaseAPI & Methods<Table>;
}
