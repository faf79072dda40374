import { Address } from '@ton/core';
import { checkIsTelegramNumbersNFT, checkIsTonDiamondsNFT } from './nft-collections';

const diamonds = 'EQAG2BH0JlmFkbMrLEnyn2bIITaOSssd4WdisE4BdFMkZbir';
const testDiamonds = 'EQDR1lqTwhPJKjkEbICwXBbarhxCKXqNOlRTDMMbxbqambV0';
const numbers = 'EQAOQdwdw8kGftJCSFgOErM1mBjYPe4DBPq8-AhF6vr9si5N';

const item = (address?: string, main = '#fff') => ({
  collection: { address },
  metadata: { theme: { main } },
});

test.each([
  ['of the main network', item(diamonds), false, true],
  ['with a raw address', item(Address.parse(diamonds).toRawString()), false, true],
  ['of the test network', item(testDiamonds), true, true],
  ['of the other network', item(diamonds), true, false],
  ['without a colour', item(diamonds, ''), false, false],
  ['without a readable address', item('diamonds'), false, false],
  ['without a collection', {}, false, false],
  ['that is none', null, false, false],
])('an NFT %s', (_case, nft, isTestnet, isDiamond) => {
  expect(checkIsTonDiamondsNFT(nft, isTestnet)).toBe(isDiamond);
});

test('a Telegram number needs no colour', () => {
  expect(checkIsTelegramNumbersNFT(item(numbers, ''))).toBe(true);
  expect(checkIsTelegramNumbersNFT(item(diamonds))).toBe(false);
});
