import { Address } from '@ton/core';

const tonDiamonds = {
  mainnet: Address.parse('EQAG2BH0JlmFkbMrLEnyn2bIITaOSssd4WdisE4BdFMkZbir'),
  testnet: Address.parse('EQDR1lqTwhPJKjkEbICwXBbarhxCKXqNOlRTDMMbxbqambV0'),
};

const telegramNumbers = Address.parse('EQAOQdwdw8kGftJCSFgOErM1mBjYPe4DBPq8-AhF6vr9si5N');

interface CollectionItem {
  collection?: { address?: string };
  metadata?: { theme?: { main?: string } };
}

function isFrom(collection: Address, item?: CollectionItem | null) {
  try {
    return collection.equals(Address.parse(item?.collection?.address ?? ''));
  } catch {
    return false;
  }
}

/** TON Diamonds give their owner an accent colour; one without a colour doesn't count. */
export function checkIsTonDiamondsNFT(nft: CollectionItem | null | undefined, isTestnet: boolean) {
  const collection = isTestnet ? tonDiamonds.testnet : tonDiamonds.mainnet;
  return isFrom(collection, nft) && Boolean(nft?.metadata?.theme?.main);
}

/** Anonymous Telegram numbers have the same collection on both networks. */
export const checkIsTelegramNumbersNFT = (nft?: CollectionItem | null) => isFrom(telegramNumbers, nft);
