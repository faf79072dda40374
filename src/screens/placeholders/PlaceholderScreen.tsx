import { Button, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { DevComponents } from '@/navigation/routes/names';
import { usePlaceholder } from './usePlaceholder';

/** Stands for a screen that is not there yet. */
export function PlaceholderScreen() {
  const name = usePlaceholder();
  return (
    <View style={styles.container}>
      <Text type="h2">{name}</Text>
      <Spacer y={16} />
      <Button size="small" color="secondary" title="Sheets" navigate={DevComponents.DevSheets} />
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundPage,
  },
}));
