/*
 * Lists two hosts and the signer switch, each read from config anew while rendering. Nothing here
 * subscribes to config, so whatever writes a value must call redraw afterwards: the switch does so
 * itself, and the text rows hand it to the edit modal as onSave.
 */
import { Button, List, Screen, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { useReducer } from 'react';
import { useNavigation } from '@/navigation/useNavigation';
import { restartApp } from '@/platform/system/restart';
import { SwitchRow } from '@/shared/components/SwitchRow';
import { config } from '@/wallet/config/config';
import type { EditableKey } from './EditAppConfigModal';

/** Sets values of the remote configuration for this device, for mainnet wallets only. */
export function DevConfigScreen() {
  // The count itself is never read; a new number is merely what makes React render again.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isSignerDisabled = config.get('disable_signer');
  // The stored flag says disabled while the switch says enabled, so both are inverted: with the
  // flag at true the switch is off, and a tap stores false. The redraw waits until the write is
  // done.
  const toggleSigner = () => config.set({ disable_signer: !isSignerDisabled }).then(redraw);

  return (
    <Screen>
      <Screen.Header
        title="App Config"
        rightContent={
          <View style={styles.restart}>
            <Button size="small" color="secondary" title="Restart" onPress={restartApp} />
          </View>
        }
      />
      <Screen.ScrollView withBottomInset>
        <Spacer y={8} />
        <List>
          <TextRow title="Skyvane host" configKey="skyvaneIOEndpoint" onSave={redraw} />
          <TextRow title="Swap host" configKey="stonfiUrl" onSave={redraw} />
          <SwitchRow title="Enable Signer" value={!isSignerDisabled} onChange={toggleSigner} />
        </List>
      </Screen.ScrollView>
    </Screen>
  );
}

interface TextRowProps {
  title: string;
  configKey: EditableKey;
  onSave(): void;
}

function TextRow({ title, configKey, onSave }: TextRowProps) {
  const nav = useNavigation();
  return (
    <List.Item
      title={title}
      value={
        <Text type="label1" color="accentBlue" numberOfLines={1}>
          {config.get(configKey)}
        </Text>
      }
      onPress={() => nav.openModal('/dev/config/edit', { configKey, title, onSave })}
    />
  );
}

const styles = Steezy.create({ restart: { marginRight: 16 } });
