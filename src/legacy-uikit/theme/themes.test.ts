/*
 * Checks how `createThemes` layers base colours, kit tokens and accent tones, and which accent an
 * NFT's metadata selects. The expected kit themes are built from `getThemeByName`, so the kit's
 * other tokens needn't be listed here.
 */
import { getThemeByName, ThemeName } from '@verdane/uikit';
import { AccentKey, getAccentIdByDiamondsNFT } from './accents';
import { createThemes } from './themes';

test('the default accent leaves both themes their own blue', () => {
  const { kit, legacy } = createThemes(ThemeName.Light, AccentKey.default);
  expect(kit).toEqual(getThemeByName(ThemeName.Light));
  expect(legacy.colors).toMatchObject({ accentPrimary: '#007AFF', accentOrangeActive: '#F2B155' });
});

// The blue base theme has '#F2A73D' from `COMMON_COLORS`; '#F5A73B' comes from the kit's tokens,
// which are spread after it.
test('where both kits name a colour, the current kit wins', () => {
  expect(createThemes(ThemeName.Blue, AccentKey.default).legacy.colors.accentOrange).toBe('#F5A73B');
});

// Comparing the whole kit theme also proves that no token beyond `tinted` changes.
test('an accent tints the same tokens in both themes, and no signal colour', () => {
  const { kit, legacy } = createThemes(ThemeName.Light, AccentKey.sky);
  const tinted = {
    textAccent: '#509FFA',
    buttonPrimaryBackground: '#509FFA',
    buttonPrimaryBackgroundDisabled: '#69ADFA',
    buttonPrimaryBackgroundHighlighted: '#407FC7',
    fieldActiveBorder: '#509FFA',
    accentBlue: '#509FFA',
    tabBarActiveIcon: '#509FFA',
  };
  expect(kit).toEqual({ ...getThemeByName(ThemeName.Light), ...tinted });
  expect(legacy.colors).toMatchObject({ ...tinted, accentPrimary: '#509FFA', accentNegative: '#FF3B30' });
});

// The comparison is exact, so lower case finds nothing. Marine and fluid are found by an
// `nftColor` that differs from their primary colour: '#53DAF5' gives marine, '#50D1EB' doesn't. A
// string or null leaves `main` undefined, which equals the missing `nftColor` of the default
// accent.
test.each([
  [{ main: '#509FFA' }, AccentKey.sky],
  [{ main: '#509ffa' }, AccentKey.default],
  [{ main: '#53DAF5' }, AccentKey.marine],
  [{ main: '#50D1EB' }, AccentKey.default],
  [{ main: '#5AFACA' }, AccentKey.fluid],
  ['#509FFA', AccentKey.default],
  [null, AccentKey.default],
])('an NFT with the theme %j gives the accent %s', (theme, accent) => {
  expect(getAccentIdByDiamondsNFT({ metadata: { theme } })).toBe(accent);
});
