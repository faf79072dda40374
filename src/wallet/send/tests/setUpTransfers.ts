/*
 * Connects the transfer tests to one local network and replaces the app's toast, unlock and sheet
 * ports with recorders. Calling `setUpTransfers` registers the Jest hooks and returns an object
 * whose members read what those hooks have set up, so they work only inside hooks and tests.
 * Transactions are gathered from a subscription to the chain for the whole file, while the sent
 * messages are counted from a mark that is set before each test.
 */
import { randomBytes } from 'node:crypto';
import { Address, type Transaction } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { WalletContractV4 } from '@ton/ton';
import type { Routes } from '@/utils/routes';
import type { Fault } from '../../../../localnet/server/faults';
import { WalletContractVersion } from '../../model/contract-version';
import { openSheetPort, toastPort, unlockPort } from '../../ports';
import { signAsLedger } from '../../testing/signAsLedger';
import { startTestEngine, type TestEngine } from '../../testing/startTestEngine';
import { vd } from '../../vd';
import type { Wallet } from '../../Wallet';

/**
 * Random, so no other test has paid to it and `receivedBy` lists only what the current test sent
 * there.
 */
export const newAddress = () => new Address(0, randomBytes(32));

/** Starts the engine for a test file, and records per test what the user is shown and asked. */
export function setUpTransfers() {
  let engine: TestEngine;
  // Secret keys by wallet identifier. The app gets only the public key, as with a real device.
  const ledgerKeys = new Map<string, Buffer>();
  // Keyed by hash, so a transaction that is reported again counts once and keeps its place in the
  // order. It isn't emptied between tests.
  const transactions = new Map<string, { address: Address; transaction: Transaction }>();
  let messagesBefore = 0;

  const seen = {
    toast: jest.fn(),
    insufficientFunds: jest.fn<void, [Routes['InsufficientFunds']]>(),
    /** An unlock, or a Ledger's sheet. */
    signing: jest.fn(),
  };

  // Plays the user who confirms on the device. For a wallet without a key here, `onDone` is never
  // called and the request stays open.
  async function confirmOnLedger({ walletIdentifier, transaction, onDone }: Routes['/ledger-confirm']) {
    seen.signing();
    const wallet = vd.wallets.get(walletIdentifier);
    const secretKey = ledgerKeys.get(walletIdentifier);
    if (wallet && secretKey) onDone(await signAsLedger(wallet.contract, secretKey, transaction));
  }

  const listMessages = async (): Promise<{ via: string; accepted: boolean }[]> =>
    (await fetch(`${engine.localnet.url}/localnet/messages`)).json();

  beforeAll(async () => {
    engine = await startTestEngine();
    engine.localnet.chains.mainnet.subscribe((trace) => {
      for (const entry of trace.transactions) transactions.set(entry.hash, entry);
    });
    toastPort.provide({ fail: seen.toast });
    // The engine's own unlock is fetched before it is replaced, and still does the work. Fetched
    // later, the wrapper would call itself.
    const unlock = unlockPort.get();
    unlockPort.provide((identifier) => {
      seen.signing();
      return unlock(identifier);
    });
    openSheetPort.provide((path, ...[params]) => {
      // The path tells the parameters' type, which the compiler doesn't follow.
      if (path === '/ledger-confirm') void confirmOnLedger(params as Routes['/ledger-confirm']);
      else seen.insufficientFunds(params as Routes['InsufficientFunds']);
      return true;
    });
  });

  // `clearAllMocks` forgets the calls but keeps implementations, so a spy on the shared wallet
  // would live on into later tests.
  beforeEach(async () => {
    jest.clearAllMocks();
    engine.localnet.mendRoutes();
    // The network's list keeps growing over the file. With 7 messages listed at this point, `sent`
    // starts at the eighth.
    messagesBefore = (await listMessages()).length;
  });

  afterAll(() => engine.close());

  return {
    seen,
    // A getter, because the engine doesn't exist yet when this object is made. A plain property
    // would stay undefined.
    get engine() {
      return engine;
    },
    get chain() {
      return engine.localnet.chains.mainnet;
    },

    async addWallet(version = WalletContractVersion.v4R2, balance = '10'): Promise<Wallet> {
      return (await engine.addWallet({ version, balance })).wallet;
    },

    // Adds a v4R2 wallet by its public key alone and keeps the secret key for `confirmOnLedger`.
    // The address is derived from the same key, so the signature fits the contract that gets
    // funded.
    async addLedger(): Promise<Wallet> {
      const { publicKey, secretKey } = keyPairFromSeed(randomBytes(32));
      const address = WalletContractV4.create({ workchain: 0, publicKey }).address.toRawString();
      const account = { pubkey: publicKey.toString('hex'), version: WalletContractVersion.v4R2, address };
      const [identifier = ''] = await vd.addLedgerWallets([{ ...account, accountIndex: 0 }], 'id', 'Nano');
      const wallet = vd.wallets.get(identifier);
      if (!wallet) throw new Error('The Ledger was not added');
      ledgerKeys.set(identifier, secretKey);
      await engine.fund(wallet, '10');
      return wallet;
    },

    // Asks the chain itself, so neither a broken route nor a balance kept by the app changes the
    // answer.
    balanceOf: async (address: Address) => (await engine.localnet.chains.mainnet.account(address)).balance,

    /** The internal messages that reached an account, oldest first. */
    receivedBy: (account: Address) =>
      [...transactions.values()].flatMap(({ address, transaction: { inMessage } }) =>
        address.equals(account) && inMessage?.info.type === 'internal'
          ? [{ value: inMessage.info.value.coins, bounce: inMessage.info.bounce, body: inMessage.body }]
          : [],
      ),

    /** What this test has sent, as "indexer", "battery" or "indexer refused". */
    sent: async () =>
      (await listMessages())
        .slice(messagesBefore)
        .map(({ via, accepted }) => (accepted ? via : `${via} refused`)),

    mendRoutes: () => engine.localnet.mendRoutes(),
    breakRoute: (fault: Fault) => engine.localnet.breakRoute(fault),
  };
}
