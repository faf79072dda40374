import type { Feature } from '@/navigation/feature';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

declare module '@/utils/routes' {
  interface Routes {
    W5StoriesScreen: { onPressButton?(): void };
    StoriesScreen: { pages: object[] };
  }
}

export const storiesFeature: Feature = {
  sheets: {
    W5StoriesScreen: { component: PlaceholderSheet },
    StoriesScreen: { component: PlaceholderSheet },
  },
};
