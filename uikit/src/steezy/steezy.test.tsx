/*
 * Checks the style engine from compiling a sheet to the style that a component draws. Most tests
 * use an engine of their own, with fixed groups and a halving modificator, so that the expected
 * numbers show which step touched a value; the last one runs the kit's engine under the real
 * themes. The window width is shared state, put back before each test and changed through
 * `setWindowWidth`.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import { Dimensions, StyleSheet, View } from 'react-native';
import { ThemeProvider } from '../theme/ThemeProvider';
import { BlueTheme, LightTheme } from '../theme/themes';
import { createSteezy } from './createSteezy';
import { MediaProvider } from './media-query';
import { createMediaStyleVars, parseDynamicVar } from './references';
import { Steezy as kitSteezy } from './steezy';
import type { StyleProp } from './types';

/**
 * Strings and null pass through untouched; 100 becomes 50.
 */
const half = <Value,>(value: Value) => (typeof value === 'number' ? ((value / 2) as Value) : value);

const groups = {
  colors: { page: 'navy', text: 'white' },
  safeArea: { bottom: 34 },
};

const Steezy = createSteezy({
  media: createMediaStyleVars({ isTablet: { minWidth: 706 } }),
  // The same object on every call: the identity test below relies on it, since a fresh object
  // would count as changed groups.
  variables: () => groups,
  modificators: { width: half, paddingBottom: half },
});

async function setWindowWidth(width: number) {
  const size = { width, height: 844, scale: 3, fontScale: 1 };
  await act(() => Dimensions.set({ window: size, screen: size }));
}

/**
 * Flattening merges nested lists into one object with later entries winning, so the tests compare
 * the final look and not the list's shape.
 */
async function drawnStyle(style: StyleProp) {
  const { result } = await renderHook(() => Steezy.useStyle(style));
  return StyleSheet.flatten(result.current);
}

// Below the 706 of the media rule; without this, the 800 that one test sets would carry over to
// the next.
beforeEach(() => setWindowWidth(390));

test('a sheet is split into what stands and what is looked up', () => {
  const { card } = Steezy.create(({ colors, safeArea, isTablet }) => ({
    card: {
      width: 100,
      height: 100,
      color: colors.text,
      paddingBottom: safeArea.bottom,
      backgroundColor: colors.page,
      margin: null,
      [isTablet]: { width: 706 },
    },
  }));

  // `width` has a modificator and is halved, `height` has none, and `margin: null` leaves no key.
  expect(card.static).toEqual({ width: 50, height: 100 });
  // There is one part for each variable group, and the looked-up 34 isn't halved although
  // `paddingBottom` has a modificator.
  expect(
    card.dynamic?.map((part) => [part.var, part.resolver(groups[part.var as keyof typeof groups])]),
  ).toEqual([
    ['colors', { color: 'white', backgroundColor: 'navy' }],
    ['safeArea', { paddingBottom: 34 }],
  ]);
  // The rule's 706 is a window width and stays whole, while the 706 inside the block is a property
  // value and becomes 353.
  expect(card.media).toEqual([{ rule: { minWidth: 706 }, style: { static: { width: 353 } } }]);
});

test('what makes no sense is left out and the rest holds', async () => {
  const sheet = {
    odd: { height: 1, color: 'variable', '@media(tablet)': { height: 2 }, opacity: undefined },
  };
  const { odd } = Steezy.create(sheet);
  expect(odd).toEqual({ static: { height: 1 } });

  // References of the right form to a member and to a group that don't exist: neither leaves a key
  // in the drawn style.
  const { missing } = Steezy.create({
    missing: { height: 1, color: 'var(--colors-none)', cursor: 'var(--none-x)' as 'auto' },
  });
  expect(await drawnStyle(missing)).toEqual({ height: 1 });
});

test.each([
  ['var(--colors-accentBlue)', { name: 'colors', value: 'accentBlue' }],
  ['var(--colors-accentBlue, red)', { name: 'colors', value: 'accentBlue' }],
  ['variable', null],
  ['var(--colors-)', null],
])('the reference %s', (reference, expected) => {
  expect(parseDynamicVar(reference)).toEqual(expected);
});

describe('resolving a style property', () => {
  const styles = Steezy.create(({ colors, isTablet }) => ({
    page: { backgroundColor: colors.page, [isTablet]: { width: 706, color: colors.text } },
    plain: { height: 8 },
  }));

  test('later entries win, in lists within lists too', async () => {
    expect(await drawnStyle([styles.page, [null, { backgroundColor: 'red' }], false, styles.plain])).toEqual({
      backgroundColor: 'red',
      height: 8,
    });
    expect(await drawnStyle([{ backgroundColor: 'red' }, styles.page])).toEqual({ backgroundColor: 'navy' });
  });

  test('tablet styles hold from 706 on and win over everything', async () => {
    await setWindowWidth(705);
    expect(await drawnStyle([styles.page, { width: 300 }])).toEqual({ backgroundColor: 'navy', width: 300 });
    await setWindowWidth(706);
    // The media width, 706 / 2 = 353, beats the 300 although that comes later in the list.
    expect(await drawnStyle([styles.page, { width: 300 }])).toEqual({
      backgroundColor: 'navy',
      width: 353,
      color: 'white',
    });
  });

  test('a resize renders again only what has a media rule', async () => {
    // The mock counts renders: one for mounting and none for the resize, as a style without media
    // parts doesn't listen to the window.
    const usePlain = jest.fn(() => Steezy.useStyle(styles.plain));
    await renderHook(usePlain, { wrapper: MediaProvider });
    const { result } = await renderHook(() => Steezy.useStyle(styles.page), { wrapper: MediaProvider });
    await setWindowWidth(800);
    expect(StyleSheet.flatten(result.current)).toMatchObject({ width: 353 });
    expect(usePlain).toHaveBeenCalledTimes(1);
  });

  test('nothing stays nothing', async () => {
    expect(await drawnStyle(undefined)).toBeUndefined();
  });

  test('a style keeps its identity until it or a group changes', async () => {
    const style = [styles.page, styles.plain];
    const { result, rerender } = await renderHook((current: StyleProp) => Steezy.useStyle(current), {
      initialProps: style,
    });
    const first = result.current;
    await rerender(style);
    expect(result.current).toBe(first);
    await rerender(styles.plain);
    // A lone compiled style without dynamic parts resolves to its own `static` object, not to a
    // copy or a list.
    expect(result.current).toBe(styles.plain.static);
  });
});

test('a styled component follows the theme and hands everything else on', async () => {
  const { box } = kitSteezy.create(({ colors, corners }) => ({
    box: { backgroundColor: colors.backgroundContent, borderRadius: corners.medium },
  }));
  const Styled = kitSteezy.withStyle(View);
  const ref = { current: null };
  const draw = (theme: typeof BlueTheme) => (
    <ThemeProvider theme={theme}>
      <Styled ref={ref} testID="box" style={box} />
    </ThemeProvider>
  );

  const { getByTestId, rerender } = await render(draw(BlueTheme));
  expect(getByTestId('box')).toHaveStyle({ backgroundColor: BlueTheme.backgroundContent, borderRadius: 16 });
  expect(ref.current).not.toBeNull();
  await rerender(draw(LightTheme));
  expect(getByTestId('box')).toHaveStyle({ backgroundColor: LightTheme.backgroundContent });
});
