/*
 * Turns a style sheet into compiled styles with up to three parts: static values, resolvers for
 * values known only at render time, and media rules with styles of their own. `makeStyles`
 * compiles block by block, and `compileBlock` calls it again for what is nested under a media
 * rule.
 */
import { StyleSheet } from 'react-native';
import { isDynamicStyle, isMedia, isNil } from './predicates';
import { parseDynamicVar } from './references';
import type {
  DynamicPart,
  MediaPart,
  MediaRule,
  Modificators,
  PlatformStyle,
  SteezyStyle,
  StyleBlock,
  StyleSheetOf,
} from './types';

interface CompilerOptions {
  modificators?: Modificators;
}

function parseRule(mediaKey: string): MediaRule | null {
  try {
    return JSON.parse(mediaKey.replace('@media(', '').replace(')', ''));
  } catch {
    return null;
  }
}

function createDynamicPart(group: string, members: Map<string, string>): DynamicPart {
  return {
    var: group,
    // With `backgroundColor` mapped to `backgroundContent`, the values `{ backgroundContent:
    // '#111' }` give `{ backgroundColor: '#111' }`. Missing values leave the property undefined.
    resolver: (values) => {
      const known = (values ?? {}) as Record<string, unknown>;
      return Object.fromEntries([...members].map(([property, member]) => [property, known[member]]));
    },
  };
}

function compileBlock(block: StyleBlock, options: CompilerOptions): SteezyStyle {
  const plain: Record<string, unknown> = {};
  const groups = new Map<string, Map<string, string>>();
  const media: MediaPart[] = [];

  for (const [property, value] of Object.entries(block)) {
    // `isNil` covers only `undefined`, hence the separate test for null.
    if (isNil(value) || value === null) continue;

    if (isMedia(property)) {
      const rule = parseRule(property);
      if (rule) media.push({ rule, style: makeStyles({ nested: value as StyleBlock }, options).nested });
    } else if (isDynamicStyle(value)) {
      const reference = parseDynamicVar(value);
      if (!reference) continue;
      // Properties that refer to the same group share one map, so each group ends up with a single
      // resolver.
      const members = groups.get(reference.name) ?? new Map<string, string>();
      groups.set(reference.name, members.set(property, reference.value));
    } else {
      // Modificators see static values only; references have taken the branch above.
      const modify = options.modificators?.[property];
      plain[property] = modify ? modify(value) : value;
    }
  }

  const style: SteezyStyle = { static: plain as PlatformStyle };
  if (groups.size > 0)
    style.dynamic = [...groups].map(([group, members]) => createDynamicPart(group, members));
  if (media.length > 0) style.media = media;
  return style;
}

/** Compiles a style sheet; entries that make no sense are left out without a word. */
export function makeStyles<Name extends string>(sheet: StyleSheetOf<Name>, options: CompilerOptions) {
  const styles = Object.entries<StyleBlock>(sheet).map(
    ([name, block]) => [name, compileBlock(block, options)] as const,
  );
  // Only the static parts are registered; the result below puts them back beside each style's
  // dynamic and media parts.
  const registered = StyleSheet.create(
    Object.fromEntries(styles.map(([name, style]) => [name, style.static])),
  );
  return Object.fromEntries(
    styles.map(([name, style]) => [name, { ...style, static: registered[name] }]),
  ) as Record<Name, SteezyStyle>;
}
