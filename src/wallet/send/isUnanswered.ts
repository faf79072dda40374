import { HttpError, UnexpectedReplyError } from '@/utils/requests/http';

const TIMEOUT = 408;
const TOO_MANY_REQUESTS = 429;

/** Only a refusal of the service itself is an answer. After anything else, the message may have been passed on. */
export function isUnanswered(error: unknown) {
  if (!(error instanceof HttpError)) return false;
  const { status = 0 } = error;
  const isRefusal = status >= 400 && status < 500 && status !== TIMEOUT && status !== TOO_MANY_REQUESTS;
  return error instanceof UnexpectedReplyError || !isRefusal;
}
