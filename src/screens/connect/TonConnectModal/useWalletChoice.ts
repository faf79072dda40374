import { Haptics } from '@verdane/uikit';
import { useState } from 'react';
import { useWallets } from '@/wallet/hooks/WalletContext';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

const canConnect = ({ isWatchOnly, isSigner }: Wallet) => !isWatchOnly && !isSigner;

/** The current wallet if it can connect, else one whose key is in the app, before any hardware wallet. */
const preselect = () =>
  vd.wallet && canConnect(vd.wallet) ? vd.wallet : (vd.walletForUnlock ?? vd.walletForTonConnect);

/** Which wallet connects, and whether the app may notify it. */
export function useWalletChoice() {
  const candidates = useWallets().filter(canConnect);
  const [identifier, setIdentifier] = useState(() => preselect()?.identifier);
  const wallet = candidates.find((candidate) => candidate.identifier === identifier);
  const isAvailable = wallet?.notifications.isAvailable ?? false;
  const [isNotifying, setNotifying] = useState(isAvailable);

  return {
    wallet,
    hasChoice: candidates.length > 1,
    chooseWallet(chosen: string) {
      setIdentifier(chosen);
      // Between two wallets that can be notified, the user's choice stays.
      const willBeAvailable = vd.wallets.get(chosen)?.notifications.isAvailable ?? false;
      if (willBeAvailable !== isAvailable) setNotifying(willBeAvailable);
    },
    isNotifying,
    toggleNotifying() {
      Haptics.selection();
      setNotifying(!isNotifying);
    },
  };
}
