import { IconList } from './icon-list';

export type IconNames = keyof typeof IconList;

export const AllIcons = Object.keys(IconList) as IconNames[];

/** The size that each icon is drawn for: the number that ends its name. */
export const IconSizes = Object.fromEntries(
  AllIcons.map((name) => [name, Number(name.slice(name.lastIndexOf('-') + 1))]),
) as Record<IconNames, number>;
