import type { en } from '../en';
import type { Translation } from '../Translation';

export const id: Translation<typeof en> = {};
