import type { en } from '../en';
import type { Translation } from '../Translation';

export const tr: Translation<typeof en> = {};
