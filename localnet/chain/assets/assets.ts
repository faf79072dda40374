/*
 * Fills a new chain with tokens, collectibles, names, people, staking pools and a swap router, and
 * returns their addresses for later use. `deployAssets` has to run first, since `welcome` mints
 * from the contracts that it placed. The contracts go straight onto the chain, whereas names and
 * welcome gifts are made by messages to them.
 */
import { Address, toNano } from '@ton/core';
import type { SandboxChain } from '../SandboxChain';
import { type DnsZone, placeDns, registerDomain } from './domains';
import { mintJetton, placeJetton } from './jettons';
import { placeSwapRouter } from './markets';
import { mintNft, placeCollection } from './nfts';
import { placePerson } from './people';
import { postcardSeries, postcards } from './postcards';
import { type Pools, placePools } from './staking';

// Where the app expects these masters.
const usdtMaster = Address.parseRaw('0:b113a994b5024a16719f69139328eb759596c38a25f59028b146fecdc3621dfe');
const jusdtMaster = Address.parseRaw('0:729c13b6df2c07cbf0a06ab63d34af454f3d320ec1bcd8fb5c6d24d0806a17c2');
const notcoinMaster = Address.parseRaw('0:2f956143c461769579baef2e32cc2d7bc18283f40d20bb03e432cd603ac33ffc');

/** What there is on a network beside TON. */
export interface Assets {
  jettons: Record<'usdt' | 'jusdt' | 'notcoin' | 'pebble' | 'tram', Address>;
  postcards: Address;
  /**
   * The zone, not just an address, because `registerDomain` also needs its suffix and picture.
   */
  domains: DnsZone;
  usernames: DnsZone;
  /** Each has a ".ton" name. The exchange asks for a memo. */
  people: Record<'alice' | 'bob' | 'exchange', Address>;
  pools: Pools;
  /** What the liquid pool gives for a stake. */
  liquidJetton: Address;
  swapRouter: Address;
}

/** Puts tokens, collectibles and names on a new chain. */
export async function deployAssets(chain: SandboxChain): Promise<Assets> {
  // The fields are evaluated from top to bottom, so one placement ends before the next begins.
  // Masters with a given address stay there whatever their description says; Pebble and Tram get
  // theirs from code and data, so editing their texts moves them. The two spreads supply the name
  // zones, and the pools with their liquid jetton.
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
      jusdt: await placeJetton(
        chain,
        {
          name: 'jUSDT',
          symbol: 'jUSDT',
          decimals: 6,
          description: 'The bridged dollar that came before USD₮',
          picture: 'tile-dollar-sign-150',
        },
        jusdtMaster,
      ),
      notcoin: await placeJetton(
        chain,
        {
          name: 'Notcoin',
          symbol: 'NOT',
          decimals: 9,
          description: 'What vouchers are exchanged for',
          picture: 'tile-triangle-40',
        },
        notcoinMaster,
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
    ...(await placeDns(chain)),
    people: {
      alice: placePerson(chain, 'alice', toNano(100)),
      bob: placePerson(chain, 'bob', toNano(100)),
      exchange: placePerson(chain, 'exchange', toNano(100)),
    },
    ...(await placePools(chain)),
    swapRouter: await placeSwapRouter(chain),
  };
  // Names can be registered only now that the ".ton" collection is on the chain. Each person's
  // wallet both owns its name and is what the name leads to.
  for (const [person, wallet] of Object.entries(assets.people)) {
    await registerDomain(chain, assets.domains, wallet, person, wallet);
    chain.directory.enter(wallet, { name: `${person}.ton` });
  }
  // The loop has already entered this wallet as "exchange.ton", so this call must follow it for
  // the display name to be the last one entered.
  chain.directory.enter(assets.people.exchange, { name: 'Harbour Exchange', memoRequired: true });
  return assets;
}

/** What a new wallet finds when its owner looks at it for the first time. */
export async function welcome(chain: SandboxChain, assets: Assets, owner: Address): Promise<void> {
  const { usdt, pebble, tram } = assets.jettons;
  await chain.fund(owner, toNano(25), 'Welcome to Verdane');
  // 120 USD₮, as the token has 6 decimals.
  await mintJetton(chain, usdt, owner, 120_000_000n);
  await mintJetton(chain, pebble, owner, toNano(750));
  await mintJetton(chain, tram, owner, 3n);
  // The first byte of the address hash picks the postcard, so a wallet gets the same one on every
  // new chain. With 6 postcards, a byte of 200 would give index 2.
  await mintNft(chain, assets.postcards, owner, postcards[owner.hash[0] % postcards.length]);
}
