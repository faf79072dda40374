import type { Address, Cell, TupleReader } from '@ton/core';
import type { Directory, DirectoryEntry } from '../../chain/Directory';
import type { Contracts } from '../ledger/contracts';
import { type Metadata, readContent } from './content';

export interface NftItem {
  address: Address;
  index: bigint;
  collection: Address | null;
  owner: Address | null;
  content: Cell;
  /** Present while its owner is a contract that sells it. */
  sale?: NftSale;
}

export interface NftSale {
  item: Address;
  seller: Address;
  price: bigint;
}

export interface NftCollection {
  address: Address;
  metadata: Metadata;
  trust: DirectoryEntry['trust'];
}

function readItem(answer: TupleReader): Omit<NftItem, 'address'> | null {
  const initialised = answer.readBoolean();
  const index = answer.readBigNumber();
  const collection = answer.readAddressOpt();
  const owner = answer.readAddressOpt();
  return initialised ? { index, collection, owner, content: answer.readCell() } : null;
}

/** The item's owner and, while it is on sale, its seller. */
export function holdersOf(item: NftItem | null | undefined): Address[] {
  return [item?.owner, item?.sale?.seller].filter((holder) => holder != null);
}

/** The items of every owner, kept up to date by the items' own transactions. */
export class Nfts {
  private readonly items = new Map<string, NftItem>();
  private readonly held = new Map<string, Set<string>>();

  constructor(
    private readonly contracts: Contracts,
    private readonly directory: Directory,
  ) {}

  /** The item at the address, if there is one and its collection vouches for it. */
  async item(address: Address): Promise<NftItem | null> {
    return this.items.get(address.toRawString()) ?? (await this.refresh(address));
  }

  /** Reads an item anew after a transaction has changed it. */
  async refresh(address: Address): Promise<NftItem | null> {
    const answer = await this.contracts.ask(address, 'get_nft_data', readItem);
    const item: NftItem | null | undefined = answer && { address, ...answer };
    if (!item || !(await this.isGenuine(item))) return null;
    const key = address.toRawString();
    const sale = item.owner && (await this.saleAt(item.owner));
    if (sale?.item.equals(address)) item.sale = sale;
    for (const holder of holdersOf(this.known(address))) this.held.get(holder.toRawString())?.delete(key);
    this.items.set(key, item);
    for (const holder of holdersOf(item)) {
      this.held.set(holder.toRawString(), (this.held.get(holder.toRawString()) ?? new Set()).add(key));
    }
    return item;
  }

  /** The item as it was last read. */
  known(address: Address): NftItem | undefined {
    return this.items.get(address.toRawString());
  }

  /** With `indirectly`, also what the owner has put on sale. */
  heldBy(owner: Address, indirectly = false): NftItem[] {
    const keys = this.held.get(owner.toRawString()) ?? [];
    const items = [...keys].flatMap((key) => this.items.get(key) ?? []);
    return indirectly ? items : items.filter((item) => item.owner?.equals(owner));
  }

  saleAt(address: Address): Promise<NftSale | undefined> {
    return this.contracts.ask(address, 'get_sale_data', (answer) => ({
      item: answer.readAddress(),
      seller: answer.readAddress(),
      price: answer.readBigNumber(),
    }));
  }

  async collection(address: Address): Promise<NftCollection | null> {
    const read = (answer: TupleReader) => readContent(answer.skip().readCell());
    const metadata = await this.contracts.ask(address, 'get_collection_data', read);
    return metadata ? { address, metadata, trust: this.directory.of(address).trust } : null;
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
