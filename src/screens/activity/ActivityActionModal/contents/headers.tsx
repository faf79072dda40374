/*
 * Supplies the pictures and labels that the contents put above their amount: a round picture for
 * staking and jettons, and a card for NFTs. Staking and NFT headers are components, while the
 * jetton one is a plain function whose result is spread into the frame's props.
 */
import { FastImage, Steezy } from '@verdane/uikit';
import type { ImageSourcePropType } from 'react-native';
import { hasUnverifiedToken, isFailed } from '@/shared/activity/action-facts';
import { getImplementationIcon } from '@/shared/staking/pool-logos';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import type { ActionType, ActivityAction } from '@/wallet/activity/types';
import { type ContentProps, Headline } from '../ActionModalContent';
import { NftItemPayload } from './NftItemPayload';

/* What several contents show around their amount. */

const RoundPicture = ({ source }: { source?: string | ImageSourcePropType }) => (
  <FastImage source={source} contentFit="cover" style={styles.picture} />
);

export const StakingIcon = ({ implementation = '' }: { implementation?: string }) => (
  <RoundPicture source={getImplementationIcon(implementation)} />
);

/**
 * A failed action gets the bare word and never mounts `NftItemPayload`, so no item is looked up.
 * Otherwise the payload's `nft` is either an address or a full item, and its type decides which
 * prop is filled.
 */
export function NftHeader({ action }: ContentProps<ActionType.NftItemTransfer | ActionType.NftPurchase>) {
  if (isFailed(action)) return <Headline text="NFT" />;
  const { nft } = action.payload;
  return typeof nft === 'string' ? <NftItemPayload nftAddress={nft} /> : <NftItemPayload nft={nft} />;
}

/** The frame's props for an action with one jetton. */
export const getJettonHeader = (
  action: ActivityAction<ActionType.JettonTransfer | ActionType.JettonMint | ActionType.JettonBurn>,
) => ({
  header: <RoundPicture source={action.payload.jetton.image} />,
  subtitle: hasUnverifiedToken(action) && <UnverifiedTokenLabel />,
});

/**
 * The radius is half of 96, which makes the picture a circle.
 */
const styles = Steezy.create(({ colors }) => ({
  picture: { width: 96, height: 96, borderRadius: 48, backgroundColor: colors.backgroundContent },
}));
