/*
 * Dresses the platform's switch in the theme's colours and hands its changes to `onChange`.
 */
import { memo } from 'react';
import { Switch as PlatformSwitch } from '@/platform/views/switch';
import { isAndroid } from '@/utils/appearance/scaling';
import { useTheme } from '../../theme/ThemeProvider';

export interface SwitchProps {
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** What is switched: a screen reader doesn't see the text beside it. */
  accessibilityLabel?: string;
}

/**
 * Holds no state: the switch shows `value`, so the caller has to pass the new one after
 * `onChange`. Off Android the thumb colour is left to the platform.
 */
export const Switch = memo(function Switch({ onChange, ...props }: SwitchProps) {
  const { accentBlue, buttonTertiaryBackground, constantWhite } = useTheme();
  return (
    <PlatformSwitch
      {...props}
      onValueChange={onChange}
      trackColor={{ true: accentBlue, false: buttonTertiaryBackground }}
      ios_backgroundColor={buttonTertiaryBackground}
      thumbColor={isAndroid ? constantWhite : undefined}
    />
  );
});
