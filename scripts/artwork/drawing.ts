/** A drawing is a list of SVG elements on a 24 × 24 grid; the class says how each one is drawn. */
type Paint = 'line' | 'solid' | 'flat' | 'cut' | 'cut-flat';

interface Stroke {
  element: string;
  paint: Paint;
}

const elements = /<(path|circle|rect|line|ellipse|polyline|polygon)\b[^>]*>/g;
const paints: Record<Paint, string> = {
  line: 'fill="none"',
  solid: 'fill="currentColor"',
  flat: 'fill="currentColor" stroke="none"',
  cut: 'fill="none" stroke="#000"',
  'cut-flat': 'fill="#000" stroke="none"',
};

export function readDrawing(svg: string): Stroke[] {
  return (svg.match(elements) ?? []).map((element) => ({
    element,
    paint: (element.match(/class="([a-z-]+)"/)?.[1] ?? 'line') as Paint,
  }));
}

/** The drawing with one element filled and the others cut out of it. */
export function fillDrawing(drawing: Stroke[], base: number): Stroke[] {
  const cuts = drawing.filter((_, index) => index !== base);
  return [
    { ...drawing[base], paint: 'solid' },
    ...cuts.map((stroke) => ({ ...stroke, paint: 'cut' as const })),
  ];
}

/** Elements are painted in order; a cut takes away from everything before it. */
export function composeIcon(drawing: Stroke[], options: { size: number; scale: number; weight: number }) {
  const { size, scale, weight } = options;
  let masks = '';
  let content = '';
  drawing.forEach(({ element, paint }, index) => {
    const painted = `<g ${paints[paint]}>${element.replace(/\/?>$/, '/>')}</g>`;
    if (!paint.startsWith('cut')) {
      content += painted;
      return;
    }
    const ground = '<rect x="-12" y="-12" width="48" height="48" fill="#fff" stroke="none"/>';
    masks += `<mask id="cut${index}" maskUnits="userSpaceOnUse" x="-12" y="-12" width="48" height="48">${ground}${painted}</mask>`;
    content = `<g mask="url(#cut${index})">${content}</g>`;
  });
  const offset = (size - 24 * scale) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" color="#8994A3">
<g transform="translate(${offset} ${offset}) scale(${scale})" stroke="currentColor" stroke-width="${weight / scale}" stroke-linecap="round" stroke-linejoin="round">
<defs>${masks}</defs>${content}</g></svg>`;
}
