import { IconList } from './icon-list';

export type IconNames = keyof typeof IconList;

/** The size that each icon is drawn for: the number that ends its name. */
export function readIconSizes<Name extends string>(names: Name[]) {
  const sizes = names.map((name) => [name, Number(name.slice(name.lastIndexOf('-') + 1))]);
  return Object.fromEntries(sizes) as Record<Name, number>;
}

export const AllIcons = Object.keys(IconList) as IconNames[];
export const IconSizes = readIconSizes(AllIcons);
