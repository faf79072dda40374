/*
 * Turns an unknown value into a typed txrequest body or throws a TxRequestError. The version is
 * tested before the body, so a document of another version gets its own message and not the one
 * for a malformed request.
 */
import * as v from 'valibot';
import { t } from '@/i18n/translator';
import { omissible } from '@/utils/requests/omissible';
import { signRawMessage } from '@/wallet/transactions/sign-raw';

/** The only type with a screen. The protocol's others are NFT operations. */
export const SIGN_RAW_TYPE = 'sign-raw-payload';

/** Its message is for the user. */
export class TxRequestError extends Error {
  override name = 'TxRequestError';
}

const body = v.object({
  type: v.string(),
  params: v.object({
    source: omissible(v.string()),
    valid_until: omissible(v.number()),
    messages: v.optional(v.array(signRawMessage), []),
  }),
  expires_sec: omissible(v.number()),
  response_options: omissible(
    v.object({ callback_url: omissible(v.string()), return_url: omissible(v.string()) }),
  ),
  experimentalWithBattery: omissible(v.boolean()),
  forceRelayerUse: omissible(v.boolean()),
  redirectToActivity: omissible(v.boolean()),
});

export type TxRequestBody = v.InferOutput<typeof body>;

/** The body of a txrequest document of version "0". */
export function readTxRequest(document: unknown): TxRequestBody {
  if (!v.is(v.object({ version: v.literal('0') }), document))
    throw new TxRequestError('Wrong txrequest protocol');
  // Messages default to an empty list, so a sign-raw document without them passes the schema and
  // is refused by the length test. Other types may come without messages and are returned.
  const { success, output } = v.safeParse(v.object({ body }), document);
  if (!success || (output.body.type === SIGN_RAW_TYPE && output.body.params.messages.length === 0)) {
    throw new TxRequestError(t('sign_raw.invalid_request'));
  }
  return output.body;
}
