/*
 * Shows the finished draft for a last look and runs the sending once the user confirms. The header
 * names the token, the table lists recipient, amount and fee, and ConfirmFrame runs the task it is
 * given. Amounts are worked out from a balance held here, so the table and the warnings count with
 * the same figure.
 */
import { Steezy } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { SText, Text } from '@/legacy-uikit/Text';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import { ConfirmFrame } from '@/shared/transfer/ConfirmFrame';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { TokenType } from '@/wallet/model/TokenType';
import type { FeeQuote } from '../fee-quote';
import type { TransferDraft } from '../transfer';
import type { CurrencyToSend } from '../useCurrencyToSend';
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

export function ConfirmStep(props: ConfirmStepProps) {
  const { active, draft, token, quote, isPreparing, isSending } = props;
  const isLockup = useWallet()?.isLockup ?? false;

  // The transfer itself lowers the balance, while the step still shows what was sent.
  const [balance, setBalance] = useState(token.balance);
  // Setting state during render makes React run this component again before its children, and the
  // inequality ends that after one extra pass. While isSending is true the copy stays: if the
  // balance falls from 5 to 1, the table still counts with 5.
  if (!isSending && balance !== token.balance) setBalance(token.balance);
  const spending = { ...draft, balance };

  // Stands below the hooks, and narrows the type for the table, which needs a recipient.
  if (!draft.recipient) return null;
  return (
    <ConfirmFrame
      active={active}
      isPreparing={isPreparing}
      redirectToActivity={props.redirectToActivity}
      task={async ({ startLoading }) => {
        // A refused warning rejects here, so neither the loading state nor onConfirm is reached.
        // Loading starts after the question because that waits for the user.
        await confirmWarnings(spending, quote, isLockup);
        startLoading();
        await props.onConfirm();
      }}
      header={
        <>
          {token.Logo}
          <SText color="foregroundSecondary" style={styles.caption}>
            {t('send_screen_steps.comfirm.title')}
          </SText>
          <Text role="heading" variant="h3" textAlign="center">
            {draft.tokenType === TokenType.USDT
              ? t('send_screen_steps.comfirm.action_trc20')
              : t('send_screen_steps.comfirm.action', { coin: token.currencyTitle })}
          </Text>
          {token.isUnverified && <UnverifiedTokenLabel disabled={isSending} />}
        </>
      }
    >
      <TransferTable {...props} spending={spending} recipient={draft.recipient} />
      {props.isInactive && <InactiveWarning disabled={isSending} />}
    </ConfirmFrame>
  );
}

const styles = Steezy.create({ caption: { marginTop: 20, marginBottom: 4 } });
