import { t } from '@/i18n/translator';
import { HttpError, UnexpectedReplyError } from '@/utils/requests/http';

/** Its message is meant for the user: flows show it as it stands. */
export abstract class SendError extends Error {}

/** The indexer can't be asked, or wouldn't see the message within its lifetime. Nothing was sent. */
export class IndexerLatencyError extends SendError {
  override name = 'IndexerLatencyError';
  constructor(message = t('indexer_latency_error')) {
    super(message);
  }
}

/** The message expired without reaching the chain: while it was signed, or without an answer. Sending anew is safe. */
export class MessageExpiredError extends SendError {
  override name = 'MessageExpiredError';
  constructor() {
    super(t('send_message_expired'));
  }
}

/** Another message has used the seqno since this one was built. Nothing was sent. */
export class SeqnoUsedError extends SendError {
  override name = 'SeqnoUsedError';
  constructor() {
    super(t('send_message_expired'));
  }
}

/** The transfer may have been paid, in whole or in part, and nobody can tell now. Whoever tries again may pay twice. */
export class UnknownOutcomeError extends SendError {
  override name = 'UnknownOutcomeError';
  constructor(message = t('send_outcome_unknown')) {
    super(message);
  }
}

/** Of a request's messages, only the first ones left. The cause is what stopped it. */
export class PartlySentError extends UnknownOutcomeError {
  override name = 'PartlySentError';
  constructor(
    readonly sent: number,
    total: number,
    override readonly cause: unknown,
  ) {
    super(t('sign_raw.partly_sent', { sent, total }));
  }
}

/** An earlier send of this wallet is still on its way. Nothing was sent. */
export class SendPendingError extends SendError {
  override name = 'SendPendingError';
  constructor({ isAccepted = false } = {}) {
    super(t(isAccepted ? 'send_previous_on_its_way' : 'send_previous_unanswered'));
  }
}

/** What became of an earlier send, where the user doesn't know it. */
export type SendNews = 'paid' | 'unpaid' | 'unknown';

const newsTexts = {
  paid: 'send_previous_accepted',
  unpaid: 'send_previous_failed',
  unknown: 'send_previous_unknown',
} as const satisfies Record<SendNews, string>;

export const describeNews = (news: SendNews) => t(newsTexts[news]);

/** The user doesn't know what became of an earlier send, or was told wrongly. Told once, in place of the next send. */
export class PreviousSendError extends SendError {
  override name = 'PreviousSendError';
  constructor(readonly news: SendNews) {
    super(describeNews(news));
  }
}

const TIMEOUT = 408;
const TOO_MANY_REQUESTS = 429;

/** Only a refusal of the service itself is an answer. After anything else, the message may have been passed on. */
export function isUnanswered(error: unknown) {
  if (!(error instanceof HttpError)) return false;
  const { status = 0 } = error;
  const isRefusal = status >= 400 && status < 500 && status !== TIMEOUT && status !== TOO_MANY_REQUESTS;
  return error instanceof UnexpectedReplyError || !isRefusal;
}

/** An app takes a refusal for a promise that nothing was sent, and asks for the payment again. */
export const mayHaveSent = (failure: unknown): failure is SendError =>
  failure instanceof UnknownOutcomeError ||
  (failure instanceof PreviousSendError && failure.news !== 'unpaid');

/** What a send's failure tells of it; undefined where only the error's own text is right. */
export function getNews(failure: unknown): SendNews | undefined {
  if (failure instanceof PreviousSendError) return failure.news;
  if (failure instanceof UnknownOutcomeError) return 'unknown';
  const refusals = [MessageExpiredError, SeqnoUsedError, BatteryRefusalError, HttpError];
  return refusals.some((refusal) => failure instanceof refusal) ? 'unpaid' : undefined;
}

/** The wallet can't cover the transfer and its fee. Nothing was signed. */
export class InsufficientFundsError extends SendError {
  override name = 'InsufficientFundsError';
  constructor() {
    super(t('send_insufficient_funds'));
  }
}

/** The comment can't travel encrypted, and never goes in clear instead. Nothing was signed. */
export class CommentEncryptionError extends SendError {
  override name = 'CommentEncryptionError';
  constructor(options?: ErrorOptions) {
    super(t('send_comment_encryption_error'), options);
  }
}

/** The battery was to pay, and won't. Nothing was sent: the wallet pays only once the user has seen the new fee. */
export class BatteryRefusalError extends SendError {
  override name = 'BatteryRefusalError';
  constructor(options?: ErrorOptions) {
    super(t('send_battery_refused'), options);
  }
}

/** The commission has no known receiver, or leaves nothing to send. Nothing was signed. */
export class GaslessError extends SendError {
  override name = 'GaslessError';
}

/** What would move isn't what the user confirmed. Nothing was sent. */
export class MismatchError extends SendError {
  override name = 'MismatchError';
  constructor() {
    super(t('send_mismatch'));
  }
}
