/*
 * Recognises purchases from sale contracts, bids at auctions and token swaps, each by asking what
 * kind of contract is being addressed. Purchases and swaps cover everything that came of the
 * message, so payouts and deliveries aren't listed again; a bid covers only itself. The swap rule
 * has to run before the one for token transfers, because a swap of tokens begins as an ordinary
 * transfer order.
 */
import type { Address, Slice } from '@ton/core';
import { nftDocument } from '../assets/nft-document';
import { formatTon, formatUnits } from '../format';
import { attempt, operationOf, readForwarded } from '../ledger/bodies';
import { operations } from '../ledger/operations';
import type { Step } from '../ledger/steps';
import type { Sources } from '../sources';
import type { Recogniser } from './action';
import { cameBack, descendants, hasFailed, spent } from './covering';
import { readJettonRequest } from './jetton-transfer';

const inTon = (value: bigint) => ({ value: String(value), token_name: 'TON' });

/** Whoever pays a sale contract its price gets the item. */
export const nftPurchase: Recogniser = async (step, sources) => {
  const { source, destination } = step;
  const sale = await sources.nfts.saleAt(destination);
  const item = sale && (await sources.nfts.item(sale.item));
  // A message from the item itself to its sale contract isn't a payment. A failed purchase is left
  // to the later rules too, so the action below can state that it succeeded.
  if (!source || !item || source.equals(item.address) || hasFailed(step)) return null;
  const [seller, buyer] = [await sources.refer(sale.seller), await sources.refer(source)];
  const nft = await nftDocument(item, sources);
  return {
    covers: descendants(step),
    action: {
      type: 'NftPurchase',
      failed: false,
      payload: { amount: inTon(sale.price), nft, seller, buyer },
      preview: {
        name: 'NFT Purchase',
        description: `Purchasing ${nft.metadata.name ?? 'an NFT'}`,
        value: formatTon(sale.price),
        accounts: [buyer, seller],
      },
      parties: [source, sale.seller],
      moved: [{ from: source, to: sale.seller, nano: sale.price }],
    },
  };
};

/**
 * A bid is told with the whole value of the message. If that value bounced or was never sent, no
 * money counts as moved.
 */
export const auctionBid: Recogniser = async (step, sources) => {
  const { source, destination, value } = step;
  // The first value of the answer is taken as the item's address, and it counts only if an item is
  // known there.
  const lot = await sources.contracts.ask(destination, 'get_auction_data', (answer) => answer.readAddress());
  const item = lot && (await sources.nfts.item(lot));
  if (!source || !item) return null;
  const [bidder, auction] = [await sources.refer(source), await sources.refer(destination)];
  return {
    covers: [step],
    action: {
      type: 'AuctionBid',
      failed: hasFailed(step),
      payload: { amount: inTon(value), nft: await nftDocument(item, sources), bidder, auction },
      preview: {
        name: 'Auction Bid',
        description: `Bidding ${formatTon(value)}`,
        value: formatTon(value),
        accounts: [bidder, auction],
      },
      parties: [source, destination],
      moved: cameBack(step) ? [] : spent(step),
    },
  };
};

/**
 * One half of a swap, in the smallest units of its currency.
 */
interface Side {
  /** Null for TON. */
  master: Address | null;
  amount: bigint;
}

function readOrder(order: Slice): Side | undefined {
  // Returning undefined for another operation lets an ordinary token transfer with a payload pass
  // as no swap.
  if (order.loadUint(32) !== operations.swap) return undefined;
  const master = order.loadMaybeAddress();
  // The second address isn't used, but it stands before the amount and has to be read.
  order.loadMaybeAddress();
  return { master, amount: order.loadCoins() };
}

/** An order comes with TON, or as the forward payload of a token transfer. */
async function readSwap({ body, destination, value }: Step, { jettons }: Sources) {
  if (operationOf(body) === operations.swap) {
    const wanted = attempt(() => readOrder(body.beginParse()));
    // When TON is given, the message goes to the router directly and its whole value counts as the
    // amount.
    return wanted && { router: destination, given: { master: null, amount: value }, wanted };
  }
  const transfer = readJettonRequest(body);
  const wanted =
    transfer?.payload &&
    attempt(() => transfer.payload && readOrder(readForwarded(transfer.payload.clone())));
  // When tokens are given, the message goes to the trader's token wallet, and the router is the
  // recipient named in the order.
  const wallet = wanted && (await jettons.wallet(destination));
  if (!wallet || !transfer.recipient) return undefined;
  return { router: transfer.recipient, given: { master: wallet.master, amount: transfer.amount }, wanted };
}

/**
 * Fills either ton or jetton, never both, so that a payload shows each side in one currency.
 */
async function describeSide({ master, amount }: Side, { jettons }: Sources) {
  const jetton = master ? await jettons.preview(master) : undefined;
  const text = jetton ? `${formatUnits(amount, jetton.decimals)} ${jetton.symbol}` : formatTon(amount);
  return { jetton, text, ton: jetton ? undefined : amount, amount: jetton ? String(amount) : '' };
}

export const jettonSwap: Recogniser = async (step, sources) => {
  const trader = step.source;
  const swap = trader && (await readSwap(step, sources));
  // Anyone can send the swap operation, so the receiving contract must also present itself as a
  // router.
  if (!swap || !(await sources.contracts.at(swap.router)).interfaces.includes('swap_router')) return null;
  const [given, wanted] = [await describeSide(swap.given, sources), await describeSide(swap.wanted, sources)];
  const [user, router] = [await sources.refer(trader), await sources.refer(swap.router)];
  // An order that names an amount of zero counts as failed, even if its message went through.
  const failed = hasFailed(step) || swap.wanted.amount === 0n;
  // Only TON is tracked here: for 3 TON given against tokens, the first entry moves 3000000000
  // nanotons and the second 0.
  const moved = [
    { from: trader, to: swap.router, nano: given.ton ?? 0n },
    { from: swap.router, to: trader, nano: wanted.ton ?? 0n },
  ];
  return {
    covers: descendants(step),
    action: {
      type: 'JettonSwap',
      failed,
      payload: {
        user_wallet: user,
        router,
        ton_in: given.ton,
        amount_in: given.amount,
        jetton_master_in: given.jetton,
        ton_out: wanted.ton,
        amount_out: wanted.amount,
        jetton_master_out: wanted.jetton,
      },
      preview: {
        name: 'Swap Tokens',
        description: `Swapping ${given.text} for ${wanted.text}`,
        accounts: [user, router],
      },
      parties: [trader, swap.router],
      moved: failed ? [] : moved,
    },
  };
};
