/*
 * Sets up the kit's own style engine from a tablet rule, variable groups and size scaling.
 * `variables` reads the theme and the insets through hooks, so it may run only inside a component
 * or another hook; `getGroups` then gives one object for each pair of the two, which keeps
 * resolved styles stable between renders.
 */
import { useContext } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { device } from '@/platform/system/device';
import { ns } from '@/utils/appearance/scaling';
import { useTheme } from '../theme/ThemeProvider';
import type { Theme } from '../theme/themes';
import { cacheByObject } from './cacheByObject';
import { corners } from './corners';
import { createSteezy } from './createSteezy';
import { createDynamicStyleVars, createMediaStyleVars } from './references';

export const media = createMediaStyleVars({ isTablet: { minWidth: 706 } });

/** Shared by all components. `radius` is the legacy kit's name for the corners. */
const getGroups = cacheByObject((colors: Theme) =>
  cacheByObject((safeArea: EdgeInsets) => ({ safeArea, colors, corners, radius: corners })),
);

/**
 * Without a safe area provider the context is null, and the device's own insets stand in.
 */
export const variables = createDynamicStyleVars(() =>
  getGroups(useTheme())(useContext(SafeAreaInsetsContext) ?? device.safeArea),
);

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
