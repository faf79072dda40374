import { ActivityModel } from '@/wallet/activity/ActivityModel';
import { ActionSource, ActionType, type ActivityAction } from '@/wallet/activity/types';
import { Address } from '@/wallet/address/Address';
import type { EventAction, MessageConsequences } from '@/wallet/indexer/replies/events';
import type { AccountReference, JettonPreview } from '@/wallet/indexer/replies/fields';
import type { OwnAssets } from './readMessage';

const toRaw = (address: string) => Address.parse(address).toRaw();

/** The accounts that the indexer may have a name for, by raw address. */
export function collectAccounts(actions: readonly EventAction[]): ReadonlyMap<string, AccountReference> {
  const accounts = actions.flatMap((action) => [
    ...action.simple_preview.accounts,
    action.TonTransfer?.recipient,
    action.JettonTransfer?.recipient,
    action.NftItemTransfer?.recipient,
    action.SmartContractExec?.contract,
  ]);
  return new Map(accounts.flatMap((account) => (account ? [[toRaw(account.address), account]] : [])));
}

/** What the wallet's own list says of a token stands above what the indexer says of it now. */
function withOwnJettons({ jettons }: OwnAssets, action: EventAction): EventAction {
  const correct = (jetton: JettonPreview): JettonPreview => {
    const held = jettons.find(({ jettonAddress }) => jettonAddress === toRaw(jetton.address));
    return held ? { ...held.metadata, verification: held.verification } : jetton;
  };
  const { JettonTransfer, JettonMint, JettonBurn, JettonSwap: swap } = action;
  return {
    ...action,
    JettonTransfer: JettonTransfer && { ...JettonTransfer, jetton: correct(JettonTransfer.jetton) },
    JettonMint: JettonMint && { ...JettonMint, jetton: correct(JettonMint.jetton) },
    JettonBurn: JettonBurn && { ...JettonBurn, jetton: correct(JettonBurn.jetton) },
    JettonSwap: swap && {
      ...swap,
      jetton_master_in: swap.jetton_master_in && correct(swap.jetton_master_in),
      jetton_master_out: swap.jetton_master_out && correct(swap.jetton_master_out),
    },
  };
}

/** The asset that an action moves; addresses are raw. */
interface Movement {
  /** A jetton's master, an NFT's address or "TON"; empty for a jetton that isn't known. */
  asset: string;
  to?: string;
  value?: string;
}

function readMovement({ type, payload, amount }: ActivityAction): Movement | null {
  const move = (asset: string, receiver?: AccountReference) => ({
    asset,
    to: receiver && toRaw(receiver.address),
    value: amount?.value,
  });
  switch (type) {
    case ActionType.TonTransfer:
      return move('TON', payload.recipient);
    case ActionType.SmartContractExec:
      return move('TON', payload.contract);
    case ActionType.JettonTransfer:
      return move(payload.jetton.address && toRaw(payload.jetton.address), payload.recipient);
    case ActionType.JettonBurn:
      return move(payload.jetton.address && toRaw(payload.jetton.address));
    case ActionType.NftItemTransfer:
      return move(toRaw(payload.nft), payload.recipient);
    default:
      return null;
  }
}

const isSentBy = (owner: string, { type, payload }: ActivityAction) => {
  const sender = payload && 'sender' in payload ? payload.sender : undefined;
  return (
    type === ActionType.SmartContractExec ||
    (typeof sender === 'object' && Address.compare(sender.address, owner))
  );
};

const isOwnDeploy = (owner: string, { type, payload }: ActivityAction) =>
  type === ActionType.ContractDeploy && Address.compare(payload.address, owner);

export interface Foreseen {
  /** For each signed action, what the emulation tells of it. */
  twins: (ActivityAction | undefined)[];
  /** What else would happen, such as what a swap brings. */
  others: ActivityAction[];
}

/** Compares the emulation with what the cells say. Only what a row covers is left out of the others. */
export function foresee(
  own: OwnAssets,
  signed: readonly ActivityAction[],
  consequences: MessageConsequences | undefined,
): Foreseen {
  if (!consequences) return { twins: [], others: [] };
  const { event } = consequences;
  const actions = event.actions.map((action) => withOwnJettons(own, action));
  const foreseen = ActivityModel.createActions({
    ownerAddress: own.owner,
    source: ActionSource.Ton,
    // Nothing is on its way yet, whatever the emulation says.
    events: [{ ...event, actions, in_progress: false }],
  }).map(
    (action): ActivityAction => (isSentBy(own.owner, action) ? { ...action, destination: 'out' } : action),
  );

  const left = new Set(foreseen);
  const sent = foreseen.flatMap((action) => {
    const movement = isSentBy(own.owner, action) && readMovement(action);
    return movement ? [{ action, movement }] : [];
  });
  const take = (test: (movement: Movement) => boolean) => {
    const found = sent.find(({ action, movement }) => left.has(action) && test(movement))?.action;
    if (found) left.delete(found);
    return found;
  };

  const isOwn = (asset: string) =>
    asset === 'TON' || asset in own.nfts || own.jettons.some(({ jettonAddress }) => jettonAddress === asset);

  const movements = signed.map(readMovement);
  const twins = movements.map((read) =>
    take(
      ({ asset, to, value }) =>
        to === read?.to &&
        value === read?.value &&
        (asset === read?.asset || (read?.asset === '' && !isOwn(asset))),
    ),
  );
  // The cells say better to whom a row's asset goes. But more of it than in the row leaves the wallet by another way.
  for (const [index, read] of movements.entries()) {
    if (twins[index]) continue;
    take(({ asset, value }) => asset === read?.asset && BigInt(value ?? 0) <= BigInt(read.value ?? 0));
  }
  return { twins, others: [...left].filter((action) => !isOwnDeploy(own.owner, action)) };
}
