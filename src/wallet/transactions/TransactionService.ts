import { SendMode } from '@ton/core';
import type { AuthType, Signer, Transfer } from '../contracts/transfer';
import type { WalletContract } from '../contracts/wallet-contract';
import { getCorrectedTime, TRANSFER_TTL } from '../proof/chain-clock';
import { externalMessage } from './externalMessage';
import { rebuildBodyWithCustomExcessesAccount, rebuildJettonTransferWithCustomPayload } from './rebuild-body';
import { getBounceFlagFromAddress, parseSignRawMessages, parseStateInit } from './sign-raw';

/** When a transfer made now stops being valid, as far as the phone can tell. */
const getTimeout = () => getCorrectedTime() + TRANSFER_TTL;

/** Has a transfer signed and wraps it up for the chain: a bag of cells in Base64. */
async function createTransfer(
  contract: WalletContract,
  signer: Signer,
  { timeout, sendMode, ...transfer }: Transfer,
  authType?: AuthType,
) {
  const body = await contract.createTransfer({
    ...transfer,
    authType,
    signer,
    timeout: timeout ?? getTimeout(),
    sendMode: sendMode ?? SendMode.PAY_GAS_SEPARATELY | SendMode.IGNORE_ERRORS,
  });
  return externalMessage(contract, transfer.seqno, body).toBoc().toString('base64');
}

/** Makes, from a list of messages, the one message that a wallet hands to the chain. */
export const TransactionService = {
  TTL: TRANSFER_TTL,
  getTimeout,
  createTransfer,
  externalMessage,
  parseSignRawMessages,
  parseStateInit,
  getBounceFlagFromAddress,
  rebuildJettonTransferWithCustomPayload,
  rebuildBodyWithCustomExcessesAccount,
};
