import { t } from '@/i18n/translator';
import { links } from '@/platform/system/links';
import { debugLog } from '@/store/debugLog';
import { network } from '@/utils/requests/network';
import { delay } from '@/utils/timing/delay';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';
import type { Wallet } from '@/wallet/Wallet';
import { NFTOperationError } from './NFTOperationError';
import { type FooterTask, useActionFooter } from './useActionFooter';

/** What a request from a link or an app says about its own confirmation. */
export interface RequestOptions {
  /** After this Unix time, by the chain's clock, the request can't be confirmed. */
  expires_sec?: number;
  /** Followed after a success. */
  response_options?: { broadcast?: boolean; callback_url?: string; return_url?: string };
  /** Calls the request off, until the user confirms it. */
  signal?: AbortSignal;
}

const RETURN_DELAY_MS = 2000;

async function reportSuccess({ callback_url, return_url }: RequestOptions['response_options'] = {}) {
  if (callback_url) await network.get(callback_url, {}).catch(debugLog);
  if (return_url) {
    await delay(RETURN_DELAY_MS);
    await links.open(return_url).catch(debugLog);
  }
}

/** `useActionFooter` for a request that expires and wants to hear of its success. */
export function useNFTOperationState(options?: RequestOptions, wallet?: Wallet) {
  const footer = useActionFooter(wallet);

  const onConfirm = (task: FooterTask) => async () => {
    const hasSucceeded = await footer.onConfirm(async (controls) => {
      if (options?.signal?.aborted || (options?.expires_sec ?? Infinity) < getCorrectedTime()) {
        throw new NFTOperationError(t('nft_operations_expired'));
      }
      await task(controls);
    })();
    if (hasSucceeded) await reportSuccess(options?.response_options ?? undefined);
    return hasSucceeded;
  };

  return { footerRef: footer.footerRef, onConfirm };
}
