/*
 * Shows the name, shortened address and image of a jetton or an NFT, a label under the title if it
 * is unverified, and a button to the explorer. An NFT can come as a whole item or as a bare
 * address; both pass through one hook, which supplies the item to draw.
 */
import { Button, copyText, Modal, Steezy, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { UnverifiedNftLabel } from '@/shared/collectibles/nft-texts';
import { useNftItemByAddress } from '@/shared/collectibles/useNftItemByAddress';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import type { Routes } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';
import { isMarkedUnverified, isMarkedUnverifiedNft } from '@/wallet/managers/token-trust';
import { TokenIdentity } from './parts/TokenIdentity';

/** Names the jetton or the NFT of an action that the user is about to sign. */
export const TokenDetails = memo(function TokenDetails({ jetton, nft }: Routes['TokenDetails']) {
  const isNftAddress = typeof nft === 'string';
  // For an NFT just one of the two arguments is set: the address to look up or the item already at
  // hand. For a jetton alone both are undefined.
  const { data: item } = useNftItemByAddress(isNftAddress ? nft : undefined, {
    existingNft: isNftAddress ? undefined : nft,
  });
  // Taken from the params and not from `item`, so the explorer button works before the NFT has
  // loaded. The jetton goes first if both are given.
  const address = jetton?.address || (isNftAddress ? nft : nft?.address);
  const openExplorer = () => {
    if (address) void openOutsideLink(getAccountUrl(address));
  };

  return (
    <Modal>
      <Modal.Header
        title={t('tokenDetails.title')}
        subtitle={
          (jetton && isMarkedUnverified(jetton) && <UnverifiedTokenLabel />) ||
          (item && isMarkedUnverifiedNft(item) && <UnverifiedNftLabel nft={item} variant="body2" />)
        }
      />
      <Modal.Content>
        {jetton && <Details {...jetton} />}
        {item && <Details address={item.address} name={item.name} image={item.image.medium} />}
      </Modal.Content>
      <Modal.Footer>
        <View style={styles.footer}>
          <Button color="secondary" title={t('tokenDetails.chainlook_button')} onPress={openExplorer} />
        </View>
      </Modal.Footer>
    </Modal>
  );
});

/**
 * The address is shortened for display but copied whole. `copyText(...)` returns the press
 * handler, so nothing is copied during rendering.
 */
function Details({ address, name, image }: { address: string; name: string; image?: string | null }) {
  return (
    <TokenIdentity
      name={{ label: t('tokenDetails.name'), text: name, onPress: copyText(name) }}
      id={{
        label: t('tokenDetails.token_id'),
        text: Address.parse(address).toShort(4),
        onPress: copyText(address),
      }}
      image={image}
    />
  );
}

const styles = Steezy.create({ footer: { padding: 16 } });
