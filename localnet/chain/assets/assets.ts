import { Address, toNano } from '@ton/core';
import type { SandboxChain } from '../SandboxChain';
import { placeDns, registerDomain } from './domains';
import { mintJetton, placeJetton } from './jettons';
import { mintNft, placeCollection } from './nfts';
import { placePerson } from './people';
import { postcardSeries, postcards } from './postcards';

/** Where the app expects the master of USDT. */
const usdtMaster = Address.parseRaw('0:b113a994b5024a16719f69139328eb759596c38a25f59028b146fecdc3621dfe');

const people = ['alice', 'bob'];

/** What there is on a network beside TON. */
export interface Assets {
  jettons: { usdt: Address; pebble: Address; tram: Address };
  postcards: Address;
  /** The collection of ".ton" names. */
  domains: Address;
}

/** Puts tokens, collectibles and names on a new chain. */
export async function deployAssets(chain: SandboxChain): Promise<Assets> {
  const assets: Assets = {
    jettons: {
      usdt: await placeJetton(
        chain,
        {
          name: 'Tether USD',
          symbol: 'USD₮',
          decimals: 6,
          description: 'A dollar of the local network',
          picture: 'usdt',
        },
        usdtMaster,
      ),
      pebble: await placeJetton(chain, {
        name: 'Pebble',
        symbol: 'PBL',
        decimals: 9,
        description: 'Small change that never runs out',
        picture: 'pebble',
      }),
      tram: await placeJetton(chain, {
        name: 'Tram Ticket',
        symbol: 'TRAM',
        decimals: 0,
        description: 'One ride, wherever it goes',
        picture: 'tram',
      }),
    },
    postcards: await placeCollection(chain, postcardSeries),
    domains: await placeDns(chain),
  };
  for (const person of people) {
    const wallet = placePerson(chain, person, toNano(100));
    await registerDomain(chain, assets.domains, wallet, person, wallet);
  }
  return assets;
}

/** What a new wallet finds when its owner looks at it for the first time. */
export async function welcome(chain: SandboxChain, assets: Assets, owner: Address): Promise<void> {
  const { usdt, pebble, tram } = assets.jettons;
  await chain.fund(owner, toNano(25), 'Welcome to Verdane');
  await mintJetton(chain, usdt, owner, 120_000_000n);
  await mintJetton(chain, pebble, owner, toNano(750));
  await mintJetton(chain, tram, owner, 3n);
  await mintNft(chain, assets.postcards, owner, postcards[owner.hash[0] % postcards.length]);
}
