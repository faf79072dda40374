import { Button, copyText, Modal, Steezy, View } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { useNftItemByAddress } from '@/shared/collectibles/useNftItemByAddress';
import { getAccountUrl } from '@/shared/outside-links/getAccountUrl';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import type { Routes } from '@/utils/routes';
import { Address } from '@/wallet/address/Address';
import type { NftItem } from '@/wallet/indexer/replies/nfts';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { TokenIdentity } from './parts/TokenIdentity';

/** Names the jetton or the NFT of an action that the user is about to sign. */
export const TokenDetails = memo(function TokenDetails({ jetton, nft }: Routes['TokenDetails']) {
  const address = jetton?.address || (typeof nft === 'string' ? nft : nft?.address);
  const openExplorer = () => {
    if (address) void openOutsideLink(getAccountUrl(address));
  };

  return (
    <Modal>
      <Modal.Header
        title={t('tokenDetails.title')}
        subtitle={jetton && isMarkedUnverified(jetton) && <UnverifiedTokenLabel />}
      />
      <Modal.Content>
        {jetton && <Details {...jetton} />}
        {!!nft && <NFTDetails nft={nft} />}
      </Modal.Content>
      <Modal.Footer>
        <View style={styles.footer}>
          <Button color="secondary" title={t('tokenDetails.chainlook_button')} onPress={openExplorer} />
        </View>
      </Modal.Footer>
    </Modal>
  );
});

function NFTDetails({ nft }: { nft: NftItem | string }) {
  const isAddress = typeof nft === 'string';
  const { data } = useNftItemByAddress(isAddress ? nft : undefined, {
    existingNft: isAddress ? undefined : nft,
  });
  return data && <Details address={data.address} name={data.name} image={data.image.medium} />;
}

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
