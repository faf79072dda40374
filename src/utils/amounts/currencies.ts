/** What values can be shown in, the code of each in small letters. */
export const WalletCurrency = {
  TON: 'ton',
  USD: 'usd',
  EUR: 'eur',
  RUB: 'rub',
  AED: 'aed',
  GBP: 'gbp',
  CHF: 'chf',
  CNY: 'cny',
  KRW: 'krw',
  IDR: 'idr',
  INR: 'inr',
  JPY: 'jpy',
  UAH: 'uah',
  KZT: 'kzt',
  UZS: 'uzs',
  IRR: 'irr',
  BRL: 'brl',
  CAD: 'cad',
  BYN: 'byn',
  SGD: 'sgd',
  THB: 'thb',
  VND: 'vnd',
  NGN: 'ngn',
  BDT: 'bdt',
  TRY: 'try',
  ILS: 'ils',
  DKK: 'dkk',
  GEL: 'gel',
} as const;
export type WalletCurrency = (typeof WalletCurrency)[keyof typeof WalletCurrency];

/** What providers are paid in: Toncoin isn't sold for Toncoin. */
export const toFiatCurrency = (currency: WalletCurrency) =>
  currency === WalletCurrency.TON ? WalletCurrency.USD : currency;

interface CurrencySymbol {
  symbol: string;
  /** Where the symbol stands, seen from the number. */
  side: 'start' | 'end';
}

const symbols = {
  ton: { symbol: 'TON', side: 'end' },
  usd: { symbol: '$', side: 'start' },
  eur: { symbol: '€', side: 'start' },
  rub: { symbol: '₽', side: 'end' },
  idr: { symbol: 'Rp', side: 'end' },
  uah: { symbol: '₴', side: 'end' },
  uzs: { symbol: 'Sum', side: 'end' },
  inr: { symbol: '₹', side: 'start' },
  gbp: { symbol: '£', side: 'start' },
  aed: { symbol: 'DH', side: 'end' },
  cny: { symbol: '¥', side: 'start' },
  byn: { symbol: 'Br', side: 'end' },
  brl: { symbol: 'R$', side: 'start' },
  try: { symbol: '₺', side: 'end' },
  kzt: { symbol: '₸', side: 'end' },
  ngn: { symbol: '₦', side: 'end' },
  krw: { symbol: '₩', side: 'start' },
  thb: { symbol: '฿', side: 'end' },
  bdt: { symbol: '৳', side: 'end' },
  chf: { symbol: '₣', side: 'start' },
  jpy: { symbol: '¥', side: 'start' },
  cad: { symbol: '$', side: 'end' },
  ils: { symbol: '₪', side: 'end' },
  gel: { symbol: '₾', side: 'end' },
  vnd: { symbol: '₫', side: 'end' },
} satisfies Partial<Record<WalletCurrency, CurrencySymbol>>;

/** A currency without an entry is written with its code. */
export const FiatCurrencySymbolsConfig: Partial<Record<string, CurrencySymbol>> = symbols;

export type OfferedCurrency = keyof typeof symbols;

/** What the settings offer, in their order. */
export const offeredCurrencies = Object.keys(symbols) as OfferedCurrency[];

/** Amounts that are no jettons; the locked and restricted ones belong to lockup wallets. */
export const CryptoCurrencies = {
  Ton: 'ton',
  TonLocked: 'ton_locked',
  TonRestricted: 'ton_restricted',
  Eth: 'eth',
  Btc: 'btc',
  Usdt: 'usdt',
  Usdc: 'usdc',
  Dai: 'dai',
  Wbtc: 'wbtc',
} as const;
export type CryptoCurrencies = (typeof CryptoCurrencies)[keyof typeof CryptoCurrencies];

/** Digits after the point, in conversions and on screen. */
export const Decimals: Record<CryptoCurrencies, number> = {
  ton: 9,
  ton_locked: 9,
  ton_restricted: 9,
  eth: 8,
  btc: 8,
  usdt: 2,
  usdc: 8,
  dai: 8,
  wbtc: 8,
};
