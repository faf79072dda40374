export const createTonLink = (address: string) => `ton://transfer/${address}`;

export const createJettonLink = (address: string, jettonAddress: string) =>
  `${createTonLink(address)}?jetton=${jettonAddress}`;

/**
 * URLSearchParams encodes the values: the ticker "a b" becomes ticker=a+b.
 */
export const createInscriptionLink = (address: string, { type, ticker }: { type: string; ticker: string }) =>
  `ton://inscription-transfer/${address}?${new URLSearchParams({ type, ticker })}`;
