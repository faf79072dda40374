import { excludeUndefinedValues } from '@/utils/excludeUndefinedValues';
import { Address, type FormatOptions } from './Address';

/** Prints addresses with the same options everywhere, so that callers needn't know the network. */
export class AddressFormatter {
  readonly compare = Address.compare;
  readonly isValid = Address.isValid;
  readonly toShort = Address.toShort;
  readonly fromPubkey = Address.fromPubkey;

  constructor(private readonly options: FormatOptions) {}

  parse(text: string, options: FormatOptions = {}) {
    return new Address(text, { ...this.options, ...excludeUndefinedValues(options) });
  }
}
