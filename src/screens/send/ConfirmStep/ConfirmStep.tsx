import { Steezy, View } from '@verdane/uikit';
import { useEffect, useRef, useState } from 'react';
import type Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { BottomButtonWrapHelper } from '@/legacy-uikit/BottomButtonWrap';
import { StepScrollView } from '@/legacy-uikit/StepView/StepScrollView';
import { SText, Text } from '@/legacy-uikit/Text';
import { ActionFooter } from '@/shared/ActionFooter/ActionFooter';
import { useActionFooter } from '@/shared/ActionFooter/useActionFooter';
import type { CurrencyToSend } from '@/shared/tokens/useCurrencyToSend';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { TokenType } from '@/wallet/model/TokenType';
import type { FeeQuote } from '../fee-quote';
import type { TransferDraft } from '../transfer';
import { InactiveWarning } from './InactiveWarning';
import { TransferTable } from './TransferTable';
import { confirmWarnings } from './warnings';

interface ConfirmStepProps {
  active: boolean;
  draft: TransferDraft;
  token: CurrencyToSend;
  quote: FeeQuote;
  isPreparing: boolean;
  isSending: boolean;
  /** Warns that nothing is deployed at the recipient's address. */
  isInactive?: boolean;
  redirectToActivity?: boolean;
  /** Settles when the sending has ended. */
  onConfirm(): Promise<void>;
}

/** What the user confirms here is what is signed. */
export function ConfirmStep(props: ConfirmStepProps) {
  const { active, draft, token, quote, isPreparing, isSending } = props;
  const isLockup = useWallet()?.isLockup ?? false;
  const { footerRef, onConfirm } = useActionFooter();

  // The transfer itself lowers the balance, while the step still shows what was sent.
  const [balance, setBalance] = useState(token.balance);
  if (!isSending && balance !== token.balance) setBalance(token.balance);
  const spending = { ...draft, balance };

  useEffect(() => {
    if (!active) footerRef.current?.reset();
  }, [active, footerRef]);

  // The recipient and the amount stand at the top, and may have changed since the last visit.
  const scrollView = useRef<Animated.ScrollView>(null);
  useEffect(() => {
    if (active) scrollView.current?.scrollTo({ y: 0, animated: false });
  }, [active]);

  const confirm = onConfirm(async ({ startLoading }) => {
    await confirmWarnings(spending, quote, isLockup);
    startLoading();
    await props.onConfirm();
  });

  if (!draft.recipient) return null;
  return (
    <View style={styles.container}>
      <StepScrollView ref={scrollView} active={active}>
        <View style={styles.header}>
          {token.Logo}
          <SText color="foregroundSecondary" style={styles.caption}>
            {t('send_screen_steps.comfirm.title')}
          </SText>
          <Text role="heading" variant="h3" textAlign="center">
            {draft.tokenType === TokenType.USDT
              ? t('send_screen_steps.comfirm.action_trc20')
              : t('send_screen_steps.comfirm.action', { coin: token.currencyTitle })}
          </Text>
        </View>
        <TransferTable {...props} spending={spending} recipient={draft.recipient} />
        {props.isInactive && <InactiveWarning />}
        <BottomButtonWrapHelper />
      </StepScrollView>
      <View style={styles.footer}>
        <ActionFooter
          ref={footerRef}
          confirmTitle={t('confirm_sending_submit')}
          withCloseButton={false}
          disabled={isPreparing || !active}
          redirectToActivity={props.redirectToActivity}
          onPressConfirm={confirm}
        />
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors, safeArea }) => ({
  container: { flex: 1 },
  header: { alignItems: 'center', paddingHorizontal: 16, paddingBottom: 32 },
  caption: { marginTop: 20, marginBottom: 4 },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingBottom: safeArea.bottom,
    backgroundColor: colors.backgroundPage,
  },
}));
