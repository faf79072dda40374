/*
 * Lays out modal content as a full page. With `blurOnBackgroundPress`, a press that no child takes
 * dismisses the keyboard.
 */
import { Pressable } from 'react-native';
import { keyboard } from '@/platform/views/keyboard';
import { Steezy } from '../../../steezy/steezy';
import { View } from '../../View/View';
import type { ModalProps } from '../types';

export function ScreenModal({ alternateBackground, blurOnBackgroundPress, children }: ModalProps) {
  return (
    <View style={[styles.container, alternateBackground && styles.alternate]}>
      {blurOnBackgroundPress ? (
        <Pressable accessible={false} tabIndex={-1} style={fill} onPress={keyboard.dismiss}>
          {children}
        </Pressable>
      ) : (
        children
      )}
    </View>
  );
}

/**
 * Without a full size, presses below short content would miss the wrapper and leave the keyboard
 * open.
 */
const fill = { width: '100%', height: '100%' } as const;

const styles = Steezy.create(({ colors }) => ({
  container: { flex: 1 },
  alternate: { backgroundColor: colors.backgroundPageAlternate },
}));
