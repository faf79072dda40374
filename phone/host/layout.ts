import { loadYoga, type Node, type Yoga } from 'yoga-layout/load';
import { chooseFont, findWidths } from './fonts';

// Lays the views out with Yoga, as a phone does: lists and sheets show nothing until they know their size.

export interface Frame {
  left: number;
  top: number;
  width: number;
  height: number;
}

type Style = Readonly<Record<string, unknown>>;

/** A view, or with `text` a leaf that is as large as its text. */
export interface Box {
  style: Style;
  text?: string;
  children?: Box[];
  place(frame: Frame): void;
}

type Length = number | `${number}%`;
type Setter<Value> = (box: Node, value: Value, group: string) => void;

const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

export type Layout = Awaited<ReturnType<typeof loadLayout>>;

export async function loadLayout() {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setErrata(yoga.ERRATA_ALL); // As React Native does.

  /** ('ALIGN', 'flex-start') is Yoga.ALIGN_FLEX_START. The word comes from a style, which only React Native types. */
  const constant = (kind: string, word: string) =>
    yoga[`${kind}_${word.toUpperCase().replaceAll('-', '_')}` as keyof Yoga] as never;
  const edge = (side: string) => constant('EDGE', side || 'all');

  /** For each family of style names, how Yoga is told; the third argument is the pattern's group. */
  const lengths: [RegExp, Setter<Length>][] = [
    [/^margin(\w*)$/, (box, value, side) => box.setMargin(edge(side), value)],
    [/^padding(\w*)$/, (box, value, side) => box.setPadding(edge(side), value)],
    [/^border(\w*)Width$/, (box, value, side) => box.setBorder(edge(side), Number(value))],
    [/^(left|top|right|bottom|start|end)$/, (box, value, side) => box.setPosition(edge(side), value)],
    [/^inset$/, (box, value) => box.setPosition(edge(''), value)],
    [
      /^(row|column|)[gG]ap$/,
      (box, value, axis) => void box.setGap(constant('GUTTER', axis || 'all'), value),
    ],
    [
      /^(width|height|(?:min|max)(?:Width|Height)|flexBasis)$/,
      (box, value, name) => box[`set${capitalize(name)}` as 'setWidth'](value),
    ],
    [
      /^(flex(?:Grow|Shrink)?|aspectRatio)$/,
      (box, value, name) => box[`set${capitalize(name)}` as 'setFlex'](Number(value)),
    ],
  ];
  const words: [RegExp, Setter<string>][] = [
    [
      /^align(Items|Self|Content)$/,
      (box, word, what) => box[`setAlign${what}` as 'setAlignSelf'](constant('ALIGN', word)),
    ],
    [/^justifyContent$/, (box, word) => box.setJustifyContent(constant('JUSTIFY', word))],
    [/^flexDirection$/, (box, word) => box.setFlexDirection(constant('FLEX_DIRECTION', word))],
    [/^flexWrap$/, (box, word) => box.setFlexWrap(constant('WRAP', word.replace('nowrap', 'no-wrap')))],
    [/^position$/, (box, word) => box.setPositionType(constant('POSITION_TYPE', word))],
    [/^display$/, (box, word) => box.setDisplay(constant('DISPLAY', word))],
    [/^overflow$/, (box, word) => box.setOverflow(constant('OVERFLOW', word))],
  ];

  const setters = new Map<string, ((box: Node, value: unknown) => void) | undefined>();

  function findSetter(name: string) {
    for (const [pattern, set] of [...lengths, ...words] as [RegExp, Setter<unknown>][]) {
      const match = pattern.exec(name);
      if (match) return (box: Node, value: unknown) => set(box, value, match[1] ?? '');
    }
    return undefined;
  }

  function setterOf(name: string) {
    if (!setters.has(name)) setters.set(name, findSetter(name));
    return setters.get(name);
  }

  return {
    affectsLayout: (name: string) => setterOf(name) !== undefined,

    /** Gives each box its frame within its parent. */
    layOut(root: Box, width: number, height: number) {
      const placements: (() => void)[] = [];

      function build({ style, text, children = [], place }: Box): Node {
        const node = yoga.Node.create(config);
        for (const [name, value] of Object.entries(style)) {
          if (value !== null && value !== undefined) setterOf(name)?.(node, value);
        }
        if (text !== undefined) node.setMeasureFunc((room) => measureText(text, style, room));
        for (const [index, child] of children.entries()) node.insertChild(build(child), index);
        placements.push(() => place(node.getComputedLayout()));
        return node;
      }

      const rootNode = build(root);
      rootNode.calculateLayout(width, height, yoga.DIRECTION_LTR);
      for (const place of placements) place();
      rootNode.freeRecursive();
    },
  };
}

function measureText(
  text: string,
  { fontFamily, fontSize, lineHeight, letterSpacing, numberOfLines }: Style,
  room: number,
) {
  const size = Number(fontSize ?? 14);
  const widthOf = findWidths(chooseFont(fontFamily));
  const lengthOf = (part: string) =>
    [...part].reduce((sum, letter) => sum + widthOf(letter) * size + Number(letterSpacing ?? 0), 0);
  let width = 0;
  let lines = 0;
  for (const row of text.split('\n')) {
    lines++;
    let end = 0;
    for (const word of row.split(/(?<=[ -])/)) {
      const isTooLong = end > 0 && end + lengthOf(word.trimEnd()) > room;
      if (isTooLong) lines++;
      end = isTooLong ? lengthOf(word) : end + lengthOf(word);
      width = Math.max(width, end);
    }
  }
  return {
    width: Number.isNaN(room) ? Math.ceil(width) + 1 : Math.min(Math.ceil(width) + 1, room),
    height: Math.min(lines, Number(numberOfLines) || Infinity) * Number(lineHeight ?? size * 1.2),
  };
}
