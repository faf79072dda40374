import { views } from '../views';

/** The lines that the app's vector pictures draw, in their order. */
export const readLines = () =>
  [...views.values()]
    .filter(({ isMounted, node }) => isMounted && node.name === 'RNSVGPath')
    .map(({ node: { props } }) => ({ path: String(props.d), thickness: Number(props.strokeWidth) }));
