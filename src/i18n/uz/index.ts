import type { en } from '../en';
import type { Translation } from '../Translation';

export const uz: Translation<typeof en> = {};
