import { useContext, useMemo } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { device } from '@/platform/device';
import { ns } from '@/utils/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { corners } from './corners';
import { createSteezy } from './createSteezy';
import { createDynamicStyleVars, createMediaStyleVars } from './references';

export const media = createMediaStyleVars({ isTablet: { minWidth: 706 } });

export const variables = createDynamicStyleVars(() => {
  const colors = useTheme();
  const safeArea = useContext(SafeAreaInsetsContext) ?? device.safeArea;
  // `radius` is the older kit's name for the corners.
  return useMemo(() => ({ safeArea, colors, corners, radius: corners }), [safeArea, colors]);
});

/** The layout properties that a sheet gives in design sizes. */
export const modificators = {
  width: ns,
  height: ns,
  paddingLeft: ns,
  paddingRight: ns,
  paddingTop: ns,
  paddingBottom: ns,
  paddingVertical: ns,
  paddingHorizontal: ns,
  marginLeft: ns,
  marginRight: ns,
  marginTop: ns,
  marginBottom: ns,
  marginVertical: ns,
  marginHorizontal: ns,
};

export const Steezy = createSteezy({ media, variables, modificators });
