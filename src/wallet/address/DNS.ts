const MAX_NAME_LENGTH = 126;

export const DNS = {
  /** Whether the text is a TON DNS name: "alice.ton", "pay.shop.ton", "alice.t.me". */
  isValid: (text: string) => text.length <= MAX_NAME_LENGTH && /^([\w-]+\.)+(ton|t\.me)$/i.test(text),
};
