/*
 * Shows the last step of sending an item: its picture and names, the details of the transfer, and
 * the fee. `ConfirmFrame` runs the sending, while the quote comes in from outside and may be
 * absent, so the fee row has to cope with preparing, a cost and a refund.
 */
import { Steezy } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { SkeletonLine } from '@/legacy-uikit/Skeleton/Skeleton';
import { Text } from '@/legacy-uikit/Text';
import { NftCollectionName, UnverifiedNftLabel } from '@/shared/collectibles/nft-texts';
import { AlwaysShowAmounts } from '@/shared/privacy/AlwaysShowAmounts';
import { HideableImage } from '@/shared/privacy/HideableImage';
import type { RecipientAccountInfo, SendRecipient } from '@/shared/recipient/types';
import { useFiatValue } from '@/shared/tokens/useTokenPrice';
import { ConfirmFrame } from '@/shared/transfer/ConfirmFrame';
import { Row, TransferList, Value } from '@/shared/transfer/TransferList';
import { asNanoAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { truncateDecimal } from '@/utils/amounts/shorten';
import { fromNano } from '@/utils/amounts/units';
import type { CustomNftItem } from '@/wallet/managers/CustomNftItem';
import { isMarkedUnverifiedNft } from '@/wallet/managers/token-trust';
import type { NftTransferQuote } from '@/wallet/send/nft-transfer';

interface ConfirmStepProps {
  active: boolean;
  recipient: SendRecipient;
  recipientAccountInfo: RecipientAccountInfo | null;
  comment: string;
  isCommentEncrypted: boolean;
  nft: CustomNftItem;
  quote?: NftTransferQuote;
  isPreparing: boolean;
  /** Settles when the sending has ended. */
  onConfirm(): Promise<void>;
}

/**
 * Whatever isn't named here, such as the recipient and the comment, goes on to `TransferList`. A
 * new prop lands there too unless it is taken out by name.
 */
export function ConfirmStep({ active, nft, quote, isPreparing, onConfirm, ...transfer }: ConfirmStepProps) {
  // Empty names are filtered out before joining, so an item without a collection gets no stray
  // dot. The header shows its content even while amounts are hidden, as the user must see what is
  // about to leave.
  return (
    <ConfirmFrame
      active={active}
      isPreparing={isPreparing}
      task={async ({ startLoading }) => {
        startLoading();
        // Awaited so that the task lasts as long as the sending, and a rejection reaches the
        // frame.
        await onConfirm();
      }}
      header={
        <AlwaysShowAmounts>
          <HideableImage uri={nft.image.medium ?? undefined} style={styles.picture} />
          <NftCollectionName>
            {[nft.name, nft.collection?.name].filter(Boolean).join(' · ')}
          </NftCollectionName>
          <Text role="heading" variant="h3" textAlign="center">
            {t('nft_transfer.title')}
          </Text>
          {isMarkedUnverifiedNft(nft) && <UnverifiedNftLabel nft={nft} />}
        </AlwaysShowAmounts>
      }
    >
      <TransferList {...transfer}>
        <FeeRow quote={quote} isPreparing={isPreparing} />
      </TransferList>
    </ConfirmFrame>
  );
}

function FeeRow({ quote, isPreparing }: Pick<ConfirmStepProps, 'quote' | 'isPreparing'>) {
  const fee = quote?.fee ?? 0n;
  // A negative fee means that TON comes back. For -50000000n the sign is turned, the amount
  // becomes 0.05 and the label is the one for a refund. Zero falls on this side too.
  const isRefund = fee <= 0n;
  const amount = fromNano(asNanoAmount(isRefund ? -fee : fee));
  // The hook runs before the return for preparing, so that the order of hooks stays the same when
  // the quote arrives.
  const fiat = useFiatValue(CryptoCurrencies.Ton, amount);
  const label = t(`nft_transfer.confirm.fee.${isRefund ? 'refund_label' : 'label'}`);
  // Asked before the quote is looked at, so an earlier quote isn't shown as the fee while a new
  // one is being prepared.
  if (isPreparing) {
    return (
      <Row label={label}>
        <SkeletonLine />
      </Row>
    );
  }
  return (
    <Row
      label={label}
      note={
        quote?.isBattery && (
          <Text variant="body2" color="foregroundSecondary">
            {t('send_screen_steps.comfirm.will_be_paid_with_battery')}
          </Text>
        )
      }
      subvalue={`≈ ${fiat.formatted.totalFiat}`}
    >
      <Value>{t('nft_transfer.confirm.fee.value', { value: truncateDecimal(amount, 2) })}</Value>
    </Row>
  );
}

const styles = Steezy.create(({ corners }) => ({
  picture: { width: 96, height: 96, marginBottom: 20, overflow: 'hidden', borderRadius: corners.large },
}));
