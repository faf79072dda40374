import { useMemo } from 'react';
import * as v from 'valibot';
import { getLocale } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { createPersistedStore } from '@/store/createPersistedStore';
import { toFiatCurrency } from '@/utils/amounts/currencies';
import { omissible } from '@/utils/requests/omissible';
import { config } from '@/wallet/config/config';
import { rows } from '@/wallet/indexer/replies/fields';
import { network } from '@/wallet/network';
import { vd } from '@/wallet/vd';

const text = v.string();
const link = v.object({ title: text, url: text });

const fiatMethod = v.object({
  id: text,
  title: text,
  subtitle: text,
  description: text,
  icon_url: text,
  disabled: omissible(v.boolean()),
  badge: omissible(text),
  badgeStyle: omissible(text),
  /** For a provider the address is a template. */
  action_button: link,
  info_buttons: omissible(v.array(link)),
  /** The pattern finds the address of a finished purchase, and in it the purchase's id. */
  successUrlPattern: omissible(v.object({ pattern: text, purchaseIdIndex: v.number() })),
});

const fiatCategory = v.object({
  /** One of `CategoryType`, or a kind that only the server knows. */
  type: text,
  title: text,
  /** Tickers. */
  assets: omissible(v.array(text)),
  items: rows(fiatMethod),
});

/** Which methods a country shows, in this order. The default layout has no country. */
const fiatLayout = v.object({ countryCode: omissible(text), methods: v.array(text) });

const fields = {
  buy: rows(fiatCategory),
  sell: rows(fiatCategory),
  layoutByCountry: rows(fiatLayout),
  defaultLayout: fiatLayout,
};

const methodsReply = v.object({
  data: v.partial(v.object({ ...fields, categories: rows(fiatCategory) })),
});

export type FiatMethod = v.InferOutput<typeof fiatMethod>;
export type FiatCategory = v.InferOutput<typeof fiatCategory>;
export type FiatLayout = v.InferOutput<typeof fiatLayout>;

export const CategoryType = { BUY: 'buy', SELL: 'sell', Swap: 'swap' } as const;

/** The phone's own region. */
export const AUTO_COUNTRY = 'AUTO';
export const ALL_COUNTRIES = '*';
/** Stands for providers that ask for no documents. */
export const NO_KYC = 'NOKYC';

interface MethodsToBuy {
  /** A country's two letters, or one of the three above. */
  selectedCountry: string;
  /** The newest first, two at most. */
  lastUsedCountries: string[];
  buy: FiatCategory[];
  sell: FiatCategory[];
  layoutByCountry: FiatLayout[];
  defaultLayout: FiatLayout;
  /** Those of `buy` and `sell`, each once. */
  allMethods: FiatMethod[];
  /** What links may name; only known once this run of the app has fetched it. */
  categories: FiatCategory[];
  actions: {
    setSelectedCountry(code: string): void;
    /** Rejects when the request fails. */
    fetchMethodsToBuy(): Promise<void>;
  };
}

const isCountry = (code: string) => code !== AUTO_COUNTRY && code !== ALL_COUNTRIES;

function listMethods(categories: readonly FiatCategory[]): FiatMethod[] {
  const methods = new Map<string, FiatMethod>();
  for (const method of categories.flatMap(({ items }) => items)) {
    if (!methods.has(method.id)) methods.set(method.id, method);
  }
  return [...methods.values()];
}

async function requestMethods() {
  const params = {
    platform: device.os,
    lang: getLocale(),
    build: device.appVersion,
    chainName: 'mainnet',
    currency: toFiatCurrency(vd.tonPrice.state.data.currency),
  };
  const { data } = await network.get(`${config.get('verdaneEndpoint')}/fiat/methods`, { params });
  return v.parse(methodsReply, data).data;
}

/** The providers that buy and sell TON for money, and the country that decides which of them are shown. */
export const useMethodsToBuyStore = createPersistedStore<MethodsToBuy>(
  {
    key: 'fiat-methods',
    schema: {
      ...fields,
      allMethods: rows(fiatMethod),
      selectedCountry: text,
      lastUsedCountries: v.array(text),
    },
    version: 2,
    migrate(stored) {
      if (stored.lastUsedCountries) return stored;
      const { selectedCountry = AUTO_COUNTRY } = stored;
      const code = selectedCountry === device.region ? AUTO_COUNTRY : String(selectedCountry);
      return { ...stored, selectedCountry: code, lastUsedCountries: isCountry(code) ? [code] : [] };
    },
  },
  (set) => ({
    selectedCountry: AUTO_COUNTRY,
    lastUsedCountries: [],
    buy: [],
    sell: [],
    layoutByCountry: [],
    defaultLayout: { methods: ['mercuryo', 'neocrypto'] },
    allMethods: [],
    categories: [],
    actions: {
      setSelectedCountry: (code) =>
        set(({ lastUsedCountries }) => ({
          selectedCountry: code,
          lastUsedCountries:
            isCountry(code) && !lastUsedCountries.includes(code)
              ? [code, ...lastUsedCountries.slice(0, 1)]
              : lastUsedCountries,
        })),
      async fetchMethodsToBuy() {
        const reply = await requestMethods();
        void set((state) => {
          const { buy, sell } = { ...state, ...reply };
          return { ...reply, allMethods: listMethods([...buy, ...sell]) };
        });
      },
    },
  }),
);

export function useExchangeMethodInfo(methodId = ''): FiatMethod | null {
  const allMethods = useMethodsToBuyStore((state) => state.allMethods);
  return useMemo(() => allMethods.find(({ id }) => id === methodId) ?? null, [allMethods, methodId]);
}

/** The country that counts: with the automatic choice, the phone's. */
export const useSelectedCountry = () =>
  useMethodsToBuyStore(({ selectedCountry }) =>
    selectedCountry === AUTO_COUNTRY ? device.region : selectedCountry,
  );

export const getFlatMethodsArray = () =>
  useMethodsToBuyStore.getState().categories.flatMap(({ items }) => items);

export const isMethodIdExists = (id: string) => getFlatMethodsArray().some((method) => method.id === id);
