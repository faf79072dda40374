/*
 * Shows the wallet icons, then the emojis, in one scrolling grid seven cells wide, and hands the
 * tapped value to `onChange`. The entries are built once, when the module loads, so opening the
 * picker again costs no new list. The component keeps no selection of its own: a tap gives haptic
 * feedback and passes the value up. Two gradients lie over the top and bottom edges and let
 * touches through to the cells beneath.
 */
import { FlashList } from '@shopify/flash-list';
import { Haptics, Steezy, TouchableOpacity, useTheme, View, WALLET_ICONS, WalletIcon } from '@verdane/uikit';
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { ListRow } from '@/platform/views/list-row';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import { ns } from '@/utils/appearance/scaling';
import { emojis } from './emojis';

/**
 * The name serves both as the spoken label and as the list key, so it has to stay unique across
 * icons and emojis. An icon named `ic-some-thing-32` would lose its prefix and size and be read as
 * "some thing".
 */
const entries = [
  ...WALLET_ICONS.map((icon) => ({ emoji: icon, name: icon.replace(/^ic-|-32$/g, '').replaceAll('-', ' ') })),
  // A screen reader knows an emoji's name.
  ...emojis.map((emoji) => ({ emoji, name: emoji })),
];

export const EmojiPicker = memo(function EmojiPicker({ onChange }: { onChange(emoji: string): void }) {
  const page = useTheme().backgroundPageAlternate;
  // The page colour at zero alpha, so that the fades change only in opacity and bring in no other
  // tint.
  const clear = convertHexToRGBA(page, 0);

  const pick = (emoji: string) => {
    Haptics.selection();
    onChange(emoji);
  };

  return (
    <View style={styles.picker}>
      <FlashList
        CellRendererComponent={ListRow}
        data={entries}
        numColumns={7}
        keyExtractor={({ name }) => name}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={plain.grid}
        renderItem={({ item: { emoji, name } }) => (
          <TouchableOpacity
            accessibilityLabel={name}
            activeOpacity={0.5}
            style={styles.cell}
            onPress={() => pick(emoji)}
          >
            <WalletIcon value={emoji} size={32} emojiStyle={plain.emoji} />
          </TouchableOpacity>
        )}
      />
      <LinearGradient pointerEvents="none" colors={[page, clear]} style={plain.topFade} />
      <LinearGradient pointerEvents="none" colors={[clear, page]} style={plain.bottomFade} />
    </View>
  );
});

const styles = Steezy.create({
  picker: { flex: 1 },
  cell: { width: 48, height: 48, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
});

const plain = StyleSheet.create({
  grid: { paddingTop: ns(16), paddingBottom: ns(32), paddingHorizontal: ns(27) },
  emoji: { fontSize: ns(32) },
  topFade: { position: 'absolute', top: 0, left: 0, right: 0, height: ns(16) },
  bottomFade: { position: 'absolute', bottom: 0, left: 0, right: 0, height: ns(48) },
});
