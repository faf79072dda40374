/*
 * Hosts that a release sets for itself. Names under ".example" belong to nobody, so an unset one opens nothing.
 */

/** Its https links open the app. */
export const appLinkHost = 'app.verdane.example';

/** Other wallets whose https links the app understands as well. */
export const outsideLinkHosts = ['wallet.example', 'links.example'] as const;

/** Serves the site "name.ton" as "name" under this domain. */
export const tonProxyDomain = 'ton-sites.example';

/** Our services' domains, and the one that users are told when a service can't be reached. */
export const ownDomains = ['verdane.example', 'skyvane.example'] as const;
export const publicDomain = 'verdane.example';
