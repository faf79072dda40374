/** What a message body begins with, telling its receiver what to do. */
export enum OpCodes {
  ENCRYPTED_COMMENT = 0x2167da4b,
  JETTON_TRANSFER = 0x0f8a7ea5,
  JETTON_BURN = 0x595f07bc,
  NFT_TRANSFER = 0x5fcc3d14,
  CHANGE_DNS_RECORD = 0x4eb1f0f9,
  STONFI_SWAP = 0x25938561,
  /** Marks the commission of whoever relays a transfer. */
  VD_RELAYER_FEE = 0x878da6e3,
  BURN_VOUCHER = 0x5fec6642,
  BATTERY_PAYLOAD = 0xb7b2515f,
}
