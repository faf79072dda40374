/*
 * Checks that the icon names match the picture files, and how size, colour and styles reach the
 * drawn icon.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { render } from '@testing-library/react-native';
import { BlueTheme } from '../../theme/themes';
import { Icon, type IconColors, type IconProps } from './Icon';
import { AllIcons, type IconNames } from './icons';

const pictures = path.join(__dirname, '../../../assets/icons/png');

// Both lists are sorted, since the order of the files need not be that of the names.
test('every name has a picture and every picture a name', () => {
  expect(readdirSync(pictures).sort()).toEqual(AllIcons.map((name) => `${name}.png`).sort());
});

const square = (side: number) => expect.arrayContaining([{ width: side, height: side }]);

test.each<[string, Partial<IconProps>, number, string | undefined]>([
  ['the size that its name tells', {}, 28, BlueTheme.iconPrimary],
  ['the same for size 0', { size: 0 }, 28, BlueTheme.iconPrimary],
  ['a given size and colour', { size: 24, color: 'accentRed', colorHex: '#45AEF5' }, 24, '#45AEF5'],
  ['a fallback for a colour without value', { color: 'nope' as IconColors }, 28, BlueTheme.iconTertiary],
  ["the picture's own colours", { colorless: true, color: 'accentRed' }, 28, undefined],
])('an icon is drawn with %s', async (_, props, side, tintColor) => {
  // Without `style` or `imageStyle` no box is put around the picture, so the root is the tinted
  // image itself and carries the tint.
  const { root } = await render(<Icon name="ic-key-28" {...props} />);
  expect(root?.props.style).toEqual(square(side));
  expect(root?.props.tintColor).toBe(tintColor);
});

test('the box and the picture in it are styled apart', async () => {
  // `style` widens only the box to 44 and `imageStyle` lowers only the picture to 20; the other
  // sides keep the 28 from the name.
  const { root } = await render(<Icon name="ic-key-28" style={{ width: 44 }} imageStyle={{ height: 20 }} />);
  const [picture] = root?.queryAll(({ type }) => type === 'Image') ?? [];
  expect(root).toHaveStyle({ width: 44, height: 28 });
  expect(picture).toHaveStyle({ width: 28, height: 20 });
});

test('a wrong name shows as a red square', async () => {
  const { root } = await render(<Icon name={'ic-nothing-28' as IconNames} style={{ width: 99 }} />);
  // An unknown name has no size either, so the default of 12 applies, and the given width of 99 is
  // ignored.
  expect(root?.props.style).toEqual([{ width: 12, height: 12 }, { backgroundColor: 'red' }]);
  expect(root?.children).toEqual([]);
});
