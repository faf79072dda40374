import { late } from '@/navigation/late';

/** Stands for a bottom sheet that is not there yet. Late like every sheet: `Modal` brings two libraries. */
export const PlaceholderSheet = late(() => import('./NoticeSheet'), 'NoticeSheet');
