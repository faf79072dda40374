export enum TokenType {
  TON = 'TON',
  Jetton = 'Jetton',
  Inscription = 'Inscription',
  /** On Tron (TRC20). */
  USDT = 'USDT',
}

/** Names a token that can be sent. Only all of it tells Toncoin from an inscription that is called "ton". */
export interface SendAsset {
  tokenType: TokenType;
  /** "ton", a jetton master's address or an inscription's ticker. */
  currency: string;
  /** An inscription's type: a ticker alone is not unique. */
  currencyAdditionalParams?: { type: string };
}

/** What the rates know the token by. Inscriptions and tokens on Tron have no price. */
export const getRateKey = ({ tokenType, currency }: SendAsset) =>
  tokenType === TokenType.TON || tokenType === TokenType.Jetton ? currency : '';
