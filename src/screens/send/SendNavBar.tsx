/*
 * Draws the navigation bar of the send flow from the current step and the draft. The address step
 * has a title of its own. The later steps share the amount title, which the confirm step hides,
 * and name the recipient in a subtitle.
 */
import { t } from '@/i18n/translator';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { Text } from '@/legacy-uikit/Text';
import { getRecipientName } from '@/shared/recipient/getRecipientName';
import { maskifyTonAddress } from '@/wallet/address/helpers';
import { SendSteps } from './steps';
import type { TransferDraft } from './transfer';

interface SendNavBarProps {
  step: SendSteps;
  draft: TransferDraft;
  hasWayBack: boolean;
  onBackPress(): void;
}

export function SendNavBar({ step, draft, hasWayBack, onBackPress }: SendNavBarProps) {
  const isFirstStep = step === SendSteps.ADDRESS;
  const name = getRecipientName(draft);
  const shortAddress = maskifyTonAddress(draft.recipient?.address);

  // False on the address step, so no subtitle there. A named recipient gets the short address
  // after the name, in a fainter colour. Without a name the address takes its place and isn't
  // repeated.
  const subtitle = !isFirstStep && (
    <Text variant="body2" color="foregroundSecondary" textAlign="center" numberOfLines={1}>
      {t('send_screen_steps.amount.recipient_label')} {name || shortAddress}{' '}
      {!!name && (
        <Text variant="body2" color="foregroundTertiary">
          {shortAddress}
        </Text>
      )}
    </Text>
  );

  return (
    <NavBar
      isModal
      isClosedButton
      isForceBackIcon
      hideBackButton={!hasWayBack}
      hideTitle={step === SendSteps.CONFIRM}
      subtitle={subtitle}
      onBackPress={onBackPress}
    >
      {t(isFirstStep ? 'send_screen_steps.address.title' : 'send_screen_steps.amount.title')}
    </NavBar>
  );
}
