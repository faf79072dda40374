/*
 * Holds the sample links of the deeplink page, in groups by heading. Every link is a function of
 * the developer's address and runs on the tap, which matters for requests that expire. Links of
 * the NFT group name a request on the test server and pass its details in the query, while the
 * inline one carries the whole request within itself. Amounts of TON are in nanotons, so 100000000
 * is 0.1 TON.
 */
import type { DeeplinkResolveOptions } from '@/navigation/links';
import { APP_LINK_HOST } from '@/utils/release';
import { encodeObj } from '@/utils/texts/base64';
import { newCollection } from './new-collection';
import { commentPayload, getExpiresSec, getOwnAddress, makeTwoTransfers, sampleAddresses } from './samples';

/**
 * The title is also the React key of its button. The page flattens all groups into one list, so a
 * title must be unique across groups and differ from the headings.
 */
interface DeeplinkExample {
  title: string;
  /** Gets the developer's own address. */
  getLink(own: string): string;
  /**
   * Handed to the link resolver next to the link, for what the link itself does not say.
   */
  options?: DeeplinkResolveOptions;
}

const APP = `https://${APP_LINK_HOST}`;

/** Whoever tries these requests runs a server that answers them. */
const TEST_SERVER = 'txrequests.example';
/**
 * The server's host and path follow the route as plain segments, without a scheme. Each example
 * appends a file name and a query.
 */
const REQUEST = `${APP}/v1/txrequest-url/${TEST_SERVER}/api`;
/**
 * Escaped because it is a URL inside a query value: its colon becomes %3A and each slash %2F, so
 * it cannot be confused with the link around it.
 */
const ITEM_CONTENTS = encodeURIComponent('https://nfts.example/items/');

const { account, collection, item, sale, jetton } = sampleAddresses;

/**
 * Has to run on the tap: the expiry lies 600 seconds ahead of the call, and one computed at load
 * would grow stale while the app stays open. The same moment fills valid_until and expires_sec.
 * The callback and the return share one address, and broadcast is true here, unlike in the raw
 * signing examples.
 */
function makeInlineRequest() {
  const expires_sec = getExpiresSec();
  const params = { source: getOwnAddress(), valid_until: expires_sec, messages: makeTwoTransfers() };
  const done = `https://${TEST_SERVER}/api/complete`;
  return {
    version: '0',
    body: {
      type: 'sign-raw-payload',
      params,
      default: params,
      response_options: { callback_url: done, return_url: done, broadcast: true },
      expires_sec,
    },
  };
}

const signRaw: DeeplinkExample[] = [
  {
    title: 'Transfer with bin (text comment)',
    // The payload consists of letters and digits only, so it needs no escaping; another one in
    // base64 might contain a plus or a slash and would.
    getLink: (own) => `${APP}/transfer/${own}?amount=10000000&bin=${commentPayload}`,
  },
  {
    title: 'Transfer with init (deploy collection)',
    // On TON a contract's address follows from its initial state, so the address and the init must
    // come from the same newCollection. The init is escaped to survive the query.
    getLink: () =>
      `${APP}/transfer/${newCollection.address}?amount=50000000&init=${encodeURIComponent(newCollection.stateInit)}`,
  },
  {
    title: 'Two transfers (txrequest-inline)',
    getLink: () => `${APP}/v1/txrequest-inline/${encodeObj(makeInlineRequest())}`,
  },
];

