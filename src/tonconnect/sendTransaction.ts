/*
 * Turns an app's request for a transaction into a sheet for the user and resolves to the record to
 * send back. The parameters are checked against the connected wallet first, then the sheet is
 * asked for through signRequestPort and its callbacks settle one promise. Refusals travel as
 * thrown SendTransactionError records, which the final catch returns as they are; other errors are
 * logged and become a record with the code Unknown. `payingPages` is shared by all calls and holds
 * the signal of each page whose request is still open.
 */
import * as v from 'valibot';
import { t } from '@/i18n/translator';
import { openAnyway } from '@/navigation/open-requests';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { Address } from '@/wallet/address/Address';
import { hasPassed } from '@/wallet/proof/chain-clock';
import { mayHaveSent } from '@/wallet/send/errors';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import type { AppPage } from './connectApp';
import type { OwnedConnection } from './connected-apps/lookups';
import { isRemote } from './connected-apps/records';
import { signRequestPort } from './ports';
import { type AppRequest, Chain, ErrorCode, sendTransactionParams } from './protocol';
import { createSendTransactionAnswer, SendTransactionError } from './replies';

/** Throws the error record that the app gets; the user is told of what a developer would have to mend. */
async function readParams({ id, params }: AppRequest, wallet: Wallet) {
  const refuse = (message: string, toast?: string) => {
    if (toast) Toast.fail(toast);
    return new SendTransactionError(id, ErrorCode.BadRequest, message);
  };

  const parsed = v.safeParse(sendTransactionParams, JSON.parse(String(params[0])));
  if (!parsed.success) throw refuse('Bad request', t('tonconnect_error.bad_request'));
  const { valid_until, messages, network, from } = parsed.output;
  // An app may leave `network` and `from` out; only a value that is given has to match the wallet.
  if (network !== undefined && network !== (wallet.isTestnet ? Chain.Testnet : Chain.Mainnet)) {
    throw refuse('Wrong network', t('tonconnect_error.wrong_network'));
  }
  if (from !== undefined && !Address.compare(from, wallet.address.ton.raw)) {
    throw refuse('Wrong "from" parameter', t('tonconnect_error.wrong_from'));
  }
  // Zero means no deadline and skips the clock. There is no toast here: only the app hears that
  // its request came too late.
  if (valid_until !== 0 && (await hasPassed(wallet.skyvane, valid_until))) throw refuse('Request timed out');
  return { validUntil: valid_until, messages };
}

/** Each asks for one transaction at a time. */
const payingPages = new Set<AppPage['signal']>();

/** Has the user confirm an app's transaction. Never rejects: a refusal or failure is an error record. */
export async function sendTransaction(request: AppRequest, connection: OwnedConnection, page?: AppPage) {
  const { id } = request;
  const createRefusal = () =>
    new SendTransactionError(id, ErrorCode.UserRejects, 'Wallet declined the request');
  const open = page ? page.open : openAnyway;
  // This stands before the `try` on purpose: a second request from a page must not reach the
  // `finally`, which would delete the entry of the first and let a third one in.
  if (!open || (page && payingPages.has(page.signal))) return createRefusal();

  try {
    if (page) payingPages.add(page.signal);
    const wallet = vd.wallets.get(connection.walletIdentifier);
    if (!wallet) throw new Error(`No wallet ${connection.walletIdentifier}`);
    const params = await readParams(request, wallet);

    // The first settlement counts: the sheet also reports its dismissal after a success.
    const boc = await new Promise<string>((resolve, reject) => {
      const fail = (message: string) => reject(new SendTransactionError(id, ErrorCode.Unknown, message));
      const asked = signRequestPort.get()({
        ...params,
        signal: page?.signal,
        walletIdentifier: wallet.identifier,
        open,
        redirectToActivity: isRemote(connection) && wallet === vd.wallet,
        onSuccess: resolve,
        // A transaction that may be on its way must not be reported as declined, or the app could
        // take it that nothing was paid.
        onDismiss: (failure) => (mayHaveSent(failure) ? fail(failure.message) : reject(createRefusal())),
      });
      // A sheet that opened leaves the outcome to the callbacks. One that didn't settles the
      // promise here, so that the app isn't left without an answer.
      asked.then((isValid) => isValid || fail('Open transaction modal failed'), reject);
    });
    return createSendTransactionAnswer(id, boc);
  } catch (error) {
    if (error instanceof SendTransactionError) return error;
    debugLog(error);
    return new SendTransactionError(id, ErrorCode.Unknown, toError(error).message);
  } finally {
    // Runs on each way out of the `try`, so the page can ask again after a refusal or failure.
    if (page) payingPages.delete(page.signal);
  }
}
