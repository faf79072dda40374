/*
 * Drives the adding methods of `vd` against one engine with a local chain, which starts before the
 * first test and closes after the last. The usual path is to make a fresh key, put funds or a
 * contract on the chain, call an adding method, then read the result from `vd.wallets` and the
 * selected `vd.wallet`. Wallets and the selection carry over from test to test, so a test that
 * counts wallets first takes the current size. Spies on the indexer are undone after each test.
 */
import { Address, toNano } from '@ton/core';
import {
  WalletContractV3R1,
  WalletContractV3R2,
  WalletContractV4,
  WalletContractV5Beta,
  WalletContractV5R1,
} from '@ton/ton';
import { HttpError } from '@/utils/requests/http';
import { mintJetton } from '../../../localnet/chain';
import { LockupContractV1 } from '../contracts/LockupContractV1';
import { WalletContractV4R1 } from '../contracts/WalletContractV4R1';
import { WalletContractVersion } from '../model/contract-version';
import { WalletType } from '../model/wallet-config';
import { buildSignerBoc } from '../send/build-boc';
import { sendBoc } from '../send/send-boc';
import { eventually, startTestEngine, TEST_PASSCODE, type TestEngine } from '../testing/startTestEngine';
import { generateMnemonic, mnemonicToKeyPair } from '../vault/mnemonic';
import { vault, vd } from '../vd';
import type { Wallet } from '../Wallet';

const { LockupV1, v3R1, v3R2, v4R1, v4R2, v5Beta, v5R1 } = WalletContractVersion;