const nft: DeeplinkExample[] = [
  {
    title: 'nft-single-deploy',
    getLink: (own) =>
      `${REQUEST}/nft-single-deploy.json?ownerAddress=${own}&itemContentUri=0.json&amount=100000000`,
  },
  {
    title: 'nft-item-deploy',
    // Attaches 0.1 TON, of which 0.05 is named as the forward amount; keep the second below the
    // first when changing them.
    getLink: (own) =>
      `${REQUEST}/nft-item-deploy.json?ownerAddress=${own}&itemContentUri=0.json&nftCollectionAddress=${collection}&itemIndex=0&amount=100000000&forwardAmount=50000000&nftItemContentBaseUri=${ITEM_CONTENTS}`,
  },
  {
    title: 'nft-collection-deploy',
    getLink: (own) =>
      `${REQUEST}/nft-collection-deploy.json?ownerAddress=${own}&royaltyAddress=${own}&amount=100000000&nftItemContentBaseUri=${ITEM_CONTENTS}`,
  },
  {
    title: 'nft-sale-place-getgems',
    getLink: (own) =>
      `${REQUEST}/nft-sale-place-getgems.json?ownerAddress=${own}&nftItemAddress=${item}&fullPrice=1000000000`,
  },
  {
    title: 'nft-transfer',
    getLink: () =>
      `${REQUEST}/nft-transfer.json?newOwnerAddress=${account}&nftItemAddress=${item}&amount=100000000&forwardAmount=20000000&text=just%20message`,
  },
  {
    title: 'nft-sale-cancel',
    getLink: (own) =>
      `${REQUEST}/nft-sale-cancel.json?nftItemAddress=${item}&saleAddress=${sale}&ownerAddress=${own}&amount=1100000000`,
  },
  {
    title: 'nft-change-owner',
    getLink: () =>
      `${REQUEST}/nft-change-owner.json?newOwnerAddress=${account}&nftCollectionAddress=${collection}&amount=100000000`,
  },
  {
    title: 'nft-sale-place',
    // The own address plays both marketplace and royalty receiver. Of the full price of 1 TON, the
    // fee and the royalty are 0.1 TON each.
    getLink: (own) =>
      `${REQUEST}/nft-sale-place.json?marketplaceAddress=${own}&nftItemAddress=${item}&fullPrice=1000000000&marketplaceFee=100000000&royaltyAddress=${own}&royaltyAmount=100000000&amount=100000000`,
  },
  {
    title: 'Deploy',
    getLink: () => `${REQUEST}/deploy.json?address=${account}&stateInitHex=&amount=100000000`,
  },
];

const other: DeeplinkExample[] = [
  {
    title: 'Open transfer with amount',
    getLink: (own) => `${APP}/transfer/${own}?amount=100000&text=test`,
  },
  {
    title: 'Open transfer with huge amount',
    // Comes to 100,000 TON, to see how the transfer screen copes with a sum beyond an ordinary
    // balance.
    getLink: (own) => `${APP}/transfer/${own}?amount=100000000000000&text=test`,
  },
  {
    title: 'Open transfer with santa tokens',
    // With a jetton given, the amount counts that token's smallest units and not nanotons.
    getLink: (own) => `${APP}/transfer/${own}?amount=2000000000000000&jetton=${jetton}&text=test`,
  },
  {
    title: 'Open transfer with amount (mercuryo)',
    // The method is passed through options, since the link has no such parameter.
    getLink: (own) => `ton://transfer/${own}?amount=100000&text=test`,
    options: { params: { methodId: 'mercuryo_sell' } },
  },
  { title: 'Open empty transfer and ton://', getLink: () => 'ton://transfer' },
  {
    title: 'Ton Connect (getgems example)',
    // The page value decodes to a slash and a question mark; unescaped, they would blur into the
    // link's own syntax.
    getLink: () => `${APP}/ton-login/nfts.example/vd?id=a1B2c3D4e5F6g7H8i9J0kL&page=%2F%3F`,
  },
  {
    title: 'Subscribe with delay 1s',
    getLink: () => `${APP}/subscribe/5f0c6d1e2a3b4c5d6e7f8091`,
    options: { delay: 1000 },
  },
  { title: 'Buy TON', getLink: () => `${APP}/buy-ton` },
];

/**
 * The keys are the headings on the page, shown in this order. DevDeeplinking looks for the exact
 * key Other to put a gap before it, so rename both together.
 */
export const deeplinkExamples = {
  'sign-raw-payload': signRaw,
  'NFT (txrequest-url)': nft,
  Other: other,
};
