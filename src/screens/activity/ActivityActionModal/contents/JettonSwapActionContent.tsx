/*
 * Shows a swap: the two tokens' pictures overlapping, the amount given with a minus, the amount
 * got with a plus, and the worth in fiat. `getSwapSides` splits the action into the two sides, and
 * picture, headline and worth are all derived from them. Either side may be missing, in which case
 * its headline is left out while its picture place stays.
 */
import { FastImage, Steezy, TonIcon, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { getSwapSides, hasUnverifiedToken, type SwapSide } from '@/shared/activity/action-facts';
import { useFormatActionAmount } from '@/shared/activity/useFormatActionAmount';
import { useHideableFormatter } from '@/shared/privacy/useHideableFormatter';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import { AmountFormatter } from '@/utils/amounts/AmountFormatter';
import type { ActionType } from '@/wallet/activity/types';
import { ActionModalContent, type ContentProps, Headline } from '../ActionModalContent';
import { AddressListItem, DetailList, ExtraListItem } from '../detail-lines';
import { useWorth } from '../useWorth';

const { plus, minus } = AmountFormatter.sign;

export function JettonSwapActionContent({ action }: ContentProps<ActionType.JettonSwap>) {
  const { sent, received } = getSwapSides(action);
  const formatAmount = useFormatActionAmount();
  const { format } = useHideableFormatter();
  // The worth is reckoned from the sent side alone, so the two sides are not added up. A sent side
  // without a jetton passes an undefined `jettonAddress`.
  const { inFiat, currency } = useWorth(sent && { ...sent, jettonAddress: sent.jetton?.address });

  const header = (
    <View style={styles.header}>
      <View style={styles.pictures}>
        <SidePicture side={sent} />
        <View style={styles.overlapping}>
          <SidePicture side={received} />
        </View>
      </View>
      {sent && <Headline text={formatAmount(sent, { prefix: minus, withoutTruncate: true })} isFaint />}
      {received && <Headline text={formatAmount(received, { prefix: plus, withoutTruncate: true })} />}
    </View>
  );

  // A worth of zero is handed on as undefined, not as a formatted zero. The user's own wallet
  // stands as the recipient, under the fixed destination "out".
  return (
    <ActionModalContent
      action={action}
      header={header}
      subtitle={hasUnverifiedToken(action) && <UnverifiedTokenLabel />}
      label={t('activityActionModal.swapped')}
      amountFiat={inFiat.isZero() ? undefined : format(inFiat, { currency, decimals: 9 })}
      failReason={t('transactions.failed_with_reason.swap_refund_no_liq')}
    >
      <DetailList>
        <AddressListItem destination="out" recipient={action.payload.user_wallet} />
        <ExtraListItem extra={action.event.extra} />
      </DetailList>
    </ActionModalContent>
  );
}

/**
 * A side that exists but has no jetton is TON. A missing side falls through to `FastImage` with no
 * source, which leaves the plain background circle.
 */
const SidePicture = ({ side }: { side?: SwapSide }) =>
  side && !side.jetton ? (
    <TonIcon size="xlarge" />
  ) : (
    <FastImage source={side?.jetton?.image} style={styles.picture} />
  );

/**
 * The second picture sits in a wrapper with 4 of padding in the page colour, which draws a ring
 * around it. The wrapper moves 12 to the left, so the pictures themselves overlap by 12 - 4 = 8.
 * Its radius of 40 is half of 72 + 2 * 4.
 */
const styles = Steezy.create(({ colors }) => ({
  header: { alignItems: 'center', maxWidth: '100%' },
  pictures: { flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
  picture: { width: 72, height: 72, borderRadius: 36, backgroundColor: colors.backgroundContent },
  overlapping: { marginLeft: -12, padding: 4, borderRadius: 40, backgroundColor: colors.backgroundPage },
}));
