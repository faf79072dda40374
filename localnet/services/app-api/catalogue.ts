/*
 * Holds a fixed set of demo apps and turns them into the JSON that a wallet shows as its app
 * catalogue. Categories refer to apps by key, and describeApp resolves a key into texts, a site
 * address and two picture addresses. All addresses are built from the origin passed in, so nothing
 * here depends on a fixed host or port.
 */
import { siteOrigin } from '../../http/origin';
import { drawing } from '../pictures/drawings';

interface CatalogueApp {
  name: string;
  description: string;
  icon: string;
  hue: number;
  /** Where its page stands on its site; "/" if absent. */
  path?: string;
  includeCountries?: string[];
}

/**
 * `satisfies` checks the entries yet keeps their literal keys, so a category that names an app
 * missing here fails to compile.
 */
const apps = {
  tideswap: { name: 'Tideswap', description: 'Swap tokens at the market rate', icon: 'waves', hue: 200 },
  orchard: { name: 'Orchard', description: 'Grow a staking position from 1 TON', icon: 'sprout', hue: 130 },
  ledgerline: { name: 'Ledgerline', description: 'Lend, borrow, see what it costs', icon: 'scale', hue: 245 },
  canvas: {
    name: 'Canvas Nine',
    description: 'Collectibles by people you can meet',
    icon: 'palette',
    hue: 325,
  },
  nameplate: { name: 'Nameplate', description: 'Bid for .ton domains', icon: 'at-sign', hue: 265 },
  frameshop: { name: 'Frameshop', description: 'Sell what hangs in your gallery', icon: 'frame', hue: 20 },
  fleet: { name: 'Paper Fleet', description: 'Sink ships for small stakes', icon: 'ship', hue: 185 },
  chess: { name: 'Night Chess', description: 'Play a stranger, keep the trophy', icon: 'crown', hue: 45 },
  cafe: {
    name: 'Corner Café',
    description: 'Pay for coffee near you',
    icon: 'coffee',
    hue: 30,
    includeCountries: ['DE', 'ES', 'US'],
  },
  lantern: {
    name: 'Lantern Books',
    description: 'Sign in with your wallet, read on',
    icon: 'book-open',
    hue: 35,
    path: '/shop',
  },
} satisfies Record<string, CatalogueApp>;

type AppId = keyof typeof apps;

export const appIds = Object.keys(apps);

/**
 * An app may stand in several categories: tideswap is in both featured and defi, and is described
 * once for each.
 */
const categories: { id: string; title: string; apps: AppId[] }[] = [
  { id: 'featured', title: 'Featured', apps: ['tideswap', 'canvas', 'orchard'] },
  { id: 'defi', title: 'Finance', apps: ['tideswap', 'orchard', 'ledgerline', 'cafe'] },
  { id: 'nft', title: 'Collectibles', apps: ['canvas', 'nameplate', 'frameshop'] },
  { id: 'games', title: 'Games', apps: ['fleet', 'chess', 'lantern'] },
];

/** An app of the catalogue as the wallet reads it. Each is a site of its own; its pictures are the server's. */
export function describeApp(id: string, origin: string) {
  // The own-property check keeps inherited names such as "constructor" from passing as apps.
  const app: CatalogueApp | undefined = Object.hasOwn(apps, id) ? apps[id as AppId] : undefined;
  if (!app) return undefined;
  // Whatever isn't taken out here reaches the wallet as it stands, includeCountries among it. For
  // lantern the address becomes its site origin plus "/shop"; without a path it is the bare
  // origin.
  const { icon, hue, path = '', ...texts } = app;
  return {
    ...texts,
    url: siteOrigin(id, origin) + path,
    icon: `${origin}/localnet/pictures/${drawing('tile', icon, hue)}`,
    poster: `${origin}/localnet/pictures/${drawing('poster', icon, hue)}`,
  };
}

export function catalogue(origin: string) {
  return {
    categories: categories.map((category) => ({
      ...category,
      apps: category.apps.map((id) => describeApp(id, origin)),
    })),
    moreEnabled: false,
    moreUrl: '',
  };
}
