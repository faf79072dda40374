/*
 * Turns a style property into what the platform accepts: the walk goes through nested lists, keeps
 * their order, and looks dynamic parts up in the given variable groups. Media parts are gathered,
 * not applied; which of them hold is left to the caller.
 */
import type { StyleProp as PlatformStyleProp } from 'react-native';
import type { MediaPart, PlatformStyle, SteezyStyle, StyleProp } from './types';

export type ResolvedStyle = PlatformStyleProp<PlatformStyle>;

function isSteezyStyle(style: StyleProp): style is SteezyStyle {
  return typeof style === 'object' && style !== null && 'static' in style;
}

/** Puts platform styles in the place of compiled ones and collects the media parts met on the way. */
export function resolveStyleProp(style: StyleProp, variables: object) {
  const groups = variables as Record<string, unknown>;
  const media: MediaPart[] = [];

  const resolve = (entry: StyleProp): ResolvedStyle => {
    if (Array.isArray(entry)) return entry.map(resolve);
    if (!isSteezyStyle(entry)) return entry as ResolvedStyle;
    if (entry.media) media.push(...entry.media);
    if (!entry.dynamic) return entry.static;
    // The resolver receives its whole group, or undefined when no group has that name.
    return [entry.static, ...entry.dynamic.map((part) => part.resolver(groups[part.var]))];
  };

  return { style: resolve(style), media };
}
