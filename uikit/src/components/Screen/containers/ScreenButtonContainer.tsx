import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { convertHexToRGBA } from '@/utils/colors';
import { useTheme } from '../../../theme/ThemeProvider';
import { View } from '../../View/View';
import { KeyboardAvoidingContainer } from '../KeyboardAvoidingContainer';
import { buttonBox } from './buttonBox';

interface ScreenButtonContainerProps extends ComponentProps<typeof View> {
  keyboardAvoiding?: boolean;
}

/** A screen's main buttons, floating over the end of its content. */
export const ScreenButtonContainer = memo(function ScreenButtonContainer(props: ScreenButtonContainerProps) {
  const { keyboardAvoiding, style, ...rest } = props;
  const { backgroundPage } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const buttons = <View {...rest} style={[buttonBox, style]} />;
  return (
    <View style={styles.container}>
      <LinearGradient
        colors={[convertHexToRGBA(backgroundPage, 0), backgroundPage]}
        locations={[0, 1]}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
      {keyboardAvoiding ? <KeyboardAvoidingContainer>{buttons}</KeyboardAvoidingContainer> : buttons}
      <View style={{ height: bottom }} />
    </View>
  );
});

const styles = StyleSheet.create({ container: { position: 'absolute', bottom: 0, left: 0, right: 0 } });
