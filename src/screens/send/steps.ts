import { isValidAddress } from '@/wallet/address/helpers';
import type { SendRouteParams } from './feature';

export enum SendSteps {
  ADDRESS = 0,
  AMOUNT = 1,
  CONFIRM = 2,
}

/** A request that names everything has only to be confirmed. */
export function getInitialStep({ address, amount, fee }: SendRouteParams) {
  const isComplete = isValidAddress(address) && [amount, fee].every((value) => value && value !== '0');
  return isComplete ? SendSteps.CONFIRM : SendSteps.ADDRESS;
}
