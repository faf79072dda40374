import { Address as TonAddress } from '@ton/core';
import { excludeUndefinedValues } from '@/utils/excludeUndefinedValues';
import { type AddressForms, shorten } from './forms';
import { fromPubkey } from './fromPubkey';
import { type AnyAddress, tonAddress } from './tonAddress';

interface FormatFlags {
  bounceable: boolean;
  testOnly: boolean;
  urlSafe: boolean;
}

/** A flag may follow what changes later, such as the current wallet's network: it is asked at each formatting. */
export type FormatOptions = { [Flag in keyof FormatFlags]?: boolean | (() => boolean) };
type CallOptions = Partial<FormatFlags>;

const defaults: FormatFlags = { bounceable: true, testOnly: false, urlSafe: true };

/** Null for a text that is no address. */
function read(text: string | null | undefined) {
  try {
    return TonAddress.parse(text ?? '');
  } catch {
    return null;
  }
}

const evaluate = (flag: boolean | (() => boolean)) => (typeof flag === 'function' ? flag() : flag);

/** An address, parsed once and printed in the forms that the app uses. */
export class Address {
  static readonly fromPubkey = fromPubkey;
  static readonly toShort = shorten;

  readonly address: TonAddress;
  readonly formatOptions: Required<FormatOptions>;

  /** Throws for a text that is no address. */
  constructor(source: AnyAddress, options: FormatOptions = {}) {
    this.address = tonAddress(source);
    this.formatOptions = { ...defaults, ...excludeUndefinedValues(options) };
  }

  static parse(text: string, options?: FormatOptions) {
    return new Address(text, options);
  }

  static isValid(text: string | null | undefined) {
    return read(text) !== null;
  }

  /** What a friendly text asks for; a raw one always bounces. Throws for a text that is no address. */
  static isBounceable(text: string) {
    return Address.readFlags(text).isBounceable;
  }

  static isTestnet(text: string) {
    return Address.readFlags(text).isTestOnly;
  }

  /** Whether two texts name the same account, in whatever forms. */
  static compare(one: string | null | undefined, other: string | null | undefined) {
    const address = read(one);
    const otherAddress = read(other);
    return address !== null && otherAddress !== null && address.equals(otherAddress);
  }

  private static readFlags(text: string) {
    return TonAddress.isFriendly(text)
      ? TonAddress.parseFriendly(text)
      : { address: TonAddress.parse(text), isBounceable: true, isTestOnly: false };
  }

  mergeOptions(options: CallOptions = {}): FormatFlags {
    const { bounceable, testOnly, urlSafe } = this.formatOptions;
    return {
      bounceable: evaluate(bounceable),
      testOnly: evaluate(testOnly),
      urlSafe: evaluate(urlSafe),
      ...excludeUndefinedValues(options),
    };
  }

  toAll(options?: CallOptions): AddressForms {
    const friendly = this.toFriendly(options);
    return { friendly, raw: this.toRaw(), short: shorten(friendly) };
  }

  toFriendly(options?: CallOptions) {
    return this.address.toString(this.mergeOptions(options));
  }

  toRaw() {
    return this.address.toRawString();
  }

  toString(options?: CallOptions) {
    return this.toFriendly(options);
  }

  toShort(length?: number) {
    return shorten(this.toFriendly(), length);
  }
}
