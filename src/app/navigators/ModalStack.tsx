/*
 * Declares the routes that lie above the main stack, in groups that decide how each is presented:
 * as a sheet, as a modal, full screen, or full screen with a fade. Most routes show one of two
 * placeholders, PlaceholderSheet among the sheets and PlaceholderScreen in the other groups. The
 * developer routes have components of their own.
 */
import { Fragment } from 'react';
import { createModalStackNavigator } from '@/navigation/modal-stack/createModalStackNavigator';
import { AppStackRouteNames, ModalStackRouteNames } from '@/navigation/routes/names';
import { DevLongSheet } from '@/screens/dev/Sheets/DevLongSheet';
import { DevShortSheet } from '@/screens/dev/Sheets/DevShortSheet';
import { DevStories } from '@/screens/dev/Sheets/DevStories';
import { DevSheetPaths } from '@/screens/dev/Sheets/routes';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

/**
 * The navigator takes a component to wrap its content in. Fragment adds nothing, so these modals
 * get no further providers from here. It is created once for the module, since creating it during
 * a render would make a new component type and remount the open modals.
 */
const Stack = createModalStackNavigator(Fragment);

/** Everything that opens above the main stack. */
export function ModalStack() {
  // A path is the route's name, so its spelling counts, including the slashes: "SignRaw" has none,
  // "/pair-ledger" starts with one and "/receive/jetton/" also ends with one. Moving a route to
  // another group changes how it opens but not its name. DevShortSheet stands in two groups under
  // different paths, once as a sheet and once as a modal. WebView and BuyFiat turn the closing
  // gesture off for themselves, while DAppBrowser, in the same group, sets nothing of its own.
  return (
    <Stack.Navigator>
      <Stack.Group behavior="sheet">
        <Stack.Modal path="Exchange" component={PlaceholderSheet} />
        <Stack.Modal path="/dev/config/edit" component={PlaceholderSheet} />
        <Stack.Modal path="SignRaw" component={PlaceholderSheet} />
        <Stack.Modal path="NewConfirmSending" component={PlaceholderSheet} />
        <Stack.Modal path="/switch-wallet" component={PlaceholderSheet} />
        <Stack.Modal path="/add-wallet" component={PlaceholderSheet} />
        <Stack.Modal path={ModalStackRouteNames.TokenDetails} component={PlaceholderSheet} />
        <Stack.Modal path="/backup-warning" component={PlaceholderSheet} />
        <Stack.Modal path="/logout-warning" component={PlaceholderSheet} />
        <Stack.Modal path="/recharge-by-promo" component={PlaceholderSheet} />
        <Stack.Modal path="/pair-ledger" component={PlaceholderSheet} />
        <Stack.Modal path="/burn-vouchers" component={PlaceholderSheet} />
        <Stack.Modal path={AppStackRouteNames.W5StoriesScreen} component={PlaceholderSheet} />
        <Stack.Modal path={AppStackRouteNames.StoriesScreen} component={PlaceholderSheet} />
        <Stack.Modal path={DevSheetPaths.Short} component={DevShortSheet} />
        <Stack.Modal path={DevSheetPaths.Long} component={DevLongSheet} />
        <Stack.Modal path={DevSheetPaths.Stories} component={DevStories} />
      </Stack.Group>
      <Stack.Group behavior="modal">
        <Stack.Modal path="ReceiveModal" component={PlaceholderScreen} />
        <Stack.Modal path="/receive/jetton/" component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.ReceiveInscription} component={PlaceholderScreen} />
        <Stack.Modal path="NFTItemDetails" component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.RefillBattery} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.Send} component={PlaceholderScreen} />
        <Stack.Modal path="RenewAllDomains" component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.ChooseCountry} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.StakingSend} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.NFTSend} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.BatterySend} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.ScanQR} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.KeystoneScanQR} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.KeystoneImportWallet} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.Swap} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.CustomizeWallet} component={PlaceholderScreen} />
        <Stack.Modal path="/signer-confirm" component={PlaceholderScreen} />
        <Stack.Modal path="/keystone-confirm" component={PlaceholderScreen} />
        <Stack.Modal path={DevSheetPaths.Page} component={DevShortSheet} />
      </Stack.Group>
      <Stack.Group behavior="fullScreenModal">
        <Stack.Modal
          path={AppStackRouteNames.WebView}
          component={PlaceholderScreen}
          options={{ gestureEnabled: false }}
        />
        <Stack.Modal
          path={AppStackRouteNames.BuyFiat}
          component={PlaceholderScreen}
          options={{ gestureEnabled: false }}
        />
        <Stack.Modal path={AppStackRouteNames.DAppBrowser} component={PlaceholderScreen} />
      </Stack.Group>
      <Stack.Group behavior="fullScreenModal" animation="fade">
        <Stack.Modal path={AppStackRouteNames.AccessConfirmation} component={PlaceholderScreen} />
        <Stack.Modal path={AppStackRouteNames.DAppsSearch} component={PlaceholderScreen} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
