import * as v from 'valibot';
import { t } from '@/i18n/translator';
import type { DeeplinkRequest } from '@/navigation/links';
import { fetchReply } from '@/utils/requests/http';
import { readJson } from '@/utils/requests/json';
import { decodeToObj } from '@/utils/texts/base64';
import { TxRequestError } from './document';
import { reportTxRequestFailure, resolveTxType } from './resolveTxType';

/** Whoever wrote the link chooses the server. The chain takes 64 kB in one transfer. */
const MAX_DOCUMENT_LENGTH = 1_000_000;
const MAX_REFUSAL_LENGTH = 200;

/** "/v1/txrequest-url/*": the rest of the link is the document's https address. */
export async function openTxRequestUrl(request: DeeplinkRequest): Promise<void> {
  try {
    await resolveTxType(await fetchDocument(`https://${request.params.path}`), request);
  } catch (error) {
    reportTxRequestFailure(error);
  }
}

/** "/v1/txrequest-inline/*": the rest of the link is the document in Base64. */
export async function openInlineTxRequest(request: DeeplinkRequest): Promise<void> {
  try {
    const document = decodeToObj(request.params.path);
    if (!document) throw new TxRequestError('Error JSON txrequest-inline parsing');
    await resolveTxType(document, request);
  } catch (error) {
    reportTxRequestFailure(error);
  }
}

const refusal = v.object({ error: v.pipe(v.string(), v.nonEmpty(), v.maxLength(MAX_REFUSAL_LENGTH)) });

async function fetchDocument(url: string): Promise<unknown> {
  const reply = await fetchReply(url, {}).catch(() => null);
  const document = reply && reply.text.length <= MAX_DOCUMENT_LENGTH && readJson(reply.text);
  if (!reply?.ok) throw new TxRequestError(v.is(refusal, document) ? document.error : t('error_network'));
  if (!document) throw new TxRequestError('Error JSON txrequest-url parsing');
  return document;
}
