import type { Address, Cell, TupleReader } from '@ton/core';
import { faucetAddress } from '../../chain/faucet';
import type { Contracts } from '../ledger/contracts';
import { type Metadata, readContent } from './content';

export interface NftItem {
  address: Address;
  index: bigint;
  collection: Address | null;
  owner: Address | null;
  content: Cell;
}

export interface NftCollection {
  address: Address;
  metadata: Metadata;
  /** The faucet issues the network's own items. */
  isOwn: boolean;
}

function readItem(answer: TupleReader): Omit<NftItem, 'address'> | null {
  const initialised = answer.readBoolean();
  const index = answer.readBigNumber();
  const collection = answer.readAddressOpt();
  const owner = answer.readAddressOpt();
  return initialised ? { index, collection, owner, content: answer.readCell() } : null;
}

/** The items of every owner, kept up to date by the items' own transactions. */
export class Nfts {
  private readonly items = new Map<string, NftItem>();
  private readonly held = new Map<string, Set<string>>();

  constructor(private readonly contracts: Contracts) {}

  /** The item at the address, if there is one and its collection vouches for it. */
  async item(address: Address): Promise<NftItem | null> {
    return this.items.get(address.toRawString()) ?? (await this.refresh(address));
  }

  /** Reads an item anew after a transaction has changed it. */
  async refresh(address: Address): Promise<NftItem | null> {
    const answer = await this.contracts.ask(address, 'get_nft_data', readItem);
    const item = answer && { address, ...answer };
    if (!item || !(await this.isGenuine(item))) return null;
    const key = address.toRawString();
    const previous = this.items.get(key)?.owner;
    if (previous) this.held.get(previous.toRawString())?.delete(key);
    this.items.set(key, item);
    if (item.owner) {
      const owner = item.owner.toRawString();
      this.held.set(owner, (this.held.get(owner) ?? new Set()).add(key));
    }
    return item;
  }

  heldBy(owner: Address): NftItem[] {
    const keys = this.held.get(owner.toRawString()) ?? [];
    return [...keys].flatMap((key) => this.items.get(key) ?? []);
  }

  async collection(address: Address): Promise<NftCollection | null> {
    const answer = await this.contracts.ask(address, 'get_collection_data', (data) => {
      data.skip();
      return { metadata: readContent(data.readCell()), admin: data.readAddressOpt() };
    });
    if (!answer) return null;
    return { address, metadata: answer.metadata, isOwn: answer.admin?.equals(faucetAddress) ?? false };
  }

  /** An item of a collection publishes only its part of the content; the collection completes it. */
  async metadata({ collection, index, content }: NftItem): Promise<Metadata> {
    const whole =
      collection &&
      (await this.contracts.ask(collection, 'get_nft_content', (answer) => answer.readCell(), [
        { type: 'int', value: index },
        { type: 'cell', cell: content },
      ]));
    return readContent(whole ?? content);
  }

  /** Anybody can deploy an item that claims a collection; only the collection knows its own. */
  private async isGenuine({ address, index, collection }: NftItem): Promise<boolean> {
    if (!collection || this.items.has(address.toRawString())) return true;
    const read = (answer: TupleReader) => answer.readAddress();
    const args = [{ type: 'int', value: index }] as const;
    const known = await this.contracts.ask(collection, 'get_nft_address_by_index', read, [...args]);
    return known?.equals(address) ?? false;
  }
}
