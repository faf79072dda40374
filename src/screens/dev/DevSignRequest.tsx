/*
 * Parses the typed JSON into a request and passes it to the signing modal, whose two callbacks add
 * a word each to the list under the button. A request that names another wallet as its source goes
 * to the address mismatch modal first.
 */
import { Button, Input, Screen, Steezy, Text, View } from '@verdane/uikit';
import { useState } from 'react';
import { openAddressMismatchModal } from '@/shared/signing/openAddressMismatchModal';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import type { SignRawParams } from '@/shared/signing/request';
import { Toast } from '@/store/toast';
import { toError } from '@/utils/errors/toError';
import { Address, vd } from '@/wallet/vd';

/** Plays a connected app: asks for any request to be signed, and shows what such a caller hears. */
export function DevSignRequest() {
  const [json, setJson] = useState('');
  const [heard, setHeard] = useState<string[]>([]);
  // Builds a callback for one outcome. It appends to the latest list, so outcomes of several
  // requests add up even when an older callback fires late.
  const hear = (outcome: string) => () => setHeard((earlier) => [...earlier, outcome]);

  const ask = () => {
    try {
      const params: SignRawParams = JSON.parse(json);
      // A request without a source skips this check. On a mismatch the modal receives ask itself,
      // which parses and compares again when called, so a wallet switched in between is taken into
      // account.
      if (params.source && !Address.compare(params.source, vd.wallet?.address.ton.raw)) {
        openAddressMismatchModal(ask, Address.parse(params.source).toRaw());
      } else {
        void openSignRawModal(params, {}, hear('success'), hear('dismissal'));
      }
    } catch (error) {
      // Malformed JSON and an unreadable source address both end up here as a toast.
      Toast.fail(toError(error).message);
    }
  };

  return (
    <Screen>
      <Screen.Header title="Sign a request" />
      <Screen.ScrollView>
        <View style={styles.form}>
          <Input label="Request as JSON" onChangeText={setJson} />
          <Button title="Ask" onPress={ask} />
          <Text color="textSecondary">Heard: {heard.join(', ') || 'nothing'}</Text>
        </View>
      </Screen.ScrollView>
    </Screen>
  );
}

const styles = Steezy.create({ form: { gap: 16, padding: 16 } });
