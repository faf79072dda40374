/**
 * How an element of a drawing is painted: as a line, filled to the outer edge of its line, filled without a line,
 * or taken away from what lies before it (again as a line or as a surface).
 */
const paints = {
  line: 'fill="none"',
  solid: 'fill="currentColor"',
  flat: 'fill="currentColor" stroke="none"',
  cut: 'fill="none" color="#000" stroke="#000"',
  'cut-flat': 'fill="#000" stroke="none"',
};

type Paint = keyof typeof paints;

interface Shape {
  element: string;
  paint: Paint;
}

export interface Drawing {
  /** The side of the square that the shapes are drawn in. */
  grid: number;
  shapes: Shape[];
}

const isPaint = (word = ''): word is Paint => word in paints;

/** Reads an SVG file whose elements are a plain list; an element's class names its paint. */
export function readDrawing(svg: string): Drawing {
  const elements = svg.match(/<(path|circle|rect|line|ellipse|polyline)\b[^>]*>/g) ?? [];
  const shapes = elements.map((element) => {
    const paint = /class="([a-z-]+)"/.exec(element)?.[1];
    return { element, paint: isPaint(paint) ? paint : 'line' };
  });
  return { grid: Number(/viewBox="0 0 (\d+)/.exec(svg)?.[1]), shapes };
}

/** Fills one shape; the others are cut out of it or stay as they are. */
export function fillShape(drawing: Drawing, base: number, others: 'cut' | 'line'): Drawing {
  const rest = drawing.shapes.filter((_, index) => index !== base);
  return {
    ...drawing,
    shapes: [
      { ...drawing.shapes[base], paint: 'solid' },
      ...rest.map((shape) => ({ ...shape, paint: others })),
    ],
  };
}

interface Layout {
  size: number;
  /** The part of the picture that the drawing fills; the rest is margin. */
  live: number;
  /** Thickness of a line in the finished picture. */
  weight: number;
}

export function composeIcon({ grid, shapes }: Drawing, { size, live, weight }: Layout) {
  const area = `x="${-grid}" y="${-grid}" width="${3 * grid}" height="${3 * grid}"`;
  let masks = '';
  let content = '';
  shapes.forEach(({ element, paint }, index) => {
    const painted = `<g ${paints[paint]}>${element}</g>`;
    if (paint.startsWith('cut')) {
      masks += `<mask id="cut${index}" maskUnits="userSpaceOnUse" ${area}><rect ${area} fill="#fff" stroke="none"/>${painted}</mask>`;
      content = `<g mask="url(#cut${index})">${content}</g>`;
    } else {
      content += painted;
    }
  });
  const scale = live / grid;
  const margin = (size - live) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${size} ${size}" color="#8994A3"><g transform="translate(${margin} ${margin}) scale(${scale})" stroke="currentColor" stroke-width="${weight / scale}" stroke-linecap="round" stroke-linejoin="round"><defs>${masks}</defs>${content}</g></svg>`;
}
