/*
 * Records the user's verdict on a token, collection or inscription, and shows the sheet in which
 * it can be changed. The sheet combines the stored status with the verification in its params to
 * decide which way its button moves the item. The button writes through the same function that the
 * list rows call directly. Name, image and warning arrive with the params, so nothing is loaded
 * here.
 */
import { Button, copyText, Modal, Text } from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { openSheet } from '@/navigation/navigation';
import { useNavigation } from '@/navigation/useNavigation';
import { triggerImpactLight } from '@/utils/phone/haptics';
import { Address } from '@/wallet/address/Address';
import { useTokenApproval } from '@/wallet/hooks';
import { TokenApprovalStatus, TokenApprovalType } from '@/wallet/managers/TokenApprovalManager';
import { vd } from '@/wallet/vd';
import { TokenIdentity } from '../parts/TokenIdentity';
import { type ApproveTokenParams, ImageType } from './entries';

const { Approved, Declined, Spam } = TokenApprovalStatus;

export function setTokenVisible({ tokenIdentifier, type }: ApproveTokenParams, isVisible: boolean) {
  // Without a current wallet the optional chain stops here and no verdict is recorded.
  vd.wallet?.tokenApproval.updateTokenStatus(tokenIdentifier, isVisible ? Approved : Declined, type);
}

/**
 * `ApproveToken` is a const declared further down; the arrow reads it only when called, after the
 * module has run.
 */
export const openApproveTokenModal = (params: ApproveTokenParams) =>
  openSheet({ path: 'ApproveToken', component: ApproveToken, params });

/** Names a token or a collection, and moves it between visible and hidden. */
const ApproveToken = memo(function ApproveToken(token: ApproveTokenParams) {
  const { type, tokenIdentifier, verification, warning } = token;
  const nav = useNavigation();
  const status = useTokenApproval(({ tokens }) => tokens[tokenIdentifier]?.current, [tokenIdentifier]);

  const kind = type === TokenApprovalType.Collection ? 'collection' : 'token';
  // An item without a stored status counts as visible unless it is blacklisted: with 'none' and no
  // status the button offers to decline it.
  const isDeclined = verification === 'blacklist' || status === Spam || status === Declined;
  const move = isDeclined ? 'move_to_accepted' : 'move_to_declined';
  // An inscription's key is shown as it is, since it doesn't go through `Address.parse`. Copying
  // takes the full identifier in either case.
  const shortId =
    type === TokenApprovalType.Inscription ? tokenIdentifier : Address.parse(tokenIdentifier).toShort(6);

  const copyId = () => {
    triggerImpactLight();
    // `copyText` returns a handler, hence the second call.
    void copyText(tokenIdentifier, t('approval.token_copied'))();
  };
  const toggle = () => {
    // The old state doubles as the new visibility: a declined or spam item is written as Approved,
    // a visible one as Declined.
    setTokenVisible(token, isDeclined);
    nav.goBack();
  };

  return (
    <Modal>
      <Modal.Header
        title={t(`approval.details_${kind}`)}
        subtitle={
          warning && (
            <Text type="body2" color="accentOrange">
              {warning}
            </Text>
          )
        }
      />
      <Modal.Content>
        <TokenIdentity
          name={{ label: t('approval.name'), text: token.name }}
          id={{ label: t(`approval.id_${kind}`), text: shortId, onPress: copyId }}
          image={token.image}
          isRound={token.imageType !== ImageType.SQUARE}
        />
      </Modal.Content>
      <Modal.Footer>
        <Button
          indent
          indentTop
          color="secondary"
          title={t(status === Spam ? 'approval.not_spam' : `approval.${move}_${kind}`)}
          onPress={toggle}
        />
      </Modal.Footer>
    </Modal>
  );
});
