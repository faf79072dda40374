import { config } from '../config/config';
import type { Inscription } from '../indexer/replies/jettons';
import { JettonVerificationType, TrustType } from '../indexer/words';

/*
 * What the wallet vouches for. Anyone can make a token or a collectible with any name, picture and price, so only the
 * indexer's whitelist counts. The user's own mark gives no credit: it may follow a stranger's advice.
 */

type Jetton = { verification: JettonVerificationType };
type Nft = { trust: TrustType };

export const isVerifiedJetton = ({ verification }: Jetton) =>
  verification === JettonVerificationType.Whitelist;

/** Whether "Unverified Token" stands wherever the token shows. Nobody verifies inscriptions. */
export const isMarkedUnverified = (token: Jetton | Pick<Inscription, 'ticker'>) =>
  !('verification' in token && isVerifiedJetton(token)) && !config.get('disable_show_unverified_token');

export const isVerifiedNft = ({ trust }: Nft) => trust === TrustType.Whitelist;

/** A graylisted collectible gets neither a mark nor credit. */
export const isMarkedUnverifiedNft = ({ trust }: Nft) =>
  trust !== TrustType.Whitelist && trust !== TrustType.Graylist;
