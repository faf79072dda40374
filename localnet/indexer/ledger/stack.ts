import { Address, beginCell, Cell, type TupleItem, TupleReader } from '@ton/core';
import { attempt } from './bodies';

export interface StackRecord {
  type: 'cell' | 'num' | 'nan' | 'null' | 'tuple';
  cell?: string;
  num?: string;
  tuple?: StackRecord[];
}

export function hexNumber(value: bigint): string {
  return value < 0n ? `-0x${(-value).toString(16)}` : `0x${value.toString(16)}`;
}

/** What a get-method left, in the form in which it travels as JSON. */
export function stackRecord(item: TupleItem): StackRecord {
  switch (item.type) {
    case 'null':
    case 'nan':
      return { type: item.type };
    case 'int':
      return { type: 'num', num: hexNumber(item.value) };
    case 'tuple':
      return { type: 'tuple', tuple: item.items.map(stackRecord) };
    default:
      return { type: 'cell', cell: item.cell.toBoc().toString('hex') };
  }
}

/** An argument as callers write it: a whole number, an address, or a bag of cells in hex or base64. */
export function parseArgument(text: string): TupleItem {
  if (/^-?\d+$|^0x[0-9a-f]+$/i.test(text)) {
    const value = BigInt(text);
    if (BigInt.asIntN(257, value) !== value) throw new RangeError('The machine counts up to 257 bits');
    return { type: 'int', value };
  }
  const address = attempt(() => Address.parse(text));
  if (address) return { type: 'slice', cell: beginCell().storeAddress(address).endCell() };
  return { type: 'slice', cell: /^[0-9a-f]+$/i.test(text) ? Cell.fromHex(text) : Cell.fromBase64(text) };
}

/** Results that callers want by name, for the methods whose results have names. */
const decoders: Readonly<Record<string, (stack: TupleReader) => object>> = {
  get_balances: (stack) => ({
    ton_balance: stack.readBigNumber(),
    total_restricted_value: stack.readBigNumber(),
    total_locked_value: stack.readBigNumber(),
  }),
  get_wallet_address: (stack) => ({ jetton_wallet_address: stack.readAddress().toRawString() }),
  get_last_fill_up_time: (stack) => ({ last_fill_up_time: stack.readNumber() }),
};

export function decodeStack(method: string, stack: TupleItem[]): object | undefined {
  const decode = Object.hasOwn(decoders, method) ? decoders[method] : undefined;
  return decode && attempt(() => decode(new TupleReader(stack)));
}
