/*
 * Checks how the indexer's NFT is turned into the record that screens hold. The table lays fields
 * over a fixture and names only the part of the record they affect; the last test switches a
 * config flag and compares address prefixes.
 */
import { config } from '@/wallet/config/config';
import { createNft, OWNER } from '@/wallet/testing/fixtures';
import { mapNewNftToOldNftData } from './OldNftItem';

/**
 * The wallet's address is passed through unparsed, so a plain phrase can stand for it and show
 * where it ends up.
 */
const map = (fields: object) => mapNewNftToOldNftData(createNft(fields), 'the wallet');
const external_url = 'https://market.example';
/**
 * The wanted size comes second, so taking simply the first preview would fail.
 */
const previews = ['100x100', '500x500'].map((resolution) => ({ resolution, url: `/${resolution}` }));

test.each([
  [
    {},
    {
      ownerAddress: '',
      name: undefined,
      ownerAddressToDisplay: undefined,
      content: { image: { baseUrl: undefined } },
    },
  ],
  [
    { sale: {}, previews },
    { ownerAddressToDisplay: 'the wallet', content: { image: { baseUrl: '/500x500' } } },
  ],
  [{ sale: { owner: { address: OWNER } } }, { ownerAddressToDisplay: OWNER }],
  [{ metadata: { name: ' Fox ', external_url } }, { name: 'Fox', marketplaceURL: undefined }],
  [{ metadata: { marketplace: 'Market', external_url } }, { marketplaceURL: external_url }],
])('an item with %j', (fields, record) => {
  expect(map(fields)).toMatchObject(record);
});

test("the address style changes the owner's address, not the item's", async () => {
  const readPrefixes = async (address_style_nobounce: boolean) => {
    // The mapper reads the flag when it is called, so the config must be set before `map`.
    await config.set({ flags: { address_style_nobounce } });
    const { address, ownerAddress, owner } = map({ owner: { address: OWNER } });
    return [address.slice(0, 2), ownerAddress.slice(0, 2), owner?.address];
  };
  expect(await readPrefixes(false)).toEqual(['EQ', 'EQ', OWNER]);
  expect(await readPrefixes(true)).toEqual(['EQ', 'UQ', OWNER]);
});
