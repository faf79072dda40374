import type { en } from '../en';
import type { Translation } from '../Translation';

export const uk: Translation<typeof en> = {};
