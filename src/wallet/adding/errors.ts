/** The address is none of the wallet contracts that its key can open. */
export class UnknownContractError extends Error {
  override name = 'UnknownContractError';

  constructor() {
    super('Unknown contract');
  }
}

export class NoActiveWalletError extends Error {
  override name = 'NoActiveWalletError';

  constructor() {
    super('No active wallet');
  }
}
