/*
 * Shows what a raw signing request would do and sends it once the user confirms. The outer
 * component finds the signing wallet and provides it as context, or shows an error header when
 * there is none. Inside, the terms of the request live in state, the preview is computed from
 * them, and the footer sends the same terms, so that what is read and what is sent stay in step. A
 * refusal by the battery replaces those terms, which draws the preview again before the next try.
 */
import { List, Modal, Steezy, Text, View, WalletIcon } from '@verdane/uikit';
import { useMemo, useState } from 'react';
import { t } from '@/i18n/translator';
import { AlwaysShowAmounts } from '@/shared/privacy/AlwaysShowAmounts';
import { ActionFooter } from '@/shared/signing/ActionFooter/ActionFooter';
import type { FooterTask } from '@/shared/signing/ActionFooter/useActionFooter';
import { useNFTOperationState } from '@/shared/signing/ActionFooter/useNFTOperationState';
import { emulateSignRaw } from '@/shared/signing/emulateSignRaw';
import { useDismissal } from '@/shared/signing/useDismissal';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import type { Routes } from '@/utils/routes';
import { useWallets, WalletContext } from '@/wallet/hooks/WalletContext';
import { BatteryRefusalError } from '@/wallet/send/errors';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { ExpectedRow, SignedRow } from './ActionRow';
import { isFailedSwap } from './action-texts';
import { FeeRow } from './FeeRow';
import { createPreview } from './preview';
import { getOwnAssets } from './readMessage';
import { SignedDetails } from './SignedDetails';
import { type SignRawRequest, sendSignRaw } from './sendSignRaw';
import { ValueAtRisk } from './ValueAtRisk';

/** Everything in the sheet reads the wallet that signs, which needn't be the current one. */
export function SignRawModal({ walletIdentifier, ...request }: Routes['SignRaw']) {
  // The state initializer runs once, so the wallet is looked up on the first render only, and the
  // context object keeps its identity. An object built on each render would make every reader of
  // the context render again.
  const [context] = useState(() => ({ wallet: vd.wallets.get(walletIdentifier) }));
  // Taken here, above the choice between confirmation and error, so that the dismissal is handled
  // even if no wallet was found.
  const holdDismissal = useDismissal(request.onDismiss, request.options.signal);

  return (
    <Modal>
      <WalletContext value={context}>
        {context.wallet ? (
          <AlwaysShowAmounts>
            <Confirmation wallet={context.wallet} request={request} holdDismissal={holdDismissal} />
          </AlwaysShowAmounts>
        ) : (
          <Modal.Header title={t('error_occurred')} />
        )}
      </WalletContext>
    </Modal>
  );
}

interface ConfirmationProps {
  wallet: Wallet;
  request: SignRawRequest;
  /**
   * Wraps the promise of a sending when the user confirms.
   */
  holdDismissal: ReturnType<typeof useDismissal>;
}

/** Should the battery refuse to pay, the sheet shows what the wallet would pay itself, and waits for another try. */
function useSending(wallet: Wallet, request: SignRawRequest) {
  // The request only seeds this state. After a refusal the state differs from the request, so
  // readers must take the returned terms and not the prop.
  const [terms, setTerms] = useState(request);
  const untilClosed = useUnmountSignal();

  const send: FooterTask = async (footer) => {
    try {
      await sendSignRaw(wallet, terms, footer, untilClosed.current);
    } catch (error) {
      // Only this error changes the terms. After any other failure the same request, with the same
      // consequences, stays on the sheet.
      if (error instanceof BatteryRefusalError) {
        // A failed emulation becomes null, so that it can't take the place of the refusal that is
        // thrown below. The consequences are then undefined, and the old ones, which were made for
        // a battery payment, don't linger.
        const emulation = await emulateSignRaw(wallet, terms.params.messages).catch(() => null);
        setTerms({ ...terms, isBattery: false, consequences: emulation?.emulateResult });
      }
      // Thrown on after the terms are set, because the footer must still learn that this attempt
      // failed.
      throw error;
    }
  };
  return { ...terms, send };
}

function Confirmation({ wallet, request, holdDismissal }: ConfirmationProps) {
  const { params, options, consequences, isBattery, redirectToActivity, send } = useSending(wallet, request);
  // The wallet is named only when there is more than one to confuse it with.
  const hasSeveralWallets = useWallets().length > 1;
  const { footerRef, onConfirm } = useNFTOperationState(options, wallet);
  // The preview depends on the terms and not on the footer's state. When a refusal turns isBattery
  // off and brings new consequences, the rows, the fee, the risk and the contradiction are all
  // computed afresh together.
  const { rows, deliveries, expected, extra, risk, isContradicted } = useMemo(
    () => createPreview(getOwnAssets(wallet), params.messages, consequences, isBattery),
    [wallet, params.messages, consequences, isBattery],
  );

  return (
    <>
      <Modal.Header
        title={t('confirmSendModal.title')}
        subtitle={hasSeveralWallets ? <SigningWallet wallet={wallet} /> : undefined}
      />
      <Modal.ScrollView>
        <List style={styles.list}>
          {rows.map((row) => (
            <SignedRow key={row.action.action_id} {...row} />
          ))}
          <FeeRow extra={extra} isBattery={isBattery} />
        </List>
        {expected.length > 0 && (
          <>
            <List.Header title={t('sign_raw.expected')} titleTextType="label1" indent />
            <List style={styles.list}>
              {expected.map((action) => (
                <ExpectedRow key={action.action_id} action={action} />
              ))}
            </List>
          </>
        )}
        {deliveries.length > 0 && <SignedDetails deliveries={deliveries} />}
      </Modal.ScrollView>
      <Modal.Footer>
        {isContradicted && (
          <View style={styles.warning}>
            <Text type="body2" color="accentOrange" textAlign="center">
              {t('sign_raw.contradicted')}
            </Text>
          </View>
        )}
        <ActionFooter
          ref={footerRef}
          withSlider={!wallet.isExternal}
          disabled={isContradicted || expected.some(isFailedSwap)}
          redirectToActivity={redirectToActivity}
          onPressConfirm={onConfirm((footer) => holdDismissal(send(footer)))}
        />
        <ValueAtRisk wallet={wallet} risk={risk} />
      </Modal.Footer>
    </>
  );
}

function SigningWallet({ wallet: { config } }: { wallet: Wallet }) {
  return (
    <View style={styles.wallet}>
      <Text type="body2" color="textSecondary">
        {t('confirmSendModal.wallet')}
      </Text>
      <WalletIcon value={config.emoji} size={16} color="iconSecondary" />
      <Text type="body2" color="textSecondary" numberOfLines={1}>
        {config.name}
      </Text>
    </View>
  );
}

const styles = Steezy.create({
  list: { marginBottom: 0 },
  warning: { paddingHorizontal: 32, paddingTop: 12 },
  wallet: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
