/*
 * Covers the diamonds from their data to the screen. The gem outlines are compared with each
 * other, `prepareDrawing` is fed SVG text and judged by the props it leaves, and `IconFromUri` is
 * rendered against a faked `fetch` whose answers the tests release by hand. That control over
 * timing is what lets them check the fallback and answers that arrive out of order.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { gems } from './gems';
import { IconFromUri } from './IconFromUri';
import { prepareDrawing } from './prepareDrawing';

/**
 * Props of the top-level children only; deeper ones are reached through `children`.
 */
const readProps = (svg: string) =>
  prepareDrawing(svg).children.map((child) => (typeof child === 'string' ? child : child.props));

test('only fluid and cosmos share an outline', () => {
  const outlines = Object.values(gems).map(({ outline }) => outline.join());
  // The set counts equal outlines once, so a further pair of gems with the same shape would lower
  // the number.
  expect(new Set(outlines).size).toBe(11);
  expect(gems.fluid.outline).toEqual(gems.cosmos.outline);
});

describe("an NFT's drawing", () => {
  test('loses its styles, and its second fill turns white', () => {
    // `none` doesn't count as a fill, so `#222` is the second one and turns white, while `#333`
    // stays.
    const paths =
      '<path fill="#111" style="fill:red"/><path fill="none"/><path fill="#222"/><path fill="#333"/>';
    expect(readProps(`<svg>${paths}</svg>`)).toEqual(
      ['#111', 'none', '#FFF', '#333'].map((fill) => ({ fill, children: [] })),
    );
  });

  test('keeps nothing that runs or fetches', () => {
    const svg = `<svg><script>alert(1)</script><image href="https://spy.test/1.png"/><foreignObject/>text
      <path d="M0 0" onload="alert(1)" ref="x" fill="url(https://spy.test/2.svg#a)"
        mask="image-set('https://spy.test/3.png' 1x)"/></svg>`;
    // Of the whole drawing one path with its `d` is left: the text and the other elements go, and
    // so do the handler, the `ref` and both outside addresses.
    expect(readProps(svg)).toEqual([{ d: 'M0 0', children: [] }]);
  });

  test("can't mask a mask", () => {
    const loop = '<mask id="m" mask="url(#m)"><g><path d="M0 0" mask="url(#m)"/></g></mask>';
    // The mask loses its reference to itself, directly and on the path nested in its group. The
    // path outside keeps its mask, under the rewritten id.
    const [mask, path] = readProps(`<svg>${loop}<path mask="url(#m)"/></svg>`);
    expect(mask.mask).toBeUndefined();
    expect(mask.children[0].props.children[0].props).toEqual({ d: 'M0 0', children: [] });
    expect(path.mask).toBe(`url(#${mask.id})`);
  });

  // Small text can still be costly to draw. In the third case 900 shapes in a mask used 900 times
  // make 810,000, from fewer than 2,000 elements.
  test.each([
    ['elements', '<g/>'.repeat(5000)],
    [
      'filters',
      `<filter id="f"><feGaussianBlur stdDeviation="9"/></filter>${'<g filter="url(#f)"/>'.repeat(990)}`,
    ],
    [
      'masked shapes',
      `<mask id="m">${'<path d="M0 0"/>'.repeat(900)}</mask>${'<g mask="url(#m)"/>'.repeat(900)}`,
    ],
    ['points', `<path d="${'L1 1'.repeat(200_000)}"/>`],
  ])('is refused with too many %s', (_, content) => {
    expect(() => prepareDrawing(`<svg>${content}</svg>`)).toThrow('too large');
  });

  test("can't reach the ids of another", () => {
    const svg = '<svg><linearGradient id="paint"/><path fill="url(#paint)"/></svg>';
    // The same text is prepared twice, and the ids must differ between the two results.
    const [[gradient, path], [otherGradient]] = [readProps(svg), readProps(svg)];
    expect(path.fill).toBe(`url(#${gradient.id})`);
    expect(otherGradient.id).not.toBe(gradient.id);
  });
});

describe('IconFromUri', () => {
  // Holds the resolver of each request by address, so a test decides when and in which order the
  // answers come.
  const pending = new Map<string, (response: Response) => void>();
  const icon = (uri: string) => <IconFromUri uri={uri} size={44} fallback={<Text>own</Text>} />;
  const answer = (uri: string, body: string, status = 200) =>
    act(async () => pending.get(uri)?.(new Response(body, { status })));
  const drawn = (d: string) => `<svg><path d="${d}"/></svg>`;

  beforeEach(() => {
    pending.clear();
    jest
      .spyOn(globalThis, 'fetch')
      .mockImplementation((uri) => new Promise((resolve) => pending.set(String(uri), resolve)));
  });
  afterEach(() => jest.restoreAllMocks());

  // Each row uses its own name as the address, because finished drawings stay in a module-wide map
  // that outlives a test.
  test.each([
    ['missing', drawn('M1 1'), 404],
    ['page', '<html></html>', 200],
    ['text', 'Not found', 200],
  ])('keeps the fallback for the answer "%s", and asks again later', async (uri, body, status) => {
    await render(icon(uri));
    await answer(uri, body, status);
    expect(screen.getByText('own')).toBeTruthy();

    // A new mount asks again, since the failed answer stored nothing.
    await render(icon(uri));
    await answer(uri, drawn('M1 1'));
    expect(screen.queryByText('own')).toBeNull();
  });

  test('a late answer for an earlier address is not drawn', async () => {
    await render(icon('slow'));
    await screen.rerender(icon('fast'));
    await answer('fast', drawn('M2 2'));
    // The late drawing is stored under `slow`, while the component now reads `fast`.
    await answer('slow', drawn('M3 3'));
    expect(JSON.stringify(screen.toJSON())).toContain('M2 2');
  });
});
