/*
 * Edits one text value of config, chosen by the route's configKey. The input feeds the local text,
 * and both the keyboard's done key and the button run save, which stores the value, tells the
 * opener and closes the modal.
 */
import { Button, Input, Modal, Spacer, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { useNavigation } from '@/navigation/useNavigation';
import type { RouteProps } from '@/utils/routes';
import { config } from '@/wallet/config/config';

/**
 * Only keys whose value is text belong here, since the modal puts the value straight into an
 * input.
 */
export type EditableKey = 'skyvaneIOEndpoint' | 'stonfiUrl';

/** An empty text gives the key back to the boot service. */
export function EditAppConfigModal({ configKey, title, onSave }: RouteProps<'/dev/config/edit'>) {
  const nav = useNavigation();
  const [text, setText] = useState(config.get(configKey) ?? '');

  // The write comes first so that onSave redraws with the new value. If it fails, the modal stays
  // open with the text kept.
  async function save() {
    await config.set({ [configKey]: text || undefined });
    onSave();
    nav.goBack();
  }

  return (
    <Modal>
      <Modal.Header title={`Edit ${title}`} />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Input
            component={Modal.Input}
            label={title}
            defaultValue={text}
            onChangeText={setText}
            onSubmitEditing={save}
            autoFocus
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            spellCheck={false}
            keyboardType="ascii-capable"
            returnKeyType="done"
          />
          <Spacer y={32} />
          <Button title="Save" onPress={save} />
          <Spacer y={24} />
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create({ content: { paddingHorizontal: 16 } });
