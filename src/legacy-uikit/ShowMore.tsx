import { ShowMore as KitShowMore } from '@verdane/uikit';
import { useTheme } from './theme/ThemeProvider';

/** A description on a card, cut to `maxLines` until "More" is pressed. */
export function ShowMore(props: { text: string; maxLines: number }) {
  const { colors } = useTheme();
  return <KitShowMore {...props} color="textSecondary" gradientColor={colors.backgroundSecondary} />;
}
