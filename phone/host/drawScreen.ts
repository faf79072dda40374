/*
 * Turns the running app's view tree into one HTML page. The views are measured first, then drawn
 * from the root down, each as an absolutely placed element whose styles come from its props. Views
 * that fill the window are set aside in a shared list on the way and drawn after the tree, so they
 * lie on top. Pictures and fonts are linked by their file addresses, not embedded.
 */
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chooseFont, fonts } from './fonts';
import type { App } from './launch';

// A web page that shows the laid-out views: each is a box in its place, with the styles that CSS knows, too.
// Shadows, blur, gradients, animations by Lottie, web pages and the keyboard are left out.

type Props = Readonly<Record<string, unknown>>;
type ViewNode = ReturnType<App['drawn']['shownChildren']>[number];

const root = join(__dirname, '../..');

/**
 * Every box is placed absolutely because frames count from the parent. Borders are solid but 0
 * wide, so a border width among the styles is enough to show one.
 */
const sheet = `
  ${[...fonts].map(([name, file]) => `@font-face { font-family: ${name}; src: url(${pathToFileURL(file)}) }`).join('')}
  body { margin: 0; font: 14px ${chooseFont(undefined)} }
  div, p { position: absolute; box-sizing: border-box; margin: 0; border: 0 solid }
  p { white-space: pre-wrap } .line { white-space: pre; overflow: hidden; text-overflow: ellipsis }`;

const escapeHtml = (text: unknown) =>
  String(text).replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

/** React Native hands over colours as one number: 0xAARRGGBB. */
function colorOf(value: unknown) {
  if (typeof value !== 'number') return value;
  // The shift makes a negative number unsigned, and CSS wants alpha last: -16777216 is ff000000,
  // which becomes #000000ff.
  const digits = (value >>> 0).toString(16).padStart(8, '0');
  return `#${digits.slice(2)}${digits.slice(0, 2)}`;
}

const lengthOf = (value: unknown) => (typeof value === 'number' ? `${value}px` : value);

/**
 * Keeps the order of the steps, since it changes the result: translateX 10, then scale 2, gives
 * translateX(10px) scale(2). Only distances get a unit.
 */
function transformOf(steps: unknown) {
  if (!Array.isArray(steps)) return undefined;
  return steps
    .flatMap((step) => Object.entries<unknown>(step))
    .map(([name, value]) => `${name}(${/^(translate|perspective)/.test(name) ? lengthOf(value) : value})`)
    .join(' ');
}

/**
 * Props outside these two lists are dropped. Position and size are among them, as they come from
 * the measured frame instead.
 */
const drawnStyles = /^(opacity|color|backgroundColor|border(?!Curve)\w+|transform)$/;
const textStyles = /^(fontSize|lineHeight|letterSpacing|text(Align|Transform|DecorationLine)|padding\w*)$/;
const cssNames = { Horizontal: 'Inline', Vertical: 'Block' };

function styleOf(props: Props, isText: boolean) {
  const style: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    if (value === null || value === undefined || value === 'auto') continue;
    if (!drawnStyles.test(name) && !(isText && textStyles.test(name))) continue;
    // React Native's axis names become CSS's logical ones before the capitals are split:
    // paddingHorizontal turns into padding-inline.
    const cssName = name
      .replace(/Horizontal|Vertical/, (axis) => cssNames[axis as keyof typeof cssNames])
      .replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
    if (/color$/i.test(name)) style[cssName] = colorOf(value);
    else if (name === 'transform') style[cssName] = transformOf(value);
    else style[cssName] = name === 'opacity' ? value : lengthOf(value);
  }
  if (props.overflow === 'hidden' || props.overflow === 'scroll') style.overflow = 'hidden';
  // A span that sets neither family nor size gets no font of its own and inherits that of the text
  // around it.
  if (isText && (props.fontFamily || props.fontSize)) style['font-family'] = chooseFont(props.fontFamily);
  return style;
}

const write = (style: Props) =>
  escapeHtml(
    Object.entries(style)
      .map((pair) => pair.join(':'))
      .join(';'),
  );

/**
 * Reduces a path to its bare letters and digits, so that different separators still match:
 * assets/img/a_b.png becomes assetsimgab.
 */
const spell = (path: string) =>
  path
    .replace(/\.\w+$/, '')
    .replace(/[^a-z0-9]/gi, '')
    .toLowerCase();

let ownPictures: Map<string, string> | undefined;

/** The app's own pictures, which either platform names in its own way. */
function findOwnPicture(uri: string) {
  // The folders are searched once, at the first picture; later calls use the same map.
  ownPictures ??= new Map(
    ['assets', 'src', 'uikit'].flatMap((folder) =>
      readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
        .filter((file) => /\.(png|jpe?g|webp)$/.test(file))
        .map((file): [string, string] => [spell(join(folder, file)), join(root, folder, file)]),
    ),
  );
  const file = ownPictures.get(spell(uri.replace('file:///app/assets/', '')));
  if (!file) return undefined;
  const sharper = file.replace(/\.\w+$/, '@3x$&');
  return pathToFileURL(existsSync(sharper) ? sharper : file).href;
}

