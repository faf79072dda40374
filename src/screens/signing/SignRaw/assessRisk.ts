/*
 * Adds up the worst case of a request from two sources: the messages as read from their cells, and
 * the risk that the emulation reports. What the cells say wins for a jetton that both name, and
 * the larger figure wins for TON.
 */
import { asNanoAmount, type NanoAmount } from '@/utils/amounts/amount';
import { calculateMessageTransferAmount, toNano } from '@/utils/amounts/units';
import { ActionType } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import type { MessageConsequences } from '@/wallet/indexer/replies/events';
import type { JettonAtRisk } from '@/wallet/price/totals';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { SignedMessage } from './readMessage';

export interface Risk {
  ton: NanoAmount;
  jettons: readonly JettonAtRisk[];
  nftCount: number;
}

const toRaw = (address: string) => Address.parse(address).toRaw();

/**
 * The most that could leave the wallet: what the cells order, and what the emulation foresees beyond them, less the
 * nanotons that the battery pays.
 */
export function assessRisk(
  messages: readonly SignRawMessage[],
  read: readonly SignedMessage[],
  told: MessageConsequences['risk'],
  paidByBattery: bigint,
): Risk {
  const ordered = BigInt(calculateMessageTransferAmount(messages));
  // Without an emulation this is zero, so the ordered sum stands.
  const foreseen = BigInt(told?.ton ?? 0);
  const jettons = read.flatMap(({ content, held, exposed }) => {
    // A transfer or burn of a held jetton risks just its amount. An exposed one risks the whole
    // balance: 120 at 6 decimals counts as 120000000 units.
    if (held && 'amount' in content.payload) {
      return [{ quantity: content.payload.amount, jetton: held.metadata }];
    }
    if (!exposed?.jetton) return [];
    const { balance, metadata } = exposed.jetton;
    return [{ quantity: toNano(balance, metadata.decimals), jetton: metadata }];
  });
  // Jettons counted from the cells are skipped in the emulation's list, or they would be counted
  // twice.
  const masters = new Set(jettons.map(({ jetton }) => jetton.address));
  const others = told?.jettons.filter(({ jetton }) => !masters.has(toRaw(jetton.address))) ?? [];
  const nfts = [
    ...read.flatMap(({ content, exposed }) => {
      if (content.type === ActionType.NftItemTransfer) return [content.payload.nft];
      return exposed && !exposed.jetton && !exposed.isDomainChange ? [exposed.address] : [];
    }),
    ...(told?.nfts.map(({ address }) => toRaw(address)) ?? []),
  ];
  return {
    ton: asNanoAmount((foreseen > ordered ? foreseen : ordered) - paidByBattery),
    jettons: [...jettons, ...others],
    nftCount: new Set(nfts).size,
  };
}
