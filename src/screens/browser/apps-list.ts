import { Image } from 'expo-image';
import * as v from 'valibot';
import { getLocale } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { createPersistedStore } from '@/store/createPersistedStore';
import { omissible } from '@/utils/requests/omissible';
import { config } from '@/wallet/config/config';
import { rows } from '@/wallet/indexer/replies/fields';
import { network } from '@/wallet/network';

const countries = omissible(v.array(v.string()));

/** Whole, with whatever else the server says of the app. */
const popularApp = v.looseObject({
  name: v.string(),
  url: v.string(),
  icon: v.nullish(v.string(), ''),
  description: v.nullish(v.string(), ''),
  /** The wide picture of a featured app, and the colour of the texts on it. */
  poster: omissible(v.string()),
  textColor: omissible(v.string()),
  includeCountries: countries,
  excludeCountries: countries,
});

const category = v.object({ id: v.string(), title: v.string(), apps: rows(popularApp) });

const catalogueReply = v.object({
  data: v.object({
    categories: rows(category),
    moreEnabled: v.optional(v.boolean(), false),
  }),
});

export type PopularApp = v.InferOutput<typeof popularApp>;
export type PopularAppsCategory = v.InferOutput<typeof category>;

interface AppsList {
  fetching: boolean;
  /** Whether the last fetch failed. */
  hasFailed: boolean;
  /** The apps of all categories, in their order. */
  appsList: PopularApp[];
  categories: PopularAppsCategory[];
  moreEnabled: boolean;
  actions: {
    /** Never rejects: a failure leaves the catalogue as it is. */
    fetchPopularApps(): Promise<void>;
  };
}

/** The catalogue of apps, as it was fetched last. */
export const useAppsListStore = createPersistedStore<AppsList>(
  {
    key: 'appsList',
    schema: { appsList: v.array(popularApp), categories: v.array(category), moreEnabled: v.boolean() },
  },
  (set) => ({
    fetching: true,
    hasFailed: false,
    appsList: [],
    categories: [],
    moreEnabled: false,
    actions: {
      async fetchPopularApps() {
        useAppsListStore.setState({ fetching: true, hasFailed: false });
        try {
          const params = { lang: getLocale(), build: device.appVersion };
          const reply = await network.get(`${config.get('verdaneEndpoint')}/apps/popular`, { params });
          const { categories, moreEnabled } = v.parse(catalogueReply, reply.data).data;
          Image.prefetch(categories[0]?.apps.map(({ icon }) => icon).filter(Boolean) ?? []).catch(() => {});
          void set({ appsList: categories.flatMap(({ apps }) => apps), categories, moreEnabled });
        } catch {
          // The explore tab goes on showing what it has.
          useAppsListStore.setState({ hasFailed: true });
        }
        useAppsListStore.setState({ fetching: false });
      },
    },
  }),
);
