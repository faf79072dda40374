import type { ImageSourcePropType } from 'react-native';
import { PoolImplementationType } from '@/wallet/indexer/words';

export const whalesIconSource: ImageSourcePropType = require('@verdane/uikit/assets/staking/whales.png');
export const tfIconSource: ImageSourcePropType = require('@verdane/uikit/assets/staking/tf.png');
export const liquidTfIconSource: ImageSourcePropType = require('@verdane/uikit/assets/staking/tonstakers.png');

const implementationIcons = new Map<string, ImageSourcePropType>([
  [PoolImplementationType.Whales, whalesIconSource],
  [PoolImplementationType.Tf, tfIconSource],
  [PoolImplementationType.LiquidTF, liquidTfIconSource],
]);

/** The logo of a kind of pool contract; nothing for a kind that the app doesn't know. */
export const getImplementationIcon = (implementation: string) => implementationIcons.get(implementation);
