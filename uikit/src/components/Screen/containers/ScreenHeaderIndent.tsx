import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeaderHeight } from '../sizes';

/** Keeps the start of the content clear of a header that lies over it. */
export function ScreenHeaderIndent() {
  const { top } = useSafeAreaInsets();
  return <View style={{ height: ScreenHeaderHeight + top }} />;
}
