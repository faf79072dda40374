import { deviceWidth, ns } from './scaling';

/** Heights of the bars above a screen, to be scaled with `hNs`. */
export const NavBarHeight = 64;
export const LargeNavBarHeight = 88;

/** Bars shrink with the window's width, like all that stands in them. */
export const hNs = (height: number) => ns(height);

/** Content never grows wider; a wider window is a tablet's. */
export const TabletMaxWidth = 706;
export const IsTablet = deviceWidth > TabletMaxWidth;

/** How much of a pressed area still shows. */
export const Opacity = { ForSmall: 0.24, ForLarge: 0.72 };
