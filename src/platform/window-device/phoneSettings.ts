/**
 * What a phone remembers while the app isn't running, and so across reloads of the page. A change counts when a
 * field is assigned.
 */
export function phoneSettings<T extends object>(name: string, initial: T): T {
  const key = `phone/${name}`;
  const settings: T = { ...initial, ...JSON.parse(window.localStorage.getItem(key) ?? '{}') };
  return new Proxy(settings, {
    set(target, field, value) {
      const isSet = Reflect.set(target, field, value);
      window.localStorage.setItem(key, JSON.stringify(target));
      return isSet;
    },
  });
}
