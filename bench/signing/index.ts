/*
 * Measures how long the wallet takes to sign each kind of transfer, and hangs the one entry point,
 * `measureSigning`, on `globalThis`. A call wraps the key derivations to count them, starts the
 * engine, prepares one send per kind and times them in rounds. The timing runs through module
 * state: the unlock port marks when a send asks for the keys, and a replaced network call marks
 * when it has signed and then stops it. As these marks and counts are shared, sends must run one
 * after another.
 */
import '@/platform/libraries/polyfills';
// Installs the loader that `import()` needs.
import 'expo';
import { comment, toNano } from '@ton/core';
import { pbkdf2_sha512 } from '@ton/crypto';
import { scrypt } from '@/platform/system/scrypt';
import { config } from '@/wallet/config/config';
import { UnlockedVault } from '@/wallet/legacy/Vault';
import { unlockPort } from '@/wallet/ports';
import { createEstimatePayload } from '@/wallet/send/comment-payload';
import { sendInscriptionBoc } from '@/wallet/send/inscription-transfer';
import { sendGaslessJettonBoc, sendJettonBoc } from '@/wallet/send/jetton-transfer';
import { sendTonBoc } from '@/wallet/send/ton-transfer';
import { ScryptBox } from '@/wallet/vault/ScryptBox';
import { vault, vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import type { Round, SigningPage } from './types';

// The app's engine without its screens. Each transfer is stopped as soon as it is signed.

const counts = { scrypts: 0, pbkdf2s: 0 };
/**
 * Zero means "not reached yet": `||=` in the unlock port and the check in `timeSigning` both
 * depend on it.
 */
let unlockedAt = 0;
let signedAt = 0;

function countDerivations() {
  const { decrypt } = ScryptBox;
  ScryptBox.decrypt = (...args) => {
    counts.scrypts++;
    return decrypt(...args);
  };
  // Bound, because the platform's method throws when it is called without `crypto.subtle` as its
  // `this`.
  const deriveBits = crypto.subtle.deriveBits.bind(crypto.subtle);
  crypto.subtle.deriveBits = (...args) => {
    counts.pbkdf2s++;
    return deriveBits(...args);
  };
}

async function startEngine(passcode: string): Promise<Wallet> {
  await config.load();
  await vd.init();
  const { wallet } = vd;
  if (!wallet) throw new Error('No wallet is stored.');
  await Promise.all([wallet.jettons.load(), wallet.balances.load()]);

  // Stands in for the passcode prompt. The mark is set before the vault is opened, so the
  // decryption is part of the measured time, and `||=` keeps the first mark if a send unlocks
  // twice.
  unlockPort.provide(async (identifier) => {
    unlockedAt ||= performance.now();
    const unlocked = UnlockedVault.ofWallet(
      wallet.config,
      await vault.exportWithPasscode(identifier, passcode),
    );
    return { mnemonic: unlocked.mnemonic, passcode, getKeyPair: () => unlocked.getKeyPair() };
  });
  // The first thing that a send asks of the network once it has signed. Without an answer it posts nothing.
  wallet.skyvane.status.status = () => {
    signedAt = performance.now();
    return Promise.reject(new Error('The transfer is stopped here.'));
  };
  return wallet;
}

function listTransfers(wallet: Wallet, recipient: string) {
  const { jettonBalances } = wallet.jettons.state.data;
  const jetton = jettonBalances.find(({ metadata }) => metadata.symbol === 'USD₮');
  const compressed = jettonBalances.find(({ isCompressed }) => isCompressed);
  if (!jetton || !compressed) throw new Error('The wallet lacks a jetton.');
  const request = { recipient, sendAmountNano: 1000n, payload: comment('Lunch') };
  const jettonRequest = { ...request, jetton, jettonTransferAmount: toNano('0.1') };
  // Built once, ahead of the rounds, so making it adds nothing to a measured time.
  const encrypted = createEstimatePayload(wallet, { comment: 'Lunch', isEncrypted: true });

  return {
    TON: () => sendTonBoc(wallet, request),
    'encrypted comment': () => sendTonBoc(wallet, { ...request, payload: encrypted }),
    inscription: () =>
      sendInscriptionBoc(wallet, { ...request, inscription: { ticker: 'nano', type: 'ton20' } }),
    jetton: () => sendJettonBoc(wallet, jettonRequest),
    'compressed jetton': () => sendJettonBoc(wallet, { ...jettonRequest, jetton: compressed }),
    battery: () => sendJettonBoc(wallet, { ...jettonRequest, shouldAttemptWithRelayer: true }),
    gasless: () => sendGaslessJettonBoc(wallet, { ...jettonRequest, commission: 1000n }),
  };
}

/**
 * A send is expected to fail here, since the replaced status call rejects. If `signedAt` is still
 * 0, it failed before signing and the error is a real one. Unlocked at 1200 and signed at 1950
 * gives a `signingMs` of 750.
 */
async function timeSigning(send: () => Promise<void>) {
  unlockedAt = 0;
  signedAt = 0;
  Object.assign(counts, { scrypts: 0, pbkdf2s: 0 });
  const failure = await send().catch((error: unknown) => error);
  if (signedAt === 0) throw failure;
  return { signingMs: signedAt - unlockedAt, ...counts };
}

/**
 * The yardstick for a signing: the scrypt result feeds the PBKDF2, so the two run in sequence, and
 * the key is dropped. With N 16384 and r 8, scrypt fills 128 × 16384 × 8 bytes, which is 16 MiB.
 */
async function timeDerivation(passcode: string) {
  const start = performance.now();
  const key = await scrypt(Buffer.from(passcode), Buffer.alloc(32), { N: 16384, r: 8, p: 1, length: 32 });
  await pbkdf2_sha512(Buffer.from(key), 'TON default seed', 100_000, 64);
  return performance.now() - start;
}

const page: SigningPage = {
  async measureSigning(passcode, recipient, rounds) {
    countDerivations();
    const transfers = listTransfers(await startEngine(passcode), recipient);
    const results: Record<string, Round[]> = {};
    // The kinds take turns, so that a busy minute spoils none of them whole.
    for (let round = 0; round < rounds; round++) {
      for (const [name, send] of Object.entries(transfers)) {
        results[name] ??= [];
        // `timeSigning` has copied the counts before the yardstick runs, so the yardstick's own
        // derivations don't show up in them.
        results[name].push({ ...(await timeSigning(send)), derivationMs: await timeDerivation(passcode) });
      }
    }
    return results;
  },
};

Object.assign(globalThis, page);
