import * as v from 'valibot';
import { device } from '@/platform/system/device';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import type { PageCall } from '@/shared/web-view/useWebViewBridge';
import type { Routes } from '@/utils/routes';
import { compareAddresses } from '@/wallet/address/helpers';
import { hasPassed } from '@/wallet/proof/chain-clock';
import { signRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';

/** The page's address for two tokens: "TON" or a jetton's address. */
export function createSwapUrl(baseUrl: string, { jettonAddress, ft, tt }: Routes['Swap']): string {
  const from = ft || jettonAddress || 'TON';
  const to = tt || (jettonAddress && 'TON');
  const texts = [['ft', from], ...(to ? [['tt', to]] : []), ['clientVersion', device.appVersion]];
  return `${baseUrl}?${texts.map(([name, text]) => `${name}=${encodeURIComponent(text)}`).join('&')}`;
}

const swapRequest = v.object({
  valid_until: v.number(),
  messages: v.array(signRawMessage),
  source: v.optional(v.string()),
});

/** Has the user sign what the page asks for. Resolves with the message that was sent; what else ends it, rejects. */
export async function sendSwap(wallet: Wallet, { args: [request], signal, open }: Omit<PageCall, 'url'>) {
  const { success, output } = v.safeParse(swapRequest, request);
  const hasExpired = success && (await hasPassed(wallet.skyvane, output.valid_until));
  return new Promise<string>((resolve, reject) => {
    const decline = () => reject(undefined);
    if (!open || !success || hasExpired) return decline();
    if (output.source && !compareAddresses(output.source, wallet.address.ton.raw)) return decline();
    const options = {
      experimentalWithBattery: wallet.battery.state.data.supportedTransactions.swap,
      expires_sec: output.valid_until,
      signal,
    };
    let sent: string | undefined;
    const keep = (boc: string) => {
      sent = boc;
    };
    // The page closes itself once it has the answer, and must not close the sheet in its place.
    const finish = () => (sent === undefined ? decline() : resolve(sent));
    openSignRawModal(output, options, keep, finish, open, false, wallet.identifier).then(
      (isValid) => isValid || decline(),
      decline,
    );
  });
}
