/*
 * Lays a button over the lower end of the screen that either swaps jUSDT or opens the purchase of
 * USDT. The result of `findJusdtToSwap` sets both the title and the handler, so the two cannot
 * disagree. A swap first builds its message and then hands it to the signing sheet. The measured
 * height goes up to the parent, which can keep its content clear of the button.
 */
import { Button, Steezy, useTheme, View } from '@verdane/uikit';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { createOpenHere } from '@/navigation/open-requests';
import { useNavigation } from '@/navigation/useNavigation';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { useJettonBalances } from '@/shared/tokens/useJettonBalances';
import { debugLog } from '@/store/debugLog';
import { Toast } from '@/store/toast';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { BatterySupportedTransaction } from '@/wallet/battery/BatteryManager';
import { useIsEnabledForBattery, useWallet } from '@/wallet/hooks';
import type { JettonBalanceModel } from '@/wallet/managers/JettonBalanceModel';
import { vd } from '@/wallet/vd';
import { buildJusdtSwap, findJusdtToSwap } from './jusdt-swap';

interface GetUsdtButtonProps {
  usdt: JettonBalanceModel;
  /** How much of the screen's lower end the button covers. */
  onHeight(height: number): void;
}

/** For a wallet without USDT: swaps its jUSDT, or else opens the purchase. */
export function GetUsdtButton({ usdt, onHeight }: GetUsdtButtonProps) {
  const wallet = useWallet();
  const nav = useNavigation();
  const { backgroundPage } = useTheme();
  // Searches only the enabled balances, so jUSDT outside that list leads to the purchase instead.
  const jusdt = findJusdtToSwap(wallet, usdt, useJettonBalances().enabled);
  const experimentalWithBattery = useIsEnabledForBattery(BatterySupportedTransaction.Swap);
  const [isPreparing, setPreparing] = useState(false);

  const buy = () => nav.openModal('Exchange', { filterMethods: ['buy_usdt'], hideBuySellSwitch: true });

  // A failure while building the message, such as a missing quote, is logged and shown as a toast.
  // The button shows its loading state for the whole run.
  async function swap() {
    if (!wallet || !jusdt) return;
    const open = createOpenHere();
    setPreparing(true);
    try {
      const messages = [await buildJusdtSwap(wallet, jusdt)];
      // The sheet signs with the current wallet, which may have changed meanwhile.
      if (wallet === vd.wallet) {
        // Awaited, so the button keeps loading until the call settles, and a rejection ends in the
        // toast below.
        await openSignRawModal({ messages }, { experimentalWithBattery }, undefined, undefined, open);
      }
    } catch (error) {
      debugLog(error);
      Toast.show(t('jetton_cannot_swap'));
    }
    // Reached after signing, after a changed wallet and after a caught error alike, so the button
    // does not stay in its loading state.
    setPreparing(false);
  }

  // The gradient ignores touches, so content under the faded area still receives them. Only the
  // block is measured, and its height includes the padding for the safe area.
  return (
    <>
      <LinearGradient
        colors={[convertHexToRGBA(backgroundPage, 0), backgroundPage, backgroundPage]}
        pointerEvents="none"
        style={styles.gradient.static}
      />
      <View style={styles.block} onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
        <Button
          indent
          color="tether"
          title={t(jusdt ? 'jetton_migrate_tether' : 'jetton_buy_tether')}
          loading={isPreparing}
          onPress={jusdt ? swap : buy}
        />
      </View>
    </>
  );
}

const atBottom = { position: 'absolute', left: 0, right: 0, bottom: 0 } as const;

const styles = Steezy.create(({ safeArea }) => ({
  gradient: { ...atBottom, height: 140 },
  block: { ...atBottom, paddingBottom: safeArea.bottom },
}));
