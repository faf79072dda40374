import { createNetwork } from '@/utils/network';

export class ResponseError extends Error {
  override name = 'ResponseError';

  constructor(readonly status: number) {
    super('Bat response');
  }
}

/** The engine's requests beside the indexer's client: one that isn't answered with JSON and success fails. */
export const network = createNetwork((response) => {
  if (response.status >= 400) {
    throw new ResponseError(response.status);
  }
  return response.json();
});
