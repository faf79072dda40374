/** What a message body starts with, in the standards that the indexer understands. */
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
} as const;
