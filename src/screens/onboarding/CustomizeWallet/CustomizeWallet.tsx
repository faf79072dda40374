/*
 * Lets the user edit a wallet's name, colour and icon, with a live preview inside the name field.
 * The three values are local state, filled from the current wallet at mount, and reach storage
 * together when the user saves. The pickers report their choices through callbacks, and they dim
 * while the keyboard is up.
 */
import {
  Button,
  getWalletColorHex,
  Input,
  KeyboardSpacer,
  Screen,
  Spacer,
  Steezy,
  View,
  WalletIcon,
} from '@verdane/uikit';
import { useState } from 'react';
import { Pressable } from 'react-native';
import { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { AnimatedView } from '@/legacy-uikit/primitives';
import { useNavigation } from '@/navigation/useNavigation';
import { keyboard } from '@/platform/views/keyboard';
import { StepHeading } from '@/shared/components/StepHeading';
import { Toast } from '@/store/toast';
import { useThemeName } from '@/store/useThemeName';
import type { RouteProps } from '@/utils/routes';
import { DEFAULT_WALLET_STYLE_CONFIG } from '@/wallet/model/wallet-config';
import { vd } from '@/wallet/vd';
import { ColorStrip } from './ColorStrip';
import { EmojiPicker } from './EmojiPicker';
import { getInitialName } from './getInitialName';

/**
 * Limits what is typed, spaces included; trimming comes later, on saving.
 */
const MAX_NAME_LENGTH = 24;

/** Name, colour and icon of the given wallets, or of the current one. */
export function CustomizeWallet({ identifiers }: RouteProps<'CustomizeWallet'>) {
  const nav = useNavigation();
  const themeName = useThemeName();
  // With several wallets to customize, the current one still supplies the starting look, and the
  // defaults step in when there is none.
  const current = vd.wallet?.config ?? DEFAULT_WALLET_STYLE_CONFIG;
  // Computed once, at mount. Without identifiers the count is 1, for the current wallet.
  const [name, setName] = useState(() => getInitialName(current, identifiers?.length ?? 1));
  const [color, setColor] = useState(current.color);
  const [emoji, setEmoji] = useState(current.emoji);
  const keyboardHeight = keyboard.useAnimatedHeight();
  // Follows the keyboard's height as a shared value, so the fade needs no React render. It takes
  // 200 ms in both directions.
  const dimWhileTyping = useAnimatedStyle(() => ({
    opacity: withTiming(keyboardHeight.value > 0 ? 0.32 : 1, { duration: 200 }),
  }));

  // Leaves the screen first and stores afterwards, so the user doesn't wait for the storage. A
  // failure can then no longer be shown here and becomes a toast. The name loses its outer spaces:
  // "  Main " is stored as "Main".
  async function save() {
    nav.goBack();
    const isStored = await vd.updateWallet({ name: name.trim(), color, emoji }, identifiers);
    if (!isStored) Toast.fail(t('wallet_list_storage_error'));
  }

  // The input is uncontrolled: `defaultValue` fills it once, and `setName` just records what is
  // typed, so changing the state elsewhere wouldn't change the text. A name of nothing but spaces
  // trims to an empty string and disables saving. Touching the heading or the pickers dismisses
  // the keyboard; the heading is kept out of the accessibility tree as a button, since that is all
  // its press does.
  return (
    <Screen alternateBackground>
      <NavBar isModal hideBackButton isClosedButton />
      <Pressable accessible={false} tabIndex={-1} style={styles.heading.static} onPress={keyboard.dismiss}>
        <StepHeading title={t('customize_modal.title')} caption={t('customize_modal.subtitle')} />
      </Pressable>
      <View style={styles.field}>
        <Input
          label={t('customize_modal.wallet_name')}
          defaultValue={name}
          maxLength={MAX_NAME_LENGTH}
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          style={styles.name}
          onChangeText={setName}
        />
        <View aria-hidden style={[styles.preview, { backgroundColor: getWalletColorHex(color, themeName) }]}>
          <WalletIcon value={emoji} size={28} color="constantWhite" emojiStyle={styles.emoji.static} />
        </View>
      </View>
      <AnimatedView style={[styles.pickers, dimWhileTyping]} onTouchStart={keyboard.dismiss}>
        <ColorStrip value={color} onChange={setColor} />
        <EmojiPicker onChange={setEmoji} />
      </AnimatedView>
      <View style={styles.footer}>
        <Button title={t('customize_modal.save')} disabled={name.trim() === ''} onPress={save} />
        <Spacer y={32} />
        <KeyboardSpacer />
      </View>
    </Screen>
  );
}

/**
 * The name's right padding of 64 keeps the text clear of the preview: 48 for its width, 8 for its
 * offset and 8 of gap. The preview lies over the input and ignores touches, so a tap on it still
 * reaches the field.
 */
const styles = Steezy.create(({ corners, safeArea }) => ({
  heading: { paddingHorizontal: 32, paddingBottom: 32 },
  field: { marginHorizontal: 32, marginBottom: 16, justifyContent: 'center' },
  name: { paddingRight: 64 },
  preview: {
    position: 'absolute',
    right: 8,
    width: 48,
    height: 48,
    borderRadius: corners.small,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  emoji: { fontSize: 28 },
  pickers: { flex: 1, overflow: 'hidden' },
  footer: { paddingTop: 16, paddingHorizontal: 32, paddingBottom: safeArea.bottom },
}));
