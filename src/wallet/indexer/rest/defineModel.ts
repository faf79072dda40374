/*
 * A model is a table from its camel-case fields to their wire keys. Conversion only renames: values are neither
 * checked nor defaulted, so the types below are the indexer's promise, and the casts in this file rest on it.
 */

type Json = Record<string, unknown>;

/** Text above 2^53. Read an amount with `asNanoAmount`. */
export type Int64 = number | string;

export interface Converter<Value> {
  fromJSON(json: unknown): Value;
  toJSON(value: NoInfer<Value>): unknown;
}

/** A row of a model's table, or of an operation's parameters. */
export interface Field<Value = unknown> {
  wireKey: string;
  converter: Converter<Value>;
  isRequired?: true;
}

type ValueOf<Row> = Row extends Field<infer Value> ? Value : never;
type RequiredNames<Table> = {
  [Name in keyof Table]: Table[Name] extends { isRequired: true } ? Name : never;
}[keyof Table];

/** The record that a table of fields describes. */
export type RecordOf<Table> = { [Name in RequiredNames<Table>]: ValueOf<Table[Name]> } & {
  [Name in Exclude<keyof Table, RequiredNames<Table>>]?: ValueOf<Table[Name]>;
};

export interface Model<Value> extends Converter<Value> {
  fromJSONTyped(json: unknown, ignoreDiscriminator: boolean): Value;
  toJSON(record?: NoInfer<Value> | null): Json | null | undefined;
  instanceOf(record: object): boolean;
}

export type ModelOf<Table extends Converter<unknown>> = ReturnType<Table['fromJSON']>;

export const asIs = <Value>(): Converter<Value> => ({
  fromJSON: (json) => json as Value,
  toJSON: (value) => value,
});

/** Read only where the document has it. */
export const optional = <Value = string>(
  wireKey: string,
  converter = asIs<Value>(),
): Field<NoInfer<Value>> => ({ wireKey, converter });

export const field = <Value = string>(wireKey: string, converter = asIs<Value>()) => ({
  ...optional<Value>(wireKey, converter),
  isRequired: true as const,
});

/** Null counts as absent. */
export const exists = (json: Json, key: string) => json[key] !== undefined && json[key] !== null;

export const mapValues = <From, To>(record: Record<string, From>, map: (value: From) => To) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, map(value)]));

export const listOf = <Value>(member: Converter<Value>): Converter<Value[]> => ({
  fromJSON: (json) => (json as unknown[]).map((value) => member.fromJSON(value)),
  toJSON: (values) => values?.map((value) => member.toJSON(value)),
});

export const mapOf = <Value>(member: Converter<Value>): Converter<Record<string, Value>> => ({
  fromJSON: (json) => mapValues(json as Json, member.fromJSON),
  toJSON: (record) => record && mapValues(record, member.toJSON),
});

/** For a model that contains itself: the table can't name it before it is defined. */
export const itself = <Value>(get: () => Converter<Value>): Converter<Value> => ({
  fromJSON: (json) => get().fromJSON(json),
  toJSON: (value) => get().toJSON(value),
});

export function defineModel<Table extends Record<string, Field>>(table: Table): Model<RecordOf<Table>> {
  const rows = Object.entries(table);

  function fromJSONTyped(json: unknown, _ignoreDiscriminator: boolean) {
    const document = json as Json | null | undefined;
    const record =
      document &&
      Object.fromEntries(
        rows
          .filter(([, { wireKey, isRequired }]) => isRequired || exists(document, wireKey))
          .map(([name, { wireKey, converter }]) => [name, converter.fromJSON(document[wireKey])]),
      );
    return record as RecordOf<Table>;
  }

  return {
    fromJSONTyped,
    fromJSON: (json) => fromJSONTyped(json, false),
    toJSON: (record) =>
      record &&
      Object.fromEntries(
        rows.map(([name, { wireKey, converter }]) => [wireKey, converter.toJSON((record as Json)[name])]),
      ),
    instanceOf: (record) => rows.every(([name, { isRequired }]) => !isRequired || name in record),
  };
}
