import { type ComponentProps, memo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ns } from '@/utils/appearance/scaling';
import { View } from '../../View/View';
import { buttonBox } from './buttonBox';

/** As tall as a button container with one large button in it, to end a scrolling content with. */
export const ScreenButtonSpacer = memo(function ScreenButtonSpacer(props: ComponentProps<typeof View>) {
  const { style, ...rest } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ marginBottom: bottom }}>
      <View {...rest} style={[buttonBox, style]}>
        <View style={button} />
      </View>
    </View>
  );
});

const button = { height: ns(56) };
