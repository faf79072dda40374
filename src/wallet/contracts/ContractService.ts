import {
  createBatteryBody,
  createJettonTransferBody,
  createNftTransferBody,
  createStonfiSwapBody,
  prepareForwardBody,
} from './bodies';
import { getMigrationQueryId, getWalletQueryId } from './query-ids';
import { getStateInit, getWalletContract } from './wallet-contract';

/** The wallets' contracts and the message bodies that the app writes itself. */
export const ContractService = {
  getWalletContract,
  getStateInit,
  getWalletQueryId,
  getMigrationQueryId,
  prepareForwardBody,
  createNftTransferBody,
  createJettonTransferBody,
  createBatteryBody,
  createStonfiSwapBody,
};
