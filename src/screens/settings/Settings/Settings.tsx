/*
 * Puts the settings screen together from its groups. The decision on which optional rows exist is
 * made once, in a local hook, and handed to the groups as `offered`. Without a wallet the screen
 * still works, but the customize row and the sign-out group are left out.
 */
import { List, Screen } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useShouldShowTokensButton } from '@/shared/tokens/useShouldShowTokensButton';
import { WalletListItem } from '@/shared/wallets/WalletListItem';
import { checkIsTonDiamondsNFT } from '@/utils/chain/nft-collections';
import { useFlags } from '@/wallet/config/flags';
import { useNftsState, useWallet, useWallets } from '@/wallet/hooks';
import { AppFooter } from './AppFooter';
import { AppGroup } from './AppGroup';
import { getOfferedRows, settingsFlags } from './getOfferedRows';
import { HelpGroup } from './HelpGroup';
import { SignOutGroup } from './SignOutGroup';
import { WalletGroup } from './WalletGroup';

export function Settings() {
  const wallet = useWallet();
  const offered = useOfferedRows();

  return (
    <Screen>
      <Screen.Header title={t('settings_title')} />
      <Screen.ScrollView withBottomInset>
        {wallet && (
          <List>
            <WalletListItem wallet={wallet} subtitle={t('customize')} chevron navigate="CustomizeWallet" />
          </List>
        )}
        <WalletGroup offered={offered} />
        <AppGroup offered={offered} />
        <HelpGroup offered={offered} />
        {wallet && <SignOutGroup wallet={wallet} />}
        <AppFooter />
      </Screen.ScrollView>
    </Screen>
  );
}

/**
 * Gathers the inputs of `getOfferedRows` through hooks, so that a change in any of them renders
 * the screen anew.
 */
function useOfferedRows() {
  const wallet = useWallet();
  const flags = useFlags(settingsFlags);
  const hasTokens = useShouldShowTokensButton();
  // Without a wallet this is false, so mainnet is assumed.
  const isTestnet = !!wallet?.isTestnet;
  // One matching NFT is enough. The selector uses `isTestnet` from outside, so it must be listed
  // as a dependency, or a switch of network would leave the old answer.
  const hasDiamond = useNftsState(
    ({ accountNfts }) => Object.values(accountNfts).some((nft) => checkIsTonDiamondsNFT(nft, isTestnet)),
    [isTestnet],
  );
  // Some rows depend on the other wallets.
  useWallets();
  return getOfferedRows({ wallet, hasTokens, hasDiamond, flags });
}
