import { t } from '@/i18n/translator';
import type { PlainAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { Address } from '@/wallet/address/Address';
import { DNS } from '@/wallet/address/DNS';
import { isValidAddress } from '@/wallet/address/helpers';
import { seeIfValidTronAddress } from '@/wallet/tron/TronAddress';
import { createDomainLookup, type LookupOptions, type LookupResult } from './domain-lookup';
import {
  type AssetWithDecimals,
  hasExpired,
  isWrongNetwork,
  readTransferLink,
  type TransferLink,
} from './transfer-link';
import {
  type RecipientAccountInfo,
  type SendRecipient,
  type SuggestedAddress,
  SuggestedAddressType,
} from './types';

/** What a text is read against, and where the outcome goes. */
export interface RecipientForm {
  /** Newest first. */
  favorites: SuggestedAddress[];
  asset?: AssetWithDecimals;
  isTestnet: boolean;
  /** Chooses the token that goes to a Tron address. Without it, such an address is no recipient. */
  changeBlockchain?(currency: string): void;
  setRecipient(recipient: SendRecipient | null): void;
  setRecipientAccountInfo(info: RecipientAccountInfo): void;
  setComment(comment: string): void;
  setAmount(amount: PlainAmount): void;
  /** The host checks the link's expiry again before it signs. */
  setLink(link: TransferLink): void;
  setDnsLoading(isLoading: boolean): void;
  showError(message: string): void;
}

const equalsIgnoringCase = (one: string | undefined, other: string) =>
  one?.toLowerCase() === other.toLowerCase();

/** The field trims each keystroke, so a typed name has no blanks. */
const asTyped = (name = '') => name.toLowerCase().replace(/\s/g, '');

/**
 * Hints match on the first letters only: "Alexandra" is offered for "alexandro", which it doesn't complete. A domain is
 * complete: "alex.ton" doesn't mean "Alex.ton savings".
 */
export const findCompletion = (hints: string[], text: string) =>
  DNS.isValid(text) ? undefined : hints.find((hint) => asTyped(hint).includes(asTyped(text)));

const findFavorite = (favorites: SuggestedAddress[], text: string) =>
  favorites.find(
    ({ name, address }) => equalsIgnoringCase(name, text) || equalsIgnoringCase(address, text),
  ) ?? favorites.find(({ name }) => asTyped(name) === asTyped(text));

/**
 * The name may mean a stranger, whose domain the favourite is merely named after, or who has bought it since. On testnet
 * that can't be told.
 */
const isAmbiguous = ({ address, domain, domainUpdated }: SuggestedAddress, typed: string) =>
  DNS.isValid(typed) && !(domain === typed && domainUpdated) && !Address.isTestnet(address);

type Payee = Pick<SuggestedAddress, 'address' | 'name' | 'domain' | 'isNameDoubtful'>;

const toRecipient = ({ address, name, domain, isNameDoubtful }: Payee): SendRecipient => ({
  blockchain: 'ton',
  address,
  name: isNameDoubtful ? undefined : name,
  domain,
});

/** An address that was entered is meant itself. With the favourite's domain, it would follow that to its next owner. */
const withoutDomain = (payee: Payee): Payee => ({ ...payee, domain: undefined });

/** Whom a domain means, where a favourite may bear its name. Null if they are two, or may be. */
function choosePayee(
  domain: string,
  { address, hasFailed }: Exclude<LookupResult, 'aborted'>,
  favorite?: SuggestedAddress,
): Payee | null {
  if (!address) return hasFailed || !favorite ? null : favorite;
  if (!favorite || favorite.domain === domain) return { address, domain };
  return Address.compare(address, favorite.address) ? { ...favorite, domain, isNameDoubtful: false } : null;
}

/** Turns what the user enters into a recipient. The last thing entered always wins. */
export class RecipientReader {
  private readonly lookup = createDomainLookup();

  constructor(private readonly getForm: () => RecipientForm) {}

  /** Takes an address, a transfer link, a favourite or a domain. False when the text names no recipient. */
  readonly read = async (text: string, options?: LookupOptions): Promise<boolean> => {
    const form = this.startOver();
    if (!text) return false;

    const link = readTransferLink(text, form.asset);
    const target = link?.address ?? text;
    const favorite = findFavorite(form.favorites, target);
    if (favorite && isAmbiguous(favorite, asTyped(target))) {
      return this.readDomain(target, asTyped(target), options);
    }

    const known = isValidAddress(target) ? withoutDomain(favorite ?? { address: target }) : favorite;
    if (hasExpired(link?.expiryTimestamp)) return this.refuse(t('transfer_deeplink_expired_error'));
    if (known && !this.checkNetwork(known.address)) return false;

    if (link) form.setLink(link);
    if (link?.amount) form.setAmount(link.amount);
    if (link?.comment) form.setComment(link.comment);
    if (link?.hasPayload) return false;

    if (known) {
      form.setRecipient(toRecipient(known));
      return true;
    }
    if (form.changeBlockchain && seeIfValidTronAddress(target)) {
      form.changeBlockchain(CryptoCurrencies.Usdt);
      form.setRecipient({ blockchain: 'tron', address: target });
      return true;
    }
    return target.includes('.') && this.readDomain(target, target.toLowerCase(), options);
  };

  /** Takes a suggestion as it is: names are not unique. */
  readonly pick = (suggestion: SuggestedAddress) => {
    const form = this.startOver();
    if (!this.checkNetwork(suggestion.address)) return;
    const isFavorite = suggestion.type === SuggestedAddressType.FAVORITE;
    form.setRecipient(toRecipient(isFavorite ? suggestion : { address: suggestion.address }));
    if (!isFavorite) form.setRecipientAccountInfo({ name: suggestion.name });
  };

  readonly cancel = () => this.lookup.cancel();

  /** The earlier recipient goes at once, or it could be paid while a name is looked up. */
  private startOver() {
    const form = this.getForm();
    this.lookup.cancel();
    form.setDnsLoading(false);
    form.setRecipient(null);
    return form;
  }

  /** Also for suggestions: favourites and own wallets are listed whatever their network. */
  private checkNetwork(address: string) {
    if (!isWrongNetwork(address, this.getForm().isTestnet)) return true;
    return this.refuse(t('transfer_deeplink_address_error'));
  }

  private refuse(reason: string) {
    this.getForm().showError(reason);
    return false;
  }

  private async readDomain(text: string, domain: string, options?: LookupOptions) {
    this.getForm().setDnsLoading(true);
    const result = await this.lookup.resolve(domain, options);
    if (result === 'aborted') return true;

    const form = this.getForm();
    form.setDnsLoading(false);
    const payee = choosePayee(domain, result, findFavorite(form.favorites, text));
    if (payee) form.setRecipient(toRecipient(payee));
    return payee !== null;
  }
}

/**
 * The recipient as the favourites now have it: the same object if nothing changed. Its address changes only where a
 * favourite's domain has moved.
 */
export function followFavorites(recipient: SendRecipient, favorites: SuggestedAddress[]): SendRecipient {
  const { address, name, domain } = recipient;
  const atAddress = favorites.filter((favorite) => favorite.address === address);
  // The stored address of any other may be that of its domain's earlier owner.
  const current = favorites.filter((favorite) => favorite.domainUpdated);
  const favorite = domain
    ? ([...atAddress, ...current].find((other) => other.domain === domain) ??
      atAddress.find((other) => equalsIgnoringCase(other.name, domain)) ?? { address, domain })
    : withoutDomain(atAddress.find((other) => other.name === name) ?? atAddress[0] ?? { address });

  const next = toRecipient(favorite);
  return next.address === address && next.name === name && next.domain === domain ? recipient : next;
}
