import { createOpenHere } from '@/navigation/open-requests';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import type { SignRawOptions } from '@/shared/signing/request';
import { getTimeoutFromLiteserverSafely } from '@/wallet/proof/chain-clock';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';

const REQUEST_LIFETIME_SEC = 600;

/** Has the user confirm messages of our own, within ten minutes. `open` is from the press, if that had to wait before. */
export async function requestSignature(
  wallet: Wallet,
  messages: readonly SignRawMessage[],
  { onSuccess, ...options }: SignRawOptions & { onSuccess?: () => void },
  open = createOpenHere(),
) {
  const valid_until = await getTimeoutFromLiteserverSafely(wallet.skyvane, REQUEST_LIFETIME_SEC);
  const params = { source: wallet.address.ton.raw, valid_until, messages };
  return openSignRawModal(
    params,
    { ...options, expires_sec: valid_until },
    onSuccess,
    undefined,
    open,
    undefined,
    wallet.identifier,
  );
}
