import { createNft, rawAddress } from '../testing/fixtures';
import { makeCustomNftItem } from './CustomNftItem';

const collection = { address: rawAddress(4), name: 'Names' };
const previews = ['100x100', '500x500'].map((resolution) => ({ resolution, url: `${resolution}.png` }));

test.each([
  [
    { dns: 'alice.ton', collection },
    { name: 'alice.ton', isDomain: true, isUsername: false },
  ],
  [
    { dns: 'alice.t.me', collection, trust: 'whitelist' },
    { name: '@alice', isUsername: true, collection: { name: 'TON DNS' } },
  ],
  [
    { dns: 'casino.t.me', collection, trust: 'none' },
    { name: 'casino.t.me', isUsername: false, collection },
  ],
  [
    { metadata: { name: 'Harbour' }, collection },
    { name: 'Harbour', isDomain: false, collection },
  ],
  [{ metadata: { name: '' } }, { name: '0:00...0003' }],
  [{ previews }, { image: { preview: null, small: '100x100.png', medium: '500x500.png', large: null } }],
])('%j is shown as %j', (fields, expected) => {
  expect(makeCustomNftItem(createNft(fields))).toMatchObject(expected);
});