function imageStyleOf(props: Props) {
  // A source may be one object or a list of them; of a list, the first counts.
  const [source] = [props.source ?? props.src].flat() as [{ uri?: string }?];
  const uri = source?.uri;
  if (!uri) return {};
  // The local network speaks no TLS.
  const address = findOwnPicture(uri) ?? uri.replace(/^https:(?=.*localhost)/, 'http:');
  const fit = String(props.resizeMode ?? props.contentFit ?? 'cover').replace(/stretch|fill/, '100% 100%');
  const picture = `url("${address}") center / ${fit} no-repeat`;
  // With a tint, the picture serves as a mask, so that the colour shows only where the picture is
  // opaque.
  return props.tintColor
    ? { 'background-color': colorOf(props.tintColor), mask: picture }
    : { background: picture };
}

/** Of a vector picture, only its shapes in plain colours. */
function drawShape({ name, props, children }: ViewNode): string {
  const shape = { RNSVGGroup: 'g', RNSVGPath: 'path', RNSVGRect: 'rect', RNSVGCircle: 'circle' }[name];
  // What stands inside definitions, masks and clip paths isn't meant to be seen itself, so it is
  // left out. Other unknown elements vanish, but their children are drawn.
  const inner = /Defs|Mask|ClipPath/.test(name) ? '' : children.map(drawShape).join('');
  if (!shape) return inner;
  // Names the props that were set on this very shape. The rest are not written, so that SVG passes
  // them down from the group around it.
  const own = (props.propList ?? []) as string[];
  const brushOf = (brush: unknown) => {
    const { type, payload } = (brush ?? {}) as { type?: number; payload?: unknown };
    return type === 0 ? colorOf(payload) : type === 2 ? 'currentColor' : 'none';
  };
  const attributes = {
    ...Object.fromEntries(
      ['d', 'x', 'y', 'width', 'height', 'rx', 'cx', 'cy', 'r', 'opacity'].map((key) => [key, props[key]]),
    ),
    fill: own.includes('fill') ? brushOf(props.fill) : undefined,
    'fill-rule': own.includes('fillRule') && props.fillRule === 0 ? 'evenodd' : undefined,
    stroke: own.includes('stroke') ? brushOf(props.stroke) : undefined,
    'stroke-width': own.includes('strokeWidth') ? props.strokeWidth : undefined,
    transform: Array.isArray(props.matrix) ? `matrix(${props.matrix})` : undefined,
  };
  const written = Object.entries(attributes).map(([key, value]) =>
    value === undefined || value === null ? '' : ` ${key}="${escapeHtml(value)}"`,
  );
  return `<${shape}${written.join('')}>${inner}</${shape}>`;
}

export function drawScreen({
  drawn: { shownChildren },
  views: { fillsWindow, isField, isText, measure, propsOf, root },
}: App) {
  const overlays: ViewNode[] = [];

  const drawSpans = (node: ViewNode): string =>
    node.name === 'RCTRawText'
      ? escapeHtml(node.props.text)
      : `<span style="${write(styleOf(node.props, true))}">${node.children.map(drawSpans).join('')}</span>`;

  function draw(node: ViewNode, parent: Props = {}): string {
    const { name, view } = node;
    // The played phone doesn't know which props a view of Expo takes, and hands it none.
    const props = {
      ...(name.startsWith('ViewManagerAdapter') && view.fiber?.memoizedProps),
      ...propsOf(node),
    };
    // A frame counts from the parent's outer edge, but CSS places absolute children from inside
    // the border. With x at 10 and a left border of 2, left must be 8px.
    const borderOf = (side: string) => Number(parent[`border${side}Width`] ?? parent.borderWidth ?? 0);
    const isWritten = isText(node) || isField(node);
    // Later entries win: the measured frame stands over the props' styles, and a picture's
    // background over a plain one.
    const style = {
      ...styleOf(props, isWritten),
      left: `${view.frame.x - borderOf('Left')}px`,
      top: `${view.frame.y - borderOf('Top')}px`,
      width: `${view.frame.width}px`,
      height: `${view.frame.height}px`,
      ...(name.includes('Image') && imageStyleOf(props)),
    };
    const open = `style="${write(style)}"`;
    if (isWritten) {
      const text = isText(node)
        ? node.children.map(drawSpans).join('')
        : escapeHtml(props.text || props.placeholder || '');
      return `<p ${open} ${props.numberOfLines === 1 ? 'class="line"' : ''}>${text}</p>`;
    }
    if (name.startsWith('RNSVGSvgView')) {
      const box = [
        props.minX ?? 0,
        props.minY ?? 0,
        props.vbWidth ?? view.frame.width,
        props.vbHeight ?? view.frame.height,
      ];
      return `<div ${open}><svg width="100%" height="100%" viewBox="${box.join(' ')}">${node.children.map(drawShape).join('')}</svg></div>`;
    }
    const children = shownChildren(node);
    // Children that fill the window are collected here and left out below; otherwise they would be
    // drawn twice, and later siblings could cover them.
    overlays.push(...children.filter(fillsWindow));
    const inner = children.filter((child) => !fillsWindow(child)).map((child) => draw(child, props));
    return `<div ${open}>${inner.join('')}</div>`;
  }

  measure(root); // Lays out what has just been mounted.
  let html = draw(root.node);
  // The loop also reaches overlays that are added while it runs, so one that opens inside another
  // is drawn after it. No parent is handed over, hence no border is subtracted.
  for (const overlay of overlays) html += draw(overlay);
  return `<!doctype html><meta charset="utf-8"><style>${sheet}</style>${html}`;
}
