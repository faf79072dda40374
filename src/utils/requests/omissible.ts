import * as v from 'valibot';

/** A field that may be left out. Servers and apps also write null for that. */
export const omissible = <Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(
    v.pipe(
      v.nullable(schema),
      v.transform((value) => value ?? undefined),
    ),
  );
