/*
 * Gathers the model modules into one object and derives from it a flat set of converter functions
 * whose names are built from the model's name. The types repeat at compile time what the object at
 * the end does at run time, and a cast joins the two, so a change to one has to be made in the
 * other.
 */
import * as accounts from './models/accounts';
import * as actions from './models/actions';
import * as assets from './models/assets';
import * as blocks from './models/blocks';
import * as dns from './models/dns';
import * as enumerations from './models/enumerations';
import * as events from './models/events';
import * as liteserver from './models/liteserver';
import * as services from './models/services';
import * as staking from './models/staking';
import * as transactions from './models/transactions';

/**
 * If two modules exported the same name, the later spread would win without a warning.
 */
const models = {
  ...accounts,
  ...actions,
  ...assets,
  ...blocks,
  ...dns,
  ...events,
  ...liteserver,
  ...services,
  ...staking,
  ...transactions,
};

type Models = typeof models;
/**
 * Leaves out exports that aren't models, such as `ActionTypeEnum`, matching the `'instanceOf' in
 * model` test below.
 */
type ModelName = {
  [Name in keyof Models]: Models[Name] extends { instanceOf: unknown } ? Name : never;
}[keyof Models];
type EnumerationName = keyof typeof enumerations;

type Converters = { [Name in ModelName as `${Name}FromJSON`]: Models[Name]['fromJSON'] } & {
  [Name in ModelName as `${Name}FromJSONTyped`]: Models[Name]['fromJSONTyped'];
} & {
  [Name in ModelName as `${Name}ToJSON`]: Models[Name]['toJSON'];
} & {
  [Name in ModelName as `instanceOf${Name}`]: Models[Name]['instanceOf'];
} & Record<`${EnumerationName}${'FromJSON' | 'FromJSONTyped' | 'ToJSON'}`, (value: unknown) => unknown>;

/**
 * Enumerations are neither checked nor renamed, so one function serves all three of their
 * converters.
 */
const asIs = (value: unknown) => value;

/**
 * The converters of every model and shared enumeration by name: those of `Account` are `AccountFromJSON`,
 * `AccountFromJSONTyped`, `AccountToJSON` and `instanceOfAccount`.
 */
export const converters = Object.fromEntries([
  ...Object.entries(models).flatMap(([name, model]) =>
    'instanceOf' in model
      ? [
          [`${name}FromJSON`, model.fromJSON],
          [`${name}FromJSONTyped`, model.fromJSONTyped],
          [`${name}ToJSON`, model.toJSON],
          [`instanceOf${name}`, model.instanceOf],
        ]
      : [],
  ),
  ...Object.keys(enumerations).flatMap((name) =>
    ['FromJSON', 'FromJSONTyped', 'ToJSON'].map((suffix) => [name + suffix, asIs]),
  ),
  // The compiler can't follow names that are put together.
]) as Converters;
