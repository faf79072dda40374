/*
 * Builds the list of providers for buying, swapping and selling, together with the layouts that
 * say which of them to show where. Each provider record passes through one mapping function that
 * adds picture, button and info links. Layouts refer to providers by id, so an id changed in a
 * record must change in the layouts as well.
 */
import { siteOrigin } from '../../http/origin';
import { drawing } from '../pictures/drawings';

interface Provider {
  id: string;
  title: string;
  subtitle: string;
  description: string;
  icon: string;
  hue: number;
  badge?: string;
  badgeStyle?: 'red';
  disabled?: boolean;
  /** In place of a page of payments. */
  url?: string;
  /** What it sells, if that isn't what the app fills in. */
  currency?: string;
}

/**
 * Order matters: the USDT list below is cut from positions 1 and 2, which are neocrypto and
 * onramp. An entry inserted before them would change which providers sell USDT.
 */
const buying: Provider[] = [
  {
    id: 'mercuryo',
    title: 'Mercuryo',
    subtitle: 'Buy with a bank card',
    description: 'Card payments, done in a minute.',
    icon: 'credit-card',
    hue: 265,
    badge: 'Best rate',
  },
  {
    id: 'neocrypto',
    title: 'Neocrypto',
    subtitle: 'Card or bank transfer',
    description: 'Larger amounts and bank transfers.',
    icon: 'landmark',
    hue: 200,
  },
  {
    id: 'onramp',
    title: 'Onramp',
    subtitle: 'Local payment methods',
    description: 'The payment methods that people use where you are.',
    icon: 'map-pin',
    hue: 130,
    badge: 'New',
    badgeStyle: 'red',
  },
  {
    id: 'changer_bot',
    title: 'Changer',
    subtitle: 'Buy in a chat',
    description: 'A bot that sells Toncoin for money on your card.',
    icon: 'bot',
    hue: 20,
    url: 'https://t.me/changer_bot',
  },
  {
    id: 'resting',
    title: 'Resting',
    subtitle: 'Out of order',
    description: 'This provider takes no orders at present.',
    icon: 'moon',
    hue: 0,
    disabled: true,
  },
];

/** The app fills in TON, and knows a provider by its identifier. */
const sellingDollars = buying
  .slice(1, 3)
  .map((provider): Provider => ({ ...provider, id: `${provider.id}_usdt`, currency: 'USDT' }));

const swapping: Provider[] = [
  {
    id: 'crossing',
    title: 'Crossing',
    subtitle: 'From other chains',
    description: 'Trades the coins of other chains for Toncoin.',
    icon: 'shuffle',
    hue: 300,
  },
];

const selling: Provider[] = [
  {
    id: 'mercuryo_sell',
    title: 'Mercuryo',
    subtitle: 'Sell to a bank card',
    description: 'The money arrives on your card.',
    icon: 'credit-card',
    hue: 265,
  },
];

/** The buy and sell providers; every one of them leads to a page of this network. */
export function fiatMethods(origin: string) {
  // The single braces are not template expressions: {CUR_FROM}, {TX_ID} and the like go out
  // literally, for the app to fill in. A fixed currency takes the place of {CUR_TO}, so
  // neocrypto_usdt gets "/pay/neocrypto_usdt?from={CUR_FROM}&to=USDT" and so on, while a record
  // with its own url skips all this. In the success pattern, group 1 is the purchase:
  // "/pay/done?purchase=abc&x=1" yields "abc".
  const method = ({ icon, hue, url, currency = '{CUR_TO}', ...texts }: Provider) => ({
    ...texts,
    icon_url: `${origin}/localnet/pictures/${drawing('tile', icon, hue)}`,
    action_button: {
      title: `Continue to ${texts.title}`,
      url:
        url ??
        `${siteOrigin('pay', origin)}/pay/${texts.id}?from={CUR_FROM}&to=${currency}&purchase={TX_ID}&address={ADDRESS}`,
    },
    info_buttons: [
      { title: 'Terms', url: `${siteOrigin('pages', origin)}/pages/terms` },
      { title: 'Privacy', url: `${siteOrigin('pages', origin)}/pages/privacy` },
    ],
    successUrlPattern: { pattern: '/pay/done\\?purchase=([^&#]+)', purchaseIdIndex: 1 },
  });
  const buy = [
    { type: 'buy', title: 'Buy TON', assets: ['TON'], items: buying.map(method) },
    { type: 'buy_usdt', title: 'Buy USDT', assets: ['USDT'], items: sellingDollars.map(method) },
    {
      type: 'swap',
      title: 'Swap for TON',
      assets: ['BTC', 'ETH', 'SOL', 'XRP', 'BNB'],
      items: swapping.map(method),
    },
  ];
  const sell = [{ type: 'sell', title: 'Sell TON', assets: ['TON'], items: selling.map(method) }];
  // The groups go out twice, split into buy and sell and joined in categories. The ids in the
  // layouts must match the mapped ones, hence neocrypto_usdt beside neocrypto. Both onramp entries
  // appear just in the layouts by country.
  return {
    buy,
    sell,
    categories: [...buy, ...sell],
    defaultLayout: {
      methods: ['mercuryo', 'neocrypto', 'neocrypto_usdt', 'changer_bot', 'resting', 'mercuryo_sell'],
    },
    layoutByCountry: [
      { countryCode: 'NOKYC', methods: ['onramp', 'onramp_usdt'] },
      { countryCode: 'ES', methods: ['onramp', 'onramp_usdt', 'mercuryo', 'neocrypto', 'mercuryo_sell'] },
    ],
  };
}
