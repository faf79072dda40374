const MAX_NAME_LENGTH = 126;

export const DNS = {
  /** Whether the text is a TON DNS name: "alice.ton", "pay.shop.ton", "alice.t.me". */
  isValid: (text: string) => text.length <= MAX_NAME_LENGTH && /^([\w-]+\.)+(ton|t\.me)$/i.test(text),
  /** Whether a text may be sent to the indexer as a name. One pasted by mistake can be a recovery phrase. */
  mayBeName: (text: string) => text.length <= MAX_NAME_LENGTH && !/[\s/:]/.test(text),
};
