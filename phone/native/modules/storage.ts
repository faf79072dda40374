import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later } from '../runtime';

// The key-value store: what expo-sqlite needs for it. No SQL runs; these are the store's statements.

const { storage } = host.disk;

/** Returns the first row. */
function execute(sql: string, key: string, value: string): unknown[] {
  if (sql.startsWith('PRAGMA user_version')) return [1];
  if (sql.startsWith('SELECT key')) return [...storage.keys()].slice(0, 1);
  if (sql.startsWith('SELECT value')) return storage.has(key) ? [storage.get(key)] : [];
  if (sql.startsWith('INSERT')) storage.set(key, value);
  else if (/^DELETE .* WHERE key/.test(sql)) storage.delete(key);
  else throw new Error(`This statement isn't played: ${sql}`);
  return [];
}

/** SQLite offers each method twice, as …Sync and …Async. */
function withBothKinds<Class extends { prototype: object }>(Class: Class): Class {
  for (const name of Object.getOwnPropertyNames(Class.prototype)) {
    if (name === 'constructor') continue;
    const method = Reflect.get(Class.prototype, name);
    Object.assign(Class.prototype, {
      [`${name}Sync`]: method,
      [`${name}Async`](...args: unknown[]) {
        return later(() => method.apply(this, args));
      },
    });
  }
  return Class;
}

class Statement {
  sql = '';
  run(_database: object, parameters: Record<number, string>) {
    return { changes: 1, firstRowValues: execute(this.sql, parameters[0], parameters[1]) };
  }
  getColumnNames() {
    if (this.sql.startsWith('PRAGMA')) return ['user_version'];
    return [this.sql.startsWith('SELECT key') ? 'key' : 'value'];
  }
  /** The rows after the first: only the list of keys has some. */
  getAll() {
    return [...storage.keys()].slice(1).map((key) => [key]);
  }
  step() {
    return null;
  }
  finalize() {}
}

class Database {
  init() {}
  exec() {}
  close() {}
  prepare(statement: Statement, sql: string) {
    statement.sql = sql;
  }
}

playExpoModules({
  ExpoSQLite: {
    defaultDatabaseDirectory: '/databases',
    bundledExtensions: {},
    NativeDatabase: withBothKinds(Database),
    NativeStatement: withBothKinds(Statement),
  },
});
