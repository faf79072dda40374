import type { en } from '../en';
import type { Translation } from '../Translation';

export const zhHans: Translation<typeof en> = {};
