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

let drawingCount = 0;

/**
 * Reads an NFT's SVG, which a stranger wrote: only shapes and their paint are kept, so nothing in it can run or
 * fetch. Throws if the text is no SVG.
 */
export function prepareDrawing(text: string): JsxAST {
  // In a browser, all drawings on the page share one space of ids.
  const idPrefix = `drawing${++drawingCount}-`;
  let fillCount = 0;

  function clean(node: XmlAST): XmlAST {
    const props: XmlAST['props'] = {};
    for (const [name, raw] of Object.entries(node.props)) {
      if (!allowedAttributes.has(name)) continue;
      const value = String(raw);
      const reference = /^url\(#([\w-]+)\)$/.exec(value);
      if (reference) props[name] = `url(#${idPrefix}${reference[1]})`;
      else if (name === 'id') props.id = idPrefix + value;
      // The collection's drawings are shown with their second fill white.
      else if (name === 'fill' && value.startsWith('#') && ++fillCount === 2) props.fill = '#FFF';
      else if (!/url|\\/i.test(value)) props[name] = raw;
    }
    const children = node.children.flatMap((child) =>
      typeof child !== 'string' && allowedTags.has(child.tag) ? [clean(child)] : [],
    );
    return { ...node, props, children };
  }

  const drawing = parse(text, clean);
  if (drawing?.tag !== 'svg') throw new Error('Not an SVG drawing');
  return drawing;
}
