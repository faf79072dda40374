import { storage } from '@/platform/system/storage';
import { debugLog } from '@/store/debugLog';

const keyOf = (methodId: string) => `dontShowExchangeDetails-${methodId}` as const;

/** Whether a provider's details come before its page. The user may turn them off, for good. */
export const ExchangeDB = {
  async isShowDetails(methodId: string): Promise<boolean> {
    try {
      return !(await storage.getItem(keyOf(methodId)));
    } catch (error) {
      debugLog(error);
      return true;
    }
  },
  dontShowDetails: (methodId: string) => storage.setItem(keyOf(methodId), 'true'),
};
