/*
 * Takes one collectible from its address to a signed transfer. The item is fetched first and the
 * loader stays up until its owner is confirmed; a refusal shows a toast and leaves the screen.
 * After that, one draft object gathers the recipient, the comment and a link's expiry, and both
 * the fee estimate and the sending read from it. Continuing from the address step starts an
 * estimate, and the StepView moves to the confirm step when that estimate succeeds, not when the
 * button is pressed.
 */
import { Loader, Modal, Steezy, View } from '@verdane/uikit';
import { useEffect, useRef, useState } from 'react';
import { t } from '@/i18n/translator';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { StepView, StepViewItem, type StepViewRef } from '@/legacy-uikit/StepView/StepView';
import { useNavigation } from '@/navigation/useNavigation';
import { AddressStep } from '@/shared/recipient/AddressStep';
import type { TransferLink } from '@/shared/recipient/transfer-link';
import { useComment } from '@/shared/recipient/useComment';
import { useRecipient } from '@/shared/recipient/useRecipient';
import { Toast } from '@/store/toast';
import type { Routes } from '@/utils/routes';
import { compareAddresses } from '@/wallet/address/helpers';
import { useWallet } from '@/wallet/hooks/WalletContext';
import type { CustomNftItem } from '@/wallet/managers/CustomNftItem';
import type { Wallet } from '@/wallet/Wallet';
import { ConfirmStep } from './ConfirmStep';
import { useNftTransfer } from './useNftTransfer';

enum NFTSendSteps {
  ADDRESS = 0,
  CONFIRM = 1,
}

/** A link may name any item, so the item is loaded first, and only its owner can send it. */
export function NFTSend({ nftAddress }: Routes['NFTSend']) {
  const wallet = useWallet();
  const nft = useOwnNft(wallet, nftAddress);
  // The key joins the wallet's identifier and the item's address, so a change of either mounts a
  // new SendFlow. Recipient, comment and quote then start empty and are not carried over to
  // another item.
  return (
    <Modal>
      {wallet && nft ? (
        <SendFlow key={wallet.identifier + nft.address} wallet={wallet} nft={nft} />
      ) : (
        <>
          <NavBar isModal isClosedButton hideBackButton />
          <View style={styles.loading}>
            <Loader size="medium" />
          </View>
        </>
      )}
    </Modal>
  );
}

/** Closes the screen for an item that isn't the wallet's to send. */
function useOwnNft(wallet: Wallet | undefined, address: string) {
  const nav = useNavigation();
  const [nft, setNft] = useState<CustomNftItem>();

  useEffect(() => {
    if (!wallet) return;
    // Belongs to one run of the effect. The cleanup clears it, so a late reply for an earlier
    // wallet or address, or one that comes after the screen has closed, neither sets the item nor
    // calls goBack on whatever is open by then.
    let isCurrent = true;
    const refuse = (reason: string) => {
      Toast.fail(reason);
      nav.goBack();
    };
    wallet.nfts.fetchByAddress(address).then(
      (item) => {
        if (!isCurrent) return;
        // A sale rules the item out even when the owner matches, and the message below tests the
        // sale first, so an item on sale is reported as such and not as somebody else's.
        const isOwn = !item.sale && compareAddresses(item.owner?.address, wallet.address.ton.raw);
        if (isOwn) setNft(item);
        else refuse(t(item.sale ? 'nft_on_sale_text' : 'nft_transfer.not_owner'));
      },
      () => isCurrent && refuse('Error load nft'),
    );
    return () => {
      isCurrent = false;
    };
  }, [wallet, address, nav]);

  return nft;
}

function SendFlow({ wallet, nft }: { wallet: Wallet; nft: CustomNftItem }) {
  const steps = useRef<StepViewRef<NFTSendSteps>>(null);
  // Follows the StepView through onChangeStep. The view itself is moved through the ref, so
  // setting this state alone would change the header but not the step.
  const [currentStep, setCurrentStep] = useState(NFTSendSteps.ADDRESS);
  const isOnAddressStep = currentStep === NFTSendSteps.ADDRESS;
  const recipientState = useRecipient(wallet);
  const { recipient, recipientAccountInfo, setRecipientAccountInfo } = recipientState;
  const { dropEncryption, ...comment } = useComment(wallet, { recipientAccountInfo, isOnAddressStep });
  const [link, setLink] = useState<TransferLink>();
  // The expiry belongs to the link's own recipient. If a link names A and the user then types B,
  // this turns false and the draft goes on without an expiry; typing A again brings it back.
  const isPayingLink = link && compareAddresses(link.address, recipient?.address);
  // Built anew at each render and handed to both the hook and ConfirmStep, so the recipient and
  // comment shown there are those the transfer is made from.
  const draft = {
    ...comment,
    recipient,
    recipientAccountInfo,
    setRecipientAccountInfo,
    expiryTimestamp: isPayingLink ? link.expiryTimestamp : undefined,
  };
  const { quote, isPreparing, isSending, estimate, send } = useNftTransfer(wallet, nft.address, draft, () =>
    steps.current?.go(NFTSendSteps.CONFIRM),
  );
  // Covers both the estimate and the sending. Meanwhile the StepView gets backDisabled and the
  // address step is locked, which keeps the draft from being edited under a running request.
  const isBusy = isPreparing || isSending;

  return (
    <>
      <NavBar
        isModal
        isClosedButton
        isForceBackIcon
        hideBackButton={isOnAddressStep}
        hideTitle={!isOnAddressStep}
        onBackPress={() => steps.current?.goBack()}
      >
        {t('send_screen_steps.address.title')}
      </NavBar>
      <StepView
        ref={steps}
        initialStepId={NFTSendSteps.ADDRESS}
        onChangeStep={setCurrentStep}
        backDisabled={isBusy}
        useBackHandler
      >
        <StepViewItem id={NFTSendSteps.ADDRESS}>
          {({ active }) => (
            <AddressStep
              {...recipientState}
              {...comment}
              active={active}
              enableEncryption={wallet.isMnemonic}
              setLink={setLink}
              isLoading={isPreparing}
              isLocked={isBusy}
              onAddressMoved={() => steps.current?.go(NFTSendSteps.ADDRESS)}
              onContinue={estimate}
            />
          )}
        </StepViewItem>
        <StepViewItem id={NFTSendSteps.CONFIRM}>
          {({ active }) =>
            recipient && (
              <ConfirmStep
                {...draft}
                active={active}
                recipient={recipient}
                nft={nft}
                quote={quote}
                isPreparing={isPreparing}
                onConfirm={send}
              />
            )
          }
        </StepViewItem>
      </StepView>
    </>
  );
}

const styles = Steezy.create({ loading: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
