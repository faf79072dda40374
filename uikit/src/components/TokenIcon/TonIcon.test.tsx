/*
 * Checks which ground and which content `TonIcon` shows for each mix of props and chosen diamond.
 * Each row provides its own diamond through the port, renders the large size, then reads the
 * flattened style of the disc and looks for the diamond's text.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { tonDiamondPort } from '../../ports/ton-diamond';
import { BlueTheme } from '../../theme/themes';
import { TonIcon, TonIconBackgroundColor, type TonIconProps } from './TonIcon';

// A narrow phone, where whatever is in the disc has to shrink once, like the disc.
jest.mock('@/platform/system/device', () => {
  // Only `window` is replaced; the other fields of the device stay real.
  const { device } = jest.requireActual('@/platform/system/device');
  return { device: { ...device, window: { width: 320, height: 568, pixelRatio: 2 } } };
});

const tint = BlueTheme.backgroundContentTint;

test.each<[string, TonIconProps, boolean, string, boolean]>([
  ['the plain icon', {}, true, TonIconBackgroundColor, false],
  ['the diamond on a quiet ground', { showDiamond: true }, true, tint, true],
  ['the diamond on blue', { showDiamond: true, transparent: false }, true, TonIconBackgroundColor, true],
  ['the plain icon while no diamond is chosen', { showDiamond: true }, false, TonIconBackgroundColor, false],
])('shows %s', async (_, props, isChosen, ground, isDiamond) => {
  tonDiamondPort.provide(() => (isChosen ? (diameter) => <Text>diamond of {diameter}</Text> : null));
  const { root } = await render(<TonIcon {...props} size="large" />);
  expect(StyleSheet.flatten(root?.props.style)).toMatchObject({ width: 79, backgroundColor: ground });
  // The diamond is told the design's 96 although the disc measures 79 here: scaling is left to
  // whoever draws it.
  expect(screen.queryByText('diamond of 96') !== null).toBe(isDiamond);
});
