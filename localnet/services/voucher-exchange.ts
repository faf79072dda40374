/*
 * Watches the chain's finished transactions for vouchers handed to a burn address, and mints the
 * voucher's worth to the owner named in the message. Reading the message is synchronous; looking
 * up the voucher and minting run in the background, so the subscriber doesn't wait for them.
 */
import { type Address, toNano } from '@ton/core';
import { mintJetton, type SandboxChain } from '../chain';
import { burnAddresses, VOUCHER_BURN, vouchersAddress } from '../chain/assets/vouchers';
import type { ChainTransaction } from '../chain/types';
import { inBackground } from '../http/background';
import type { Indexer } from '../indexer';
import { attempt, readForwarded } from '../indexer/ledger/bodies';
import { operations } from '../indexer/ledger/operations';

/** Pays out the NOT of vouchers that reach a burn address. */
export function exchangeVouchers(chain: SandboxChain, indexer: Indexer, notcoin: Address): void {
  const payOut = async ({ voucher, owner, index }: Burn) => {
    const item = await indexer.nfts.item(voucher);
    // The index in the message is only a claim: the indexed item must belong to the vouchers'
    // collection and bear the same index, or nothing is minted.
    if (!item?.collection?.equals(vouchersAddress) || item.index !== index) return;
    const { attributes } = await indexer.nfts.metadata(item);
    const [{ value = '0' } = {}] = attributes as { value?: string }[];
    // The worth may be written with thousands separators, which toNano can't read: 1,000 becomes
    // 1000. An empty list of attributes counts as 0.
    await mintJetton(chain, notcoin, owner, toNano(value.replaceAll(',', '')));
  };

  chain.subscribe(({ finished, transactions }) => {
    if (!finished) return;
    for (const transaction of transactions) {
      // Loading throws when a body has fewer bits than asked for, as a plain transfer's may, so
      // the reading runs inside attempt.
      const burn = attempt(() => readBurn(transaction));
      if (burn) inBackground('Exchanging a voucher', payOut(burn));
    }
  });
}

interface Burn {
  voucher: Address;
  owner: Address;
  index: bigint;
}

function readBurn({ address, transaction: { inMessage } }: ChainTransaction): Burn | undefined {
  if (inMessage?.info.type !== 'internal') return undefined;
  const { src: voucher } = inMessage.info;
  // The upper four bits of the voucher's hash choose its burn address: a first byte of 0xa7 gives
  // entry 10.
  const expected = burnAddresses[voucher.hash[0] >> 4];
  const body = inMessage.body.beginParse();
  if (!address.equals(expected) || body.loadUint(32) !== operations.nftOwnershipAssigned) return undefined;
  const owner = body.skip(64).loadAddress();
  const payload = readForwarded(body);
  return payload.loadUint(32) === VOUCHER_BURN
    ? { voucher, owner, index: payload.loadUintBig(64) }
    : undefined;
}
