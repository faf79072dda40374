import Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { Steezy } from '../../../steezy/steezy';
import { Icon, type IconColors } from '../../Icon/Icon';
import { TouchableOpacity } from '../../TouchableOpacity/TouchableOpacity';
import { View } from '../../View/View';
import { useFade } from './useFade';

const icons = {
  back: { name: 'ic-chevron-left-16', label: 'accessibility.back' },
  down: { name: 'ic-chevron-down-16', label: 'accessibility.close' },
  close: { name: 'ic-close-16', label: 'accessibility.close' },
} as const;

export type BackButtonIcon = keyof typeof icons;

interface HeaderBackButtonProps {
  icon: BackButtonIcon;
  hidden?: boolean;
  color?: IconColors;
  activeOpacity?: number;
  onPress: () => void;
}

export function HeaderBackButton({ icon, hidden = false, color, ...touchable }: HeaderBackButtonProps) {
  const { name, label } = icons[icon];
  return (
    <Animated.View style={useFade(!hidden)} aria-hidden={hidden}>
      <TouchableOpacity accessibilityLabel={t(label)} disabled={hidden} {...touchable} style={styles.button}>
        <View style={styles.circle}>
          <Icon name={name} color={color} />
        </View>
      </TouchableOpacity>
    </Animated.View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  button: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.buttonSecondaryBackground,
  },
}));
