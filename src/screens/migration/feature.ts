/*
 * Registers the `MigrationStack` route, which takes no parameters, in the main stack, where it
 * shows the placeholder screen.
 */
import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';

declare module '@/utils/routes' {
  interface Routes {
    MigrationStack: undefined;
  }
}

export const migrationFeature: Feature = {
  screens: {
    MainStack: {
      MigrationStack: { component: PlaceholderScreen },
    },
  },
};
