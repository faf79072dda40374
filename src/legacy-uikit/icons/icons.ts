/*
 * Derives the icon names and their default sizes from the one icon list.
 */
import { readIconSizes } from '@verdane/uikit';
import { MobileIconsList } from './icon-list';

export type LegacyIconNames = keyof typeof MobileIconsList;

export const AllIcons = Object.keys(MobileIconsList) as LegacyIconNames[];
export const IconSizes = readIconSizes(AllIcons);
