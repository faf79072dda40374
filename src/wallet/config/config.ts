/*
 * Joins defaults, storage and the boot service's request into the one configuration that flags and
 * addresses are read from.
 */
import { i18n } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { bootService } from '@/utils/release';
import { AppStorage } from '../state/AppStorage';
import { AppConfig } from './AppConfig';
import { defaultConfig } from './values';

export const config = new AppConfig({
  storage: new AppStorage(),
  defaultConfig,
  request: {
    host: `${bootService}/keys/all`,
    // A function, so the locale is read at the call, not when the module loads.
    params: () => ({ build: device.appVersion, platform: device.os, lang: i18n.locale }),
  },
});
