/*
 * Defines the fonts and text sizes that `Text` picks from by name. Sizes pass through `nfs` once,
 * when the module loads.
 */
import { StyleSheet } from 'react-native';
import { nfs } from '@/utils/appearance/scaling';
import type { kitFonts } from '../../fonts';

/**
 * Ties the names below to the fonts of the kit: a face that isn't among them fails to compile.
 */
type FontFamily = keyof typeof kitFonts;

/** The kit names each face one step lighter than it is. */
export const Font = {
  Regular: 'Montserrat-Medium',
  Medium: 'Montserrat-SemiBold',
  SemiBold: 'Montserrat-Bold',
  Bold: 'Montserrat-ExtraBold',
  ExtraBold: 'Montserrat-Black',
} as const satisfies Record<string, FontFamily>;

/**
 * Keyed by the real weight of the face: 600 leads to `Font.Medium`, which is Montserrat SemiBold.
 */
export const FontWeights = {
  500: Font.Regular,
  600: Font.Medium,
  700: Font.SemiBold,
  800: Font.Bold,
  900: Font.ExtraBold,
} as const;

const textType = (fontSize: number, lineHeight: number, fontFamily: FontFamily) => ({
  fontSize: nfs(fontSize),
  lineHeight: nfs(lineHeight),
  fontFamily,
});

export const TextTypes = StyleSheet.create({
  num: textType(32, 40, Font.Medium),
  num2: textType(28, 36, Font.Medium),
  num3: textType(44, 56, Font.Medium),
  h1: textType(32, 40, Font.SemiBold),
  h2: textType(24, 32, Font.SemiBold),
  h3: textType(20, 28, Font.SemiBold),
  label1: textType(16, 24, Font.Medium),
  label2: textType(14, 20, Font.Medium),
  label3: textType(12, 16, Font.Medium),
  body1: textType(16, 24, Font.Regular),
  body2: textType(14, 20, Font.Regular),
  body3: textType(12, 16, Font.Regular),
  body3Alt: textType(13, 16, Font.Regular),
  body4: textType(10, 14, Font.Medium),
});

/**
 * Both types follow the keys above, so a new entry is at once allowed as a prop of `Text`, and a
 * weight such as 400 is refused.
 */
export type TextType = keyof typeof TextTypes;
export type FontWeight = keyof typeof FontWeights;
