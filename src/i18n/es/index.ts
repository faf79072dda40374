import type { en } from '../en';
import type { Translation } from '../Translation';

export const es: Translation<typeof en> = {};
