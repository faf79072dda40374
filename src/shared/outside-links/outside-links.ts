import { t } from '@/i18n/translator';
import { links } from '@/platform/system/links';
import { Toast } from '@/store/toast';

/** Hands a link to the system, and tells the user when no app takes it. Never rejects. */
export const openOutsideLink = (url: string) => links.open(url).catch(() => Toast.fail(t('open_link_error')));

export const openSystemSettings = () => links.openSettings().catch(() => Toast.fail());
