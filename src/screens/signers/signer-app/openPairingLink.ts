import { navigate } from '@/navigation/helpers';
import { DeeplinkOrigin, type DeeplinkRequest } from '@/navigation/links';
import { Toast } from '@/store/toast';
import { asNanoAmount } from '@/utils/amounts/amount';
import type { WalletCandidate } from '@/wallet/adding/candidates';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import type { WalletContractVersion } from '@/wallet/model/contract-version';
import { vd } from '@/wallet/vd';
import { openNextSetupStep } from '../openNextSetupStep';

const MAX_NAME_LENGTH = 24;

/** "/signer/link": adds the wallets of a key that the signer app holds. */
export async function openPairingLink({ query, origin, open }: DeeplinkRequest): Promise<void> {
  const { network = 'ton', pk = '' } = query;
  if (network !== 'ton') return Toast.fail('Unsupported network');
  if (!/^[\da-f]{64}$/i.test(pk)) return Toast.fail();

  const pubkey = pk.toLowerCase();
  const name = [...(query.name?.trim() ?? '')].slice(0, MAX_NAME_LENGTH).join('') || undefined;
  const isFromOutside = origin !== DeeplinkOrigin.QR_CODE;

  async function addWallets(versions?: WalletContractVersion[]) {
    try {
      await openNextSetupStep(await vd.addSignerWallet(pubkey, name, versions, isFromOutside));
    } catch {
      Toast.fail();
    }
  }

  const walletsInfo = await vd.getWalletsInfo(pubkey, false).catch(() => listDefaultWallet(pubkey));
  // Any web page can send this link. Unasked, its wallet would become the current one, and "Receive" show its address.
  const mustChoose = isFromOutside || walletsInfo.length > 1;
  const choice = { walletsInfo, mnemonic: '', lockupConfig: null, isTestnet: false, onDone: addWallets };
  let adding: Promise<void> | undefined;
  await open(() => {
    if (mustChoose) navigate('ChooseWallets', choice);
    else adding = addWallets();
  });
  // Until then the scanner reads no further code.
  await adding;
}

/** What can be offered without the indexer. */
async function listDefaultWallet(pubkey: string): Promise<WalletCandidate[]> {
  const version = config.get('default_wallet_version');
  const address = (await Address.fromPubkey(pubkey, false))[version]?.raw;
  return address ? [{ pubkey, version, address, balance: asNanoAmount(0), tokens: false }] : [];
}
