/*
 * Turns a verdict into a stored status, a report where it brings news, and a toast for spam and
 * hiding. Approval gives no toast.
 */
import { t } from '@/i18n/translator';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';
import { Toast } from '@/store/toast';
import { network } from '@/utils/requests/network';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { TrustType } from '@/wallet/indexer/words';
import { TokenApprovalStatus, TokenApprovalType } from '@/wallet/managers/TokenApprovalManager';
import type { Wallet } from '@/wallet/Wallet';

const { Approved, Declined, Spam } = TokenApprovalStatus;

/** What the texts call that which the user judges: the whole collection, if there is one. */
export const getKind = ({ collection }: OldNftItem) => (collection ? 'collection' : 'nft');

/** Records the user's word on an item, and reports what the indexer doesn't know yet. */
export function judgeNft(wallet: Wallet, item: OldNftItem, status: TokenApprovalStatus) {
  const { collection, trust, address } = item;
  const type = collection ? TokenApprovalType.Collection : TokenApprovalType.Token;
  // With a collection the status is stored under the collection's address, so it isn't tied to the
  // one item that was judged.
  const key = Address.parse(collection?.address ?? address).toRaw();
  wallet.tokenApproval.updateTokenStatus(key, status, type);

  // Only spam is held back on testnet; an approval is reported there as well.
  const isNewSpam = status === Spam && !wallet.isTestnet && trust !== TrustType.Blacklist;
  const isNewlyApproved = status === Approved && trust !== TrustType.Whitelist;
  if (isNewSpam || isNewlyApproved) {
    const params = { is_scam: status === Spam };
    // The report names the item itself, even when the status was stored for its collection. A
    // failure is dropped, and the stored status stands.
    network.post(`${config.get('scamEndpoint')}/v1/report/${address}`, { params }).catch(() => {});
  }

  if (status === Spam) Toast.success(t(`suspicious.status_update.spam.${getKind(item)}`));
  if (status === Declined) Toast.success(t(`suspicious.status_update.hidden.${getKind(item)}`));
}
