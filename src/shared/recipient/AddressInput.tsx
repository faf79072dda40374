/*
 * Draws the recipient field and keeps its text, while the host decides what the text means. Typed
 * text, a picked hint and a scanned code all leave through `updateRecipient`. The outcome returns
 * as `recipient` and `dnsLoading`, from which come the error look, the loader and the short
 * address. Hints appear in a popup that the host renders and this field steers through a ref.
 */
import { Steezy, TouchableOpacity, View } from '@verdane/uikit';
import { memo, type RefObject, useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { Input } from '@/legacy-uikit/Input/Input';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { Loader } from '@/legacy-uikit/Loader';
import { SText, Text } from '@/legacy-uikit/Text';
import { TransitionOpacity } from '@/legacy-uikit/TransitionOpacity';
import { openScanQR } from '@/navigation/routes/open';
import { Toast } from '@/store/toast';
import { isAndroid, ns } from '@/utils/appearance/scaling';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { Address } from '@/wallet/address/Address';
import type { WordHintsPopupRef } from '../components/WordHintsPopup/WordHintsPopup';
import { LOOKUP_DEBOUNCE_MS, type LookupOptions } from './domain-lookup';
import { findCompletion } from './RecipientReader';
import { isLinkToInvalidAddress } from './transfer-link';
import type { SendRecipient } from './types';
import { useStepFocus } from './useStepFocus';

const INPUT_HEIGHT = ns(56);

type ShownRecipient = Omit<SendRecipient, 'blockchain'>;

interface AddressInputProps {
  recipient: ShownRecipient | null;
  /** Gets every text that is typed, pasted or scanned. True when it names a recipient, which closes the scanner. */
  updateRecipient(text: string, options?: LookupOptions): Promise<boolean>;
  /**
   * While true, the loader shows and the field's own error is held back.
   */
  dnsLoading: boolean;
  editable: boolean;
  shouldFocus: boolean;
  error?: boolean;
  /** Offers names while the user types. */
  wordHintsRef?: RefObject<WordHintsPopupRef | null>;
  /** The return key, unless it takes a hint. */
  onSubmit?(): void;
}

/**
 * An empty name or domain falls through to the next choice, because `||` skips empty strings.
 */
const getTitle = ({ name, domain, address }: ShownRecipient) => name || domain || address;

/**
 * Both flags are read from the given address and passed on, so the short form is made with the
 * same ones.
 */
const toShort = (address: string) =>
  Address.parse(address, {
    bounceable: Address.isBounceable(address),
    testOnly: Address.isTestnet(address),
  }).toShort();

/** True once the text has been still for as long as a lookup waits. */
function useIsSettled(text: string) {
  const [settledText, setSettledText] = useState<string>();
  useEffect(() => {
    // Forgets the earlier text at once. Otherwise going from `a` to `ab` and quickly back to `a`
    // would count as settled without any new wait.
    setSettledText(undefined);
    const timer = setTimeout(() => setSettledText(text), LOOKUP_DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [text]);
  // The comparison makes this false in the very render that brings a new text, before the effect
  // has run.
  return settledText === text;
}

/** The field for a recipient. Its host reads the text; the field shows the outcome. */
export const AddressInput = memo(function AddressInput(props: AddressInputProps) {
  const { recipient, updateRecipient, dnsLoading, editable, wordHintsRef: hints } = props;
  const field = useStepFocus(props.shouldFocus);
  const [text, setText] = useState(recipient ? getTitle(recipient) : '');
  const isSettled = useIsSettled(text);
  // A text that names nobody turns into an error only when typing has paused and no lookup is
  // running. The host's `error` skips that wait.
  const isFailed = props.error || (isSettled && !dnsLoading && text !== '' && !recipient);
  // A bare address gets no short form beside it, as the field already shows it in full.
  const isNamed = recipient && (recipient.name || recipient.domain);

  const showRecipient = useEffectEvent((shown: ShownRecipient | null) => {
    if (shown) {
      setText(getTitle(shown));
      hints?.current?.clear();
    } else if (!field.current?.isFocused()) {
      setText('');
    }
  });
  // Runs for a change of recipient alone; `showRecipient` is an effect event, so typing doesn't
  // trigger it.
  useEffect(() => showRecipient(recipient), [recipient]);

  /** Shown at once: a domain is looked up first, and may be refused. */
  const takeHint = (hint: string) => {
    setText(hint);
    void updateRecipient(hint);
  };

  const searchHints = (query: string) =>
    hints?.current?.search({
      input: 0,
      query,
      offsetTop: INPUT_HEIGHT + (isAndroid ? 20 : 16),
      offsetLeft: ns(16),
      onItemPress: takeHint,
    });

  const handleChange = (entered: string) => {
    if (!editable) return;
    // Spaces and line breaks around a pasted address go before either the host or the field sees
    // it.
    const trimmed = entered.trim();
    void updateRecipient(trimmed);
    setText(trimmed);
    searchHints(trimmed);
  };

  const handleSubmit = () => {
    // When a hint completes the text, this press only fills it in, and `onSubmit` isn't called.
    const hint = findCompletion(hints?.current?.getCurrentSuggests() ?? [], text);
    if (hint) takeHint(hint);
    else props.onSubmit?.();
  };

  const handleScan = (code: string) => {
    // The promise is returned so that the scanner learns whether the code named a recipient. The
    // `false` below, after the toast, leaves it open for another try.
    if (!isLinkToInvalidAddress(code)) return updateRecipient(code.trim(), { isScanned: true });
    Toast.fail(t('transfer_deeplink_address_error'));
    return false;
  };

  return (
    <View style={styles.container}>
      <Input
        innerRef={field}
        label={t('send_address_placeholder')}
        value={text}
        onChangeText={handleChange}
        onSubmitEditing={handleSubmit}
        onFocus={() => searchHints(text)}
        onBlur={() => hints?.current?.clear()}
        editable={editable}
        isFailed={isFailed}
        multiline
        blurOnSubmit
        returnKeyType="next"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        spellCheck={false}
        withPasteButton
        rightContent={
          <TouchableOpacity
            accessibilityLabel={t('scan_qr_title')}
            disabled={text !== ''}
            style={styles.scan}
            onPress={() => openScanQR(handleScan)}
          >
            <Icon name="ic-viewfinder-28" color="accentPrimary" />
          </TouchableOpacity>
        }
      />
      {/* Follows an invisible copy of the text; without room it wraps out of sight. */}
      <View style={styles.line}>
        <SText aria-hidden allowFontScaling={false} style={styles.copy}>
          {text}
        </SText>
        <TransitionOpacity isVisible={dnsLoading && text !== ''} duration={150}>
          <Loader size="small" />
        </TransitionOpacity>
        <TransitionOpacity isVisible={!dnsLoading && Boolean(isNamed)} duration={200}>
          <Text allowFontScaling={false} color="foregroundSecondary">
            {isNamed && toShort(recipient.address)}
          </Text>
        </TransitionOpacity>
      </View>
    </View>
  );
});

/**
 * `line` lies on top of the input and takes no touches, so a tap on the loader or the short
 * address still reaches the field.
 */
const styles = Steezy.create({
  container: { marginTop: -8 },
  scan: { justifyContent: 'center', paddingLeft: 8, paddingRight: 14 },
  line: {
    position: 'absolute',
    top: ns(27.5),
    left: ns(16),
    right: ns(44),
    height: 24,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  copy: { opacity: 0 },
});
