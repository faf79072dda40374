import { ns } from '@/utils/appearance/scaling';

/** Height of a header's bar, below the status bar. */
export const ScreenHeaderHeight = ns(64);

/** Room that a large title takes before it collapses. */
export const ScreenLargeHeaderHeight = ns(84);

/** How far the content scrolls while a large title collapses into the bar. */
export const ScreenLargeHeaderDistance = ns(20);

/** Extra touch margin for small buttons in a header. */
export const HeaderButtonHitSlop = { top: 26, bottom: 26, left: 26, right: 26 };
