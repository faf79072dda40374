import { createPort } from '@/utils/createPort';
import type { Routes } from '@/utils/routes';
import { throttle } from '@/utils/timing/throttle';
import { navigateAction } from '../actions';
import { dispatchFromFocus, getCurrentRouteName, getShowingSheetPath, isPromptShowing } from '../container';
import { goBack, navigate, push, replace, reset } from '../helpers';
import { navigation, openSheet } from '../navigation';
import {
  ActivityStackRouteNames,
  AddWatchOnlyStackRouteNames,
  AppStackRouteNames,
  BrowserStackRouteNames,
  CreateWalletStackRouteNames,
  ImportWalletStackRouteNames,
  MainStackRouteNames,
  SettingsStackRouteNames,
  TabsStackRouteNames,
} from './names';

/** How many wallets the app holds. */
export const walletCountPort = createPort('walletCount', (): number => 0);

export function openAccessConfirmation(withoutBiometryOnOpen?: boolean, walletIdentifier?: string) {
  navigate(AppStackRouteNames.AccessConfirmation, { withoutBiometryOnOpen, walletIdentifier });
}

/** Closes the passcode screen if it shows, which cancels its request. Never the app's lock. */
export function closeAccessConfirmation(): void {
  if (isPromptShowing()) goBack();
}

export function openAppearance(params?: Routes['APPEARANCE']) {
  push('APPEARANCE', params);
}

export function openBuyFiat(currency: string, methodId: string) {
  navigate(AppStackRouteNames.BuyFiat, { currency, methodId });
}

export function openChangePin() {
  push(MainStackRouteNames.ChangePin);
}

export function openChooseCountry() {
  navigate(AppStackRouteNames.ChooseCountry);
}

/** From the search the browser takes its place, so that going back skips it. */
export function openDAppBrowser(url: string, persistentQueryParams?: string, disableSearchBar?: boolean) {
  const open = getCurrentRouteName() === AppStackRouteNames.DAppsSearch ? replace : navigate;
  open(AppStackRouteNames.DAppBrowser, { url, persistentQueryParams, disableSearchBar });
}

export function openDAppsSearch(initialQuery?: string, onOpenUrl?: (url: string) => void) {
  navigate(AppStackRouteNames.DAppsSearch, { initialQuery, onOpenUrl });
}

export function openDeleteAccountDone() {
  navigate(MainStackRouteNames.DeleteAccountDone);
}

export function openDevMenu() {
  push(SettingsStackRouteNames.DevMenu);
}

export function openExploreTab(initialCategory?: string) {
  navigate(BrowserStackRouteNames.Explore, { initialCategory });
}

export function openFontLicense() {
  push(SettingsStackRouteNames.FontLicense);
}

export function openJetton(jettonAddress: string) {
  navigate(MainStackRouteNames.Jetton, { jettonAddress });
}

export function openKeystoneImportWallet() {
  navigate(AppStackRouteNames.KeystoneImportWallet);
}

export function openKeystoneScanQR(
  onScan: Routes['KeystoneScanQR']['onScan'],
  onSuccess: Routes['KeystoneScanQR']['onSuccess'],
) {
  navigate(AppStackRouteNames.KeystoneScanQR, { onScan, onSuccess });
}

export function openLegalDocuments() {
  push(SettingsStackRouteNames.LegalDocuments);
}

export function openLogs() {
  push(SettingsStackRouteNames.Logs);
}

export const openManageTokens = throttle((initialTab?: Routes['ManageTokens']['initialTab']) => {
  push(MainStackRouteNames.ManageTokens, { initialTab });
}, 1000);

/** `currency` is "ton" for those that a domain's cell opens. */
export function openNFT(nftKey: { address: string; currency?: string }) {
  navigate('NFTItemDetails', { keyPair: nftKey });
}

