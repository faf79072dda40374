/** The networks by their global identifiers, which v5 contracts sign along. */
export enum WalletNetwork {
  mainnet = -239,
  testnet = -3,
}
