import { beginCell, type Cell } from '@ton/core';
import { type AnyAddress, tonAddress } from '../address/tonAddress';
import { OpCodes } from './OpCodes';

/** The SHA-256 of "wallet". */
const WALLET_RECORD = 0xe8d44050873dba865aa7c170ab4cce64d90839a34dcfd6cf71d14e0205443b1bn;
const SMART_CONTRACT_ADDRESS = 0x9fd3;

function changeRecord(key: bigint, value?: Cell): Cell {
  const body = beginCell().storeUint(OpCodes.CHANGE_DNS_RECORD, 32).storeUint(0, 64).storeUint(key, 256);
  return (value ? body.storeRef(value) : body).endCell();
}

/** Changes no record. Whatever the owner orders also renews the domain, and this does nothing else. */
export const createDomainRenewalBody = () => changeRecord(0n);

/** Has the domain lead to a wallet, or nowhere without one. */
export const createDomainLinkBody = (wallet?: AnyAddress) =>
  changeRecord(WALLET_RECORD, wallet ? createAddressRecord(wallet) : undefined);

const createAddressRecord = (wallet: AnyAddress) =>
  beginCell()
    .storeUint(SMART_CONTRACT_ADDRESS, 16)
    .storeAddress(tonAddress(wallet))
    .storeUint(0, 8)
    .endCell();
