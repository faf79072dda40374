import {
  type Address,
  beginCell,
  type Cell,
  comment as commentBody,
  contractAddress,
  internal,
  type MessageRelaxed,
  type StateInit,
  storeStateInit,
  TupleReader,
  toNano,
} from '@ton/core';
import { contractCode } from '../../contracts/compile';
import { faucetAddress } from '../faucet';
import type { SandboxChain } from '../SandboxChain';
import { onChainContent, pictureUrl } from './metadata';

/** What a token does beyond the standard; see `Rules` in jetton.tolk. */
export interface JettonRules {
  isTransferable?: boolean;
  lockedUntil?: number;
  airdrop?: bigint;
}

export interface JettonDescription {
  name: string;
  symbol: string;
  decimals: number;
  description: string;
  picture: string;
  rules?: JettonRules;
  /** A stranger's token is in no list of the indexer. */
  isStrangers?: boolean;
  /** Mints the token in the faucet's place, and hears of every burn. */
  redeemer?: Address;
}

function rulesCell({ isTransferable = true, lockedUntil = 0, airdrop = 0n }: JettonRules = {}): Cell {
  return beginCell().storeBit(isTransferable).storeUint(lockedUntil, 32).storeCoins(airdrop).endCell();
}

/** A token's master, which only the admin may have mint. */
export async function jettonMasterContract(jetton: JettonDescription, admin = faucetAddress) {
  const { name, symbol, description, decimals, picture, rules, redeemer } = jetton;
  const metadata = { name, symbol, description, decimals: String(decimals), image: pictureUrl(picture) };
  const data = beginCell()
    .storeCoins(0)
    .storeAddress(redeemer ?? admin)
    .storeRef(onChainContent(metadata))
    .storeRef(await contractCode('jetton-wallet'))
    .storeRef(rulesCell(rules))
    .storeBit(redeemer !== undefined)
    .endCell();
  return { code: await contractCode('jetton-master'), data };
}

/** An owner's jetton wallet. Its master knows only the one that starts without a balance. */
export async function jettonWalletContract(
  master: Address,
  owner: Address,
  rules?: JettonRules,
  balance = 0n,
) {
  const data = beginCell()
    .storeCoins(balance)
    .storeAddress(owner)
    .storeAddress(master)
    .storeRef(rulesCell(rules))
    .storeCoins(0)
    .storeBit(false)
    .endCell();
  return { code: await contractCode('jetton-wallet'), data } satisfies StateInit;
}

export async function jettonWalletOf(chain: SandboxChain, master: Address, owner: Address): Promise<Address> {
  const cell = beginCell().storeAddress(owner).endCell();
  const { stack } = await chain.runGetMethod(master, 'get_wallet_address', [{ type: 'slice', cell }]);
  return new TupleReader(stack).readAddress();
}

/** Puts a token's master on the chain, at an address of choice if one is given. */
export async function placeJetton(
  chain: SandboxChain,
  jetton: JettonDescription,
  address?: Address,
): Promise<Address> {
  const contract = await jettonMasterContract(jetton);
  const master = address ?? contractAddress(0, contract);
  chain.place(master, contract, toNano(1));
  if (!jetton.isStrangers) {
    const isNonTransferable = jetton.rules?.isTransferable === false;
    chain.directory.enter(master, { trust: 'whitelist', symbol: jetton.symbol, isNonTransferable });
  }
  return master;
}

/** Lets the owner claim a compressed token's airdrop. Nothing happens on the chain until the first transfer. */
export async function grantAirdrop(
  chain: SandboxChain,
  master: Address,
  owner: Address,
  amount: bigint,
): Promise<void> {
  const contract = await jettonWalletContract(master, owner, { airdrop: amount });
  const stateInit = beginCell().store(storeStateInit(contract)).endCell();
  chain.directory.grant(owner, { master, amount, wallet: contractAddress(0, contract), stateInit });
}

/** Has a master mint for an owner; its admin must send it. */
export function jettonMint(
  master: Address,
  owner: Address,
  amount: bigint,
  comment?: string,
): MessageRelaxed {
  const body = beginCell()
    .storeUint(0x642b7d07, 32)
    .storeUint(0, 64)
    .storeCoins(amount)
    .storeAddress(owner)
    .storeCoins(1n)
    .storeMaybeRef(comment ? commentBody(comment) : null)
    .endCell();
  return internal({ to: master, value: toNano('0.1'), body });
}

/** New tokens for the owner, in the token's smallest unit. Resolves once they have arrived. */
export async function mintJetton(
  chain: SandboxChain,
  master: Address,
  owner: Address,
  amount: bigint,
  comment?: string,
): Promise<void> {
  await chain.pay([jettonMint(master, owner, amount, comment)]);
}
