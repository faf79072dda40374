/** The op codes of the standards that the indexer understands. */
export const operations = {
  comment: 0,
  encryptedComment: 0x2167da4b,
  /** A wallet's signed request, brought by somebody else who pays for it. */
  carriedRequest: 0x73696e74,
  jettonTransfer: 0x0f8a7ea5,
  jettonInternalTransfer: 0x178d4519,
  jettonNotification: 0x7362d09c,
  jettonBurn: 0x595f07bc,
  jettonBurnNotification: 0x7bdd97de,
  nftTransfer: 0x5fcc3d14,
  nftOwnershipAssigned: 0x05138d91,
  excesses: 0xd53276db,
  dnsChangeRecord: 0x4eb1f0f9,
  swap: 0x73776170,
  stakeDeposit: 0x7bcd1fef,
  liquidStakeDeposit: 0x47d54391,
  stakeWithdraw: 0xda803efd,
  stakeWithdrawn: 0x23d421e1,
  pluginRequest: 0x706c7567,
  pluginPayment: 0xf06c7567,
  pluginDestruct: 0x64737472,
} as const;

/** The op code's name where it is known, else its hex digits. */
export function operationName(operation: number | null): string {
  const [name] = Object.entries(operations).find(([, code]) => code === operation) ?? [];
  if (name) return name[0].toUpperCase() + name.slice(1);
  return `0x${(operation ?? 0).toString(16).padStart(8, '0')}`;
}
