/*
 * Checks how a vault gets its key, version and workchain from a phrase, a lockup configuration or
 * its public JSON, and that the phrase doesn't leak into that JSON.
 */
import { WalletContractVersion } from '../model/contract-version';
import { InvalidMnemonicError } from '../vault/errors';
import { Vault } from './Vault';

const { v3R2, v4R2, v5R1, LockupV1 } = WalletContractVersion;

test('a generated phrase restores to the same key, and stays out of the public form', async () => {
  const vault = await Vault.generate('new');
  // The first version in the list becomes the vault's own, hence v5R1 below.
  const restored = await Vault.restore('old', vault.mnemonic, [v5R1, v3R2]);
  const tonPubkey = (await vault.getKeyPair()).publicKey.toString('hex');

  expect(vault.versions).toEqual([v4R2]);
  expect(JSON.parse(JSON.stringify(restored))).toEqual({
    name: 'old',
    tonPubkey,
    workchain: 0,
    version: v5R1,
  });
  // Changing a single word is enough to have the phrase refused.
  await expect(Vault.restore('bad', vault.mnemonic.replace(/^\w+/, 'verdane'), [v4R2])).rejects.toThrow(
    InvalidMnemonicError,
  );
});

test('a lockup configuration decides version and workchain; other wallets open on workchain 0', async () => {
  const { mnemonic } = await Vault.generate('new');
  // The lockup configuration overrides the v4R2 asked for here.
  const lockup = await Vault.restore('lockup', mnemonic, [v4R2], {
    wallet_type: 'lockup-0.1',
    workchain: -1,
    config_pubkey: Buffer.alloc(32, 1).toString('base64'),
  });
  // Its data still says workchain -1, but `tonWallet` heeds that just for lockups.
  const unversioned = Vault.fromJSON({ ...lockup.toJSON(), version: '' });

  expect(lockup.versions).toEqual([LockupV1]);
  expect(lockup.tonWallet?.address.workChain).toBe(-1);
  expect(unversioned.getVersion()).toBe(v3R2);
  expect(unversioned.tonWallet?.address.workChain).toBe(0);
});
