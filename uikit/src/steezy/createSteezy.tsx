import { type ComponentProps, type ComponentPropsWithRef, type ElementType, useMemo } from 'react';
import { makeStyles } from './makeStyles';
import { useMediaQuery } from './media-query';
import { createVarsProxy } from './references';
import { type ResolvedStyle, resolveStyleProp } from './resolveStyleProp';
import type { MediaKey, References, SteezyConfig, StyleProp, StyleSheetOf } from './types';

type WithStyleProp<Component extends ElementType> = Omit<ComponentPropsWithRef<Component>, 'style'> & {
  style?: StyleProp;
};

/**
 * A style engine: sheets are compiled once, while their module loads; what they refer to (theme colours, insets)
 * is looked up whenever a component is drawn.
 */
export function createSteezy<Groups extends object, Media extends Record<string, MediaKey>>(
  config: SteezyConfig<Groups, Media>,
) {
  function create<Name extends string>(
    sheet: StyleSheetOf<Name> | ((references: References<Groups, Media>) => StyleSheetOf<Name>),
  ) {
    const blocks = typeof sheet === 'function' ? sheet(createVarsProxy(config.media)) : sheet;
    return makeStyles(blocks, config);
  }

  function useStyle(style: StyleProp): ResolvedStyle {
    const variables = config.variables();
    const resolved = useMemo(() => resolveStyleProp(style, variables), [style, variables]);
    const held = useMediaQuery(resolved.media);
    return held.length > 0 ? [resolved.style, resolveStyleProp(held, variables).style] : resolved.style;
  }

  /** The same component, with a `style` that may hold compiled styles. */
  function withStyle<Component extends ElementType>(Component: Component) {
    function Styled({ style, ...props }: WithStyleProp<Component>) {
      const forwarded = { ...props, style: useStyle(style) } as ComponentProps<Component>;
      return <Component {...forwarded} />;
    }
    const { displayName, name } = Component as { displayName?: string; name?: string };
    Styled.displayName = displayName ?? `SteezyComponent(${name})`;
    return Styled;
  }

  return { create, useStyle, withStyle };
}
