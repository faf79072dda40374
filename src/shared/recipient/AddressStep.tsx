/*
 * Lays out the recipient step of a transfer and decides when the user may go on. The host holds
 * the recipient and the comment; `useRecipientReader` gets the host's props and returns the
 * functions through which the field and the suggestions change the recipient. Validity is worked
 * out anew on each render and governs both the button and the return key of the comment. The
 * scroll position is a shared value, which the hints popup and the suggestions receive without a
 * render for each movement.
 */
import { type TextInputRef, useAnimatedKeyboardHeight } from '@verdane/uikit';
import { memo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { BottomButtonWrap, BottomButtonWrapHelper } from '@/legacy-uikit/BottomButtonWrap';
import { Button } from '@/legacy-uikit/Button';
import { FormItem } from '@/legacy-uikit/Input/FormItem';
import { StepScrollView } from '@/legacy-uikit/StepView/StepScrollView';
import { keyboard } from '@/platform/views/keyboard';
import { Toast } from '@/store/toast';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { type AmountValue, toAmountValue } from '../components/AmountInput/useAmountField';
import { WordHintsPopup, type WordHintsPopupRef } from '../components/WordHintsPopup/WordHintsPopup';
import { AddressInput } from './AddressInput';
import { CommentInput, type CommentInputProps } from './CommentInput';
import { canDecrypt, canSignComment, lacksMemo } from './comment-rules';
import { AddressSuggests } from './suggestions/AddressSuggests';
import { useSuggestedAddresses } from './suggestions/useSuggestedAddresses';
import type { AssetWithDecimals, TransferLink } from './transfer-link';
import type { useRecipient } from './useRecipient';
import { useRecipientReader } from './useRecipientReader';

/**
 * Takes in the whole result of `useRecipient`, so a new field in that hook becomes a prop that the
 * host must pass.
 */
interface AddressStepProps
  extends ReturnType<typeof useRecipient>,
    Pick<CommentInputProps, 'comment' | 'setComment' | 'isCommentEncrypted' | 'setCommentEncrypted'> {
  /**
   * Besides the scroll view, this governs the recipient field: it can be edited, and asks for
   * focus, only while the step is active.
   */
  active: boolean;
  enableEncryption?: boolean;
  /** With both, a transfer link for this token sets the amount. */
  asset?: AssetWithDecimals;
  /** Without it, a Tron address is no recipient. */
  changeBlockchain?(currency: string): void;
  /**
   * Left out by a host that takes no amount; an amount from a link is then dropped.
   */
  setAmount?(amount: AmountValue): void;
  /** Gets a pasted or scanned link, whose expiry the host checks before it signs. */
  setLink(link: TransferLink): void;
  /** The next step is being prepared. */
  isLoading?: boolean;
  /** The transfer is on its way: the recipient stays as it was confirmed. */
  isLocked?: boolean;
  /** A favourite's domain has moved and the recipient with it: the host must show this step again. */
  onAddressMoved(): void;
  onContinue(): void;
}

/** The first step of a transfer: who gets it, and with what comment. */
export const AddressStep = memo(function AddressStep(props: AddressStepProps) {
  // Props not unpacked here, such as `isLocked`, `setLink` and `onAddressMoved`, still matter:
  // they reach `useRecipientReader` through the spread below.
  const {
    active,
    recipient,
    recipientAccountInfo: info,
    comment,
    enableEncryption = true,
    isLoading = false,
    onContinue,
  } = props;
  const wallet = useWallet();
  const {
    favoriteAddresses: favorites,
    indexedFavoriteAddresses,
    suggestedAddresses,
  } = useSuggestedAddresses();
  // The spread has to stay first, so that the `setAmount` given here replaces the host's own.
  // Without a wallet, `isTestnet` falls back to false.
  const { dnsLoading, updateRecipient, pickSuggestion } = useRecipientReader({
    ...props,
    favorites,
    isTestnet: wallet?.isTestnet ?? false,
    showError: (message) => Toast.fail(message),
    // Converts the reader's amount into the form that the amount field works with.
    setAmount: (amount) => props.setAmount?.(toAmountValue(amount)),
  });
  const hints = useRef<WordHintsPopupRef>(null);
  // The recipient field's return key moves the focus here. For a Tron recipient the comment field
  // isn't mounted, the ref is null and the key does nothing.
  const commentField = useRef<TextInputRef>(null);
  const { keyboardHeightStyle } = useAnimatedKeyboardHeight();
  const scrollY = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));

  // Kept apart from `isValid` because the comment field needs to know about its own fault,
  // whatever the state of the recipient.
  const isCommentValid = canSignComment(wallet, comment);
  // A recipient alone isn't enough: a comment that `canSignComment` refuses, or a memo that
  // `lacksMemo` reports, also keeps the button disabled.
  const isValid = recipient !== null && isCommentValid && !lacksMemo(info, comment);

  // The comment field goes away only for Tron; with no recipient yet it stays. Encryption remains
  // on offer until the account info arrives and `canDecrypt` can rule it out. The comment's return
  // key continues only when the button could, and otherwise just closes the keyboard. Suggestions
  // can't be pressed once there is a recipient, so the field has to be emptied before another is
  // picked.
  return (
    <Animated.View style={[styles.container, keyboardHeightStyle]}>
      <WordHintsPopup ref={hints} scrollY={scrollY} indexedWords={indexedFavoriteAddresses} />
      <StepScrollView active={active} onScroll={handleScroll} keyboardDismissMode="on-drag">
        <FormItem>
          <AddressInput
            recipient={recipient}
            updateRecipient={updateRecipient}
            dnsLoading={dnsLoading}
            editable={active}
            shouldFocus={active}
            wordHintsRef={hints}
            onSubmit={() => commentField.current?.focus()}
          />
        </FormItem>
        {recipient?.blockchain !== 'tron' && (
          <CommentInput
            innerRef={commentField}
            comment={comment}
            setComment={props.setComment}
            isCommentRequired={Boolean(info?.memoRequired)}
            isCommentValid={isCommentValid}
            isAbleToEncryptComment={enableEncryption && (!info || canDecrypt(info))}
            isCommentEncrypted={props.isCommentEncrypted}
            setCommentEncrypted={props.setCommentEncrypted}
            onSubmit={isValid && !isLoading ? onContinue : keyboard.dismiss}
          />
        )}
        {suggestedAddresses.length > 0 && (
          <FormItem
            title={t(`send_screen_steps.address.${favorites.length > 0 ? 'suggests_label' : 'recent_label'}`)}
          >
            <AddressSuggests
              addresses={suggestedAddresses}
              scrollY={scrollY}
              cellsDisabled={recipient !== null}
              onPressSuggest={pickSuggestion}
            />
          </FormItem>
        )}
        <BottomButtonWrapHelper />
      </StepScrollView>
      <BottomButtonWrap>
        <Button disabled={!isValid} isLoading={isLoading} onPress={onContinue}>
          {t('continue')}
        </Button>
      </BottomButtonWrap>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  container: { flex: 1, maxHeight: '100%' },
});
