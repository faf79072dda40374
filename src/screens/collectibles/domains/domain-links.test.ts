/*
 * Tests the linking of domains against a local chain: that a link and its removal reach the name's
 * record at about the fee shown, and how the look-up hook treats a failure and an owner who shows
 * late. Each test registers a fresh domain for its wallet, so no cached link or earlier record
 * gets in the way.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { emulateCall, sendCall } from '@/wallet/send/contract-call';
import { getWholeFee } from '@/wallet/send/emulate-boc';
import { newAddress, setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import type { Wallet } from '@/wallet/Wallet';
import { registerDomain } from '../../../../localnet/chain/assets/domains';
import { useDomainLink } from './domain-links';
import { createLinkCall } from './domain-orders';

const net = setUpTransfers();

async function giveDomain({ contract }: Wallet) {
  // Six bytes of a new address make 12 hex digits, so names don't clash between tests. The domain
  // is registered without the ending, but looked up with it.
  const name = newAddress().hash.toString('hex', 0, 6);
  const { domains } = net.engine.localnet.assets.mainnet;
  return { name: `${name}.ton`, item: await registerDomain(net.chain, domains, contract.address, name) };
}

test.each([WalletContractVersion.v5R1, 'Ledger' as const])(
  '%s links a domain and unlinks it',
  async (kind) => {
    const wallet = kind === 'Ledger' ? await net.addLedger() : await net.addWallet(kind);
    const { name, item } = await giveDomain(wallet);
    // Gives undefined when the reply names no wallet, which is what an unlinked domain is expected
    // to show.
    const resolve = async () => (await wallet.skyvane.dns.dnsResolve(name)).wallet?.address;

    const link = createLinkCall(item.toString(), wallet.address.ton.friendly);
    const shown = getWholeFee(await emulateCall(wallet, link));
    const before = await net.balanceOf(wallet.contract.address);
    await sendCall(wallet, link);
    expect(await resolve()).toBe(wallet.address.ton.raw);
    const paid = before - (await net.balanceOf(wallet.contract.address));
    // The ratio must be within 0.0005 of 1, so the fee shown may be off by about 0.05% of what the
    // balance really lost.
    expect(Number(shown) / Number(paid)).toBeCloseTo(1, 3);
    await sendCall(wallet, createLinkCall(item.toString()));
    expect(await resolve()).toBeUndefined();
  },
);

test("a look-up that fails doesn't pass for a name without a link", async () => {
  const { wallet } = net.engine;
  const { name } = await giveDomain(wallet);
  // A 404 would count as an answer, "not linked". Only another error, such as this 500, must come
  // out as a failure.
  await net.breakRoute({ path: '/v2/dns/*', status: 500, times: 1 });
  const { result } = await renderHook(() => useDomainLink(wallet, name, true));
  await waitFor(() => expect(result.current.link).toEqual({ status: 'failed' }));
});

test('a name whose owner shows late is looked up then', async () => {
  const { wallet } = net.engine;
  const { name, item } = await giveDomain(wallet);
  // Sent past the hook, so its cache holds nothing and the link can only be found by a look-up.
  await sendCall(wallet, createLinkCall(item.toString(), wallet.address.ton.friendly));
  const { result, rerender } = await renderHook(
    ({ hasOwner }: { hasOwner: boolean }) => useDomainLink(wallet, name, hasOwner),
    { initialProps: { hasOwner: false } },
  );
  // While the owner is missing, the hook reports the name as unlinked, though its inner state is
  // still loading. That state is what lets the look-up start once the owner is there.
  expect(result.current.link).toEqual({ status: 'known', walletAddress: null });
  await rerender({ hasOwner: true });
  await waitFor(() => expect(result.current.link).toMatchObject({ walletAddress: expect.any(String) }));
});
