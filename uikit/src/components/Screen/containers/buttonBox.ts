import { ns } from '@/utils/appearance/scaling';

/** The room around floating buttons. */
export const buttonBox = { paddingHorizontal: ns(32), paddingTop: ns(16), paddingBottom: ns(32) };
