import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { MainStackRouteNames } from '@/navigation/routes/names';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { DevStack } from './DevStack';
import { AddWatchOnlyStack, CreateWalletStack, ImportWalletStack, SettingsStack } from './placeholder-stacks';
import { TabStack } from './TabStack';
import { useStackOptions } from './useStackOptions';

const Stack = createNativeStackNavigator<ParamListBase>();

const withoutGesture = { gestureEnabled: false };

export function MainStack() {
  return (
    <Stack.Navigator screenOptions={useStackOptions()}>
      <Stack.Screen name={MainStackRouteNames.Tabs} component={TabStack} />

      <Stack.Screen name={MainStackRouteNames.CreateWalletStack} component={CreateWalletStack} />
      <Stack.Screen name={MainStackRouteNames.ImportWalletStack} component={ImportWalletStack} />
      <Stack.Screen name={MainStackRouteNames.AddWatchOnlyStack} component={AddWatchOnlyStack} />

      <Stack.Screen name={MainStackRouteNames.Settings} component={SettingsStack} />
      <Stack.Screen name={MainStackRouteNames.Wallet} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.Staking} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.StakingPools} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.StakingPoolDetails} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.Subscriptions} component={PlaceholderScreen} />
      <Stack.Screen
        name={MainStackRouteNames.DeleteAccountDone}
        component={PlaceholderScreen}
        options={{ ...withoutGesture, animation: 'fade' }}
      />
      <Stack.Screen name={MainStackRouteNames.DevStack} component={DevStack} />
      <Stack.Screen name={MainStackRouteNames.Jetton} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.Vouchers} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.Inscription} component={PlaceholderScreen} />
      <Stack.Screen
        name={MainStackRouteNames.ManageTokens}
        component={PlaceholderScreen}
        options={withoutGesture}
      />
      <Stack.Screen name={MainStackRouteNames.AddressUpdateInfo} component={PlaceholderScreen} />
      <Stack.Screen
        name={MainStackRouteNames.HoldersWebView}
        component={PlaceholderScreen}
        options={withoutGesture}
      />
      <Stack.Screen name={MainStackRouteNames.ChangePin} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.ResetPin} component={PlaceholderScreen} />
      <Stack.Screen
        name={MainStackRouteNames.ChangePinBiometry}
        component={PlaceholderScreen}
        options={withoutGesture}
      />
      <Stack.Screen name={MainStackRouteNames.Backup} component={PlaceholderScreen} />
      <Stack.Screen name={MainStackRouteNames.BackupPhrase} component={PlaceholderScreen} />
      <Stack.Screen
        name={MainStackRouteNames.BackupCheckPhrase}
        component={PlaceholderScreen}
        options={withoutGesture}
      />
    </Stack.Navigator>
  );
}
