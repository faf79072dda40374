/*
 * Holds the rules for exchanging vouchers: when it may begin, where each voucher goes and what
 * message burns it. Dates and burn addresses come from the config, while the time is read from the
 * chain's side and not from the device.
 */
import { t } from '@/i18n/translator';
import { Toast } from '@/store/toast';
import { asNanoAmount } from '@/utils/amounts/amount';
import { tonAddress } from '@/wallet/address/tonAddress';
import { config } from '@/wallet/config/config';
import { createVoucherBurnBody } from '@/wallet/contracts/voucher-bodies';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { getRawTimeFromLiteserverSafely } from '@/wallet/proof/chain-clock';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';

/** 0.1 TON. */
const BURN_AMOUNT = asNanoAmount(100_000_000);
const MINUTE = 60;
const HOUR = 60 * MINUTE;

/**
 * Rounds down to whole units. 7,199 seconds become 1 hour, 3,599 become 59 minutes, and 119 are
 * still told in seconds, so minutes start at 2.
 */
function describeWait(seconds: number) {
  const units = 'notcoin.burn_not_available';
  if (seconds >= HOUR) return t(`${units}.hours`, { count: Math.floor(seconds / HOUR) });
  if (seconds >= 2 * MINUTE) return t(`${units}.minutes`, { count: Math.floor(seconds / MINUTE) });
  return t(`${units}.seconds`, { count: seconds });
}

/** Whether vouchers can be exchanged yet; if not, a toast tells how long to wait. */
export async function checkBurnDate({ skyvane }: Wallet): Promise<boolean> {
  // Both sides are in seconds. Without a configured date the 0 makes the wait negative, so the
  // exchange counts as open.
  const wait = (config.get('notcoin_burn_date') ?? 0) - (await getRawTimeFromLiteserverSafely(skyvane));
  if (wait <= 0) return true;
  Toast.fail(describeWait(wait), { size: 'small' });
  return false;
}

/**
 * The upper four bits of the hash's first byte: 0xa7 gives 0xa, a value from 0 to 15.
 */
const getPrefix = (address: string) => tonAddress(address).hash[0] >> 4;

/** There is one for each first half-byte of a voucher's address. */
export function getNotcoinBurnAddress(nftAddress: string) {
  const addresses = config.get('notcoin_burn_addresses') ?? [];
  // Matched by prefix and not by position, so the config may list the addresses in any order.
  const found = addresses.find((address) => getPrefix(address) === getPrefix(nftAddress));
  if (!found) throw new Error(`No burn address for ${nftAddress}`);
  return tonAddress(found);
}

export function createBurnMessage(wallet: Wallet, { address, index }: NftItem): SignRawMessage {
  // Compared with undefined because 0 is a valid index and must pass.
  if (index === undefined) throw new Error(`Nobody told the index of ${address}`);
  const body = createVoucherBurnBody({
    to: getNotcoinBurnAddress(address),
    excessesAddress: wallet.contract,
    index: BigInt(index),
  });
  // The message goes to the voucher's own contract; the burn address travels inside the body as
  // the new owner.
  return { address, amount: BURN_AMOUNT, payload: body.toBoc().toString('base64') };
}
