import type { Cell, MessageRelaxed, ShardAccount } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { WalletContractV5R1 } from '@ton/ton';
import { newAccount } from './accounts';
import { nextSeqno, signTransfer } from './sign-transfer';
import type { AccountState } from './types';

/** As much as the virtual machine can count for a get-method. */
const endless = 9n * 10n ** 18n;
const keys = keyPairFromSeed(Buffer.from('faucet of the local test network'));
const wallet = WalletContractV5R1.create({ publicKey: keys.publicKey });

/** The wallet from which money and tokens come to the local network. */
export const faucetAddress = wallet.address;

export function newFaucet(now: number): ShardAccount {
  return newAccount(wallet.address, endless, now, wallet.init);
}

/** The external message that makes the faucet, as it stands, send these messages. */
export function signAsFaucet(faucet: AccountState, messages: MessageRelaxed[], now: number): Cell {
  const { secretKey } = keys;
  return signTransfer(wallet, { seqno: nextSeqno(faucet), secretKey, timeout: now + 60, messages });
}
