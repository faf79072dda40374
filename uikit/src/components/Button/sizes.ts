/*
 * Gives each button size its box, scaled by `ns`, and the type of its title. The keys of `bodies`
 * define `ButtonSize`, so a size added there is then demanded by `titleTypes`.
 */
import { StyleSheet } from 'react-native';
import { ns } from '@/utils/appearance/scaling';
import type { TextType } from '../Text/typography';

const body = (height: number, paddingHorizontal: number, borderRadius: number) => ({
  height: ns(height),
  paddingHorizontal: ns(paddingHorizontal),
  borderRadius: ns(borderRadius),
  alignItems: 'center' as const,
  justifyContent: 'center' as const,
});

/**
 * A radius of half the height, as 24 for 48, makes the ends round.
 */
export const bodies = StyleSheet.create({
  withSubtitle: body(68, 24, 16),
  large: body(56, 24, 16),
  medium: body(48, 20, 24),
  small: body(36, 16, 18),
  header: body(32, 12, 16),
  icon: { ...body(32, 0, 16), width: ns(32) },
});

export type ButtonSize = keyof typeof bodies;

export const titleTypes: Record<ButtonSize, TextType> = {
  withSubtitle: 'label1',
  large: 'label1',
  medium: 'label1',
  small: 'label2',
  header: 'label2',
  icon: 'label2',
};
