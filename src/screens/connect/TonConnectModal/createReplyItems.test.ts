import { keyPairFromSeed } from '@ton/crypto';
import { ConnectReplyBuilder } from '@/tonconnect/ConnectReplyBuilder';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { WalletVersion } from '@/wallet/contracts/versions';
import { getWalletContract } from '@/wallet/contracts/wallet-contract';
import { WalletNetwork } from '@/wallet/model/WalletNetwork';
import { getRawTimeFromLiteserverSafely } from '@/wallet/proof/chain-clock';
import type { Wallet } from '@/wallet/Wallet';
import { createHardwareItems } from './createReplyItems';

jest.mock('@/wallet/proof/chain-clock');

test("a Keystone's signature goes out, and what it signed does not", async () => {
  // Fixes the proof's timestamp, which is compared below.
  jest.mocked(getRawTimeFromLiteserverSafely).mockResolvedValue(1);
  // A constant seed gives the same key, and so the same address, on every run.
  const { publicKey } = keyPairFromSeed(Buffer.alloc(32, 7));
  const contract = getWalletContract(WalletVersion.v4R2, publicKey, 0, WalletNetwork.mainnet);
  const signBufferWithKeystone = jest.fn(async (_message: Buffer, _type: string) => Buffer.from('signed'));
  const wallet = {
    isKeystone: true,
    isTestnet: false,
    pubkey: publicKey.toString('hex'),
    contract,
    address: { ton: { friendly: contract.address.toString() } },
    signer: { signBufferWithKeystone },
  } as unknown as Wallet;

  const items = [{ name: 'ton_proof', payload: 'nonce' }, { name: 'ton_addr' }];
  const manifest = { url: 'https://shop.test', name: 'Shop', iconUrl: '' };
  const builder = new ConnectReplyBuilder({ manifestUrl: '', items }, manifest);

  // `toEqual` fails on an extra property that has a value, so a `messageBuffer` left in the proof
  // item would show. The domain's length is that of "shop.test", 9 bytes.
  expect(await createHardwareItems(wallet, builder)).toEqual([
    {
      name: 'ton_proof',
      proof: {
        timestamp: 1,
        domain: { lengthBytes: 9, value: 'shop.test' },
        payload: 'nonce',
        signature: Buffer.from('signed').toString('base64'),
      },
    },
    expect.objectContaining({ name: 'ton_addr', address: contract.address.toRawString() }),
  ]);
  // The signal has aborted before the call, so the loop throws at the first proof.
  const closed = createHardwareItems(wallet, builder, AbortSignal.abort());
  await expect(closed).rejects.toThrow(CanceledActionError);
  // The one call is from the first run; the aborted one never reached the device.
  expect(signBufferWithKeystone.mock.calls).toEqual([[expect.anything(), 'ton-proof']]);
});
