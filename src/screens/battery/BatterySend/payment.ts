/*
 * Builds the message that pays the battery service and opens the signing modal for it. Toncoin
 * goes straight to the service's receiver with the order as payload. A jetton payment goes to the
 * wallet's own jetton wallet, with the order inside the transfer. The proof token, the receiver
 * and the stored promo code are awaited in turn before anything is built.
 */
import { t } from '@/i18n/translator';
import { createOpenHere } from '@/navigation/open-requests';
import { obtainProofToken } from '@/shared/signing/obtainProofToken';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { Toast } from '@/store/toast';
import { asNanoAmount, type PlainAmount, toBN } from '@/utils/amounts/amount';
import { toNano } from '@/utils/amounts/units';
import { ContractService } from '@/wallet/contracts/ContractService';
import type { Wallet } from '@/wallet/Wallet';
import { usePromoStore } from '../promo';
import { isAboveBootstrap } from './recharge';
import type { DerivedRechargeMethod } from './useRechargeMethod';

/** Pays for a jetton's transfer; what is left comes back. */
const JETTON_TRANSFER_GAS = asNanoAmount(100_000_000n);

interface Payment {
  method: DerivedRechargeMethod;
  amount: PlainAmount;
  /** Whose battery is charged; the wallet's own without one. */
  recipient?: string;
}

/** Has the user sign a payment to the battery service. Rejects when it can't be asked for. */
export async function openRecharge(wallet: Wallet, { method, amount, recipient }: Payment): Promise<void> {
  // Created before the first await, so it belongs to the moment of the call and not to whatever is
  // open after the waits.
  const openHere = createOpenHere();
  await obtainProofToken(wallet);
  const fundReceiver = await wallet.battery.getFundReceiver();
  // Undefined for a jetton the wallet doesn't hold, which the next line turns into an error.
  const target = method.isTon ? fundReceiver : method.jettonWallet;
  if (!fundReceiver || !target) throw new Error(t('error_occurred'));

  // The applied promo code is read from this store right below; without the wait a stored code
  // could be missed.
  await usePromoStore.hydrated;
  const order = ContractService.createBatteryBody(recipient, usePromoStore.getState().appliedPromo);
  // In the currency's smallest units: 2.75 with 6 decimals becomes 2750000.
  const nano = toNano(amount, method.decimals);
  const onSuccess = () => Toast.success(t('battery.please_wait'));
  const open = (message: { amount: typeof nano; payload?: string }, options = {}) =>
    openSignRawModal(
      { messages: [{ address: target, ...message }] },
      options,
      onSuccess,
      undefined,
      openHere,
      true,
      wallet.identifier,
    );

  if (method.isTon) {
    await open({ amount: nano, payload: order?.toBoc().toString('base64') });
    return;
  }
  const transfer = ContractService.createJettonTransferBody({
    jettonAmount: nano,
    receiverAddress: fundReceiver,
    excessesAddress: wallet.address.ton.raw,
    forwardBody: order,
  });
  // Any charge lets the battery be tried for the fee. Without one, the payment has to reach the
  // bootstrap value: with a value of 1, an amount of 2.75 does and 0.9 doesn't.
  const hasCharge = !toBN(wallet.battery.state.data.balance).isZero();
  await open(
    { amount: JETTON_TRANSFER_GAS, payload: transfer.toBoc().toString('base64') },
    { experimentalWithBattery: hasCharge || isAboveBootstrap(amount, method), forceRelayerUse: true },
  );
}
