export type ExternalRef<Target extends object> = Readonly<Target> & { ref: { current: Target | null } };

const ignore = () => {};

/** An object whose members are those of a target that another part of the app supplies later. */
export function createExternalRef<Target extends object>(): ExternalRef<Target> {
  const ref: { current: Target | null } = { current: null };
  return new Proxy({} as ExternalRef<Target>, {
    get(_, name) {
      if (name === 'ref') return ref;
      if (!ref.current) return ignore;
      const member: unknown = Reflect.get(ref.current, name);
      return typeof member === 'function' ? member.bind(ref.current) : member;
    },
  });
}
