import { type Address, beginCell, Cell, contractAddress } from '@ton/core';
import {
  type OutActionWalletV4,
  storeExtendedAction,
} from '@ton/ton/dist/wallets/v4/WalletContractV4Actions';
import { type BuildParams, signUnlessAborted } from '../send/build-boc';
import { TransactionService } from '../transactions/TransactionService';
import type { Wallet } from '../Wallet';

/** TON's standard plugin for recurring payments. Its address depends on every byte. */
const CODE =
  'te6cckECDwEAAmIAART/APSkE/S88sgLAQIBIAIKAgFIAwkCAs0EBwSP1tngXoaYGY/SAYKYRjgsdOL4QZmemPmEEIMjm6OV1JeAPwGLhBCDq3NbvtnnAphOOC2cdGiEYvhjhBCDq3NbvtnnAVa6TgkECwgIBQTwjo0QjF8McIIQdW5rd9s84ArTHzCCEHBsdWeDHrFSELqPSDBTJKEmqQT4IyahJ6kEvvJxCfpEMKYZ+DPQeNch1ws/UmChG76OkjA2+CNwcIIQc3VicydZ2zxQd94QaRBYEEcQNkUTUELbPOA5XwdsIjKCEGRzdHK6CAgOBgEajol/ghBkc3Ry2zzgMAgCafEP0iGECTiG2efBLBCDI5ujk4QAhkZYKoA2eLKAH9AQpltWWPiWWf5Ln9gD/BCDI5ujltnkDQgAaCGzmYIQBAAAAHL7At5w+CdvEYAQyMsFUAXPFiH6AhT0ABPLaRLLH4MGApSBAKAy3skB+wABIaDQybZ4E/SI3gQR9IjeBBATCwNq8jDbPFM1oSepBPgjJ6EoqQQBvFE1oPgjuROw8p74AHJSEL6UU4fwB46FU4bbPKTi+CMC2zwLDA4AMO1E0PpA+kD6ANMf0x/TH9Mf0x/TB9MfMAGAIfpEMCCBOpjbPAGmGfgz0HjXIdcLP6Bw+CWCEHBsdWcigBjIywVQB88WUAT6AhXLahLLHxPLPwH6AssAyXP7AA0AWAGmFfgz0CDXCweBANG6lYEAiNch3tMHIYEA3boCgQDeuhKx8uBH0z8wqKsPAEDIUArPFlAIzxZQBvoCFMsfEssfyx/LH8sfywfLH8ntVEQOqfw=';

/** How long the plugin waits before it asks again for a payment that didn't come. */
const RETRY_SEC = 10_800;
const OP_PAYMENT = 0xf06c7567;
const V4_WALLET_ID = 698983191;

interface SubscriptionTerms {
  wallet: Address;
  beneficiary: Address;
  /** Nanotons per period. */
  amount: bigint;
  period: number;
  startAt: number;
  subscriptionId: number;
}

/** The plugin's address, and the wallet's action that deploys it, installs it and pays the first period. */
export function createSubscriptionPlugin(terms: SubscriptionTerms) {
  const data = beginCell()
    .storeAddress(terms.wallet)
    .storeAddress(terms.beneficiary)
    .storeCoins(terms.amount)
    .storeUint(terms.period, 32)
    .storeUint(terms.startAt, 32)
    .storeUint(RETRY_SEC, 32)
    // No payment, request or failed attempt yet.
    .storeUint(0, 32 + 32 + 8)
    .storeUint(terms.subscriptionId, 32)
    .endCell();
  const stateInit = { code: Cell.fromBase64(CODE), data };
  const install: OutActionWalletV4 = {
    type: 'addAndDeployPlugin',
    workchain: 0,
    forwardAmount: terms.amount,
    stateInit,
    body: beginCell().storeUint(OP_PAYMENT, 32).endCell(),
  };
  return { address: contractAddress(0, stateInit), install };
}

/**
 * A v4 wallet's own request about a plugin, as an external message in Base64. A message to the plugin instead would
 * neither install nor remove it.
 */
export async function buildPluginBoc(
  wallet: Wallet,
  { isEstimate, signal, seqno, timeout }: BuildParams & { timeout: number },
  action: OutActionWalletV4,
) {
  const signer = await wallet.signer.getSigner(isEstimate);
  const order = beginCell()
    .storeUint(V4_WALLET_ID + wallet.contract.address.workChain, 32)
    .storeUint(timeout, 32)
    .storeUint(seqno, 32)
    .store(storeExtendedAction(action))
    .endCell();
  const signature = await signUnlessAborted(signal, () => signer(order));
  const body = beginCell().storeBuffer(signature, 64).storeSlice(order.beginParse());
  return TransactionService.externalMessage(wallet.contract, seqno, body.endCell())
    .toBoc()
    .toString('base64');
}
