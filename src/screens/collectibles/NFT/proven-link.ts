import { getDomainFromURL } from '@/utils/links/urls';
import { jsonToUrl } from '@/utils/requests/query-string';
import { Address } from '@/wallet/address/Address';
import { getStateInit } from '@/wallet/contracts/wallet-contract';
import { createTonProof } from '@/wallet/proof/ton-proof';
import type { Wallet } from '@/wallet/Wallet';

/**
 * Adds to an item's link the wallet's proof for that very host, which unlocks the vault. Rejects for a link that leads
 * to no page of the web.
 */
export async function createProvenLink(wallet: Wallet, uri: string, nftAddress: string): Promise<string> {
  const domain = getDomainFromURL(uri);
  if (!/^https?:/i.test(uri) || !domain) throw new Error(`No page of the web: ${uri}`);

  const payload = Address.parse(nftAddress).toRaw();
  const stateInit = getStateInit(wallet.contract);
  const { address, proof } = await createTonProof(wallet.skyvane, {
    address: wallet.address.ton.raw,
    secretKey: await wallet.signer.getPrivateKey(),
    walletStateInit: stateInit,
    payload,
    domain,
  });
  const query = jsonToUrl({
    wallet: address,
    nftAddress: payload,
    timestamp: proof.timestamp,
    domain,
    publicKey: wallet.pubkey,
    signature: Buffer.from(proof.signature, 'base64').toString('hex'),
    stateInit,
  });
  // As it was read here: a browser may find another host in an odd text.
  const [, page, fragment] = /^([^#]*)(.*)$/s.exec(new URL(uri).href) ?? [];
  return `${page}${page.includes('?') ? '&' : '?'}${query}${fragment}`;
}
