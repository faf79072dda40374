import { parseJson } from '@/utils/requests/json';
import { createNetwork } from '@/utils/requests/network';

class ResponseError extends Error {
  override name = 'ResponseError';

  constructor(readonly status: number) {
    super('Bat response');
  }
}

/** Rejects for an error status and for a body that is no JSON, unlike its twin in `@/utils/requests/network`. */
export const network = createNetwork(({ status, text }) => {
  if (status >= 400) {
    throw new ResponseError(status);
  }
  return parseJson(text);
});
