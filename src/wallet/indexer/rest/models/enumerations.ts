/*
 * The sets of texts that several models use. A text outside its set passes through unchanged.
 */

export enum AccountStatus {
  Nonexist = 'nonexist',
  Uninit = 'uninit',
  Active = 'active',
  Frozen = 'frozen',
}

/**
 * The texts carry an 'acst_' prefix, so 'acst_frozen' here never equals the 'frozen' of
 * `AccountStatus`.
 */
export enum AccStatusChange {
  Unchanged = 'acst_unchanged',
  Frozen = 'acst_frozen',
  Deleted = 'acst_deleted',
}

export enum BouncePhaseType {
  TrPhaseBounceNegfunds = 'TrPhaseBounceNegfunds',
  TrPhaseBounceNofunds = 'TrPhaseBounceNofunds',
  TrPhaseBounceOk = 'TrPhaseBounceOk',
}

export enum ComputeSkipReason {
  NoState = 'cskip_no_state',
  BadState = 'cskip_bad_state',
  NoGas = 'cskip_no_gas',
}

/**
 * `None` is the text 'none', which is truthy. Compare with the member instead of testing the value
 * alone.
 */
export enum JettonVerificationType {
  Whitelist = 'whitelist',
  Blacklist = 'blacklist',
  None = 'none',
}

/**
 * These texts have no separator or prefix to strip; they match only with the exact capitals shown.
 */
export enum TransactionType {
  TransOrd = 'TransOrd',
  TransTickTock = 'TransTickTock',
  TransSplitPrepare = 'TransSplitPrepare',
  TransSplitInstall = 'TransSplitInstall',
  TransMergePrepare = 'TransMergePrepare',
  TransMergeInstall = 'TransMergeInstall',
  TransStorage = 'TransStorage',
}
