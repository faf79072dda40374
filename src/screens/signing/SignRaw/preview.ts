import { toNano } from '@ton/core';
import { t } from '@/i18n/translator';
import { parseAccountAddress } from '@/shared/activity/action-facts';
import { asNanoAmount, type NanoAmount } from '@/utils/amounts/amount';
import { ActivityModel } from '@/wallet/activity/ActivityModel';
import {
  ActionAmountType,
  type ActionContent,
  ActionType,
  type ActivityAction,
} from '@/wallet/activity/types';
import type { MessageConsequences } from '@/wallet/indexer/replies/events';
import type { AccountReference } from '@/wallet/indexer/replies/fields';
import { ActionStatusEnum } from '@/wallet/indexer/words';
import { contradictsJetton } from '@/wallet/send/contradictsJetton';
import { getWholeFee } from '@/wallet/send/emulate-boc';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import { assessRisk, type Risk } from './assessRisk';
import { collectAccounts, foresee } from './foresee';
import { type OwnAssets, readMessage, type SignedMessage } from './readMessage';

/** A row for something that leaves the wallet, drawn like a row of the history. */
export interface SignedRow {
  action: ActivityAction;
  /** To whom it goes. */
  subtitle: string;
  /** What else the message does. */
  notes: string[];
  isScammer: boolean;
}

/** What one message hands to one account. */
export interface Delivery {
  action: ActivityAction;
  to?: AccountReference;
}

export interface Preview {
  rows: SignedRow[];
  deliveries: Delivery[];
  /** What the emulation foresees beyond the messages themselves, such as what a swap brings. */
  expected: ActivityAction[];
  /** With the TON of the rows, all that leaves for good. Below zero a fee, above it a refund; absent without an emulation. */
  extra?: NanoAmount;
  risk: Risk;
  /** The emulation and the wallet's token list differ on a token, so its amount may be another than the row's. */
  isContradicted: boolean;
}

/** Up to this much TON beside tokens and NFTs needs no row, if the battery pays it, or what isn't gas comes back. */
const MAX_GAS = toNano('0.5');

const getReceiver = ({ payload }: ActionContent): AccountReference | undefined =>
  payload && 'recipient' in payload && typeof payload.recipient === 'object' ? payload.recipient : undefined;

/** A name stands beside the address: anyone can take one, and the indexer may be wrong. */
function describeReceiver({ owner, batteryAccount }: OwnAssets, to?: AccountReference, name = '') {
  if (!to) return t('sign_raw.unknown_recipient');
  if (to.address === owner) return t('confirmSendModal.to_your_address');
  const known = to.address === batteryAccount ? t('battery.title') : name;
  return [parseAccountAddress(to).toShort(), known].filter(Boolean).join(' · ');
}

/** The TON that a signed row shows as leaving. */
const getLeaving = ({ owner }: OwnAssets, { type, payload }: ActionContent) =>
  type === ActionType.TonTransfer && payload.recipient?.address !== owner ? BigInt(payload.amount) : 0n;

/** The TON that an expected row shows as arriving. What is only asked of a staking pool comes later. */
function getArriving({ type, payload, status, destination, amount }: ActivityAction) {
  if (status === ActionStatusEnum.Failed || type === ActionType.WithdrawStakeRequest) return 0n;
  if (type === ActionType.JettonSwap) return BigInt(payload.ton_out ?? 0);
  return destination === 'in' && amount?.type === ActionAmountType.Ton ? BigInt(amount.value) : 0n;
}

const sum = (amounts: readonly bigint[]) => amounts.reduce((total, amount) => total + amount, 0n);

function describeCall({ isCall, exposed, deploys }: SignedMessage) {
  const notes = isCall ? [t('transactions.smartcontract_exec')] : [];
  if (exposed?.isDomainChange) notes.push(t('sign_raw.changes_domain'));
  else if (exposed) notes.push(t('sign_raw.may_move', { asset: exposed.jetton?.metadata.symbol ?? 'NFT' }));
  if (deploys) notes.push(t('sign_raw.deploys'));
  return notes;
}

/**
 * Reads what a request would have the wallet sign. The cells alone make the rows. An emulation is a service's word: it
 * adds the fee, a failure, a name and the expected result, and it never replaces or hides a row.
 */
export function createPreview(
  own: OwnAssets,
  messages: readonly SignRawMessage[],
  consequences?: MessageConsequences,
  isBattery = false,
): Preview {
  const createSent = (content: ActionContent): ActivityAction => ({
    ...ActivityModel.createMockAction(own.owner, content),
    destination: 'out',
  });
  const createSentTon = (amount: bigint) =>
    createSent({ type: ActionType.TonTransfer, payload: { amount: asNanoAmount(amount) } });

  const read = messages.map((message) => readMessage(own, message));
  const actions = read.map(({ content }) => createSent(content));
  const accounts = collectAccounts(consequences?.event.actions ?? []);
  const { twins, others } = foresee(own, actions, consequences);
  // The same address either way, but a contract is known by its bounceable form.
  const receivers = read.map(({ content }) => {
    const to = getReceiver(content);
    return to && { ...to, is_wallet: accounts.get(to.address)?.is_wallet ?? to.is_wallet };
  });

  const rows = read.map((message, index): SignedRow => {
    const { content } = message;
    const to = receivers[index];
    const account = to && accounts.get(to.address);
    return {
      action: { ...actions[index], status: twins[index]?.status ?? actions[index].status },
      subtitle: content.type === ActionType.JettonBurn ? '' : describeReceiver(own, to, account?.name),
      notes: describeCall(message),
      isScammer: account?.is_scam ?? false,
    };
  });

  const attached = sum(read.map((message) => message.attached));
  const isGas =
    attached <= MAX_GAS && (isBattery || read.every((message) => message.attached === 0n || message.returns));
  if (!isGas) {
    // In one row beside the first of them: twenty rows of worthless tokens would push the last out of sight.
    const first = read.findIndex((message) => message.attached > 0n);
    const action = createSentTon(attached);
    rows.splice(first + 1, 0, { action, subtitle: t('sign_raw.attached'), notes: [], isScammer: false });
  }

  const leaving = sum(read.map(({ content }) => getLeaving(own, content))) + (isGas ? 0n : attached);
  const shown = leaving - sum(others.map(getArriving));

  return {
    rows,
    deliveries: read.flatMap((message, index) => [
      { action: actions[index], to: receivers[index] },
      ...(isGas || !message.attached
        ? []
        : [{ action: createSentTon(message.attached), to: message.contract }]),
    ]),
    expected: others,
    extra: consequences && asNanoAmount(-getWholeFee(consequences, shown)),
    risk: assessRisk(messages, read, consequences?.risk, isBattery && isGas ? attached : 0n),
    isContradicted: read.some(
      ({ content, held }) =>
        consequences !== undefined &&
        held !== undefined &&
        'amount' in content.payload &&
        contradictsJetton(consequences, held, content.payload.amount),
    ),
  };
}
