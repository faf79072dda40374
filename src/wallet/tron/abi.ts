/*
 * Turns values into ABI-encoded hex and hashes hex or text with Keccak-256. encodeTronParams picks
 * an encoder by type name for each value, and tuple joins the results into one head followed by
 * the dynamic tails. Between these functions values travel as bare hex digits, two to a byte, so
 * digit counts are halved wherever a length or an offset is written.
 */
import { keccak_256 } from '@noble/hashes/sha3.js';
import { hex, utf8 } from '@scure/base';
import { ADDRESS_PREFIX_REGEX, TronAddress } from './TronAddress';

// The contract ABI's standard encoding, for the types that a relay request has. Bytes are "0x" and hex digits.

type Uint = number | string;
type Message = readonly [to: string, value: Uint, data: string];

interface Values {
  /** In Base58. */
  address: string;
  bytes32: string;
  uint32: Uint;
  uint256: Uint;
  'tuple(address,uint256,bytes)[]': readonly Message[];
}
type AbiType = keyof Values;

/** Hex digits. A dynamic value stands behind all others, and its offset in its place. */
type Encoded = { digits: string; isDynamic?: boolean };

const WORD_DIGITS = 64;
const strip = (bytes: string) => bytes.replace(/^0x/, '');

/**
 * Wrapping to the width changes a negative or too large number, and the difference is what throws:
 * 2 ** 32 wraps to 0 as a uint32. Whatever the width, the result fills a whole word. It also
 * encodes bytes32, whose hex BigInt reads as a number.
 */
function uint(value: Uint, bits = 256): Encoded {
  const number = BigInt(value);
  if (BigInt.asUintN(bits, number) !== number) {
    throw new RangeError(`${value} is no uint${bits}`);
  }
  return { digits: number.toString(16).padStart(WORD_DIGITS, '0') };
}

const address = (base58: string) =>
  uint(TronAddress.base58Tohex(base58).replace(ADDRESS_PREFIX_REGEX, '0x'), 160);

/**
 * The length comes first, then the digits, filled with zeros on the right to whole words: 33 bytes
 * are 66 digits and become 128. Empty data is just the length word.
 */
const withLength = (length: number, digits: string): Encoded => ({
  digits: uint(length).digits + digits.padEnd(Math.ceil(digits.length / WORD_DIGITS) * WORD_DIGITS, '0'),
  isDynamic: true,
});

const bytes = (value: string) => withLength(strip(value).length / 2, strip(value));

function tuple(members: readonly Encoded[]) {
  let head = '';
  let tail = '';
  for (const { digits, isDynamic } of members) {
    // An offset counts bytes from the start of this tuple, past the whole head and the tails so
    // far. For the bytes of a message that is (3 * 64 + 0) / 2 = 96.
    head += isDynamic ? uint((members.length * WORD_DIGITS + tail.length) / 2).digits : digits;
    tail += isDynamic ? digits : '';
  }
  return head + tail;
}

const message = ([to, value, data]: Message): Encoded => ({
  digits: tuple([address(to), uint(value), bytes(data)]),
  isDynamic: true,
});

const encoders: { [Type in AbiType]: (value: Values[Type]) => Encoded } = {
  address,
  bytes32: uint,
  uint32: (value) => uint(value, 32),
  uint256: uint,
  'tuple(address,uint256,bytes)[]': (messages) => withLength(messages.length, tuple(messages.map(message))),
};

const encode = <Type extends AbiType>(type: Type, value: Values[Type]) => encoders[type](value);

export const encodeTronParams = <const Types extends readonly AbiType[]>(
  types: Types,
  values: { [Index in keyof Types]: Values[Types[Index]] },
) => `0x${tuple(types.map((type, index) => encode(type, values[index])))}`;

export const encodePackedBytes = (parts: readonly string[]) => `0x${parts.map(strip).join('')}`;

/** Of the bytes that a text with "0x" spells, else of the text's UTF-8. */
export const keccak256 = (text: string) =>
  `0x${hex.encode(keccak_256(text.startsWith('0x') ? hex.decode(strip(text)) : utf8.decode(text)))}`;