/** The history afresh, from its top: where the user had left it, a payment just made would be out of sight. */
export function openNewestActivity() {
  const state = { index: 0, routes: [{ name: ActivityStackRouteNames.Activity }] };
  dispatchFromFocus((levels) => navigateAction(levels, TabsStackRouteNames.Activity, { state }));
}

export function openNotifications() {
  push(SettingsStackRouteNames.Notifications);
}

export function openNotificationsScreen() {
  navigate(ActivityStackRouteNames.NotificationsActivity);
}

export function openReceiveInscriptionModal(inscription: Routes['ReceiveInscription']) {
  navigation.push(AppStackRouteNames.ReceiveInscription, inscription);
}

export function openReceiveJettonModal(jettonAddress: string) {
  navigation.push('/receive/jetton/', { jettonAddress });
}

export function openRefillBatteryModal() {
  push(AppStackRouteNames.RefillBattery);
}

export function openRequireWalletModal() {
  if (getShowingSheetPath() !== '/add-wallet') navigate('/add-wallet');
}

/** The scanner closes when `onScan` accepts the code, else it goes on. */
export function openScanQR(onScan: Routes['ScanQR']['onScan']) {
  navigate(AppStackRouteNames.ScanQR, { onScan });
}

export function openSecurity() {
  push(SettingsStackRouteNames.Security);
}

export function openSelectLanguage() {
  push(SettingsStackRouteNames.Language);
}

export function openSend(sendParams: Routes['Send'] = {}) {
  navigate(AppStackRouteNames.Send, sendParams);
}

/** The last step of whichever flow has made the new wallets. */
export function openSetupNotifications(identifiers: string[]) {
  replace(findNotificationsStep(), { identifiers });
}

function findNotificationsStep() {
  switch (getCurrentRouteName()) {
    case CreateWalletStackRouteNames.CreatePasscode:
      return CreateWalletStackRouteNames.Notifications;
    case AddWatchOnlyStackRouteNames.AddWatchOnly:
      return AddWatchOnlyStackRouteNames.Notifications;
    default:
      return ImportWalletStackRouteNames.Notifications;
  }
}

export function openSetupWalletDone(identifiers: string[]) {
  reset(MainStackRouteNames.Tabs);
  openCustomizeNewWallets(identifiers);
}

/** Wallets that join others are named apart from them; first ones need no name. */
export function openCustomizeNewWallets(identifiers: string[]) {
  const count = walletCountPort.get()();
  if (count > 1 && count !== identifiers.length) {
    navigate(AppStackRouteNames.CustomizeWallet, { identifiers });
  }
}

/** Offers a merchant's invoice. Its id comes as it stands in a link. */
export function openCreateSubscription(invoiceId: string) {
  openSheet('CREATE_SUBSCRIPTION', { invoiceId });
}

/** Shows what the wallet has subscribed to, by the plugin's address. */
export function openSubscription(address: string) {
  openSheet('CREATE_SUBSCRIPTION', { address });
}

export function openSubscriptions() {
  navigate(MainStackRouteNames.Subscriptions);
}

export function openSuspiciousNFTDetails(params: Routes['/suspicious-nft']) {
  navigation.push('/suspicious-nft', params);
}

export function openTonInscription(inscription: Routes['Inscription']) {
  navigate(MainStackRouteNames.Inscription, inscription);
}

/** Explains the label "Unverified Token". */
export function openUnverifiedTokenDetailsModal() {
  openSheet('UnverifiedTokenDetailsModal');
}

export function openVouchers() {
  navigate(MainStackRouteNames.Vouchers);
}

/** The Toncoin screen. */
export const openWallet = throttle((currency: string) => {
  navigate(MainStackRouteNames.Wallet, { currency });
}, 1000);

export function openWebView(webViewUrl: string) {
  navigate(AppStackRouteNames.WebView, { webViewUrl });
}

export function resetToWalletTab() {
  navigate(TabsStackRouteNames.Balances);
}
