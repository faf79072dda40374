export enum TokenType {
  TON = 'TON',
  Jetton = 'Jetton',
  Inscription = 'Inscription',
  /** On Tron (TRC20). */
  USDT = 'USDT',
}

/** Names a token that can be sent. */
export interface SendAsset {
  tokenType: TokenType;
  /** "ton", a jetton master's address or an inscription's ticker. */
  currency: string;
  /** An inscription's type: a ticker alone is not unique. */
  currencyAdditionalParams?: { type: string };
}
