import * as v from 'valibot';
import { t } from '@/i18n/translator';
import { type NanoAmount, parseNanoAmount } from '@/utils/amounts/amount';

/** The only type with a screen. The protocol's others are NFT operations. */
export const SIGN_RAW_TYPE = 'sign-raw-payload';

/** Its message is for the user. */
export class TxRequestError extends Error {
  override name = 'TxRequestError';
}

/** Servers write null for what they leave out. */
const omissible = <Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(
    v.pipe(
      v.nullable(schema),
      v.transform((value) => value ?? undefined),
    ),
  );

const message = v.object({
  address: v.string(),
  amount: v.pipe(
    v.unknown(),
    v.transform(parseNanoAmount),
    v.custom<NanoAmount>((amount) => amount !== null),
  ),
  payload: omissible(v.string()),
  stateInit: omissible(v.string()),
});

const body = v.object({
  type: v.string(),
  params: v.object({
    source: omissible(v.string()),
    valid_until: omissible(v.number()),
    messages: v.optional(v.array(message), []),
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
  const { success, output } = v.safeParse(v.object({ body }), document);
  if (!success || (output.body.type === SIGN_RAW_TYPE && output.body.params.messages.length === 0)) {
    throw new TxRequestError(t('sign_raw.invalid_request'));
  }
  return output.body;
}
