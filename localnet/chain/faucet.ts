import { createPrivateKey, sign } from 'node:crypto';
import { type Address, type Cell, type MessageRelaxed, SendMode, type ShardAccount } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { WalletContractV5R1 } from '@ton/ton';
import { newAccount } from './accounts';
import { externalMessage } from './sign-transfer';

/** As much as the virtual machine can count for a get-method. */
const ENDLESS = 9n * 10n ** 18n;
const seed = Buffer.from('faucet of the local test network');
const { publicKey } = keyPairFromSeed(seed);
const wallet = WalletContractV5R1.create({ publicKey });

// Node signs many times faster than the TON library's JavaScript.
const key = createPrivateKey({
  format: 'jwk',
  key: { kty: 'OKP', crv: 'Ed25519', d: seed.toString('base64url'), x: publicKey.toString('base64url') },
});

/** The wallet from which money and tokens come to the local network. */
export const faucetAddress = wallet.address;
export const faucetContract = wallet.init;

export function newFaucet(now: number): ShardAccount {
  return newAccount(wallet.address, ENDLESS, now, wallet.init);
}

/** The external message that makes the faucet's contract, wherever it stands, send these messages. */
export async function signAsFaucet(
  to: Address,
  order: { seqno: number; timeout: number; messages: MessageRelaxed[] },
): Promise<Cell> {
  const body = await wallet.createTransfer({
    ...order,
    sendMode: SendMode.PAY_GAS_SEPARATELY | SendMode.IGNORE_ERRORS,
    signer: async (request) => sign(null, request.hash(), key),
  });
  return externalMessage(to, body);
}
