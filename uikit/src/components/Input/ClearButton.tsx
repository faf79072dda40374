import { t } from '@/i18n/translator';
import { Steezy } from '../../steezy/steezy';
import { Icon } from '../Icon/Icon';
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity/TouchableOpacity';

/** Fills the height of the layer that it stands in. */
export function ClearButton({ style, ...props }: TouchableOpacityProps) {
  return (
    <TouchableOpacity accessibilityLabel={t('accessibility.clear')} {...props} style={[styles.box, style]}>
      <Icon name="ic-xmark-circle-16" color="iconSecondary" style={styles.icon.static} />
    </TouchableOpacity>
  );
}

const styles = Steezy.create({
  // Growing does it also where the touchable gets a container of its own.
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  // In a browser a disabled button's content takes taps even in a hidden layer, here those for the scan button below.
  icon: { pointerEvents: 'none' },
});
