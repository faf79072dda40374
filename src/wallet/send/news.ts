import * as v from 'valibot';
import { storage } from '@/platform/system/storage';
import { useExternalState } from '../hooks/useExternalState';
import { getCorrectedTime } from '../proof/chain-clock';
import { State } from '../state/State';
import type { WalletBase } from '../WalletBase';
import type { SendNews } from './errors';

// What became of an account's last transfer, where its own sheet couldn't tell any more: it was closed, or the app had
// ended. The next confirm step tells it, before the same transfer is paid again.

const DAY_SEC = 24 * 3600;

const entrySchema = v.object({
  news: v.picklist(['paid', 'unpaid', 'unknown']),
  /** By the chain's clock. */
  until: v.number(),
});

export const untold = new State<Record<string, v.InferOutput<typeof entrySchema> | undefined>>({}).persist({
  storage,
  key: 'untold-transfers',
  isValid: (data) => v.is(v.record(v.string(), v.optional(entrySchema)), data),
});

/** By account, since two wallets of the list may be the same one. */
export const getAccountKey = ({ network, address }: WalletBase) => `${network}/${address.ton.raw}`;

export const tellOnNextConfirm = (wallet: WalletBase, news: SendNews) =>
  untold.set({ [getAccountKey(wallet)]: { news, until: getCorrectedTime() + DAY_SEC } });

/** When the next transfer leaves: by then the user has seen it, and it would seem to speak of that one. */
export const forgetNews = (wallet: WalletBase) => untold.set({ [getAccountKey(wallet)]: undefined });

export function useSendNews(wallet: WalletBase | undefined): SendNews | undefined {
  const key = wallet && getAccountKey(wallet);
  const entry = useExternalState(untold, (accounts) => (key ? accounts[key] : undefined), [key]);
  return entry && entry.until > getCorrectedTime() ? entry.news : undefined;
}
