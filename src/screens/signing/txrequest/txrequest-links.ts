import * as v from 'valibot';
import { t } from '@/i18n/translator';
import type { DeeplinkRequest } from '@/navigation/links';
import { Toast } from '@/store/toast';
import { fetchReply } from '@/utils/requests/http';
import { readJson } from '@/utils/requests/json';
import { decodeToObj } from '@/utils/texts/base64';
import { TxRequestError } from './document';
import { reportTxRequestFailure, resolveTxType } from './resolveTxType';

const DUPLICATE_WINDOW_MS = 1000;
/** Whoever wrote the link chooses the server. The chain takes 64 kB in one transfer. */
const MAX_DOCUMENT_LENGTH = 1_000_000;
const MAX_REFUSAL_LENGTH = 200;

/** A web view and the system may both hand over the same link. */
const heldPaths = new Set<string>();

/** "/v1/txrequest-url/*": the rest of the link is the document's https address. */
export async function openTxRequestUrl({ params: { path }, resolveParams }: DeeplinkRequest): Promise<void> {
  if (heldPaths.has(path)) return;
  heldPaths.add(path);
  try {
    Toast.loading();
    await resolveTxType(await fetchDocument(`https://${path}`), resolveParams);
  } catch (error) {
    reportTxRequestFailure(error);
  }
  setTimeout(() => heldPaths.delete(path), DUPLICATE_WINDOW_MS);
}

/** "/v1/txrequest-inline/*": the rest of the link is the document in Base64. */
export async function openInlineTxRequest({ params, resolveParams }: DeeplinkRequest): Promise<void> {
  try {
    const document = decodeToObj(params.path);
    if (!document) throw new TxRequestError('Error JSON txrequest-inline parsing');
    await resolveTxType(document, resolveParams);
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
