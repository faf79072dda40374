/*
 * Turns facts about the wallet, flags and config into one boolean for each optional row. Besides
 * its arguments, `getOfferedRows` reads `vd` and `config` at the moment of the call, so a change
 * there shows only once it is called again.
 */
import { config } from '@/wallet/config/config';
import type { Flag } from '@/wallet/config/flags';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';

/**
 * The literal names make `Facts.flags` require these very keys, and `satisfies` rejects a name
 * that isn't a `Flag`.
 */
export const settingsFlags = [
  'disable_apperance',
  'disable_support_button',
  'disable_feedback_button',
  'address_style_settings',
] as const satisfies Flag[];

interface Facts {
  wallet: Wallet | undefined;
  hasTokens: boolean;
  hasDiamond: boolean;
  flags: Record<(typeof settingsFlags)[number], boolean>;
}

/** Which of the optional rows the settings show for the current wallet. */
export function getOfferedRows({ wallet, hasTokens, hasDiamond, flags }: Facts) {
  const isOwn = !!wallet && !wallet.isWatchOnly;
  // Narrower than `isOwn`: a signer or a Ledger is own but external, so it gets no backup, battery
  // or deletion.
  const holdsKey = isOwn && !wallet.isExternal;
  // False without a wallet, which is why `v4R2` can read `wallet.isW5Final` unchecked.
  const canBeCopied = !!wallet?.isMnemonic && !wallet.isLockup;

  return {
    backup: holdsKey,
    tokens: hasTokens,
    notifications: !!wallet?.notifications.isAvailable && !wallet.isTestnet,
    appearance: isOwn && hasDiamond && !flags.disable_apperance,
    battery: holdsKey && !config.get('disable_battery'),
    w5: canBeCopied && !vd.hasW5WithCurrentPubkey,
    v4R2: canBeCopied && wallet.isW5Final && !vd.hasV4R2WithCurrentPubkey,
    bankCard: isOwn && !config.get('disable_holders_cards'),
    security: !!wallet && !!vd.walletForUnlock,
    addressUpdate: isOwn && flags.address_style_settings,
    support: !flags.disable_support_button,
    contact: !flags.disable_feedback_button,
    deleteAccount: holdsKey,
  };
}

export type OfferedRows = ReturnType<typeof getOfferedRows>;
