/*
 * Gives a wallet its collectibles in three rounds that run one after another. Gifts are minted
 * straight to the owner, names are registered and aged, and then the wallet trades. Where a trade
 * needs another party, the faucet owns the item first, and the wallet bids or pays through its own
 * messages.
 */
import { internal, toNano } from '@ton/core';
import { mintNft } from '../chain';
import { ageDomain, domainRenewal, registerDomain } from '../chain/assets/domains';
import { placeAuction, placeSale } from '../chain/assets/markets';
import { pictureUrl } from '../chain/assets/metadata';
import { giveSingleNft } from '../chain/assets/nfts';
import { postcards } from '../chain/assets/postcards';
import { nftTransfer } from '../chain/assets/transfers';
import { faucetAddress } from '../chain/faucet';
import type { Recipient } from './Recipient';

/**
 * Metadata holds text, so the list of traits goes in as JSON: Size and Small give
 * [{"trait_type":"Size","value":"Small"}].
 */
const attribute = (trait_type: string, value: string) => JSON.stringify([{ trait_type, value }]);

/** A collectible of every kind: given, bought, on sale, bid for. */
export async function giveCollectibles(wallet: Recipient): Promise<void> {
  await giveItems(wallet);
  await giveNames(wallet);
  await trade(wallet);
}

async function giveItems({ address: owner, chain, curiosities }: Recipient): Promise<void> {
  await mintNft(chain, curiosities.diamonds, owner, {
    name: 'TON Diamond #42',
    image: pictureUrl('diamond'),
    image_diamond: pictureUrl('diamond'),
    lottie: '/localnet/pictures/diamond-turning.json',
    animation_url: '/localnet/pictures/diamond-turning.webm',
    theme: JSON.stringify({ main: '#9B78FA' }),
    attributes: attribute('Size', 'Small'),
  });
  // The nominal keeps its commas in the attribute too, so whoever counts with it must strip them
  // first.
  for (const amount of ['10,000', '1,000,000']) {
    await mintNft(chain, curiosities.vouchers, owner, {
      name: `${amount} NOT Voucher`,
      image: pictureUrl('tile-ticket-40'),
      attributes: attribute('Nominal', amount),
    });
  }
  await mintNft(chain, curiosities.passes, owner, {
    name: 'Reading Club',
    image: pictureUrl('tile-id-card-330'),
    buttons: JSON.stringify([{ label: 'Open the club', uri: 'https://club.site.localhost/club' }]),
  });
  await mintNft(chain, curiosities.numbers, owner, {
    name: '+888 0123 4567',
    image: pictureUrl('tile-phone-200'),
  });
  await mintNft(chain, curiosities.sketches, owner, { name: 'Bridge', image: pictureUrl('tile-brush-300') });
  await giveSingleNft(chain, owner, { name: 'One of a kind', image: pictureUrl('tile-gem-160') });
  await mintNft(chain, curiosities.doodles, owner, { name: 'Squiggle', image: pictureUrl('tile-pencil-20') });
  await mintNft(chain, curiosities.baits, owner, {
    name: 'You won 1,000 TON',
    image: pictureUrl('tile-gift-0'),
  });
}

async function giveNames(wallet: Recipient): Promise<void> {
  const { address: owner, chain, assets } = wallet;
  // Three bytes of the address, as six hex digits, keep the names of different wallets apart: a
  // hash that begins with 07 07 07 gives rich070707.
  const label = `rich${owner.hash.toString('hex', 0, 3)}`;
  const domain = await registerDomain(chain, assets.domains, owner, label, owner);
  await wallet.send(domain, '0.02', domainRenewal);
  await registerDomain(chain, assets.usernames, owner, label);
  // Places 0 to 4 leave 3, 9, 15, 21 and 27 days, so each of these domains lapses within a month,
  // in the order of the list.
  for (const [place, name] of ['harbour', 'lantern', 'meadow', 'orchard', 'pebbles'].entries()) {
    const lapsing = await registerDomain(chain, assets.domains, owner, `${name}-${label}`);
    // An hour more than whole days, since the wallet rounds down.
    const daysLeft = 3 + place * 6;
    // Counted back from a term of 366 days: "harbour" ages by 363 days less an hour, 31,359,600
    // seconds, and has 3 days and an hour left.
    await ageDomain(chain, lapsing, (366 - daysLeft) * 86_400 - 3600);
  }

  // The faucet owns the lot, so the wallet's 6 TON are a bid for somebody else's name.
  const lot = await registerDomain(chain, assets.usernames, faucetAddress, `${label}_lot`);
  await wallet.send(await placeAuction(chain, lot), '6');
}

async function trade(wallet: Recipient): Promise<void> {
  const { address: owner, chain, assets } = wallet;

  const bought = await mintNft(chain, assets.postcards, faucetAddress, postcards[0]);
  // The sale contract has to exist before the item can be handed to it, and must hold the item
  // before the wallet pays. The 4.1 TON cover the price of 4 and leave 0.1 for the way.
  const shop = await placeSale(chain, bought, faucetAddress, toNano(4));
  const handover = nftTransfer({ to: shop, excessTo: faucetAddress });
  await chain.pay([internal({ to: bought, value: toNano('0.05'), body: handover })]);
  await wallet.send(shop, '4.1');

  // Here the wallet is the seller and hands the item over itself. Nobody buys it, so it stays on
  // sale for 9 TON.
  const offered = await mintNft(chain, assets.postcards, owner, postcards[1]);
  const sale = await placeSale(chain, offered, owner, toNano(9));
  await wallet.send(offered, '0.05', nftTransfer({ to: sale, excessTo: owner }));
}
