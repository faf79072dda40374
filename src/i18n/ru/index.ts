import type { en } from '../en';
import type { Translation } from '../Translation';

export const ru: Translation<typeof en> = {};