let engine: TestEngine;
beforeAll(async () => {
  engine = await startTestEngine();
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => engine.close());

/**
 * An identifier without a wallet is dropped and leaves no undefined behind, so a wallet that
 * wasn't added shows up as a shorter list.
 */
const walletsOf = (identifiers: string[]) =>
  identifiers.flatMap((identifier) => vd.wallets.get(identifier) ?? []);

/**
 * Seqno 0 is that of a contract which has sent nothing yet. The account needs a balance first,
 * since the chain takes the fees from it.
 */
const deploy = async (wallet: Wallet) =>
  sendBoc(wallet, await buildSignerBoc(wallet, { seqno: 0, messages: [] }), false);

async function createKey() {
  const mnemonic = await generateMnemonic();
  const { publicKey } = await mnemonicToKeyPair(mnemonic);
  const key = { workchain: 0, publicKey };
  // Newest version first. The import test relies on this order: it pairs these entries by index
  // with the wallets that it gets back.
  const addresses = {
    v5R1: WalletContractV5R1.create(key).address,
    v5Beta: WalletContractV5Beta.create(key).address,
    v4R2: WalletContractV4.create(key).address,
    v4R1: WalletContractV4R1.create(key).address,
    v3R2: WalletContractV3R2.create(key).address,
    v3R1: WalletContractV3R1.create(key).address,
  };
  return { mnemonic, pubkey: publicKey.toString('hex'), addresses };
}

test('an imported phrase gives the address, balance and history of every contract version', async () => {
  const { mnemonic, addresses } = await createKey();
  // Each version gets another amount, from 1 TON for v5R1 to 6 for v3R1, so a balance shown at the
  // wrong wallet can't pass.
  for (const [index, address] of Object.values(addresses).entries()) {
    await engine.localnet.chains.mainnet.fund(address, toNano(index + 1));
  }

  // The versions go in oldest first, while the wallets are expected newest first: the order of the
  // result doesn't depend on the caller's.
  const wallets = walletsOf(
    await vd.importWallet(mnemonic, TEST_PASSCODE, [v3R1, v3R2, v4R1, v4R2, v5Beta, v5R1]),
  );

  // All six share one number, with the version after it: v5R1 gives "Wallet 2 v5R1", while v5Beta
  // is shown as "Wallet 2 W5". The 2 holds as long as no stored name has a higher number, so a
  // test put before this one that imports a phrase could change it.
  expect(wallets.map(({ config, address }) => [config.name, address.ton.friendly])).toEqual(
    Object.entries(addresses).map(([version, address]) => [
      `Wallet 2 ${version.replace('v5Beta', 'W5')}`,
      address.toString({ bounceable: false }),
    ]),
  );
  expect(vd.wallet).toBe(wallets[0]);
  for (const [index, wallet] of wallets.entries()) {
    expect(wallet.tonAllAddresses[wallet.version]).toEqual(wallet.address.ton);
    // Balance, history and battery load in the background, so the checks are repeated until they
    // hold. The single history entry is the funding above.
    await eventually(() => {
      expect(wallet.balances.state.data.ton).toBe(String(index + 1));
      expect(wallet.activityList.state.data.sections[0]?.data).toHaveLength(1);
      expect(wallet.battery.state.data.balance).toBeDefined();
    });
  }
});

test('candidates are the accounts on the chain, and always the default version', async () => {
  const { mnemonic, pubkey, addresses } = await createKey();
  // What `getWalletsInfo` adds by itself when the default version isn't among the indexer's
  // accounts: zero balance, no tokens. It equals this entry as long as the configured default is
  // v4R2.
  const unused = {
    pubkey,
    version: v4R2,
    address: addresses.v4R2.toRawString(),
    balance: '0',
    tokens: false,
  };
  expect(await vd.getWalletsInfoByMnemonic(mnemonic)).toEqual([unused]);

  const { chains, assets } = engine.localnet;
  await chains.mainnet.fund(addresses.v3R2, toNano(2));
  await chains.mainnet.fund(addresses.v5R1, toNano(1));
  // Five of the smallest units are enough, as `tokens` depends on there being any jetton balance
  // in the list, not on its size.
  await mintJetton(chains.mainnet, assets.mainnet.jettons.usdt, addresses.v5R1, 5n);
  // The default entry is appended last, yet stands between v5R1 and v3R2 because the list is
  // sorted at the end. 2 TON are 2000000000 nano.
  expect(await vd.getWalletsInfo(pubkey)).toMatchObject([
    { version: v5R1, tokens: true },
    unused,
    { version: v3R2, balance: '2000000000', tokens: false },
  ]);
  // On the testnet nothing was funded, so the default version is left alone in the list.
  expect(await vd.getWalletsInfo(pubkey, true)).toHaveLength(1);
});

test('the version in use is a candidate if it holds something, even if the indexer leaves it out', async () => {
  const { mnemonic, addresses } = await createKey();
  // With no accounts from the indexer, v3R2 can be found only by the separate lookup for the
  // version in use.
  jest.spyOn(vd.skyvane.mainnet.pubkeys, 'getWalletsByPublicKey').mockResolvedValue({ accounts: [] });
  const find = () => vd.getWalletsInfoByMnemonic(mnemonic, false, v3R2);
  // The account is still empty here: zero balance and no jettons keep v3R2 off the list.
  expect(await find()).toMatchObject([{ version: v4R2 }]);

  await engine.localnet.chains.mainnet.fund(addresses.v3R2, toNano(2));
  expect(await find()).toMatchObject([{ version: v4R2 }, { version: v3R2, balance: '2000000000' }]);
});

test('an address is watched when it is a known contract of its key', async () => {
  const { pubkey, addresses } = await createKey();
  // Nothing is deployed at these addresses, so the key has to come from the mock. The lookup of
  // the version still runs on real derived addresses.
  jest.spyOn(vd.skyvane.mainnet.accounts, 'getAccountPublicKey').mockResolvedValue({ public_key: pubkey });

  await vd.addWatchOnlyWallet(addresses.v3R2.toString(), 'Friend');
  expect(vd.wallet?.config).toMatchObject({ name: 'Friend', type: WalletType.WatchOnly, version: v3R2 });
  expect(Address.parse(vd.wallet?.address.ton.raw ?? '').equals(addresses.v3R2)).toBe(true);

  // The text is a well-formed raw address, but none that the mocked key has in any version, so the
  // refusal comes from the comparison and not from parsing.
  await expect(vd.addWatchOnlyWallet(`0:${'1'.repeat(64)}`)).rejects.toThrow('Unknown contract');
});

test('the indexer gives the key of a deployed wallet, and none for an unused address', async () => {
  const { wallet } = await engine.addWallet({ version: v5R1 });
  // The key is read from the contract, so it has to be on the chain before the address can be
  // watched.
  await deploy(wallet);
  await vd.addWatchOnlyWallet(wallet.address.ton.friendly);
  expect(vd.wallet).toMatchObject({ isWatchOnly: true, version: v5R1, address: wallet.address });

  const { size } = vd.wallets;
  // The request for the key fails before any version is compared, hence an `HttpError` and not
  // "Unknown contract". The size shows that nothing was saved on the way.
  await expect(vd.addWatchOnlyWallet((await createKey()).addresses.v4R2.toString())).rejects.toThrow(
    HttpError,
  );
  expect(vd.wallets.size).toBe(size);
});

test.each([0, -1])(
  'a lockup wallet on workchain %i has its address, and its balance also before it is deployed',
  async (workchain) => {
    const { mnemonic, pubkey } = await createKey();
    const configPubKey = Buffer.alloc(32, 7).toString('base64');
    // The expected address needs the same workchain and both keys as the import below; a
    // difference in one of them gives another address.
    const { address } = new LockupContractV1(workchain, Buffer.from(pubkey, 'hex'), undefined, configPubKey);

    const [wallet] = walletsOf(
      await vd.importWallet(mnemonic, TEST_PASSCODE, [LockupV1], { workchain, configPubKey }),
    );
    expect(wallet.address.ton.raw).toBe(address.toRawString());
    await engine.fund(wallet, '10');
    // Before deployment there is no contract to ask for locked amounts, but the account already
    // has its 10 TON.
    expect(await wallet.balances.load()).toMatchObject({ isLoaded: true, ton: '10' });

    await deploy(wallet);
    const { ton, tonLocked, tonRestricted } = await wallet.balances.load();
    // Deploying costs a small fee, so slightly less than 10 TON is left and rounding up gives 10
    // again.
    expect([Math.ceil(Number(ton)), tonLocked, tonRestricted]).toEqual([10, '0', '0']);
  },
);

test("a Ledger's accounts are added once", async () => {
  const keys = [await createKey(), await createKey()];
  const accounts = keys.map(({ pubkey, addresses }, index) => ({
    pubkey,
    index,
    address: addresses.v4R2.toRawString(),
  }));
  const candidates = await vd.getLedgerWalletsInfo(accounts, 'device');

  // Adding the second account alone shows that `accountIndex` is the device's index 1, not the
  // place 0 in the list passed here. As a single account of an unused model name it gets no
  // number.
  await vd.addLedgerWallets(candidates.slice(1), 'device', 'Nano X');
  expect(vd.wallet?.config).toMatchObject({
    name: 'Nano X',
    ledger: { deviceId: 'device', accountIndex: 1 },
  });
  expect(vd.wallet?.address.ton.raw).toBe(accounts[1]?.address);

  // Asks again at each call, so that the flags reflect the wallets saved by then.
  const areAdded = async (deviceId: string) =>
    (await vd.getLedgerWalletsInfo(accounts, deviceId)).map(({ isAdded }) => isAdded);
  expect(await areAdded('device')).toEqual([false, true]);
  expect(await areAdded('another')).toEqual([false, false]);

  // The same device and index with another key, as another passphrase gives: all three have to
  // match for an account to count as added. The empty list below is there for the type checker and
  // would fail the expectation.
  const [, behindPassphrase] = accounts.map((account) => ({ ...account, pubkey: 'ab'.repeat(32) }));
  expect(await vd.getLedgerWalletsInfo(behindPassphrase ? [behindPassphrase] : [], 'device')).toMatchObject([
    { accountIndex: 1, isAdded: false },
  ]);
});

test("a Keystone's key is saved once, also where its account was only watched", async () => {
  const { pubkey, addresses } = await createKey();
  jest.spyOn(vd.skyvane.mainnet.accounts, 'getAccountPublicKey').mockResolvedValue({ public_key: pubkey });
  // Takes the very address that the Keystone will use, v4R2, so the next call meets an existing
  // entry without a signing key.
  await vd.addWatchOnlyWallet(addresses.v4R2.toString());

  const [candidate] = await vd.getKeystoneWalletInfo(pubkey);
  const keystone = { xfp: '01', path: "m/44'" };
  expect(await vd.addKeystoneWallet(pubkey, undefined, keystone)).toHaveLength(1);
  expect(vd.wallet?.config).toMatchObject({ type: WalletType.Keystone, keystone });
  expect(vd.wallet?.address.ton.friendly).toBe(candidate?.address);

  // Selecting another wallet first makes it visible if the repeated call changed the selection. It
  // must return no identifiers, add nothing and leave this wallet selected.
  await vd.setWallet(engine.wallet);
  const { size } = vd.wallets;
  expect(await vd.addKeystoneWallet(pubkey)).toEqual([]);
  expect([vd.wallets.size, vd.wallet]).toEqual([size, engine.wallet]);
});

test('a signer wallet needs a whole key', async () => {
  // Compared by identity below: a refused key, here 2 bytes long, must not even replace the list
  // with an equal one.
  const before = vd.walletsStore.data.wallets;
  await expect(vd.addSignerWallet('abcd')).rejects.toThrow('32 bytes');
  expect(vd.walletsStore.data.wallets).toBe(before);

  // Two versions of one key are told apart by the suffix in their names, and come back newest
  // first whatever the order asked for.
  const identifiers = await vd.addSignerWallet((await createKey()).pubkey, 'Cold', [v4R2, v5R1], true);
  expect(walletsOf(identifiers).map(({ config }) => [config.name, config.type])).toEqual([
    ['Cold v5R1', WalletType.SignerDeeplink],
    ['Cold v4R2', WalletType.SignerDeeplink],
  ]);
});

test('a copy for W5 has the phrase and the backup time of its source, which stays selected', async () => {
  const { wallet, mnemonic } = engine;
  await vd.setWallet(wallet);
  // Set before the copy is made, since the copy takes over the value of that moment.
  wallet.saveLastBackupTimestamp(42);

  const identifier = await vd.addWalletV5();
  const copy = vd.wallets.get(identifier);
  // Everything but the identifier and the version is equal, the name included.
  expect(copy?.config).toEqual({ ...wallet.config, identifier, version: v5R1 });
  expect(copy?.setup.data.lastBackupAt).toBe(42);
  // Exporting by the copy's own identifier shows that the vault holds the phrase for it too, not
  // just for the source.
  expect(await vault.exportWithPasscode(identifier, TEST_PASSCODE)).toBe(mnemonic);
  expect(vd.wallet).toBe(wallet);
  expect(vd.walletsSnapshot.data.wallets).toContain(copy);
  await eventually(() => expect(copy?.battery.state.data.balance).toBeDefined());
});
