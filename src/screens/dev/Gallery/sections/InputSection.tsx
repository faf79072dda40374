/*
 * Shows text fields with their optional buttons, a field with content on its left, a multiline one
 * and a search field. Only the search text lives in state here; the other fields are given at most
 * a starting value. The first field is driven through a ref by the two buttons below it.
 */
import {
  Button,
  Input,
  type InputRef,
  KeyboardSpacer,
  SearchInput,
  Steezy,
  Text,
  View,
} from '@verdane/uikit';
import { useRef, useState } from 'react';

export function InputSection() {
  // Null until the field has mounted, hence the optional calls in the button handlers.
  const field = useRef<InputRef>(null);
  const [search, setSearch] = useState('');
  return (
    <>
      <Input ref={field} label="Wallet name" withClearButton indentBottom />
      <View style={styles.row}>
        <Button size="small" title="Mark as invalid" onPress={() => field.current?.markAsInvalid()} />
        <Button size="small" title="Set value" onPress={() => field.current?.setValue('Savings')} />
      </View>
      <Input label="With text" defaultValue="My wallet" withDonemark indentBottom />
      <Input label="Address or name" withPasteButton withScanButton withClearButton indentBottom />
      <Input placeholder="Promo code" withNewPasteButton withClearButton indentBottom />
      <Input
        accessibilityLabel="Word 5"
        defaultValue="ocean"
        indentBottom
        leftContent={
          <View style={styles.number}>
            <Text color="textSecondary">5:</Text>
          </View>
        }
        style={styles.word}
      />
      <Input placeholder="Several lines" multiline indentBottom />
      <View style={styles.row}>
        <SearchInput value={search} onChangeText={setSearch} />
      </View>
      <KeyboardSpacer />
    </>
  );
}

/**
 * The left padding of word is 48 so that the typed text starts clear of the number, whose box is
 * 40 wide.
 */
const styles = Steezy.create({
  row: { flexDirection: 'row', gap: 8, marginBottom: 16 },
  number: { flex: 1, width: 40, alignItems: 'flex-end', justifyContent: 'center' },
  word: { paddingLeft: 48 },
});
