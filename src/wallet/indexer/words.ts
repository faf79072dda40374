/** The indexer's own words. It may use others too: what it says is text, and these are for comparing. */

export enum ActionStatusEnum {
  Ok = 'ok',
  Failed = 'failed',
}

export enum ActionTypeEnum {
  TonTransfer = 'TonTransfer',
  SmartContractExec = 'SmartContractExec',
  ContractDeploy = 'ContractDeploy',
  JettonSwap = 'JettonSwap',
  NftPurchase = 'NftPurchase',
  DepositStake = 'DepositStake',
  WithdrawStake = 'WithdrawStake',
  WithdrawStakeRequest = 'WithdrawStakeRequest',
  ElectionsRecoverStake = 'ElectionsRecoverStake',
  ElectionsDepositStake = 'ElectionsDepositStake',
}

export enum JettonVerificationType {
  Whitelist = 'whitelist',
  Blacklist = 'blacklist',
  None = 'none',
}

/** Names of what a token does beyond the standard. */
export enum JettonExtension {
  CustomPayload = 'custom_payload',
  NonTransferable = 'non_transferable',
}

export enum PoolImplementationType {
  Whales = 'whales',
  Tf = 'tf',
  LiquidTF = 'liquidTF',
}

export enum TrustType {
  Whitelist = 'whitelist',
  Graylist = 'graylist',
  Blacklist = 'blacklist',
  None = 'none',
}

/** What can be done with an inscription. */
export enum OperationEnum {
  Transfer = 'transfer',
}

export enum ContentType {
  Json = 'application/json',
}
