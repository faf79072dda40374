/*
 * Finds a jUSDT balance that can be swapped and builds the raw message that trades all of it for
 * USDT. The quote comes first, because the smallest acceptable return is derived from it; then two
 * jetton wallets are resolved, the owner's for jUSDT and the router's for USDT. The swap order
 * travels as the forward body of an ordinary jetton transfer. The message is returned to the
 * caller and not sent here.
 */
import { asNanoAmount } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { Address } from '@/wallet/address/Address';
import { config } from '@/wallet/config/config';
import { ContractService } from '@/wallet/contracts/ContractService';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { STONFI_CONSTANTS } from '@/wallet/model/ton-constants';
import { ProviderEnum1 } from '@/wallet/swap/SwapAPI';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

/**
 * A bigint, since it is multiplied with the quote: 1000000 gives a minimum of 990000. The division
 * drops fractions, so a quote below 100 units gets no allowance at all.
 */
const SLIPPAGE_PERCENT = 1n;

export class NoQuoteError extends Error {
  override name = 'NoQuoteError';
}

/** The jUSDT that the wallet is offered to swap: only while it has no USDT, and if it can sign. */
export function findJusdtToSwap(
  wallet: Pick<Wallet, 'isWatchOnly'> | undefined,
  usdt: JettonBalanceModel,
  visibleJettons: JettonBalanceModel[],
) {
  if (!config.get('enable_jusdt_migration') || usdt.balance !== '0' || wallet?.isWatchOnly) return undefined;
  const master = config.get('jusdt_jetton_master');
  const jusdt = visibleJettons.find(({ jettonAddress }) => Address.compare(jettonAddress, master));
  // When the list has no jUSDT, `jusdt?.balance` is undefined and not '0', so the result is
  // undefined on that path too.
  return jusdt?.balance === '0' ? undefined : jusdt;
}

async function getJettonWallet({ skyvane }: Wallet, master: string, owner: string) {
  const { decoded } = await skyvane.blockchain.execGetMethodForBlockchainAccount({
    accountId: master,
    methodName: 'get_wallet_address',
    args: [owner],
  });
  return decoded.jetton_wallet_address;
}

/** The message that hands the whole jUSDT balance to the exchange's router, in return for USDT. */
export async function buildJusdtSwap(wallet: Wallet, jusdt: JettonBalanceModel): Promise<SignRawMessage> {
  const { routerAddress, JettonToJettonSwapFees: fees } = STONFI_CONSTANTS;
  const owner = wallet.address.ton.raw;
  const fromAsset = config.get('jusdt_jetton_master');
  const toAsset = config.get('usdt_jetton_master');
  const referral = config.get('swaps_referral_address');
  const fromAmount = toNano(jusdt.balance, jusdt.metadata.decimals);

  const request = { fromAsset, toAsset, fromAmount, referral, provider: ProviderEnum1.Stonfi };
  const { trades } = await vd.swapapi.mainnet.swap.calculateSwap(request);
  // An empty list of trades counts as a quote of zero and ends in the error below.
  const quote = BigInt(trades.at(0)?.toAmount ?? 0);
  // With a minimum of zero the whole balance could go for nothing.
  if (quote <= 0n) throw new NoQuoteError('The exchange offers nothing');

  // Neither lookup needs the other, so they run together; if one fails, no message is built.
  const [ownJusdtWallet, routerUsdtWallet] = await Promise.all([
    getJettonWallet(wallet, fromAsset, owner),
    getJettonWallet(wallet, toAsset, routerAddress),
  ]);
  const body = ContractService.createJettonTransferBody({
    queryId: ContractService.getMigrationQueryId(),
    jettonAmount: fromAmount,
    receiverAddress: routerAddress,
    excessesAddress: owner,
    forwardAmount: fees.forwardGasAmount,
    forwardBody: ContractService.createStonfiSwapBody({
      assetToSwap: routerUsdtWallet,
      minAskAmount: quote - (quote * SLIPPAGE_PERCENT) / 100n,
      userWalletAddress: owner,
      referralAddress: referral,
    }),
  });
  // `amount` is only the gas attached to the call. The jUSDT amount stands in the payload, which
  // the owner's own jUSDT wallet carries out.
  return {
    address: ownJusdtWallet,
    amount: asNanoAmount(fees.gasAmount),
    payload: body.toBoc().toString('base64'),
  };
}
