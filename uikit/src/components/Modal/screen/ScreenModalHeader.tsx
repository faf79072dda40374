import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { systemBars } from '@/platform/system-bars';
import { isIOS } from '@/utils/scaling';
import { useRouter } from '../../../ports/router';
import { Steezy } from '../../../steezy/steezy';
import { Icon } from '../../Icon/Icon';
import { Text } from '../../Text/Text';
import { TouchableOpacity } from '../../TouchableOpacity/TouchableOpacity';
import { View } from '../../View/View';
import type { ModalHeaderProps } from '../types';

export function ScreenModalHeader({ title, titlePosition = 'center' }: ModalHeaderProps) {
  const router = useRouter();
  const { top } = useSafeAreaInsets();

  // A page of iOS leaves a strip of black at the top.
  useEffect(() => (isIOS ? systemBars.override({ statusBar: 'light' }) : undefined), []);

  return (
    <View style={[styles.container, { marginTop: isIOS ? 0 : top }]}>
      <TouchableOpacity
        accessibilityLabel="Close"
        style={[styles.close, titlePosition === 'center' ? styles.left : styles.right]}
        onPress={router.goBack}
      >
        <View style={styles.circle}>
          <Icon name="ic-chevron-down-16" color="buttonSecondaryForeground" />
        </View>
      </TouchableOpacity>
      <View style={styles.title}>
        {typeof title === 'string' ? (
          <Text type="h3" textAlign={titlePosition}>
            {title}
          </Text>
        ) : (
          title
        )}
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  container: { height: 64, justifyContent: 'center' },
  close: {
    position: 'absolute',
    top: 0,
    zIndex: 2,
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: 0 },
  right: { right: 0 },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.buttonSecondaryBackground,
  },
  title: { flex: 1, justifyContent: 'center', marginHorizontal: 24 },
}));
