// Prints as JSON what the engine that runs it has, and how it behaves where engines differ: see hermes.md.

// A block, so that the script's own names aren't among the globals.
{
  const write = typeof print === 'function' ? print : console.log;

  /** What only the command line has. */
  const ofCommandLine =
    /^(print|quit|gc|load\w*|create\w*Snapshot|(set|clear)(Timeout|Immediate)|(Quit|Timeout)Error)$/;

  const nameOf = (key) =>
    typeof key === 'symbol' ? String(key.description).replace('Symbol.', '@@') : String(key);

  const isOfEveryFunction = (object, name) =>
    typeof object === 'function' && ['name', 'length', 'prototype', 'arguments', 'caller'].includes(name);

  const listMembers = (object) =>
    Reflect.ownKeys(object)
      .map(nameOf)
      .filter((name) => !isOfEveryFunction(object, name) && !ofCommandLine.test(name))
      .sort()
      .join(' ');

  const isObject = (value) => value !== null && ['object', 'function'].includes(typeof value);

  const measureMembers = () => {
    const TypedArray = Object.getPrototypeOf(Uint8Array);
    const objects = {
      globalThis,
      TypedArray,
      'TypedArray.prototype': TypedArray.prototype,
      IteratorPrototype: Object.getPrototypeOf(Object.getPrototypeOf([].values())),
    };
    for (const name of Object.getOwnPropertyNames(globalThis).sort()) {
      const value = globalThis[name];
      if (!/^[A-Z]/.test(name) || !isObject(value)) continue;
      objects[name] = value;
      if (isObject(value.prototype)) objects[`${name}.prototype`] = value.prototype;
    }
    return Object.fromEntries(Object.entries(objects).map(([name, object]) => [name, listMembers(object)]));
  };

  /** The greatest number, up to a million, for which the function doesn't throw. */
  const findLimit = (works) => {
    let [reached, failed] = [0, 1_000_001];
    while (failed - reached > 1) {
      const middle = Math.floor((reached + failed) / 2);
      try {
        works(middle);
        reached = middle;
      } catch {
        failed = middle;
      }
    }
    return reached;
  };

  const descend = (depth) => (depth > 0 ? descend(depth - 1) + 1 : 0);
  const descendByCallback = (depth) => (depth > 0 ? [depth - 1].map(descendByCallback)[0] + 1 : 0);

  const behaviours = {
    'a subclass keeps its type in subarray':
      'new (class A extends Uint8Array {})(2).subarray(1).constructor.name',
    'a subclass keeps its type in map': 'new (class A extends Array {})(1).map(String).constructor.name',
    'sort is stable':
      '[..."badcfehg".repeat(99)].sort((a, b) => (a > "d") - (b > "d")).join("").startsWith("badcbadc")',
    'regex: lookbehind, named groups, \\p, flags s y d':
      '/(?<=a)(?<b>\\p{L})/u.exec("ab").groups.b + /./s.test("\\n") + /a/y.test("ba") + /a/d.exec("a").indices[0]',
    'regex: flag v': '/[\\p{L}--[a-z]]/v.test("a")',
    'a date as 2024-03-05T10:20:30Z': 'Date.parse("2024-03-05T10:20:30Z")',
    'a date as 2024/03/05': 'Date.parse("2024/03/05") > 0',
    'a date as March 5, 2024': 'Date.parse("March 5, 2024") > 0',
    'a date as 2024-03-05 10:20:30 UTC': 'Date.parse("2024-03-05 10:20:30 UTC") > 0',
    "a symbol as a WeakMap's key": 'new WeakMap([[Symbol(), 1]]) instanceof WeakMap',
    "a function's source": '(function one() { return 1; }).toString()',
    'the words of an error': '(() => { try { null.a; } catch (error) { return error.message; } })()',
    'a loop binds anew in each round':
      '(() => { const all = []; for (let i = 0; i < 2; i++) all.push(() => i); return all.map((f) => f()); })()',
    BigInt: 'String(2n ** 70n) + BigInt.asUintN(8, -1n)',
  };

  const evaluate = (source) => {
    try {
      // biome-ignore lint/security/noGlobalEval: some don't compile everywhere
      return String(globalThis.eval(source));
    } catch (error) {
      return error.name;
    }
  };

  write(
    JSON.stringify(
      {
        members: measureMembers(),
        behaviours: Object.fromEntries(
          Object.entries(behaviours).map(([name, source]) => [name, evaluate(source)]),
        ),
        limits: {
          'levels of JSON': findLimit((depth) => JSON.parse('['.repeat(depth) + ']'.repeat(depth))),
          'levels of recursion': findLimit(descend),
          'levels of recursion through callbacks': findLimit(descendByCallback),
        },
      },
      null,
      2,
    ),
  );
}
