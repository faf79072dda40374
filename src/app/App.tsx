import { Address } from '@ton/core';
import { Text, View } from 'react-native';

export function App() {
  return (
    <View>
      <Text>Verdane {Address.parse('0:' + '0'.repeat(64)).toString()}</Text>
    </View>
  );
}
