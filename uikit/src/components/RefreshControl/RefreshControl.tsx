/*
 * Gives the platform's pull-to-refresh control the colours of the current theme.
 */
import { type ComponentPropsWithRef, memo } from 'react';
import { RefreshControl as PlatformRefreshControl } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';

type RefreshControlProps = ComponentPropsWithRef<typeof PlatformRefreshControl>;

/**
 * The colours come after the caller's props and replace the same ones there. Android uses the
 * background, iOS the tint.
 */
export const RefreshControl = memo(function RefreshControl(props: RefreshControlProps) {
  const { constantWhite, iconPrimary } = useTheme();
  return (
    <PlatformRefreshControl {...props} progressBackgroundColor={constantWhite} tintColor={iconPrimary} />
  );
});
