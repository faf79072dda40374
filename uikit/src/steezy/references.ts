import { isString } from './predicates';
import type { MediaKey, MediaRule, References } from './types';

/** Splits "var(--group-member)" into the group's `name` and the member's key, `value`. */
export function parseDynamicVar(reference: string): { name: string; value: string } | null {
  const [, name, value] = /--([a-z\d]+)-([^,:)]+)/i.exec(reference) ?? [];
  return name && value ? { name, value } : null;
}

export function createMediaStyleVars<Name extends string>(rules: Record<Name, MediaRule>) {
  const keys = Object.entries<MediaRule>(rules).map(([name, rule]) => [
    name,
    `@media(${JSON.stringify(rule)})`,
  ]);
  return Object.fromEntries(keys) as Record<Name, MediaKey>;
}

/** Declares the hook that returns an engine's variable groups. */
export function createDynamicStyleVars<Groups extends object>(useVariables: () => Groups) {
  return useVariables;
}

function answerNames(answer: (name: string) => unknown) {
  return new Proxy({}, { get: (_, name) => (isString(name) ? answer(name) : undefined) });
}

/** The object that a sheet function reads its references from. */
export function createVarsProxy<Groups extends object, Media extends Record<string, MediaKey>>(
  media: Media = {} as Media,
) {
  return answerNames(
    (name) => media[name] ?? answerNames((member) => `var(--${name}-${member})`),
  ) as References<Groups, Media>;
}
