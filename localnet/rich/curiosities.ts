/*
 * Deploys the tokens and collections that show a wallet's rarer cases: locks, airdrops, strangers'
 * tokens and collections of little trust. Two small helpers fill in what the entries have in
 * common, and each entry states only how it differs. The result is handed on to the steps that
 * give these things away, which mint by its fields.
 */
import { Address, toNano } from '@ton/core';
import type { SandboxChain } from '../chain';
import { type JettonDescription, placeJetton } from '../chain/assets/jettons';
import { pictureUrl } from '../chain/assets/metadata';
import { placeCollection } from '../chain/assets/nfts';
import { vouchersAddress } from '../chain/assets/vouchers';

// Where the app expects these collections.
const diamondsAddresses = {
  mainnet: Address.parse('EQAG2BH0JlmFkbMrLEnyn2bIITaOSssd4WdisE4BdFMkZbir'),
  testnet: Address.parse('EQDR1lqTwhPJKjkEbICwXBbarhxCKXqNOlRTDMMbxbqambV0'),
};
/**
 * One address for both networks, unlike the diamonds.
 */
const numbersAddress = Address.parse('EQAOQdwdw8kGftJCSFgOErM1mBjYPe4DBPq8-AhF6vr9si5N');

/**
 * The rule deployed here and the grant in giveTokens share this amount, so the two can't drift
 * apart.
 */
export const AIRDROP = toNano(400);
const LOCK_SECONDS = 90 * 86_400;

/**
 * Follows the returned object, so a new entry there needs no second declaration.
 */
export type Curiosities = Awaited<ReturnType<typeof deployCuriosities>>;

/** The tokens and collections that only a rich wallet meets. */
export async function deployCuriosities(chain: SandboxChain) {
  // The rest comes last and wins over the defaults: the fake dollar gets 6 decimals in place of 9.
  // Pictures get their "tile-" here, whereas collections name theirs in full.
  const token = (name: string, symbol: string, picture: string, rest: Partial<JettonDescription>) =>
    placeJetton(chain, { name, symbol, picture: `tile-${picture}`, decimals: 9, description: name, ...rest });
  const collection = (name: string, picture: string, options?: Parameters<typeof placeCollection>[2]) =>
    placeCollection(
      chain,
      { name, description: `${name} of the local network`, image: pictureUrl(picture) },
      options,
    );

  // The entries are awaited in turn, so no two deployments run at once. The lock's end is fixed at
  // this moment: a wallet that is welcomed later with the same curiosities gets the same date, not
  // 90 days of its own.
  return {
    locked: await token('Seedling', 'SEED', 'sprout-110', {
      rules: { lockedUntil: chain.now() + LOCK_SECONDS },
    }),
    compressed: await token('Raindrop', 'DROP', 'droplet-200', { rules: { airdrop: AIRDROP } }),
    nonTransferable: await token('Merit Badge', 'MERIT', 'award-45', { rules: { isTransferable: false } }),
    unverified: await token('The Moonshot Token With A Very Long Name', 'MOONSHOT', 'rocket-280', {
      isStrangers: true,
    }),
    fake: await token('Tether USD', 'USD₮', 'dollar-sign-140', { isStrangers: true, decimals: 6 }),

    diamonds: await collection('TON Diamonds', 'diamond', { address: diamondsAddresses[chain.network] }),
    vouchers: await collection('Notcoin Vouchers', 'tile-ticket-40', { address: vouchersAddress }),
    passes: await collection('Club Passes', 'tile-id-card-330'),
    numbers: await collection('Anonymous Telegram Numbers', 'tile-phone-200', { address: numbersAddress }),
    sketches: await collection('Sketches', 'tile-brush-300', { trust: 'graylist' }),
    doodles: await collection('Doodles', 'tile-pencil-20', { trust: 'none' }),
    baits: await collection('Free Prizes', 'tile-gift-0', { trust: 'blacklist' }),
  };
}
