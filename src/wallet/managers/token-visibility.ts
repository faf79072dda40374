import type { Inscription } from '../indexer/replies/jettons';
import { JettonVerificationType, TrustType } from '../indexer/words';
import type { JettonBalanceModel } from './JettonBalanceModel';
import { TokenApprovalStatus, type TokenVerdicts } from './TokenApprovalManager';

/* Which tokens the wallet shows: the user's verdict decides, and without one the indexer's blacklist. */

type Jetton = Pick<JettonBalanceModel, 'jettonAddress' | 'verification'>;
type InscriptionId = Pick<Inscription, 'ticker' | 'type'>;

/** Addresses in raw form, as the indexer gives them. */
interface Nft {
  address: string;
  collection?: { address?: string };
  trust?: TrustType;
}

const { Approved, Declined, Spam } = TokenApprovalStatus;

const isBlacklisted = (jetton: Jetton) => jetton.verification === JettonVerificationType.Blacklist;

/** Counts in the totals, can be picked for sending, and stands under "Visible" where tokens are managed. */
export function isJettonEnabled(jetton: Jetton, tokens: TokenVerdicts) {
  const verdict = tokens[jetton.jettonAddress]?.current;
  return verdict ? verdict !== Declined : !isBlacklisted(jetton);
}

/** Has a row on the wallet tab. Stricter in one case: a blacklisted jetton marked as spam has none. */
export function isJettonListed(jetton: Jetton, tokens: TokenVerdicts) {
  const verdict = tokens[jetton.jettonAddress]?.current;
  return isBlacklisted(jetton) ? verdict === Approved : verdict !== Declined;
}

export const getInscriptionKey = ({ ticker, type }: InscriptionId) => `${ticker}_${type}`;

export const isInscriptionEnabled = (inscription: InscriptionId, tokens: TokenVerdicts) =>
  tokens[getInscriptionKey(inscription)]?.current !== Declined;

/** A verdict on the collection governs all its items. */
export function getNftVisibility(nft: Nft, tokens: TokenVerdicts): 'enabled' | 'disabled' | 'spam' {
  const verdict = (tokens[nft.collection?.address ?? ''] ?? tokens[nft.address])?.current;
  if (verdict === Declined) {
    return 'disabled';
  }
  const isSpam = verdict ? verdict === Spam : nft.trust === TrustType.Blacklist;
  return isSpam ? 'spam' : 'enabled';
}
