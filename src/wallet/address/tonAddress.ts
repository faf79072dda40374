import { Address as TonAddress } from '@ton/core';

/** A text in raw or friendly form, the TON library's address, or whatever holds one. */
export type AnyAddress = string | TonAddress | { readonly address: TonAddress };

/** The address as the TON library takes it. Throws for a text that is none. */
export function tonAddress(value: AnyAddress): TonAddress {
  if (typeof value === 'string') {
    return TonAddress.parse(value);
  }
  return 'address' in value ? value.address : value;
}
