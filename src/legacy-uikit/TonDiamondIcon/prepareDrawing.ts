import { type JsxAST, parse, type XmlAST } from 'react-native-svg';

const words = (text: string) => new Set(text.trim().split(/\s+/));

const allowedTags = words(`
  svg g defs path rect circle ellipse line polygon polyline linearGradient radialGradient stop mask clipPath
  filter feBlend feColorMatrix feComposite feFlood feGaussianBlur feOffset`);

const allowedAttributes = words(`
  id viewBox x y x1 y1 x2 y2 cx cy fx fy r rx ry width height d points transform opacity
  fill fillOpacity fillRule stroke strokeOpacity strokeWidth strokeLinecap strokeLinejoin
  offset stopColor stopOpacity gradientUnits gradientTransform mask maskUnits clipPath clipRule
  filter filterUnits in in2 result mode type values operator k1 k2 k3 k4 dx dy stdDeviation floodColor floodOpacity`);

/** These take only a reference into the drawing. A browser reads them as CSS, where `image-set()` fetches too. */
const effects = words('mask clipPath filter');

/** The drawing is on the wallet's first screen at every start, so it must be cheap to draw. */
const MAX_LENGTH = 500_000;
const MAX_ELEMENTS = 2000;
/** A filter computes every pixel it covers, and so costs more than a shape. */
const FILTER_STEP_COST = 10;

let drawingCount = 0;

/**
 * Reads an NFT's SVG, which a stranger wrote: only shapes and their paint are kept, so nothing in it can run or
 * fetch. Throws if the text is no SVG, or too large.
 */
export function prepareDrawing(text: string): JsxAST {
  if (text.length > MAX_LENGTH) throw new Error('The drawing is too large');
  // In a browser, all drawings on the page share one space of ids.
  const idPrefix = `drawing${++drawingCount}-`;
  let fillCount = 0;
  let elementCount = 0;
  /** What each effect costs where it is used, by its id; and the ids that are used. */
  const effectCosts = new Map<string, number>();
  const usedEffects: string[] = [];

  function cleanValue(name: string, raw: XmlAST['props'][string]) {
    const value = String(raw);
    const reference = /^url\(#([\w-]+)\)$/.exec(value);
    if (reference && effects.has(name)) usedEffects.push(reference[1]);
    if (reference) return `url(#${idPrefix}${reference[1]})`;
    if (name === 'id') return idPrefix + value;
    // The collection's drawings are shown with their second fill white.
    if (name === 'fill' && value.startsWith('#') && ++fillCount === 2) return '#FFF';
    return effects.has(name) || /url|\\/i.test(value) ? undefined : raw;
  }

  function clean(node: XmlAST, isInEffect: boolean): XmlAST {
    const start = ++elementCount;
    if (start > MAX_ELEMENTS) throw new Error('The drawing is too large');
    // A mask that uses a mask can loop, or multiply the work at each level. No error boundary catches that.
    const isEffect = isInEffect || effects.has(node.tag);
    const props: XmlAST['props'] = {};
    for (const [name, raw] of Object.entries(node.props)) {
      if (!allowedAttributes.has(name) || (isEffect && effects.has(name))) continue;
      const value = cleanValue(name, raw);
      if (value !== undefined) props[name] = value;
    }
    const children = node.children.flatMap((child) =>
      typeof child !== 'string' && allowedTags.has(child.tag) ? [clean(child, isEffect)] : [],
    );
    if (effects.has(node.tag)) {
      const id = String(node.props.id);
      const cost = (elementCount - start) * (node.tag === 'filter' ? FILTER_STEP_COST : 1);
      effectCosts.set(id, Math.max(cost, effectCosts.get(id) ?? 0));
    }
    return { ...node, props, children };
  }

  const drawing = parse(text, (root) => clean(root, false));
  if (drawing?.tag !== 'svg') throw new Error('Not an SVG drawing');
  const cost = usedEffects.reduce((sum, id) => sum + (effectCosts.get(id) ?? 0), 0);
  if (cost > MAX_ELEMENTS) throw new Error('The drawing is too large');
  return drawing;
}
