/*
 * Maps an action to the content that shows it, by its `type`. Each case narrows the action, so the
 * chosen component receives the payload type it declares. The function returns elements and calls
 * no hooks itself; hooks run inside the components, which is why it can be called within a
 * condition, as `ActivityActionModal` does.
 */
import { ActionType, type ActivityAction } from '@/wallet/activity/types';
import { ActionModalContent } from './ActionModalContent';
import { ContractDeployActionContent, SmartContractActionContent } from './contents/contracts';
import { JettonSwapActionContent } from './contents/JettonSwapActionContent';
import { JettonBurnActionContent, JettonMintActionContent } from './contents/jetton-supply';
import { AuctionBidActionContent, NftPurchaseActionContent } from './contents/nft-market';
import {
  DepositStakeActionContent,
  WithdrawStakeActionContent,
  WithdrawStakeRequestActionContent,
} from './contents/staking';
import { SubscribeActionContent, UnSubscribeActionContent } from './contents/subscriptions';
import {
  JettonTransferActionContent,
  NftItemTransferActionContent,
  TonTransferActionContent,
} from './contents/transfers';

export function renderActionModalContent(action: ActivityAction, isInLocalScam?: boolean) {
  switch (action.type) {
    // The three transfer cases also pass the local scam mark, because their contents withhold
    // comments, and for jettons the sender's name, on it.
    case ActionType.TonTransfer:
      return <TonTransferActionContent action={action} isInLocalScam={isInLocalScam} />;
    case ActionType.JettonTransfer:
      return <JettonTransferActionContent action={action} isInLocalScam={isInLocalScam} />;
    case ActionType.NftItemTransfer:
      return <NftItemTransferActionContent action={action} isInLocalScam={isInLocalScam} />;
    // From here on the contents get the action alone, so a local mark does not alter them.
    case ActionType.NftPurchase:
      return <NftPurchaseActionContent action={action} />;
    case ActionType.AuctionBid:
      return <AuctionBidActionContent action={action} />;
    case ActionType.SmartContractExec:
      return <SmartContractActionContent action={action} />;
    case ActionType.ContractDeploy:
      return <ContractDeployActionContent action={action} />;
    case ActionType.JettonSwap:
      return <JettonSwapActionContent action={action} />;
    case ActionType.JettonMint:
      return <JettonMintActionContent action={action} />;
    case ActionType.JettonBurn:
      return <JettonBurnActionContent action={action} />;
    case ActionType.Subscribe:
      return <SubscribeActionContent action={action} />;
    case ActionType.UnSubscribe:
      return <UnSubscribeActionContent action={action} />;
    case ActionType.DepositStake:
      return <DepositStakeActionContent action={action} />;
    case ActionType.WithdrawStake:
      return <WithdrawStakeActionContent action={action} />;
    case ActionType.WithdrawStakeRequest:
      return <WithdrawStakeRequestActionContent action={action} />;
    // A type without a case of its own, such as one newly added to `ActionType`, still gets the
    // general frame, in its simple form and without detail lines from here.
    default:
      return <ActionModalContent action={action} isSimplePreview />;
  }
}
